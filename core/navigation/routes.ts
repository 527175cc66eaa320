import type { ComponentType } from "react";

/** What a feature declares of its screens: their parameters as a type, and a route for each. */
export type RouteList<Routes> = { [Name in keyof Routes]: Route<Routes[Name]> };

// biome-ignore lint/complexity/noBannedTypes: a screen without parameters takes no props
type Props<Params> = [Params] extends [undefined] ? {} : NonNullable<Params>;

export interface Route<Params = undefined> extends RouteOptions {
  /** The screen's code, loaded when it is first opened. Its parameters arrive as props. */
  screen: ScreenCode<ComponentType<Props<Params>>>;
  /** Another value of this parameter, or of one of these, draws the screen afresh, without the state of the last one. */
  subject?: Subject<keyof Props<Params> & string>;
}

type Subject<Name extends string> = Name | readonly Name[];

/** What comes with the app's start is given as it is: the log-in, and nothing else without need. */
export type ScreenCode<Screen> = { default: Screen } | (() => Promise<{ default: Screen }>);

export interface RouteOptions {
  /** Who can open it. Signed-in people, unless it says otherwise. */
  openTo?: "members" | "guests" | "everybody";
  /** How it comes: "quick" slides in on iOS and simply stands there on Android, where long screens start slowly. */
  transition?: "fade" | "none" | "slide" | "quick";
  /** A modal screen lies over the one that opened it; a sheet slides up from the bottom. */
  presentation?: "modal" | "sheet" | "fullScreen";
  /** Switches off the swipe that goes back, where the screen itself is swiped. */
  backSwipe?: false;
  /** Goes on drawing while another screen covers it. */
  staysAwake?: true;
  /** Stays closed when a browser loads the page again: opening it does something, a call for instance. */
  endsWithPage?: true;
  background?: string;
  /** Reaches up behind the phone's own bar, of which it keeps its content clear itself. */
  isFullHeight?: true;
  /** Where members arrive. In browsers its code comes before what other screens share. */
  isHome?: true;
  /** Has the controls of what plays itself, so the bar that shows them elsewhere stays away. */
  isPlayer?: true;
}

/** Any route, whatever its parameters. */
export interface AnyRoute extends RouteOptions {
  // biome-ignore lint/suspicious/noExplicitAny: a list of screens with different props has no other common type
  screen: ScreenCode<ComponentType<any>>;
  subject?: Subject<string>;
}
