import { log } from "core/log";
import { getSession } from "core/session/session";
import { isPresent } from "core/storage/bothStores";
import { personalValue } from "core/storage/storedValue";
import type { PortalLayout } from "./portalLayout";
import { fetchServerLayout, putServerLayout, type ServerAnswer } from "./portalService";
import { readLayout } from "./readLayout";

const deviceCopy = personalValue<PortalLayout | undefined>("portal_layout", {
  initial: undefined,
  read(text) {
    if (!isPresent(text)) return undefined;
    const layout = readLayout(JSON.parse(text));
    if (!layout) throw new Error("It holds no pages");
    return layout;
  },
});

const syncDelay = 5000;

/** One person's copies of their layout: on this device at once, on the server 5 s after the last change. */
export class LayoutStorage {
  #latest?: PortalLayout;
  #sync?: ReturnType<typeof setTimeout>;
  /** Whether the server's copy has been taken into account. Nothing is sent before: it may be the better one. */
  #isCompared = false;

  constructor(
    readonly userId: number,
    /** Called when the server turns out to have a better copy than the one that was to be sent. */
    readonly onBetterCopy: () => void,
  ) {}

  /** Nothing when this device keeps no copy, or none that is of any use. */
  async loadLocalLayout(): Promise<PortalLayout | undefined> {
    try {
      return await deviceCopy(this.userId).get();
    } catch (error) {
      log.failure("Failed to load portal layout from storage:", error);
      return undefined;
    }
  }

  /** The copy that was changed last. */
  chooseBetter(own: PortalLayout, server: ServerAnswer): PortalLayout {
    this.#isCompared = true;
    if (isServerBetter(server.layout, own)) return server.layout;
    if (server.layout && !own.syncedWithServer) void this.syncToServer(own);
    return own;
  }

  /** Keeps what has changed, here and soon on the server. */
  saveLocalLayout(layout: PortalLayout): void {
    void this.storeLayout(layout);
    clearTimeout(this.#sync);
    // A start that has ended meanwhile may have put the change into shape.
    this.#sync = setTimeout(() => this.#latest && this.syncToServer(this.#latest), syncDelay);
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

  async syncToServer(layout: PortalLayout): Promise<void> {
    if (!this.#isCompared) {
      const server = await fetchServerLayout();
      if (!server || this.#latest !== layout) return;
      if (isServerBetter(server.layout, layout)) return this.onBetterCopy();
      this.#isCompared = true;
    }
    if (getSession().user?.ID !== this.userId) return;
    const sent = { ...layout, isStandIn: undefined };
    try {
      await putServerLayout(sent);
    } catch (error) {
      log.failure("Failed to sync portal layout to server:", error);
      return;
    }
    log.info("Portal layout synced to server");
    if (this.#latest === layout) await this.storeLayout({ ...sent, syncedWithServer: true });
  }

  /** What hasn't been sent stays on this device until the person returns. */
  stop(): void {
    clearTimeout(this.#sync);
    // An answer that is still on its way must not put this copy over what they change then.
    this.#latest = undefined;
  }
}

/** In doubt the device's own is the better one. */
function isServerBetter(server: PortalLayout | undefined, own: PortalLayout): server is PortalLayout {
  if (!server || own.isStandIn) return server !== undefined;
  const dates = [server.lastModified, own.lastModified];
  return dates.every(Number.isFinite) && server.lastModified > own.lastModified;
}
