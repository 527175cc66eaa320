import { type CSSProperties, useEffect, useImperativeHandle, useRef, useState } from "react";
import { StyleSheet } from "react-native";
import type { WebPageProps } from "./WebPage.types";

/** Web page in a sandboxed iframe. Some sites refuse to be embedded. */
export function WebPage({ address, html, title, onMessage, onLoading, isPlayer, ref, style }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [round, setRound] = useState(0);
  useImperativeHandle(
    ref,
    () => ({
      reload: () => setRound((last) => last + 1),
      run: (statement) => frame.current?.contentWindow?.postMessage(statement, "*"),
    }),
    [],
  );

  useEffect(() => {
    const listen = ({ source, data }: MessageEvent) => {
      if (source === frame.current?.contentWindow && typeof data === "string") onMessage?.(data);
    };
    window.addEventListener("message", listen);
    return () => window.removeEventListener("message", listen);
  }, [onMessage]);

  return (
    <iframe
      // A new iframe for each page. Otherwise a change would add an entry to the browser's history.
      key={`${round} ${html}`}
      ref={frame}
      src={html ? undefined : address}
      srcDoc={html && `${channel}${html}`}
      title={title}
      sandbox={`allow-scripts allow-forms allow-popups ${isPlayer && isForeign(address) ? "allow-same-origin" : ""}`}
      allow={isPlayer ? "autoplay; fullscreen; encrypted-media" : undefined}
      onLoad={() => onLoading?.(false)}
      style={{ border: 0, ...(StyleSheet.flatten(style) as CSSProperties) }}
    />
  );
}

/** Message channel between page and app, with the same API as on phones. */
const channel = `<!doctype html><script>
  window.ReactNativeWebView = { postMessage: (text) => parent.postMessage(text, "*") };
  addEventListener("message", ({ source, data }) => { if (source === parent) (0, eval)(data); });
</script>`;

/**
 * Pages from another origin may access their own storage, which players need. A page from our own origin could then
 * escape the sandbox.
 */
const isForeign = (address: string): boolean => new URL(address, location.href).origin !== location.origin;
