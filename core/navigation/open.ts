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

/** Called once at the start, since only `app` knows the routes of all features. */
export function declareRoutes(all: Record<string, AnyRoute>): void {
  routes = all;
}

/**
 * Opens a screen by its route name, or returns to it with the new parameters if it is already open for the same record
 * (the route's `subject`). Its code is loaded first, so that it appears complete. On a slow connection it opens after a
 * moment with a loading indicator.
 */
export function open<Name extends RouteName>(name: Name, ...[params]: Params<Name>): void {
  whenLoaded(name, () => navigationRef.dispatch(CommonActions.navigate(name, params, { pop: true })));
}

/** Prefetches the code of screens that will probably be opened next. */
export function prefetchScreens(...names: RouteName[]): void {
  for (const name of names) {
    const route = routes[name];
    // After an error the code is loaded again when the screen opens.
    if (route) loadScreen(route).catch(() => {});
  }
}

/** Replaces the current screen. */
export function replaceWith<Name extends RouteName>(name: Name, ...[params]: Params<Name>): void {
  goOnTo({ name, params });
}

/** Resets the navigation to a single screen. */
export function startAt<Name extends RouteName>(name: Name, ...[params]: Params<Name>): void {
  whenLoaded(name, () => finish(() => navigationRef.reset({ routes: [{ name, params }] })));
}

/** Resets the navigation to a screen with another one below it. */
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

/** For screens that may have no screen below them: those are replaced with the named one. */
export function goBackOr<Name extends RouteName>(name: Name, ...params: Params<Name>): void {
  if (navigationRef.isReady() && navigationRef.canGoBack()) goBack();
  else replaceWith(name, ...params);
}

/** Returns to the first screen of the stack, or to the named one if there is only one. */
export function goToFirst<Name extends RouteName>(name: Name, ...params: Params<Name>): void {
  latest++;
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.dispatch(StackActions.popToTop());
  else replaceWith(name, ...params);
}

/** A route name with its parameters, untyped. */
export interface AnyScreen {
  name: string;
  params?: object;
}

/** Replaces the current screen with it. */
export const goOnTo = ({ name, params }: AnyScreen): void =>
  whenLoaded(name, () => finish(() => navigationRef.dispatch(StackActions.replace(name, params))));

/** Replaces one particular screen, for `useReplace`. Does nothing if that screen is already closed. */
export const replaceScreen = (screen: string | undefined, { name, params }: AnyScreen): void =>
  whenLoaded(name, () => {
    const stack = navigationRef.getRootState();
    if (!stack?.routes.some(({ key }) => key === screen)) return;
    const replacement = { ...StackActions.replace(name, params), source: screen, target: stack.key };
    finish(() => navigationRef.dispatch(replacement));
  });

let latest = 0;
/** Number of the navigation whose code is loading. */
let waiting: number | undefined;
let opening: Promise<void> = Promise.resolve();

/** Resolves when the screen opened last is shown, as its code may have to load first. */
export const whenOpened = (): Promise<void> => opening;

/** In milliseconds. After this time the screen opens with a loading indicator. */
const timeout = 300;

/** Cancels a navigation whose code is still loading. Returns whether there was one. */
export function stopOpening(): boolean {
  const isWaiting = waiting === latest;
  if (isWaiting) latest++;
  return isWaiting;
}

/** If several screens are opened while code is loading, only the last one counts. */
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
  // After an error the screen opens, too, and offers a retry.
  const loading = loadScreen(route).catch((error) =>
    log.failure(`Failed to load the screen ${name}:`, error),
  );
  opening = Promise.race([loading, wait(timeout)]).then(go);
}

const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));
