import { findScrollArea } from "core/navigation/focus";

type Step = 1 | -1;

/** The end at which the list loads more records by itself. */
export type GrowingEnd = "start" | "end" | false;

/** The data behind the list, drawn or not. */
interface Records {
  /** Whether there is a record at this index, or will be once more are loaded. */
  hasMore: (place: number) => boolean;
  /** Index of the record that was focused last; -1 if it is gone. */
  findHeld: () => number;
}

/** In milliseconds. After this time without new rows, Tab leaves the list. */
const timeout = 7000;

/**
 * Keyboard navigation for a recycling list in browsers. Its rows are in the DOM in the order of their reuse, and only
 * those near the viewport exist. So Tab is handled here: it moves from row to row, and scrolls if the next one isn't
 * drawn yet.
 */
export class DrawnRows {
  private places = new Map<HTMLElement, number>();
  private held: { control: HTMLElement; place: number } | undefined;
  /** Direction of a pending Tab press whose target row isn't drawn yet. */
  private wish: Step | undefined;
  private wishedAt = 0;

  set(row: HTMLElement, place: number): void {
    this.places.set(row, place);
  }

  delete(row: HTMLElement): void {
    this.places.delete(row);
  }

  /**
   * Makes Tab enter a scrolled list at the first visible row, not at one drawn above it. Returns a cleanup function.
   */
  beginInSight(): () => void {
    const passBy = ({ key, shiftKey }: KeyboardEvent) => {
      if (key !== "Tab" || shiftKey) return;
      const rows = [...this.places.keys()];
      const area = rows[0] && findScrollArea(rows[0]);
      if (!area || area.contains(document.activeElement)) return;
      const { top } = area.getBoundingClientRect();
      const passed = rows.filter((row) => {
        const last = findControl(row, -1);
        return last && last.getBoundingClientRect().bottom <= top;
      });
      for (const row of passed) row.inert = true;
      // By then the browser has moved the focus.
      setTimeout(() => {
        for (const row of passed) row.inert = false;
      });
    };
    document.addEventListener("keydown", passBy);
    return () => document.removeEventListener("keydown", passBy);
  }

  /** Remembers the focused control, and returns the index of its row. */
  hold(control: HTMLElement): number | undefined {
    const place = this.placeOf(control);
    this.held = place === undefined ? undefined : { control, place };
    return place;
  }

  /**
   * Handles Tab on a row's last control. Returns false if the browser should handle it: within a row, and out of the
   * list.
   */
  leave(control: HTMLElement, step: Step, records: Records): boolean {
    const row = this.findRow(control);
    if (!row || control !== findControl(row, step === 1 ? -1 : 1)) return false;
    const now = performance.now();
    if (this.wish !== step) this.wishedAt = now;
    this.wish = now - this.wishedAt < timeout ? step : undefined;
    this.goOn(records);
    return this.wish !== undefined || document.activeElement !== control;
  }

  /** Call after each rendering of rows. */
  goOn(records: Records): void {
    if (!this.keepPlace(records)) return;
    const next = this.wish && this.findNext(this.wish, records);
    if (next === "not drawn") return;
    this.wish = undefined;
    next?.focus();
  }

  private findNext(step: Step, { hasMore }: Records): HTMLElement | "not drawn" | undefined {
    let row = this.findRow(document.activeElement);
    while (row) {
      const place: number = (this.places.get(row) ?? 0) + step;
      const next = this.rowAt(place);
      const control = next && findControl(next, step);
      if (control) return control;
      if (!next && hasMore(place)) {
        row.scrollIntoView({ block: "nearest", inline: "nearest" }); // makes the list draw the next row
        return "not drawn";
      }
      row = next;
    }
  }

  /**
   * A row may be re-rendered, or recycled for another record. Then the record that was focused gets the focus back once
   * it is drawn; if it was removed, the nearest focusable one does. Returns false while that row isn't drawn yet.
   */
  private keepPlace({ findHeld }: Records): boolean {
    if (!this.held) return true;
    const { control, place } = this.held;
    const now = findHeld();
    if (this.placeOf(control) === now) {
      this.held.place = now;
      return true;
    }
    if (document.activeElement === control) control.blur();
    if (document.activeElement !== document.body) return true;
    const heir = now < 0 ? (this.findFrom(place, 1) ?? this.findFrom(place - 1, -1)) : this.findFrom(now, 1);
    heir?.focus({ preventScroll: true });
    return heir !== undefined;
  }

  /** Skips rows without focusable controls, such as received messages in a chat. */
  private findFrom(place: number, step: Step): HTMLElement | undefined {
    const row = this.rowAt(place);
    return row && (findControl(row, step) ?? this.findFrom(place + step, step));
  }

  private placeOf = (control: HTMLElement) => this.places.get(this.findRow(control) as HTMLElement);
  private findRow = (element: Element | null) => [...this.places.keys()].find((row) => row.contains(element));
  private rowAt = (place: number) => [...this.places].find(([, other]) => other === place)?.[0];
}

/** The first focusable control of a row, or the last with -1. */
function findControl(row: HTMLElement, end: Step): HTMLElement | undefined {
  const all = [...row.querySelectorAll<HTMLElement>("a, button, input, select, textarea, [tabindex]")];
  const controls = all.filter(
    (control) =>
      control.tabIndex >= 0 && !control.matches(":disabled, [inert] *") && control.checkVisibility(),
  );
  return controls.at(end === 1 ? 0 : -1);
}
