/** Call it when a drag or a long hold ends: the browser makes a click of it, which belongs to nobody. */
export function ignoreClick(): void {
  const swallow = (event: MouseEvent) => {
    // Keys make clicks too, without any pressing.
    if (event.detail > 0) event.stopPropagation();
  };
  addEventListener("click", swallow, { capture: true, once: true });
  // A slow phone takes its time to make one, and often there is none: the next touch is a new story.
  const end = () => removeEventListener("click", swallow, { capture: true });
  addEventListener("pointerdown", end, { capture: true, once: true });
}
