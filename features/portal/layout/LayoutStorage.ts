import { log } from "core/log";
import { getSession } from "core/session/session";
import { isPresent } from "core/storage/bothStores";
import { personalValue } from "core/storage/storedValue";
import { mergeLayouts, showsSame } from "./mergeLayouts";
import type { PortalLayout } from "./portalLayout";
import { fetchServerLayout, putServerLayout, type ServerAnswer } from "./portalService";
import { readLayout } from "./readLayout";

interface DeviceCopy {
  layout: PortalLayout;
  /** The server's layout before this device's last edits. */
  base?: PortalLayout;
}

/** A single value, so that an app that is killed while saving can't leave a layout with the base of another one. */
const deviceCopy = personalValue<DeviceCopy | undefined>("portal_layout", {
  initial: undefined,
  read(text) {
    if (!isPresent(text)) return undefined;
    const { mergeBase, ...stored } = JSON.parse(text);
    const layout = readLayout(stored);
    if (!layout) throw new Error("Invalid portal layout");
    return { layout, base: readLayout(mergeBase) };
  },
  write: (copy) => copy && JSON.stringify({ ...copy.layout, mergeBase: copy.base }),
});

export type LayoutChange = (layout: PortalLayout) => PortalLayout;

const syncDelay = 5000;
const retryDelay = 30_000;
/** An edit that is later than another device's by less than this may have been made without reading that one. */
const crossing = 30_000;

/**
 * Storage of one user's layout: saved on this device at once, and on the server 5 s after the last change. The server
 * keeps the layout that was sent last. So each device reads it first, and merges its own edits into it (a three-way
 * merge).
 */
export class LayoutStorage {
  #latest?: PortalLayout;
  /** The latest layout that the server is known to have had. */
  #base?: PortalLayout;
  /** The server's layout before `#base`, if that contains edits of this device: another one may still overwrite them. */
  #earlier?: PortalLayout;
  /** The layout that was sent last. The server may have it even if the request failed. */
  #sent?: PortalLayout;
  #timer?: ReturnType<typeof setTimeout>;
  /** `askedAt` of the latest response from the server. */
  #askedAt = 0;
  /** Whether the latest read of the server's layout since the first unsynced edit has succeeded. */
  #isCurrent = false;

  constructor(
    readonly userId: number,
    /** Shows and stores a layout after a request: merged with another device's changes, or marked as synced. */
    readonly show: (layout: PortalLayout) => void,
    /** Removes what this user may not see. */
    readonly prepare: LayoutChange,
  ) {}

