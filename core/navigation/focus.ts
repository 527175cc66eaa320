/** What lies over the screens, from the lowest, and what had the focus before. */
const layers: { layer: HTMLElement; before: Element | null }[] = [];

/** Where somebody is on a screen: what lies over it is gone when they come back. */
export const findFocus = (): Element | null => layers[0]?.before ?? document.activeElement;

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
  const held = { layer, before: document.activeElement };
  const card = layer.querySelector<HTMLElement>("[role=dialog], [role=alertdialog]") ?? layer;
  card.setAttribute("aria-modal", "true");
  card.tabIndex = -1;
  card.style.outline = "none";
  const hold = () => {
    if (layers.at(-1) === held && !layer.contains(document.activeElement)) enterPlace(card, null);
  };
  layers.push(held);
  hold();
  document.addEventListener("focusin", hold);
  return () => {
    document.removeEventListener("focusin", hold);
    layers.splice(layers.indexOf(held), 1);
    const below = layers.at(-1)?.layer ?? document.querySelector<HTMLElement>("main:not([aria-hidden])");
    if (below) enterPlace(below, held.before);
  };
}

/** What the keys have come to has a name, and nothing that floats over its screen hides it. Answers how to end that. */
export function followFocus(): () => void {
  const follow = ({ target }: FocusEvent) => {
    if (!(target instanceof HTMLElement) || !target.matches(":focus-visible")) return;
    nameScrollArea(target);
    // The browser scrolls first.
    requestAnimationFrame(() => {
      if (isCovered(target)) target.scrollIntoView({ block: "center", inline: "nearest" });
    });
  };
  document.addEventListener("focusin", follow);
  return () => document.removeEventListener("focusin", follow);
}

const controls = "a, audio, button, iframe, input, select, summary, textarea, video, [tabindex]";

/** Browsers let keys stop at what scrolls and holds no control. It is called as its screen, with a ring that no edge cuts off. */
function nameScrollArea(area: HTMLElement): void {
  if (area.matches(controls)) return;
  area.role ??= "group";
  area.ariaLabel ??= area.closest("main, [aria-modal]")?.querySelector("[role=heading]")?.textContent ?? "";
  area.style.outlineOffset = "-3px";
}

/** Whether anything but its own list or page lies over it. */
function isCovered(element: HTMLElement): boolean {
  const area = findScrollArea(element);
  if (!area) return false;
  const [own, frame] = [element.getBoundingClientRect(), area.getBoundingClientRect()];
  const [top, bottom] = [Math.max(own.top, frame.top), Math.min(own.bottom, frame.bottom)];
  return [top + 4, (top + bottom) / 2, bottom - 4].some(
    (y) => !area.contains(document.elementFromPoint(own.left + own.width / 2, y)),
  );
}

export function findScrollArea(element: HTMLElement): HTMLElement | null {
  let area = element.parentElement;
  while (area && !/auto|scroll/.test(getComputedStyle(area).overflowY)) area = area.parentElement;
  return area;
}
