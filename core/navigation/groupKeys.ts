/** Groups of controls of which one is chosen, or that do things of one kind. */
const groups = "[role=radiogroup], [role=tablist], [role=toolbar]";
const parts = ":is([role=radio], [role=tab], button):not([aria-disabled=true], :disabled)";
const chosen = "[aria-checked=true], [aria-selected=true], [aria-pressed=true]";

const arrows: Record<string, 1 | -1> = { ArrowLeft: -1, ArrowUp: -1, ArrowRight: 1, ArrowDown: 1 };

/**
 * Tab stops once at each group, at what is chosen there. Arrows lead from part to part, and choose nothing by themselves:
 * a choice may be sent at once, or close what it stands in. Answers how to end that.
 */
export function leadThroughGroups(): () => void {
  const ending = new AbortController();
  const { signal } = ending;
  document.addEventListener("keydown", openOrClose, { capture: true, signal });
  document.addEventListener("keydown", goOn, { signal });
  return () => ending.abort();
}

/** Which way a key leads from row to row: in a list that is a group it is an arrow, in others Tab. */
export function findStep(event: Pick<KeyboardEvent, "key" | "shiftKey">, list: Element) {
  if (list.closest(groups)) return arrows[event.key];
  return event.key === "Tab" ? (event.shiftKey ? -1 : 1) : undefined;
}

/** What is drawn later, or anew, is open to Tab at first: so it is only at the key that each group gets its one stop. */
function openOrClose({ key }: KeyboardEvent): void {
  if (key !== "Tab" && !arrows[key]) return;
  for (const group of document.querySelectorAll(groups)) {
    const all = partsOf(group);
    // From within, Tab leads out at once.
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
  event.preventDefault(); // the page would scroll
  const all = partsOf(group);
  const isUpright = key === "ArrowUp" || key === "ArrowDown";
  const next = (isUpright && findInLines(all, target, step)) || all[all.indexOf(target) + step];
  next?.focus();
}

const partsOf = (group: Element) =>
  [...group.querySelectorAll<HTMLElement>(parts)].filter((part) => part.closest(groups) === group);

/** The nearest one in the lines above or below: in a month, the same day of another week. */
function findInLines(all: HTMLElement[], from: HTMLElement, step: 1 | -1): HTMLElement | undefined {
  const { x, y, height } = from.getBoundingClientRect();
  const distances = all.map((part) => {
    const place = part.getBoundingClientRect();
    return { part, down: (place.y - y) * step, distance: Math.hypot(place.x - x, place.y - y) };
  });
  const others = distances.filter(({ down }) => down > height / 2);
  return others.sort((one, other) => one.distance - other.distance)[0]?.part;
}
