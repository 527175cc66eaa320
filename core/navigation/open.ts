import { CommonActions, createNavigationContainerRef, StackActions } from "@react-navigation/native";
import { log } from "core/log";
import { finish } from "./finish";
import type { AnyRoute } from "./routes";
import { getScreen, loadScreen } from "./screens";

type AppRoutes = ReactNavigation.RootParamList;
export type RouteName = keyof AppRoutes & string;
export type Params<Name extends RouteName> = undefined extends AppRoutes[Name]
  ? [params?: AppRoutes[Name]]
  : [params: AppRoutes[Name]];

export const navigationRef = createNavigationContainerRef<AppRoutes>();

let routes: Record<string, AnyRoute> = {};

/** Called once by the app, which alone knows the routes of all features. */
export function declareRoutes(all: Record<string, AnyRoute>): void {
  routes = all;
}

/**
 * Opens a screen by its route's name, or returns to it with the new parameters if it is open already.
 * Its code is loaded first, so that the screen appears whole. On a slow line it soon opens all the same, and says that it
 * is loading.
 */
export function open<Name extends RouteName>(name: Name, ...[params]: Params<Name>): void {
  whenLoaded(name, () => navigationRef.dispatch(CommonActions.navigate(name, params, { pop: true })));
}

/** Fetches the code of screens that will soon be wanted (prefetching): over a slow line people would wait for it. */
export function fetchAhead(...names: RouteName[]): void {
  for (const name of names) {
    const route = routes[name];
    // What fails is fetched again when the screen opens.
    if (route) loadScreen(route).catch(() => {});
  }
}

/** Opens a screen in place of the present one, whose work is done. */
export function replaceWith<Name extends RouteName>(name: Name, ...[params]: Params<Name>): void {
  goOnTo({ name, params });
}

/** Makes a screen the only open one. */
export function startAt<Name extends RouteName>(name: Name, ...[params]: Params<Name>): void {
  whenLoaded(name, () => finish(() => navigationRef.reset({ routes: [{ name, params }] })));
}

/** The same, with another screen beneath it to go back to. */
export function startAbove<Name extends RouteName>(
  below: RouteName,
  name: Name,
  ...[params]: Params<Name>
): void {
  const routes = [{ name: below }, { name, params }];
  whenLoaded(name, () => finish(() => navigationRef.reset({ index: 1, routes })));
}

export function goBack(): void {
  latest++;
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
}

/** The way back of a screen that can also be the first one: from there it leads to the named screen. */
export function goBackOr<Name extends RouteName>(name: Name, ...params: Params<Name>): void {
  if (navigationRef.isReady() && navigationRef.canGoBack()) goBack();
  else replaceWith(name, ...params);
}

/** Leaves a road that has come to its end, for the screen where it began; for the named one where there is none. */
export function goToFirst<Name extends RouteName>(name: Name, ...params: Params<Name>): void {
  latest++;
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.dispatch(StackActions.popToTop());
  else replaceWith(name, ...params);
}

/** A screen that was wanted, whichever it is. */
export interface AnyScreen {
  name: string;
  params?: object;
}

/** Goes on to it, in place of the screen that stood in the way. */
export const goOnTo = ({ name, params }: AnyScreen): void =>
  whenLoaded(name, () => finish(() => navigationRef.dispatch(StackActions.replace(name, params))));

/** The same in place of one particular screen, for `useReplace`. Nothing happens when that one is gone. */
export const replaceScreen = (screen: string | undefined, { name, params }: AnyScreen): void =>
  whenLoaded(name, () => {
    const stack = navigationRef.getRootState();
    if (!stack?.routes.some(({ key }) => key === screen)) return;
    const replacement = { ...StackActions.replace(name, params), source: screen, target: stack.key };
    finish(() => navigationRef.dispatch(replacement));
  });

let latest = 0;
/** Which of them waits for its code. */
let waiting: number | undefined;
let opening: Promise<void> = Promise.resolve();

/** Once the screen stands that was opened last: its code may have been on its way. */
export const whenOpened = (): Promise<void> => opening;

/** How long a press may show nothing. */
const patience = 300;

/** Gives up the screen whose code is on its way, and tells whether there was one. */
export function stopOpening(): boolean {
  const isWaiting = waiting === latest;
  if (isWaiting) latest++;
  return isWaiting;
}

/** While a screen's code is on its way, only what was pressed last opens. */
function whenLoaded(name: string, navigate: () => void): void {
  const mine = ++latest;
  const go = () => {
    if (mine !== latest) return;
    waiting = undefined;
    if (navigationRef.isReady()) navigate();
  };
  const route = routes[name];
  if (!route || getScreen(route)) {
    go();
    return;
  }
  waiting = mine;
  // After a failure the screen opens too, and offers another try.
  const loading = loadScreen(route).catch((error) =>
    log.failure(`Failed to load the screen ${name}:`, error),
  );
  opening = Promise.race([loading, wait(patience)]).then(go);
}

const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));
