import type { Ref } from "react";
import type { StyleProp, ViewStyle } from "react-native";

export interface WebPageProps {
  address: string;
  /** HTML to show in place of a remote page, with `address` as its base URL. */
  html?: string;
  /** Accessible name. */
  title: string;
  /** Runs in every loaded page. It can send messages with `window.ReactNativeWebView.postMessage(text)`. */
  script?: string;
  onMessage?: (text: string) => void;
  /** Called before a navigation. Only phones can prevent it. */
  mayOpen?: (address: string) => boolean;
  /** Called when the URL has changed; only on phones. */
  onMove?: (address: string) => void;
  /** For a page with a video player: allows autoplay and full screen. */
  isPlayer?: boolean;
  /** Called when the page can't be shown; only on phones. */
  onFailure?: (description: string) => void;
  onLoading?: (isLoading: boolean) => void;
  ref?: Ref<WebPageControls>;
  style?: StyleProp<ViewStyle>;
}

export interface WebPageControls {
  reload(): void;
  /** Runs a statement in a page passed as `html`, with access to its global variables. */
  run(statement: string): void;
}
