import { log } from "core/log";
import { getSession } from "core/session/session";
import { isPresent } from "core/storage/bothStores";
import { personalValue } from "core/storage/storedValue";
import { mergeLayouts, showsSame } from "./mergeLayouts";
import type { PortalLayout } from "./portalLayout";
import { fetchServerLayout, putServerLayout, type ServerAnswer } from "./portalService";
import { readLayout } from "./readLayout";

const format = {
  initial: undefined,
  read(text: string) {
    if (!isPresent(text)) return undefined;
    const layout = readLayout(JSON.parse(text));
    if (!layout) throw new Error("Invalid portal layout");
    return layout;
  },
};
const deviceCopy = personalValue<PortalLayout | undefined>("portal_layout", format);
/**
 * The merge base: the layout without local edits, kept until the server is known to have them. So unsynced edits
 * survive a restart.
 */
const copyBefore = personalValue<PortalLayout | undefined>("portal_layout_before_edits", format);

export type LayoutChange = (layout: PortalLayout) => PortalLayout;

const syncDelay = 5000;
/** For so long after our request, another device may still overwrite it with a layout that lacks our edits. */
const crossing = 30_000;
/** After that many attempts the server's layout wins, or two devices could revert each other's edits for ever. */
const mostTimesSent = 3;

/**
 * Storage of one user's layout: saved on this device at once, and on the server 5 s after the last change. The server
 * keeps the layout that was sent last, even if it lacks another device's edits. So each device merges its own edits
 * into the layout that it reads (a three-way merge) and sends the result, until a later read shows that they have been
 * kept.
 */
export class LayoutStorage {
  #latest?: PortalLayout;
  /** The merge base: the layout without the edits that the server may lack. Undefined if there are none. */
  #before?: PortalLayout;
  /** The merge base with the edits that were sent. Another device may still overwrite them on the server. */
  #sent?: PortalLayout;
  #timer?: ReturnType<typeof setTimeout>;
  /** `lastModified` of the last layout read from the server. */
  #knownDate = 0;
  /**
   * `lastModified` of an unsent layout without a merge base, as saved by earlier versions: then the newer layout wins
   * as a whole.
   */
  #wholeDate = 0;
  #sentAt = Date.now();
  /** Number of successful requests since the last edit. */
  #timesSent = 0;
  #hasMetServer = false;
  /** Whether the server's layout has been merged since the first unsynced edit. */
  #isCurrent = false;

  constructor(
    readonly userId: number,
    /** Shows and stores a layout after a request: merged with another device's changes, or marked as synced. */
    readonly show: (layout: PortalLayout) => void,
    /** Removes what this user may not see. */
    readonly prepare: LayoutChange,
  ) {}

  /** Whether the server has sent its layout, or that it has none. */
  get hasMetServer(): boolean {
    return this.#hasMetServer;
  }

