import { useImperativeHandle, useRef } from "react";
import { WebView } from "react-native-webview";
import type { WebPageProps } from "./WebPage.types";

/** Web page embedded in the app. */
export function WebPage({
  address,
  html,
  title,
  script,
  onMessage,
  mayOpen,
  onMove,
  onLoading,
  isPlayer = false,
  onFailure,
  ref,
  style,
}: WebPageProps) {
  const view = useRef<WebView>(null);
  useImperativeHandle(
    ref,
    () => ({
      reload: () => view.current?.reload(),
      run: (statement) => view.current?.injectJavaScript(`${statement}; true;`),
    }),
    [],
  );
  return (
    <WebView
      ref={view}
      source={html ? { html, baseUrl: address } : { uri: address }}
      accessibilityLabel={title}
      style={style}
      injectedJavaScript={script && `${script}; true;`}
      onMessage={({ nativeEvent }) => onMessage?.(nativeEvent.data)}
      onShouldStartLoadWithRequest={({ url }) => mayOpen?.(url) ?? true}
      onNavigationStateChange={({ url }) => onMove?.(url)}
      onLoadStart={() => onLoading?.(true)}
      onLoadEnd={() => onLoading?.(false)}
      onError={({ nativeEvent: { description, title } }) => onFailure?.(description || title)}
      onRenderProcessGone={() => onFailure?.("render_process_gone")}
      onContentProcessDidTerminate={() => onFailure?.("content_process_terminated")}
      allowsFullscreenVideo={isPlayer}
      allowsInlineMediaPlayback={isPlayer}
      mediaPlaybackRequiresUserAction={!isPlayer}
      originWhitelist={["*"]}
      sharedCookiesEnabled
      thirdPartyCookiesEnabled
    />
  );
}