  /** Returns undefined if there is no valid layout on this device. */
  async loadLayout(): Promise<PortalLayout | undefined> {
    try {
      const copy = await deviceCopy(this.userId).get();
      if (!copy) return undefined;
      const { layout, base } = copy;
      this.#latest = layout;
      [this.#earlier, this.#base] = layout.syncedWithServer ? [base, layout] : [undefined, base];
      return layout;
    } catch (error) {
      log.failure("Failed to load portal layout from storage:", error);
      return undefined;
    }
  }

  /** Merges this device's edits into the server's layout. Returns undefined if the local layout stays as it is. */
  mergeServerLayout({ layout, askedAt }: ServerAnswer, prepare = this.prepare): PortalLayout | undefined {
    if (askedAt < this.#askedAt) return undefined;
    this.#askedAt = askedAt;
    const own = this.#latest;
    if (!layout || (own?.syncedWithServer && own.lastModified === layout.lastModified)) return undefined;
    // Merging a known layout would revert what the app has changed since at its start, such as the dock.
    const known = [own, this.#base, this.#sent].find((one) => one?.lastModified === layout.lastModified);
    if (own && known) {
      if (known !== this.#base) [this.#earlier, this.#base] = [this.#base, known];
      return { ...own, syncedWithServer: known === own };
    }
    const now = prepare(layout);
    const merged = own ? this.#merge(own, now) : now;
    [this.#earlier, this.#base] = [undefined, now];
    const synced = { ...now, syncedWithServer: true };
    if (showsSame(merged, now)) return synced;
    const lastModified = Math.max(this.findNextDate(synced), (own?.lastModified ?? 0) + 1);
    return { ...merged, syncedWithServer: false, lastModified };
  }

  #merge(own: PortalLayout, now: PortalLayout): PortalLayout {
    // Earlier versions stored no base: then the newer layout wins as a whole.
    if (!this.#base) return own.lastModified > now.lastModified ? own : now;
    // Edits that the server had, but that another device has overwritten without having read them, are applied again.
    const isOverwritten = now.lastModified < this.#base.lastModified + crossing;
    const restored = this.#earlier && isOverwritten ? mergeLayouts(this.#earlier, now, this.#base) : now;
    if (own.syncedWithServer) return restored;
    // If both devices have changed the same thing, the later layout wins.
    const [earlier, later] = own.lastModified < now.lastModified ? [own, restored] : [restored, own];
    return mergeLayouts(this.#base, later, earlier);
  }

  /** Applies the changes that the app makes at each start. They aren't edits, so they also apply to the merge bases. */
  shape(layout: PortalLayout, change: LayoutChange): PortalLayout {
    this.#base &&= change(this.#base);
    this.#earlier &&= change(this.#earlier);
    return change(layout);
  }

  /**
   * Returns the timestamp of an edit. If another device made the edits before it, it is later by more than `crossing`, even
   * if this clock is slow: this tells that device that its edits were read. The random part prevents equal timestamps.
   */
  findNextDate({ lastModified, syncedWithServer }: PortalLayout): number {
    const isOthers = syncedWithServer && !this.#earlier;
    const step = isOthers ? crossing + Math.ceil(Math.random() * 1000) : 1;
    return Math.max(Date.now(), (lastModified || 0) + step);
  }

  /** Saves an edit on this device, and schedules the request to the server. */
  saveEdit(before: PortalLayout, layout: PortalLayout): void {
    const isFirst = before.syncedWithServer || !this.#latest;
    if (!this.#latest) this.#base = before;
    void this.saveLayout(layout);
    this.scheduleSync();
    if (!isFirst) return;
    this.#isCurrent = false;
    void this.#pull(); // at once, because the app may be closed before the edits are sent
  }

  scheduleSync(delay = syncDelay): void {
    clearTimeout(this.#timer);
    if (this.#latest && !this.#latest.syncedWithServer) this.#timer = setTimeout(() => this.sync(), delay);
  }

  /** Saves a layout on this device only. */
  async saveLayout(layout: PortalLayout): Promise<void> {
    if (!this.#latest) this.#base ??= layout; // a new layout has no edits yet
    this.#latest = layout;
    try {
      await deviceCopy(this.userId).set({
        layout,
        base: layout.syncedWithServer ? this.#earlier : this.#base,
      });
    } catch (error) {
      log.failure("Failed to save portal layout:", error);
    }
  }

  /** Merges changes of other devices, then sends the local edits. */
  async sync(): Promise<void> {
    clearTimeout(this.#timer);
    this.#timer = undefined;
    if (await this.#pull()) await this.#push();
    if (!this.#timer) this.scheduleSync(retryDelay); // new edits have scheduled a sync already
  }

  /** Sends edits when the app closes: there is no time left to merge the server's layout. */
  sendNow(): void {
    if (this.#isCurrent) void this.#push();
  }

  /** Returns whether the local layout is up to date now. */
  async #pull(): Promise<boolean> {
    const server = await fetchServerLayout();
    this.#isCurrent = false;
    if (!server || !this.#latest) return false;
    const news = this.mergeServerLayout(server);
    if (news) this.show(news);
    this.#isCurrent = true;
    return server.askedAt === this.#askedAt; // a sync with a later response sends the edits itself
  }

  async #push(): Promise<void> {
    const layout = this.#latest;
    if (!layout || layout.syncedWithServer || getSession().user?.ID !== this.userId) return;
    this.#sent = layout;
    try {
      await putServerLayout(layout);
    } catch (error) {
      log.failure("Failed to sync portal layout to server:", error);
      return;
    }
    log.info("Portal layout synced to server");
    await this.#pull(); // only a read shows whether another device has overwritten the edits at the same time
  }

  /** Unsent edits stay on this device until the user's next sign-in. */
  stop(): void {
    clearTimeout(this.#timer);
    // A late response must not overwrite edits made after that.
    this.#latest = undefined;
  }
}
