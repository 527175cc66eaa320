/** Open layers above the screens, bottom first, each with the element that was focused before. */
const layers: { layer: HTMLElement; before: Element | null }[] = [];

/** The focused element of the screen itself, even if a layer is open above it. */
export const findFocus = (): Element | null => layers[0]?.before ?? document.activeElement;

/**
 * Moves the keyboard focus into a screen or layer that is now on top: to the element that was focused there before, or
 * else to the container, which screen readers then read. Does nothing if a field there is already focused.
 */
export function moveFocusTo(place: HTMLElement, before: Element | null): void {
  if (place.contains(document.activeElement)) return;
  if (before instanceof HTMLElement && !opensKeyboard(before)) before.focus({ preventScroll: true });
  if (document.activeElement !== before) place.focus({ preventScroll: true });
}

const opensKeyboard = (element: Element) =>
  navigator.maxTouchPoints > 0 && element.matches("input, textarea");

/** Focus trap: keeps the focus within a layer. Returns a function that releases it and restores the previous focus. */
export function trapFocus(layer: HTMLElement): () => void {
  const held = { layer, before: document.activeElement };
  const card = layer.querySelector<HTMLElement>("[role=dialog], [role=alertdialog]") ?? layer;
  card.setAttribute("aria-modal", "true");
  card.tabIndex = -1;
  card.style.outline = "none";
  const hold = () => {
    if (layers.at(-1) === held && !layer.contains(document.activeElement)) moveFocusTo(card, null);
  };
  layers.push(held);
  hold();
  document.addEventListener("focusin", hold);
  return () => {
    document.removeEventListener("focusin", hold);
    layers.splice(layers.indexOf(held), 1);
    const below = layers.at(-1)?.layer ?? document.querySelector<HTMLElement>("main:not([aria-hidden])");
    if (below) moveFocusTo(below, held.before);
  };
}

/**
 * Makes the focused element visible if something covers it, and labels focused scroll areas. Returns a cleanup
 * function.
 */
export function revealFocus(): () => void {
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

/**
 * Browsers make scroll areas without controls focusable. Such an area gets the name of its screen, and an inner focus
 * ring that isn't clipped.
 */
function nameScrollArea(area: HTMLElement): void {
  if (area.matches(controls)) return;
  area.role ??= "group";
  area.ariaLabel ??= area.closest("main, [aria-modal]")?.querySelector("[role=heading]")?.textContent ?? "";
  area.style.outlineOffset = "-3px";
}

/** Whether something other than its own scroll area covers the element. */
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
