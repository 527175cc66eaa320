import { navigationRef, stopOpening } from "core/navigation/open";
import { openLayers } from "core/navigation/openLayers";
import { useEffect, useState } from "react";
import { linking } from "./links";
import { isOpenTo, type RouteName, routes } from "./routes";

const { config, getStateFromPath, getPathFromState, getActionFromState } = linking as Required<
  typeof linking
>;

/** What the browser keeps with an entry of its history. */
interface Entry {
  position: number;
  /** How much there was to close: screens above the first one, and what lay over them. */
  depth: number;
  /** The same of the entry before it. */
  below: number;
  /** All that is open, for a page that is loaded again. */
  screens?: OpenScreen[];
}

interface OpenScreen {
  name: RouteName;
  params?: object;
}

/**
 * The page's address opens the first screen, and follows what is open from then on. The browser's way back closes what
 * lies on top, and leaves the page when nothing is left. The way forward leads to an address and no further: what a
 * screen without one did when it was opened, a call for instance, isn't done again. A page that is loaded again shows what
 * was open before.
 */
export function useAddresses(isLoggedIn: boolean) {
  const [initialState] = useState(() => findScreensBeforeReload() ?? getStateFromPath(readAddress(), config));
  useEffect(watchHistory, []);
  // What members came for may play, or ask for something. The portal and the guests' screens don't.
  const first = initialState?.routes.at(-1) as OpenScreen | undefined;
  const isPortal =
    !first ||
    (first.name === "Portal" && !(first.params as ReactNavigation.RootParamList["Portal"])?.initialTab);
  return { start: { initialState }, isQuiet: !isLoggedIn || isPortal };
}

function findScreensBeforeReload() {
  const [arrival] = performance.getEntriesByType("navigation") as PerformanceNavigationTiming[];
  const { screens = [] }: Partial<Entry> = history.state ?? {};
  // A sign-up goes on by what was reached, not by what was shown.
  const isMember = screens.some(({ name }) => !isOpenTo(routes[name], false));
  return isMember && arrival?.type === "reload" ? { routes: screens } : undefined;
}

function listOpen(): OpenScreen[] {
  const open = (navigationRef.getRootState()?.routes ?? []) as OpenScreen[];
  return open.filter(({ name }) => !routes[name].endsWithPage).map(({ name, params }) => ({ name, params }));
}

const readAddress = () => location.pathname + location.search;

const getAddress = () => getPathFromState(navigationRef.getRootState() ?? { routes: [] }, config);

const countOpen = () => (navigationRef.getRootState()?.routes.length ?? 1) - 1 + openLayers.count();

function watchHistory(): () => void {
  let entry: Entry = { position: 0, depth: 0, below: -1, ...history.state };
  let newestAt = Number.NEGATIVE_INFINITY;
  let isReturning = false;
  let timer: ReturnType<typeof setTimeout>;

  const begin = () => {
    entry.depth = countOpen();
    write();
  };
  /** Once, for all that changes at a press. */
  const follow = () => {
    clearTimeout(timer);
    timer = setTimeout(write, 0);
  };
  const write = () => {
    if (isReturning || !navigationRef.isReady()) return;
    const depth = countOpen();
    // An entry is used again when what it stood for was closed within the page: going back from it would lead nowhere.
    const isNew = depth > entry.depth && entry.depth > entry.below;
    if (isNew) newestAt = performance.now();
    entry = isNew ? { position: entry.position + 1, depth, below: entry.depth } : { ...entry, depth };
    history[isNew ? "pushState" : "replaceState"]({ ...entry, screens: listOpen() }, "", getAddress());
  };

  const arrive = ({ state }: PopStateEvent) => {
    const last = entry;
    entry = { position: 0, depth: 0, below: -1, ...state };
    isReturning = false;
    if (!navigationRef.isReady()) return;
    if (entry.position < last.position) goBack(last);
    else goForward();
    follow();
  };
  const goBack = (last: Entry) => {
    const returnTo = (position: number) => {
      isReturning = true;
      history.go(position - entry.position);
    };
    // What opened only now has no entry yet. The way back means that alone, not what the entry before stands for.
    if (stopOpening() || (countOpen() > last.depth && closeTop())) return returnTo(last.position);
    // A busy browser may not have heard of the entry either when it was told to go back.
    const isTooFar = last.position - entry.position > 1 && performance.now() - newestAt < 1000;
    if (isTooFar) return returnTo(closeTop() ? last.position - 1 : last.position);
    // What lay over this entry was closed within the page already.
    if (entry.depth >= countOpen()) return history.back();
    while (countOpen() > entry.depth) {
      if (!closeTop()) return returnTo(last.position); // the person is asked first
    }
  };
  const goForward = () => {
    const state = readAddress() === getAddress() ? undefined : getStateFromPath(readAddress(), config);
    const action = state && getActionFromState(state, config);
    if (!action) return;
    entry.below = countOpen();
    navigationRef.dispatch(action);
  };

  const closeOnEscape = (event: KeyboardEvent) => {
    if (event.key === "Escape" && !event.isComposing) openLayers.closeByEscape();
  };
  const stops = [
    navigationRef.addListener("ready", begin),
    navigationRef.addListener("state", follow),
    openLayers.subscribe(follow),
  ];
  addEventListener("popstate", arrive);
  // On the way down: text fields keep their keys to themselves.
  addEventListener("keydown", closeOnEscape, true);
  return () => {
    for (const stop of stops) stop();
    removeEventListener("popstate", arrive);
    removeEventListener("keydown", closeOnEscape, true);
  };
}

/** Whether the topmost layer or screen has closed. */
function closeTop(): boolean {
  if (openLayers.count() > 0) return openLayers.closeTop();
  const count = countOpen();
  navigationRef.goBack();
  return countOpen() < count;
}
