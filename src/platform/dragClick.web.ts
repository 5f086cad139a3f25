/** The browser clicks what lies under the pointer when a drag ends. To be called as it ends. */
export function swallowDragClick(): void {
  const swallow = (event: Event) => event.stopPropagation();
  document.addEventListener('click', swallow, true);
  setTimeout(() => document.removeEventListener('click', swallow, true));
}
