/** Call it when a drag or a long hold ends: the browser makes a click of it, which belongs to nobody. */
export function ignoreClick(): void {
  const swallow = (event: Event) => event.stopPropagation();
  addEventListener("click", swallow, { capture: true, once: true });
  // After a touch it comes a moment later.
  setTimeout(() => removeEventListener("click", swallow, { capture: true }), 50);
}
