import { log } from "core/log";
import { getSession } from "core/session/session";
import { isPresent } from "core/storage/bothStores";
import { personalValue } from "core/storage/storedValue";
import { joinLayouts } from "./joinLayouts";
import type { PortalLayout } from "./portalLayout";
import { fetchServerLayout, putServerLayout, type ServerAnswer } from "./portalService";
import { readLayout } from "./readLayout";

const format = {
  initial: undefined,
  read(text: string) {
    if (!isPresent(text)) return undefined;
    const layout = readLayout(JSON.parse(text));
    if (!layout) throw new Error("It can't be drawn");
    return layout;
  },
};
const deviceCopy = personalValue<PortalLayout | undefined>("portal_layout", format);
/** As it was before the first edit that isn't on the server yet. So edits outlast the app's end. */
const copyBefore = personalValue<PortalLayout | undefined>("portal_layout_before_edits", format);

export type LayoutChange = (layout: PortalLayout) => PortalLayout;

interface Edit {
  date: number;
  change: LayoutChange;
  /** Done before the app was closed. A start, which begins the dock anew, comes after it. */
  isEarlier?: true;
}

const redo = (edits: Edit[], layout: PortalLayout): PortalLayout =>
  edits.reduce((now, { change }) => change(now), layout);

const syncDelay = 5000;

/**
 * One person's copies of their layout: on this device at once, on the server 5 s after the last change. When another
 * device has changed the server's copy meanwhile, what was done here is done again on that one.
 */
export class LayoutStorage {
  #latest?: PortalLayout;
  #timer?: ReturnType<typeof setTimeout>;
  /** What was done here and isn't on the server yet. */
  #edits: Edit[] = [];
  /** Of the copy on which it was done. */
  #baseDate = 0;
  /** Of the copy that was sent last. Perhaps only the answer was lost. */
  #sentDate?: number;
  #hasMetServer = false;
  /** Whether the server's copy has been taken into account since the first of the edits. */
  #isCurrent = false;

  constructor(
    readonly userId: number,
    /** Shows and stores what the server has brought: the copy of another device, or word that this one has arrived. */
    readonly show: (layout: PortalLayout) => void,
  ) {}

  /** Whether the server has said what it keeps. */
  get hasMetServer(): boolean {
    return this.#hasMetServer;
  }

  /** Nothing when this device keeps no copy, or none that is of any use. */
  async loadLocalLayout(): Promise<PortalLayout | undefined> {
    try {
      const layout = await deviceCopy(this.userId).get();
      if (layout && !layout.isStandIn) this.#baseDate = layout.lastModified || 0;
      const before = await copyBefore(this.userId).get();
      if (!layout || !before) return layout;
      this.#baseDate = before.lastModified;
      const change: LayoutChange = (now) => joinLayouts(before, layout, now);
      this.#edits.unshift({ date: layout.lastModified, change, isEarlier: true });
      return layout;
    } catch (error) {
      log.failure("Failed to load portal layout from storage:", error);
      return undefined;
    }
  }

  /** What another device has made of the layout since. `prepare` sees it before what was done here is done again. */
  findNews({ layout }: ServerAnswer, prepare: LayoutChange = (same) => same): PortalLayout | undefined {
    this.#hasMetServer = true;
    if (layout && layout.lastModified === this.#sentDate) this.#noteArrival(this.#sentDate);
    if (!layout || !(layout.lastModified > this.#baseDate)) return undefined;
    this.#baseDate = layout.lastModified;
    const earlier = this.#edits.filter(({ isEarlier }) => isEarlier);
    const news: PortalLayout = {
      ...prepare(redo(earlier, layout)),
      isStandIn: undefined,
      syncedWithServer: this.#edits.length === 0,
    };
    if (news.syncedWithServer) return news;
    const later = this.#edits.filter(({ isEarlier }) => !isEarlier);
    return {
      ...redo(later, news),
      lastModified: findNextDate(Math.max(layout.lastModified, this.#latest?.lastModified ?? 0)),
    };
  }

  /** Keeps what somebody has done, here and soon on the server. */
  saveEdit(layout: PortalLayout, change: LayoutChange): void {
    const isFirst = this.#edits.push({ date: layout.lastModified, change }) === 1;
    if (isFirst && this.#latest) this.#keepBefore({ ...this.#latest, lastModified: this.#baseDate });
    void this.storeLayout(layout);
    this.planSync();
    if (!isFirst) return;
    this.#isCurrent = false;
    void this.#meetServer(); // at once: the app may be closed before the edits are sent
  }

  planSync(): void {
    clearTimeout(this.#timer);
    this.#timer = setTimeout(() => this.sync(), syncDelay);
  }

  /** Keeps a layout on this device only. */
  async storeLayout(layout: PortalLayout): Promise<void> {
    this.#latest = layout;
    try {
      await deviceCopy(this.userId).set(layout);
    } catch (error) {
      log.failure("Failed to save portal layout:", error);
    }
  }

  /** Takes over what other devices have changed, then sends what was changed here. */
  async sync(): Promise<void> {
    clearTimeout(this.#timer);
    if (await this.#meetServer()) await this.#send();
  }

  /** The last chance, when there is no time to ask for the server's copy. */
  sendNow(): void {
    if (this.#isCurrent) void this.#send();
  }

  async #meetServer(): Promise<boolean> {
    const server = await fetchServerLayout();
    if (!server || !this.#latest) return false;
    const news = this.findNews(server);
    if (news) this.show(news);
    this.#isCurrent = true;
    return true;
  }

  async #send(): Promise<void> {
    const layout = this.#latest;
    if (!layout || layout.syncedWithServer || getSession().user?.ID !== this.userId) return;
    const { lastModified } = layout;
    this.#sentDate = lastModified;
    try {
      await putServerLayout({ ...layout, isStandIn: undefined });
    } catch (error) {
      log.failure("Failed to sync portal layout to server:", error);
      return;
    }
    log.info("Portal layout synced to server");
    this.#noteArrival(lastModified);
    const now = this.#latest;
    if (now?.lastModified === lastModified)
      this.show({ ...now, isStandIn: undefined, syncedWithServer: true });
  }

  #noteArrival(date: number): void {
    this.#baseDate = Math.max(this.#baseDate, date);
    this.#edits = this.#edits.filter((edit) => edit.date > date);
    if (this.#edits.length === 0) this.#keepBefore(undefined);
  }

  #keepBefore(layout: PortalLayout | undefined): void {
    const copy = copyBefore(this.userId);
    const kept = layout ? copy.set(layout) : copy.remove();
    kept.catch((error) => log.failure("Failed to keep the portal layout before its edits:", error));
  }

  /** What hasn't been sent stays on this device until the person returns. */
  stop(): void {
    clearTimeout(this.#timer);
    // An answer that is still on its way must not put this copy over what they change then.
    this.#latest = undefined;
  }
}

/** Dates grow with each change, also where the clocks of two devices differ. */
export const findNextDate = (lastDate: number): number => Math.max(Date.now(), (lastDate || 0) + 1);
