import { changeSession, getSession, setActiveMath } from "core/session/session";
import { buildLayout, type PortalUser } from "./build/buildLayout";
import { createDefaultLayout } from "./defaultLayout";
import { isServerBetter, LayoutStorage } from "./LayoutStorage";
import type { PortalLayout } from "./portalLayout";
import { fetchGodModeMathFilters, fetchPortalBlueprint, fetchPortalServiceVisibility } from "./portalService";
import { filterLayoutByPortalVisibility, type ServiceVisibilityMap } from "./visibility";

export interface PortalState {
  layout: PortalLayout;
  /** What the server hides for now. */
  visibility: ServiceVisibilityMap;
  isLoading: boolean;
  isEditMode: boolean;
  currentPage: number;
}

/**
 * The portal of one person, or of nobody. It shows the device's copy first, then what the server knows better. The next
 * person gets another holder, so that what comes late for the last one reaches nobody.
 */
export class LayoutHolder {
  #state: PortalState;
  readonly #listeners = new Set<() => void>();
  readonly #storage?: LayoutStorage;
  /** Another record with each build, of which only the newest counts. None before the first, and after the person left. */
  #user?: PortalUser;
  #deviceCopy?: Promise<void>;

  constructor(readonly userId?: number) {
    if (userId !== undefined) this.#storage = new LayoutStorage(userId);
    this.#state = {
      layout: { ...createDefaultLayout(), isStandIn: true },
      visibility: {},
      isLoading: userId !== undefined,
      isEditMode: false,
      currentPage: 0,
    };
  }

  readonly get = (): PortalState => this.#state;

  readonly subscribe = (listener: () => void): (() => void) => {
    this.#listeners.add(listener);
    return () => void this.#listeners.delete(listener);
  };

  change(part: Partial<PortalState>): void {
    const state = { ...this.#state, ...part };
    const lastPage = state.layout.pages.length - 1;
    this.#state = { ...state, currentPage: Math.max(0, Math.min(state.currentPage, lastPage)) };
    for (const listener of this.#listeners) listener();
  }

  /** What people do to their layout, on the page they see. The same layout in return means that nothing was to be done. */
  edit(work: (layout: PortalLayout, pageIndex: number) => PortalLayout): void {
    const { layout, visibility, currentPage } = this.#state;
    const edited = work(layout, currentPage);
    if (edited !== layout) this.#keep(filterLayoutByPortalVisibility(edited, visibility, this.#user?.role));
  }

  /** Brings the portal up to date: when the person comes, and when their role or the state of their profile changes. */
  async build(user: PortalUser): Promise<void> {
    this.#user = user;
    await Promise.all([this.#buildLayout(user), this.#offerOrganisations(user)]);
  }

  async refresh(): Promise<void> {
    if (!this.#user) return;
    this.#user = { ...this.#user };
    this.change({ isLoading: true });
    await this.#buildLayout(this.#user);
  }

  leave(): void {
    this.#user = undefined;
    this.#storage?.stop();
  }

  #isCurrent(user: PortalUser): boolean {
    return user === this.#user && getSession().user?.ID === this.userId;
  }

  async #buildLayout(user: PortalUser): Promise<void> {
    const answers = Promise.all([
      fetchPortalBlueprint(user.role),
      fetchPortalServiceVisibility(),
      this.#storage?.fetchServerLayout(),
    ]);
    this.#deviceCopy ??= this.#showDeviceCopy();
    await this.#deviceCopy;
    const [roleDescriptor, visibility, server] = await answers;
    if (!this.#isCurrent(user)) return;

    changeSession({ roleDescriptor });
    this.change({ visibility, isLoading: false });
    const own = this.#state.layout; // with whatever was changed while the answers were on their way
    const best = isServerBetter(server?.layout, own) ? server.layout : own;
    const layout = buildLayout(best, user, roleDescriptor, visibility);
    if (server) {
      if (server.layout && best === own && !own.syncedWithServer) void this.#storage?.syncToServer(own);
      this.#keep({ ...layout, isStandIn: undefined });
      return;
    }
    // It keeps its date: it must not beat what another device may have sent meanwhile.
    this.change({ layout });
    if (!layout.isStandIn) void this.#storage?.storeLayout(layout);
  }

  async #showDeviceCopy(): Promise<void> {
    const layout = await this.#storage?.loadLocalLayout();
    if (layout) this.change({ layout, isLoading: false });
  }

  /** God mode always begins with the first organisation. */
  async #offerOrganisations(user: PortalUser): Promise<void> {
    const godModeFilters = user.godModeEnabled ? await fetchGodModeMathFilters() : [];
    if (!this.#isCurrent(user)) return;
    changeSession({ godModeFilters });
    await setActiveMath(godModeFilters[0]?.mathId || undefined);
  }

  #keep(changed: PortalLayout): void {
    const layout = { ...changed, lastModified: Date.now(), syncedWithServer: false };
    this.change({ layout });
    if (this.#user) this.#storage?.saveLocalLayout(layout);
  }
}
