type Step = 1 | -1;

/**
 * The rows of a list that stand in a browser's page. They stand there in the order of their reuse, and only those near the
 * eye: so the list itself leads from row to row, and draws the next one first if need be.
 */
export class DrawnRows {
  private places = new Map<HTMLElement, number>();
  private held: { control: HTMLElement; place: number } | undefined;
  /** Tab was pressed, and leads to a row that isn't drawn yet: the next one, or the one before. */
  private wish: Step | undefined;

  set(row: HTMLElement, place: number): void {
    this.places.set(row, place);
  }

  delete(row: HTMLElement): void {
    this.places.delete(row);
  }

  /** Remembers what has the focus, and answers the place of its row. */
  hold(control: HTMLElement): number | undefined {
    const place = this.places.get(this.findRow(control) as HTMLElement);
    this.held = place === undefined ? undefined : { control, place };
    return place;
  }

  /** Answers whether Tab is dealt with. Otherwise the browser knows the way: within a row, and out of the list. */
  leave(control: HTMLElement, step: Step, hasMore: (place: number) => boolean): boolean {
    const row = this.findRow(control);
    if (!row || control !== findControl(row, step === 1 ? -1 : 1)) return false;
    this.wish = step;
    this.goOn(hasMore);
    return this.wish !== undefined || document.activeElement !== control;
  }

  /** To be called whenever rows were drawn. */
  goOn(hasMore: (place: number) => boolean): void {
    this.keepPlace();
    const next = this.wish && this.findNext(this.wish, hasMore);
    if (next === "not drawn") return;
    this.wish = undefined;
    next?.focus();
  }

  private findNext(step: Step, hasMore: (place: number) => boolean): HTMLElement | "not drawn" | undefined {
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

  /** What had the focus may be gone with its record. Then the one in its place has it. */
  private keepPlace(): void {
    if (!this.held) return;
    const { control, place } = this.held;
    if (control.isConnected) this.hold(control);
    else if (document.activeElement === document.body) {
      const row = this.rowAt(place) ?? this.rowAt(place - 1);
      if (row) findControl(row, 1)?.focus();
    }
  }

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
