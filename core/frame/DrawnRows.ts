import { findScrollArea } from "core/navigation/focus";

type Step = 1 | -1;

/** Where more records come by themselves. */
export type GrowingEnd = "start" | "end" | false;

/** What the list knows of its records, drawn or not. */
interface Records {
  /** Whether there is one at this place, or will be. */
  hasMore: (place: number) => boolean;
  /** The place of the one that had the focus last; -1 once it is gone. */
  findHeld: () => number;
}

/** In milliseconds: whoever has waited so long for rows that don't come wants to leave the list. */
const patience = 7000;

/**
 * The rows of a list that stand in a browser's page. They stand there in the order of their reuse, and only those near the
 * eye: so the list itself leads from row to row, and draws the next one first if need be.
 */
export class DrawnRows {
  private places = new Map<HTMLElement, number>();
  private held: { control: HTMLElement; place: number } | undefined;
  /** Tab was pressed, and leads to a row that isn't drawn yet: the next one, or the one before. */
  private wish: Step | undefined;
  private wishedAt = 0;

  set(row: HTMLElement, place: number): void {
    this.places.set(row, place);
  }

  delete(row: HTMLElement): void {
    this.places.delete(row);
  }

  /** Tab comes into a scrolled list at what is in sight, though rows are drawn before it. Answers how to end that. */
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

  /** Remembers what has the focus, and answers the place of its row. */
  hold(control: HTMLElement): number | undefined {
    const place = this.placeOf(control);
    this.held = place === undefined ? undefined : { control, place };
    return place;
  }

  /** Answers whether Tab is dealt with. Otherwise the browser knows the way: within a row, and out of the list. */
  leave(control: HTMLElement, step: Step, records: Records): boolean {
    const row = this.findRow(control);
    if (!row || control !== findControl(row, step === 1 ? -1 : 1)) return false;
    const now = performance.now();
    if (this.wish !== step) this.wishedAt = now;
    this.wish = now - this.wishedAt < patience ? step : undefined;
    this.goOn(records);
    return this.wish !== undefined || document.activeElement !== control;
  }

  /** To be called whenever rows were drawn. */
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
        row.scrollIntoView({ block: "nearest", inline: "nearest" }); // the list draws what is near
        return "not drawn";
      }
      row = next;
    }
  }

  /**
   * A row may be drawn anew, or used again for another record. Then the record that had the focus takes it back once it is
   * drawn; if it is gone, the nearest one that can. Answers whether nothing is missing.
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

  /** Rows may have nothing to press: in a talk those of the other person. */
  private findFrom(place: number, step: Step): HTMLElement | undefined {
    const row = this.rowAt(place);
    return row && (findControl(row, step) ?? this.findFrom(place + step, step));
  }

  private placeOf = (control: HTMLElement) => this.places.get(this.findRow(control) as HTMLElement);
  private findRow = (element: Element | null) => [...this.places.keys()].find((row) => row.contains(element));
  private rowAt = (place: number) => [...this.places].find(([, other]) => other === place)?.[0];
}

/** The first one of a row, or with -1 the last. */
function findControl(row: HTMLElement, end: Step): HTMLElement | undefined {
  const all = [...row.querySelectorAll<HTMLElement>("a, button, input, select, textarea, [tabindex]")];
  const controls = all.filter(
    (control) =>
      control.tabIndex >= 0 && !control.matches(":disabled, [inert] *") && control.checkVisibility(),
  );
  return controls.at(end === 1 ? 0 : -1);
}
