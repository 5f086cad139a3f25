export function swallowDragClick(): void {}

export function installPressGuard(): void {}
