/** Call it when a drag ends: the browser takes its begin and its end for a click, which belongs to nobody. */
export function ignoreClick(): void {
  const swallow = (event: Event) => event.stopPropagation();
  addEventListener("click", swallow, { capture: true, once: true });
  setTimeout(() => removeEventListener("click", swallow, { capture: true }), 0);
}
