import { log } from "core/log";
import { getSession } from "core/session/session";
import { isPresent } from "core/storage/bothStores";
import { personalValue } from "core/storage/storedValue";
import { mergeLayouts, showsSame } from "./mergeLayouts";
import type { PortalLayout } from "./portalLayout";
import { fetchServerLayout, putServerLayout, type ServerAnswer } from "./portalService";
import { readLayout } from "./readLayout";

/** For the three-way merge of this device's edits with the server's layout. */
interface MergeBase {
  /** The layout without the edits that the server may lack. `lastModified` is that of the last layout read from there. */
  before: PortalLayout;
  /** The same with the edits that were sent. Another device may still overwrite them on the server. */
  sent: PortalLayout;
}

interface DeviceCopy {
  layout: PortalLayout;
  /** Undefined if the server has all edits. */
  base?: MergeBase;
}

/** A single value, so that an app that is killed while saving can't leave a layout with the base of another one. */
const deviceCopy = personalValue<DeviceCopy | undefined>("portal_layout", {
  initial: undefined,
  read(text) {
    if (!isPresent(text)) return undefined;
    const { mergeBase, ...stored } = JSON.parse(text);
    const [layout, before, sent] = [stored, mergeBase?.before, mergeBase?.sent].map(readLayout);
    if (!layout) throw new Error("Invalid portal layout");
    return { layout, base: before && sent && { before, sent } };
  },
  write: (copy) => copy && JSON.stringify({ ...copy.layout, mergeBase: copy.base }),
});

export type LayoutChange = (layout: PortalLayout) => PortalLayout;

const syncDelay = 5000;
/** Time after our request in which another device may still overwrite it with a layout that lacks our edits. */
const crossing = 30_000;
/** After that many requests the server's layout wins: otherwise two devices could revert each other's edits for ever. */
const maxSends = 3;

/**
 * Storage of one user's layout: saved on this device at once, and on the server 5 s after the last change. The server
 * keeps the layout that was sent last, even if it lacks another device's edits. So each device merges its own edits
 * into the layout that it reads (a three-way merge) and sends the result, until a later read shows that they have been
 * kept.
 */
export class LayoutStorage {
  #latest?: PortalLayout;
  #base?: MergeBase;
  #timer?: ReturnType<typeof setTimeout>;
  /** `askedAt` of the latest response from the server. */
  #askedAt = 0;
  /**
   * `lastModified` of an unsent layout without a merge base, as saved by earlier versions: then the newer layout wins
   * as a whole.
   */
  #wholeDate = 0;
  /** Time of the last request that sent the layout. */
  #sentAt = Date.now();
  /** Number of successful requests since the last edit. */
  #timesSent = 0;
  /** Whether the server's layout has been merged since the first unsynced edit. */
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
      this.#base = base;
      if (!layout.syncedWithServer && !base && !layout.isStandIn) this.#wholeDate = layout.lastModified;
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
    if (!layout || layout.lastModified < this.#wholeDate) return undefined;
    const own = this.#latest;
    const base = this.#base;
    // The other device had read our edits before it saved this layout: it has reverted those that are missing.
    const knowsEdits = own?.syncedWithServer && layout.lastModified > own.lastModified + crossing;
    if (!own || !base || knowsEdits || this.#timesSent >= maxSends) {
      this.#base = undefined;
      if (own?.syncedWithServer && !(layout.lastModified > own.lastModified)) return undefined;
      return { ...prepare(layout), isStandIn: undefined, syncedWithServer: true };
    }
    const { before, sent } = base;
    let merged = own;
    if (layout.lastModified !== before.lastModified) {
      // A layout that this device has sent lacks what the app has changed since at its start, such as the dock.
      const isOwn = layout.lastModified === sent.lastModified;
      merged = this.#merge(base, own, isOwn ? sent : prepare(layout));
    } else if (sent.lastModified > before.lastModified) {
      this.#base = { before, sent: before }; // the last request hasn't arrived
    }
    if (merged.syncedWithServer && Date.now() - this.#sentAt > crossing) this.#base = undefined;
    return merged;
  }

  #merge(base: MergeBase, own: PortalLayout, now: PortalLayout): PortalLayout {
    // If both devices have changed the same thing, the other device wins over edits that were sent, and unsent edits
    // win over the other device.
    const sent = mergeLayouts(base.before, now, base.sent);
    const joined = mergeLayouts(base.sent, own, sent);
    const before = mergeLayouts(base.sent, now, base.before);
    this.#base = { before: { ...before, lastModified: now.lastModified }, sent };
    const syncedWithServer = showsSame(joined, now);
    const lastModified = syncedWithServer
      ? now.lastModified
      : findNextDate(Math.max(now.lastModified, own.lastModified));
    return { ...joined, isStandIn: undefined, syncedWithServer, lastModified };
  }

