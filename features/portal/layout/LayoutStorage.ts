import { log } from "core/log";
import { getSession } from "core/session/session";
import { isPresent } from "core/storage/bothStores";
import { personalValue } from "core/storage/storedValue";
import { joinLayouts, showsSame } from "./joinLayouts";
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
/** The same without what was done here, until a reading has shown that it arrived. So edits outlast the app's end. */
const copyBefore = personalValue<PortalLayout | undefined>("portal_layout_before_edits", format);

export type LayoutChange = (layout: PortalLayout) => PortalLayout;

const syncDelay = 5000;
/** How long after our copy another device may still send one that was made without it. */
const crossing = 30_000;
/** After that many attempts the server's copy stands, or two devices could undo each other's edits for ever. */
const mostTimesSent = 3;

/**
 * One person's copies of their layout: on this device at once, on the server 5 s after the last change. The server keeps
 * whatever was sent last, even if it lacks another device's edits. So each device merges its own edits into what it reads
 * (a three-way merge), and sends the result, until a reading shows that they have stayed.
 */
export class LayoutStorage {
  #latest?: PortalLayout;
  /** The layout without the edits that the server may lack (the merge base). None while there are no such edits. */
  #before?: PortalLayout;
  /** The base with the edits that were sent. The server may still lose them to a copy of another device. */
  #sent?: PortalLayout;
  #timer?: ReturnType<typeof setTimeout>;
  /** `lastModified` of the server's copy that was read last. */
  #knownDate = 0;
  /** `lastModified` of an unsent copy without a merge base, as earlier versions kept it: the newer copy wins as a whole. */
  #wholeDate = 0;
  #sentAt = Date.now();
  /** Since the last edit, as far as the server has answered. */
  #timesSent = 0;
  #hasMetServer = false;
  /** Whether the server's copy has been taken into account since the first of the edits. */
  #isCurrent = false;

  constructor(
    readonly userId: number,
    /** Shows and stores what the server has brought: the copy of another device, or word that this one has arrived. */
    readonly show: (layout: PortalLayout) => void,
    /** What this person may see of a copy. */
    readonly prepare: LayoutChange,
  ) {}

  /** Whether the server has said what it keeps. */
  get hasMetServer(): boolean {
    return this.#hasMetServer;
  }

  /** Nothing when this device keeps no copy, or none that is of any use. */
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

  /** What there is to show after a reading. Nothing where this device knows better. */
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
    // Where both devices have changed the same, theirs replaces what was sent, and what wasn't sent replaces theirs.
    const known = joinLayouts(before, now, sent);
    const joined = joinLayouts(sent, own, known);
    const syncedWithServer = showsSame(joined, now);
    const isProven = syncedWithServer && Date.now() - this.#sentAt > crossing;
    this.#keepBefore(isProven ? undefined : joinLayouts(sent, now, before));
    this.#sent = known;
    const lastModified = syncedWithServer
      ? layout.lastModified
      : findNextDate(Math.max(layout.lastModified, own.lastModified));
    return { ...joined, isStandIn: undefined, syncedWithServer, lastModified };
  }

  /** A start shapes what it finds; that is nobody's edit. */
  shape(layout: PortalLayout, change: LayoutChange): PortalLayout {
    if (this.#before) this.#keepBefore(change(this.#before));
    if (this.#sent) this.#sent = change(this.#sent);
    return change(layout);
  }

  /** Keeps what somebody has made of a layout, here and soon on the server. */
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
    void this.#meetServer(); // at once: the app may be closed before the edits are sent
  }

  planSync(delay = syncDelay): void {
    clearTimeout(this.#timer);
    if (this.#before || !this.#latest?.syncedWithServer) this.#timer = setTimeout(() => this.sync(), delay);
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
    this.#timer = undefined;
    if (!(await this.#meetServer())) return;
    await this.#send();
    if (!this.#timer) this.planSync(crossing + syncDelay); // unless something was changed meanwhile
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
    try {
      this.#sentAt = Date.now();
      // What was sent earlier and changed again since is now part of the base: its return wouldn't be an edit of others.
      if (this.#before && this.#sent) this.#keepBefore(joinLayouts(layout, this.#sent, this.#before));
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
