/** A touch that became a drag presses nothing on the phone: the system has cancelled the press. */
export function swallowDragClick(): void {}

export function installPressGuard(): void {}

export function installPressEnd(): void {}