  /** Applies the changes that the app makes at each start. They aren't edits, so they also apply to the merge base. */
  shape(layout: PortalLayout, change: LayoutChange): PortalLayout {
    const shaped = change(layout);
    const apply = (other: PortalLayout) => mergeLayouts(layout, shaped, other);
    this.#base &&= { before: apply(this.#base.before), sent: apply(this.#base.sent) };
    return shaped;
  }

  /** Saves an edit on this device, and schedules the request to the server. */
  saveEdit(before: PortalLayout, layout: PortalLayout): void {
    const isFirst = !this.#base;
    this.#timesSent = 0;
    this.#base ??= { before, sent: before };
    void this.saveLayout(layout);
    this.scheduleSync();
    if (!isFirst) return;
    this.#isCurrent = false;
    void this.#pull(); // at once, because the app may be closed before the edits are sent
  }

  scheduleSync(delay = syncDelay): void {
    clearTimeout(this.#timer);
    if (this.#latest && (this.#base || !this.#latest.syncedWithServer))
      this.#timer = setTimeout(() => this.sync(), delay);
  }

  /** Saves a layout on this device only. */
  async saveLayout(layout: PortalLayout): Promise<void> {
    this.#latest = layout;
    try {
      await deviceCopy(this.userId).set({ layout, base: this.#base });
    } catch (error) {
      log.failure("Failed to save portal layout:", error);
    }
  }

  /** Merges changes of other devices, then sends the local edits. */
  async sync(): Promise<void> {
    clearTimeout(this.#timer);
    this.#timer = undefined;
    if (await this.#pull()) await this.#push();
    // Until a read shows that the edits have been kept. New edits have scheduled a sync already.
    if (!this.#timer) this.scheduleSync(crossing + syncDelay);
  }

  /** Sends edits when the app closes: there is no time left to merge the server's layout. */
  sendNow(): void {
    if (this.#isCurrent) void this.#push();
  }

  /** Returns whether the local layout is up to date now. */
  async #pull(): Promise<boolean> {
    const server = await fetchServerLayout();
    if (!server || !this.#latest) return false;
    const news = this.mergeServerLayout(server);
    if (news) this.show(news);
    this.#isCurrent = true;
    return server.askedAt === this.#askedAt; // a sync with a later response sends the edits itself
  }

  async #push(): Promise<void> {
    const layout = this.#latest;
    if (!layout || layout.syncedWithServer || getSession().user?.ID !== this.userId) return;
    try {
      this.#sentAt = Date.now();
      // Edits that were sent and changed again since become part of the merge base. If another device sends the old
      // state again, that doesn't count as its edit.
      this.#base &&= { before: mergeLayouts(layout, this.#base.sent, this.#base.before), sent: layout };
      void this.saveLayout(layout);
      await putServerLayout({ ...layout, isStandIn: undefined });
    } catch (error) {
      log.failure("Failed to sync portal layout to server:", error);
      return;
    }
    log.info("Portal layout synced to server");
    this.#sentAt = Date.now();
    this.#timesSent++;
    await this.#pull(); // only a read shows whether another device has overwritten the edits at the same time
  }

  /** Unsent edits stay on this device until the user's next sign-in. */
  stop(): void {
    clearTimeout(this.#timer);
    // A late response must not overwrite edits made after that.
    this.#latest = undefined;
  }
}

/** Timestamps always increase, even if the clocks of two devices differ. */
export const findNextDate = (lastDate: number): number => Math.max(Date.now(), (lastDate || 0) + 1);