  /** Undefined if there is no valid layout on this device. */
  async loadLocalLayout(): Promise<PortalLayout | undefined> {
    try {
      const layout = await deviceCopy(this.userId).get();
      if (!layout || this.#latest) return layout;
      this.#latest = layout;
      this.#before = await copyBefore(this.userId).get();
      this.#sent = layout.syncedWithServer ? layout : this.#before;
      if (!layout.isStandIn) this.#knownDate = layout.lastModified || 0;
      if (!layout.syncedWithServer && !this.#before) this.#wholeDate = this.#knownDate;
      return layout;
    } catch (error) {
      log.failure("Failed to load portal layout from storage:", error);
      return undefined;
    }
  }

  /** Merges the server's layout with this device's. Undefined if the local one stays as it is. */
  findNews({ layout }: ServerAnswer, prepare = this.prepare): PortalLayout | undefined {
    this.#hasMetServer = true;
    const [own, before, sent = before] = [this.#latest, this.#before, this.#sent];
    if (!layout || layout.lastModified < this.#wholeDate) return undefined;
    if (!own || !before || !sent || this.#timesSent >= mostTimesSent) {
      if (before) this.#keepBefore(undefined);
      if (!(layout.lastModified > this.#knownDate)) return undefined;
      this.#knownDate = layout.lastModified;
      return { ...prepare(layout), isStandIn: undefined, syncedWithServer: true };
    }
    this.#knownDate = layout.lastModified;
    const now = prepare(layout);
    // If both devices have changed the same thing, the other device wins over edits that were sent, and unsent edits
    // win over the other device.
    const known = mergeLayouts(before, now, sent);
    const joined = mergeLayouts(sent, own, known);
    const syncedWithServer = showsSame(joined, now);
    const isProven = syncedWithServer && Date.now() - this.#sentAt > crossing;
    this.#keepBefore(isProven ? undefined : mergeLayouts(sent, now, before));
    this.#sent = known;
    const lastModified = syncedWithServer
      ? layout.lastModified
      : findNextDate(Math.max(layout.lastModified, own.lastModified));
    return { ...joined, isStandIn: undefined, syncedWithServer, lastModified };
  }

  /** Applies the changes that the app makes at each start. They aren't edits, so they also apply to the merge base. */
  shape(layout: PortalLayout, change: LayoutChange): PortalLayout {
    if (this.#before) this.#keepBefore(change(this.#before));
    if (this.#sent) this.#sent = change(this.#sent);
    return change(layout);
  }

  /** Saves an edit on this device, and schedules the request to the server. */
  saveEdit(before: PortalLayout, layout: PortalLayout): void {
    const isFirst = !this.#before;
    this.#timesSent = 0;
    if (isFirst) {
      this.#keepBefore(before);
      this.#sent = before;
    }
    void this.storeLayout(layout);
    this.planSync();
    if (!isFirst) return;
    this.#isCurrent = false;
    void this.#meetServer(); // at once, because the app may be closed before the edits are sent
  }

  planSync(delay = syncDelay): void {
    clearTimeout(this.#timer);
    if (this.#before || !this.#latest?.syncedWithServer) this.#timer = setTimeout(() => this.sync(), delay);
  }

  /** Saves a layout on this device only. */
  async storeLayout(layout: PortalLayout): Promise<void> {
    this.#latest = layout;
    try {
      await deviceCopy(this.userId).set(layout);
    } catch (error) {
      log.failure("Failed to save portal layout:", error);
    }
  }

  /** Merges changes of other devices, then sends the local edits. */
  async sync(): Promise<void> {
    clearTimeout(this.#timer);
    this.#timer = undefined;
    if (!(await this.#meetServer())) return;
    await this.#send();
    if (!this.#timer) this.planSync(crossing + syncDelay); // unless there are new edits, which have scheduled a sync
  }

  /** Sends edits when the app closes: there is no time left to merge the server's layout. */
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
    try {
      this.#sentAt = Date.now();
      // Edits that were sent and changed again since become part of the merge base. If another device sends the old
      // state again, that doesn't count as its edit.
      if (this.#before && this.#sent) this.#keepBefore(mergeLayouts(layout, this.#sent, this.#before));
      this.#sent = layout;
      await putServerLayout({ ...layout, isStandIn: undefined });
    } catch (error) {
      log.failure("Failed to sync portal layout to server:", error);
      return;
    }
    log.info("Portal layout synced to server");
    this.#sentAt = Date.now();
    this.#timesSent++;
    const now = this.#latest;
    if (now?.lastModified === layout.lastModified)
      this.show({ ...now, isStandIn: undefined, syncedWithServer: true });
  }

  #keepBefore(layout: PortalLayout | undefined): void {
    this.#before = layout;
    const copy = copyBefore(this.userId);
    const kept = layout ? copy.set(layout) : copy.remove();
    kept.catch((error) => log.failure("Failed to save the merge base of the portal layout:", error));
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
