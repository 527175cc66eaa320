/** What lies over the screens, from the lowest. */
const layers: HTMLElement[] = [];

/**
 * Takes the keys' focus to a place that has come to the top: to what had it there before, or else to the place itself,
 * which screen readers then read. A field there may have asked for it already.
 */
export function enterPlace(place: HTMLElement, before: Element | null): void {
  if (place.contains(document.activeElement)) return;
  if (before instanceof HTMLElement && !opensKeyboard(before)) before.focus({ preventScroll: true });
  if (document.activeElement !== before) place.focus({ preventScroll: true });
}

const opensKeyboard = (element: Element) =>
  navigator.maxTouchPoints > 0 && element.matches("input, textarea");

/** Keeps the focus within a layer until it closes, and gives it back then: for that, call what this answers. */
export function holdFocus(layer: HTMLElement): () => void {
  const before = document.activeElement;
  const card = layer.querySelector<HTMLElement>("[role=dialog], [role=alertdialog]") ?? layer;
  card.setAttribute("aria-modal", "true");
  card.tabIndex = -1;
  card.style.outline = "none";
  const hold = () => {
    if (layers.at(-1) === layer && !layer.contains(document.activeElement)) enterPlace(card, null);
  };
  layers.push(layer);
  hold();
  document.addEventListener("focusin", hold);
  return () => {
    document.removeEventListener("focusin", hold);
    layers.splice(layers.indexOf(layer), 1);
    const below = layers.at(-1) ?? document.querySelector<HTMLElement>("main:not([aria-hidden])");
    if (below) enterPlace(below, before);
  };
}
