import { replaceEqualDeep } from "@tanstack/react-query";
import { createListeners } from "core/listeners";
import { changeSession, getSession, setActiveMath } from "core/session/session";
import type { PortalUser } from "./access";
import { createDefaultLayout } from "./defaultLayout";
import { findNextDate, type LayoutChange, LayoutStorage } from "./LayoutStorage";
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
  /** What the server hides for now. */
  visibility: ServiceVisibilityMap;
  /** Whether the server has said so, or can't. */
  isVisibilityKnown: boolean;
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
  readonly #listeners = createListeners();
  readonly #storage: LayoutStorage;
  /** As the portal was last asked to serve them. None after the person has left. */
  #user?: PortalUser;
  /** Of the builds under way, the one whose result counts. */
  #newestBuild?: object;
  #deviceCopy?: Promise<void>;

  /** Nobody has the id 0. */
  constructor(readonly userId: number) {
    this.#storage = new LayoutStorage(
      userId,
      (layout) => this.#show(layout),
      (layout) => this.#hideServices(layout),
    );
    this.#state = {
      layout: { ...createDefaultLayout(), isStandIn: true },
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
    // Tiles that stay as they are needn't be drawn anew.
    const state = replaceEqualDeep(this.#state, { ...this.#state, ...part });
    const lastPage = state.layout.pages.length - 1;
    this.#state = { ...state, currentPage: Math.max(0, Math.min(state.currentPage, lastPage)) };
    this.#listeners.tell();
  }

  /** What people do to their layout, on the page they see. The same layout in return means that nothing was to be done. */
  edit(work: (layout: PortalLayout, pageIndex: number) => PortalLayout): void {
    const { layout, currentPage } = this.#state;
    const edited = work(layout, currentPage);
    if (edited === layout) return;
    const changed: PortalLayout = {
      ...this.#hideServices(edited),
      isStandIn: this.#storage.hasMetServer ? undefined : layout.isStandIn,
      lastModified: findNextDate(layout.lastModified),
      syncedWithServer: false,
    };
    this.change({ layout: changed });
    if (this.#user) this.#storage.saveEdit(layout, changed);
  }

  /** Brings the portal up to date: when the person comes, and when their role or the state of their profile changes. */
  async build(user: PortalUser): Promise<void> {
    this.#user = user;
    await Promise.all([this.#buildLayout(user), this.#offerOrganisations(user)]);
  }

  async refresh(): Promise<void> {
    if (!this.#user) return;
    this.change({ isLoading: true });
    await this.#buildLayout(this.#user);
  }

  /** When the person turns to the app or away from it: the other device may be in their hand next. */
  sync(): void {
    void this.#storage.sync();
  }

  /** When the app ends. */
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
    // Whoever has begun to arrange things while the answers were on their way finds them as they left them.
    const isAtWork = own !== before;
    const shaped = this.#storage.shape(own, isAtWork ? (layout) => this.#hideServices(layout) : shape);
    this.#show({ ...shaped, isStandIn: server ? undefined : shaped.isStandIn });
    const news = server && this.#storage.findNews(server, shape);
    if (news) this.#show(news);
    this.#storage.planSync();
  }

  /** Without one, a new layout for the person's role stands in. */
  async #showDeviceCopy(user: PortalUser): Promise<void> {
    const layout = await this.#storage.loadLocalLayout();
    if (layout) this.change({ layout, isLoading: false });
    else this.change({ layout: buildLayout(this.#state.layout, user, getFallbackBlueprint(user.role), {}) });
  }

  /** God mode always begins with the first organisation. */
  async #offerOrganisations(user: PortalUser): Promise<void> {
    const godModeFilters = user.godModeEnabled ? await fetchGodModeMathFilters() : [];
    if (!this.#isStill(user)) return;
    changeSession({ godModeFilters });
    await setActiveMath(godModeFilters[0]?.mathId || undefined);
  }

  #hideServices(layout: PortalLayout): PortalLayout {
    return filterLayoutByPortalVisibility(layout, this.#state.visibility, this.#user?.role);
  }

  /** Its date stays: only what people do makes a layout newer than that of their other device. */
  #show(layout: PortalLayout): void {
    this.change({ layout });
    void this.#storage.storeLayout(layout);
  }
}
