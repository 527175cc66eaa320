import { navigationRef, stopOpening } from "core/navigation/open";
import { openLayers } from "core/navigation/openLayers";
import { useEffect, useState } from "react";
import { linking } from "./links";
import { isOpenTo, type RouteName, routes } from "./routes";

const { config, getStateFromPath, getPathFromState, getActionFromState } = linking as Required<
  typeof linking
>;

/** State stored with a browser history entry. */
interface Entry {
  position: number;
  /** Number of things that can be closed: screens above the first one, and layers such as sheets and dialogs. */
  depth: number;
  /** `depth` of the previous entry. */
  below: number;
  /** The whole stack, to restore it after a page reload. */
  screens?: OpenScreen[];
}

interface OpenScreen {
  name: RouteName;
  params?: object;
}

/**
 * Synchronises the navigation stack with the URL and the browser history. The initial URL opens the first screen.
 * "Back" closes the topmost layer or screen, and leaves the page when nothing is left. "Forward" only opens a URL: a
 * screen without one isn't opened again, because that could repeat an action such as a call. After a reload the
 * previous stack is restored.
 */
export function useAddresses(isLoggedIn: boolean) {
  const [initialState] = useState(() => findScreensBeforeReload() ?? getStateFromPath(readAddress(), config));
  useEffect(watchHistory, []);
  // Members' deep links may play media or open a dialog, so they wait for the splash. The portal and guests' screens
  // don't.
  const first = initialState?.routes.at(-1) as OpenScreen | undefined;
  const isPortal =
    !first ||
    (first.name === "Portal" && !(first.params as ReactNavigation.RootParamList["Portal"])?.initialTab);
  return { containerProps: { initialState }, canRenderEarly: !isLoggedIn || isPortal };
}

function findScreensBeforeReload() {
  const [arrival] = performance.getEntriesByType("navigation") as PerformanceNavigationTiming[];
  const { screens = [] }: Partial<Entry> = history.state ?? {};
  // A sign-up resumes from its saved progress, not from the stack.
  const isMember = screens.some(({ name }) => !isOpenTo(routes[name], false));
  return isMember && arrival?.type === "reload" ? { routes: screens } : undefined;
}

function listOpen(): OpenScreen[] {
  const open = (navigationRef.getRootState()?.routes ?? []) as OpenScreen[];
  return open.filter(({ name }) => !routes[name].endsWithPage).map(({ name, params }) => ({ name, params }));
}

const readAddress = () => location.pathname + location.search;

const getAddress = () => getPathFromState(navigationRef.getRootState() ?? { routes: [] }, config);

const countOpen = () => (navigationRef.getRootState()?.routes.length ?? 1) - 1 + openLayers.countAll();

function watchHistory(): () => void {
  let entry: Entry = { position: 0, depth: 0, below: -1, ...history.state };
  let newestAt = Number.NEGATIVE_INFINITY;
  let isReturning = false;
  let timer: ReturnType<typeof setTimeout>;

  const begin = () => {
    entry.depth = countOpen();
    // "Back" may have been pressed during the splash screen.
    if (history.state && history.state.position !== entry.position) arrive(history);
    else write();
  };
  /** Debounced, so that all changes of one press make one entry. */
  const follow = () => {
    clearTimeout(timer);
    timer = setTimeout(write, 0);
  };
  const write = () => {
    if (isReturning || !navigationRef.isReady()) return;
    const depth = countOpen();
    // An entry is reused when its screen was closed within the page: going back from it would do nothing.
    const isNew = depth > entry.depth && entry.depth > entry.below;
    if (isNew) newestAt = performance.now();
    entry = isNew ? { position: entry.position + 1, depth, below: entry.depth } : { ...entry, depth };
    history[isNew ? "pushState" : "replaceState"]({ ...entry, screens: listOpen() }, "", getAddress());
  };

  const arrive = ({ state }: Pick<History, "state">) => {
    if (!navigationRef.isReady()) return;
    const last = entry;
    entry = { position: 0, depth: 0, below: -1, ...state };
    isReturning = false;
    if (entry.position < last.position) goBack(last);
    else goForward();
    follow();
  };
  const goBack = (last: Entry) => {
    const returnTo = (position: number) => {
      isReturning = true;
      history.go(position - entry.position);
    };
    // A layer or screen that opened just now has no entry yet. "Back" closes only that, so the history returns to where
    // it was.
    if (stopOpening() || (countOpen() > last.depth && closeTop())) return returnTo(last.position);
    // A busy browser may go back by two entries, if it didn't know the newest one yet when "Back" was pressed.
    const isTooFar = last.position - entry.position > 1 && performance.now() - newestAt < 1000;
    if (isTooFar) return returnTo(closeTop() ? last.position - 1 : last.position);
    // Everything above this entry was closed within the page already.
    if (entry.depth >= countOpen()) return history.back();
    while (countOpen() > entry.depth) {
      if (!closeTop()) return returnTo(last.position); // a confirmation is shown first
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
  // In the capture phase: text fields stop the propagation of their key events.
  addEventListener("keydown", closeOnEscape, true);
  return () => {
    for (const stop of stops) stop();
    removeEventListener("popstate", arrive);
    removeEventListener("keydown", closeOnEscape, true);
  };
}

/** Returns whether the topmost layer or screen has closed. */
function closeTop(): boolean {
  if (openLayers.count() > 0) return openLayers.closeTop();
  const count = countOpen();
  navigationRef.goBack();
  return countOpen() < count;
}
