import type { Ref } from "react";
import type { StyleProp, ViewStyle } from "react-native";

export interface WebPageProps {
  address: string;
  /** A page of our own, shown as if it lay at that address. */
  html?: string;
  /** What screen readers call it. */
  title: string;
  /** Runs in every page that has loaded. It reaches the app by `window.ReactNativeWebView.postMessage(text)`. */
  script?: string;
  onMessage?: (text: string) => void;
  /** Asked before another address is opened, which phones alone can keep from happening. */
  mayOpen?: (address: string) => boolean;
  /** Told on phones whenever the address has changed. */
  onMove?: (address: string) => void;
  /** A page that plays a video: it may begin by itself and fill the screen. */
  isPlayer?: boolean;
  /** Told on phones why a page can't be shown. */
  onFailure?: (description: string) => void;
  onLoading?: (isLoading: boolean) => void;
  ref?: Ref<WebPageControls>;
  style?: StyleProp<ViewStyle>;
}

export interface WebPageControls {
  reload(): void;
  /** Runs a statement in a page of our own, which sees what the page's scripts have declared. */
  run(statement: string): void;
}
