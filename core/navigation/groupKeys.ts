/** Groups of controls with one tab stop. */
const groups = "[role=radiogroup], [role=tablist], [role=toolbar]";
const parts = ":is([role=radio], [role=tab], button):not([aria-disabled=true], :disabled)";
const chosen = "[aria-checked=true], [aria-selected=true], [aria-pressed=true]";

const arrows: Record<string, 1 | -1> = { ArrowLeft: -1, ArrowUp: -1, ArrowRight: 1, ArrowDown: 1 };

/**
 * Roving tabindex: Tab stops once at each group, at its selected control; arrow keys move within the group. They don't
 * select, as a selection may be sent at once, or close the sheet. Returns a cleanup function.
 */
export function handleGroupKeys(): () => void {
  const ending = new AbortController();
  const { signal } = ending;
  document.addEventListener("keydown", openOrClose, { capture: true, signal });
  document.addEventListener("keydown", goOn, { signal });
  return () => ending.abort();
}

/** Direction in which a key moves between the rows of a list: arrow keys if the list is a group, else Tab. */
export function findStep(event: Pick<KeyboardEvent, "key" | "shiftKey">, list: Element) {
  if (list.closest(groups)) return arrows[event.key];
  return event.key === "Tab" ? (event.shiftKey ? -1 : 1) : undefined;
}

/** Updated on each key press, since controls that were rendered meanwhile are tab stops by default. */
function openOrClose({ key }: KeyboardEvent): void {
  if (key !== "Tab" && !arrows[key]) return;
  for (const group of document.querySelectorAll(groups)) {
    const all = partsOf(group);
    // If the focus is within the group, Tab leaves it.
    const stop =
      all.find((part) => part.matches(":focus")) ?? all.find((part) => part.matches(chosen)) ?? all[0];
    for (const part of all) part.tabIndex = key === "Tab" && part !== stop ? -1 : 0;
  }
}

function goOn(event: KeyboardEvent): void {
  const { key, target, altKey, ctrlKey, metaKey, defaultPrevented } = event;
  const step = arrows[key];
  const group = target instanceof HTMLElement && target.matches(parts) && target.closest(groups);
  if (!step || !group || altKey || ctrlKey || metaKey || defaultPrevented) return;
  event.preventDefault(); // otherwise the page scrolls
  const all = partsOf(group);
  const isUpright = key === "ArrowUp" || key === "ArrowDown";
  const next = (isUpright && findInLines(all, target, step)) || all[all.indexOf(target) + step];
  next?.focus();
}

const partsOf = (group: Element) =>
  [...group.querySelectorAll<HTMLElement>(parts)].filter((part) => part.closest(groups) === group);

/** The nearest control in the row above or below, e.g. the same weekday in a calendar. */
function findInLines(all: HTMLElement[], from: HTMLElement, step: 1 | -1): HTMLElement | undefined {
  const { x, y, height } = from.getBoundingClientRect();
  const distances = all.map((part) => {
    const place = part.getBoundingClientRect();
    return { part, down: (place.y - y) * step, distance: Math.hypot(place.x - x, place.y - y) };
  });
  const others = distances.filter(({ down }) => down > height / 2);
  return others.sort((one, other) => one.distance - other.distance)[0]?.part;
}
