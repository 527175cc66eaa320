import { log } from "core/log";

/** The portal's two pages: grid and widgets. */
export type PortalPageName = "portal" | "widgets";

/** What triggered the switch to the other page. */
export type SwitchSource =
  | "portal_header"
  | "widget_header"
  | "edit_toolbar"
  | "portal_swipe"
  | "widget_swipe"
  | "route_param"
  | "legacy_return";

interface Switch {
  page: PortalPageName;
  source: SwitchSource;
  startedAt: number;
  isSelected: boolean;
}

/** Logs how long it takes to show a page. */
export class SwitchLog {
  #pending?: Switch;
  readonly #ready = new Set<PortalPageName>();

  start(page: PortalPageName, source: SwitchSource): void {
    this.#pending = { page, source, startedAt: performance.now(), isSelected: false };
    this.#write(this.#pending, "switch_start");
  }

  /** The page is visible. */
  select(page: PortalPageName): void {
    if (this.#pending?.page !== page || this.#pending.isSelected) return;
    this.#pending.isSelected = true;
    this.#write(this.#pending, "page_selected", this.#pending.startedAt);
    this.#finish();
  }

  /** The page's first layout is done. */
  markReady(page: PortalPageName): void {
    this.#ready.add(page);
    this.#finish();
  }

  #finish(): void {
    if (!this.#pending?.isSelected || !this.#ready.has(this.#pending.page)) return;
    this.#write(this.#pending, "page_ready", this.#pending.startedAt);
    this.#pending = undefined;
  }

  #write({ page, source }: Switch, step: string, since?: number): void {
    const direction = page === "widgets" ? "portal_widgets" : "widgets_portal";
    const elapsed = since === undefined ? "" : ` elapsedMs=${Math.round(performance.now() - since)}`;
    log.info(`[${direction}_${step}] source=${source}${elapsed}`);
  }
}
