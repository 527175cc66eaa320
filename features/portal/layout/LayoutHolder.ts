import { replaceEqualDeep } from "@tanstack/react-query";
import { createListeners } from "core/listeners";
import { changeSession, getSession, setActiveMath } from "core/session/session";
import type { PortalUser } from "./access";
import { createDefaultLayout } from "./defaultLayout";
import { type LayoutChange, LayoutStorage } from "./LayoutStorage";
import type { PortalLayout } from "./portalLayout";
import {
  fetchGodModeMathFilters,
  fetchPortalBlueprint,
  fetchPortalServiceVisibility,
  fetchServerLayout,
} from "./portalService";
import { getFallbackBlueprint } from "./start/blueprints";
import { buildLayout } from "./start/buildLayout";
import { filterLayoutByPortalVisibility, type ServiceVisibilityMap } from "./visibility";

interface PortalState {
  layout: PortalLayout;
  /** Which services the server hides at the moment. */
  visibility: ServiceVisibilityMap;
  /** Whether that request has finished or failed. */
  isVisibilityKnown: boolean;
  isLoading: boolean;
  isEditMode: boolean;
  currentPage: number;
}

/**
 * Store of the portal's layout for one user, or for guests. Shows the device's copy first, then merges the server's.
 * Each user gets a new instance, so that late responses for the previous one have no effect.
 */
export class LayoutHolder {
  #state: PortalState;
  readonly #listeners = createListeners();
  readonly #storage: LayoutStorage;
  /** User data of the last build. Undefined after the sign-out. */
  #user?: PortalUser;
  /** Identifies the latest of several concurrent builds: only its result counts. */
  #newestBuild?: object;
  #deviceCopy?: Promise<void>;

  /** Guests have the id 0. */
  constructor(readonly userId: number) {
    this.#storage = new LayoutStorage(
      userId,
      (layout) => this.#show(layout),
      (layout) => this.#hideServices(layout),
    );
    this.#state = {
      layout: createDefaultLayout(),
      visibility: {},
      isVisibilityKnown: false,
      isLoading: userId > 0,
      isEditMode: false,
      currentPage: 0,
    };
  }

  readonly get = (): PortalState => this.#state;

  readonly subscribe = this.#listeners.add;

  change(part: Partial<PortalState>): void {
    // Keeps the identity of unchanged parts, so that their tiles don't rerender.
    const state = replaceEqualDeep(this.#state, { ...this.#state, ...part });
    const lastPage = state.layout.pages.length - 1;
    this.#state = { ...state, currentPage: Math.max(0, Math.min(state.currentPage, lastPage)) };
    this.#listeners.emit();
  }

  /** Applies a user's edit to the current page. If `work` returns the same layout, nothing is saved. */
  edit(work: (layout: PortalLayout, pageIndex: number) => PortalLayout): void {
    const { layout, currentPage } = this.#state;
    const edited = work(layout, currentPage);
    if (edited === layout) return;
    const changed: PortalLayout = {
      ...this.#hideServices(edited),
      lastModified: this.#storage.findNextDate(layout),
      syncedWithServer: false,
    };
    this.change({ layout: changed });
    if (this.#user) this.#storage.saveEdit(layout, changed);
  }

  /** Updates the layout after the sign-in, and whenever the user's role or the state of their profile changes. */
  async build(user: PortalUser): Promise<void> {
    this.#user = user;
    await Promise.all([this.#buildLayout(user), this.#offerOrganisations(user)]);
  }

  async refresh(): Promise<void> {
    if (!this.#user) return;
    this.change({ isLoading: true });
    await this.#buildLayout(this.#user);
  }

  /** Called when the app goes to the foreground or background, because the user may switch to another device. */
  sync(): void {
    void this.#storage.sync();
  }

  /** Called when the app closes. */
  sendNow(): void {
    this.#storage.sendNow();
  }

  leave(): void {
    this.#user = undefined;
    this.#storage.stop();
  }

  #isStill(user: PortalUser): boolean {
    return user === this.#user && getSession().user?.ID === this.userId;
  }

  async #buildLayout(user: PortalUser): Promise<void> {
    const build = {};
    this.#newestBuild = build;
    const answers = Promise.all([
      fetchPortalBlueprint(user.role),
      fetchPortalServiceVisibility(),
      fetchServerLayout(),
    ]);
    this.#deviceCopy ??= this.#showDeviceCopy(user);
    await this.#deviceCopy;
    const { layout: before } = this.#state;
    const [roleDescriptor, visibility, server] = await answers;
    if (build !== this.#newestBuild || !this.#isStill(user)) return;

    changeSession({ roleDescriptor });
    this.change({ visibility, isVisibilityKnown: true, isLoading: false });
    const { layout: own } = this.#state;
    const shape: LayoutChange = (layout) => buildLayout(layout, user, roleDescriptor, visibility);
    // If the user has edited the layout while the requests were running, it isn't rearranged.
    const isAtWork = own !== before;
    this.#show(this.#storage.shape(own, isAtWork ? (layout) => this.#hideServices(layout) : shape));
    const news = server && this.#storage.mergeServerLayout(server, shape);
    if (news) this.#show(news);
    this.#storage.scheduleSync();
  }

  /** Without a copy on this device, a new layout for the user's role is shown. */
  async #showDeviceCopy(user: PortalUser): Promise<void> {
    const layout = await this.#storage.loadLayout();
    if (layout) this.change({ layout, isLoading: false });
    else this.change({ layout: buildLayout(this.#state.layout, user, getFallbackBlueprint(user.role), {}) });
  }

  /** God mode always starts with the first organisation. */
  async #offerOrganisations(user: PortalUser): Promise<void> {
    const godModeFilters = user.godModeEnabled ? await fetchGodModeMathFilters() : [];
    if (!this.#isStill(user)) return;
    changeSession({ godModeFilters });
    await setActiveMath(godModeFilters[0]?.mathId || undefined);
  }

  #hideServices(layout: PortalLayout): PortalLayout {
    return filterLayoutByPortalVisibility(layout, this.#state.visibility, this.#user?.role);
  }

  /** Keeps `lastModified`: only the user's edits make a layout newer than that of another device. */
  #show(layout: PortalLayout): void {
    this.change({ layout });
    void this.#storage.saveLayout(layout);
  }
}
