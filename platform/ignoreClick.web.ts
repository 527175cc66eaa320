/** Call it at the end of a drag or long press: ignores the click that the browser fires afterwards. */
export function ignoreClick(): void {
  const swallow = (event: MouseEvent) => {
    // Clicks by keyboard have a `detail` of 0.
    if (event.detail > 0) event.stopPropagation();
  };
  addEventListener("click", swallow, { capture: true, once: true });
  // The click may come late, or never. The next touch ends the waiting.
  const end = () => removeEventListener("click", swallow, { capture: true });
  addEventListener("pointerdown", end, { capture: true, once: true });
}
