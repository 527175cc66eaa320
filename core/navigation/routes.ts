import type { ComponentType } from "react";

/** The screens of a feature: a route for each, typed by its parameters. */
export type RouteList<Routes> = { [Name in keyof Routes]: Route<Routes[Name]> };

// biome-ignore lint/complexity/noBannedTypes: a screen without parameters takes no props
type Props<Params> = [Params] extends [undefined] ? {} : NonNullable<Params>;

export interface Route<Params = undefined> extends RouteOptions {
  /** The screen's component, loaded when it is first opened. The parameters are its props. */
  screen: ScreenCode<ComponentType<Props<Params>>>;
  /** Identifies the record that the screen shows. Another record opens another screen, above this one. */
  subject?: Subject<keyof Props<Params> & string>;
}

type Subject<Name extends string> = Name | readonly Name[];

/** Either a component in the initial bundle (the log-in, and others only if necessary), or a dynamic import. */
export type ScreenCode<Screen> = { default: Screen } | (() => Promise<{ default: Screen }>);

export interface RouteOptions {
  /** Defaults to signed-in users. */
  openTo?: "members" | "guests" | "everybody";
  /** "quick" slides in on iOS and isn't animated on Android, for screens that are slow to render there. */
  transition?: "fade" | "none" | "slide" | "quick";
  presentation?: "modal" | "sheet" | "fullScreen";
  /** Disables the back gesture, for screens with horizontal gestures of their own. */
  backSwipe?: false;
  /** Keeps rendering while another screen covers it. */
  staysAwake?: true;
  /** Isn't restored when the browser reloads the page, since opening it has an effect, e.g. starts a call. */
  endsWithPage?: true;
  background?: string;
  /** Extends behind the status bar, and applies the safe area itself. */
  isFullHeight?: true;
  /** First screen after the log-in. In browsers its code loads before that shared by other screens. */
  isHome?: true;
  /** Has media controls of its own, so the mini player is hidden. */
  isPlayer?: true;
}

export interface AnyRoute extends RouteOptions {
  // biome-ignore lint/suspicious/noExplicitAny: a list of screens with different props has no other common type
  screen: ScreenCode<ComponentType<any>>;
  subject?: Subject<string>;
}
