import { type CSSProperties, useEffect, useImperativeHandle, useRef, useState } from "react";
import { StyleSheet } from "react-native";
import type { WebPageProps } from "./WebPage.types";

/** A page of the web within ours, shut off from it. Pages of others may refuse to be shown like this. */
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
      // A frame that changes its page would take one step back for itself.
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

/** What phones give to a page: a way to speak to the app, and an ear for its statements. */
const channel = `<!doctype html><script>
  window.ReactNativeWebView = { postMessage: (text) => parent.postMessage(text, "*") };
  addEventListener("message", ({ source, data }) => { if (source === parent) (0, eval)(data); });
</script>`;

/** A page of another origin may keep what it stores, as players want to. One of ours could then leave its frame. */
const isForeign = (address: string): boolean => new URL(address, location.href).origin !== location.origin;
