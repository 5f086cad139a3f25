export function swallowDragClick(): void {}
