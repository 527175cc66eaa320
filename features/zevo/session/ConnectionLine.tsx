/*
 * Translates the connection state of a match into a label key and an icon line. The caller passes
 * the translated text as children, so the labels can also be used elsewhere.
 */
import type { TextKey } from "core/language/useTranslation";
import Signal from "lucide-react-native/icons/wifi-high";
import NoSignal from "lucide-react-native/icons/wifi-off";
import { ZEVO_COLORS } from "../kit/colors";
import { IconLine } from "../kit/IconLine";
import type { ZevoConnectionState } from "./matchEvents";

/**
 * The Record type demands a label for every state, so a new state doesn't compile without one.
 */
export const connectionLabels: Record<ZevoConnectionState, TextKey> = {
  idle: "portal.zevo.realtime.connecting",
  connecting: "portal.zevo.realtime.reconnecting",
  reconnecting: "portal.zevo.realtime.reconnecting",
  live: "portal.zevo.realtime.live",
  fallback_polling: "portal.zevo.realtime.fallbackPolling",
};

/** Text with an icon for the connection state. */
export function ConnectionLine({ state, children }: { state: ZevoConnectionState; children: string }) {
  // Polling counts as not live, so it gets the crossed-out icon too.
  const isLive = state === "live";
  return (
    <IconLine icon={isLive ? Signal : NoSignal} color={isLive ? ZEVO_COLORS.gold : ZEVO_COLORS.lotusSoft}>
      {children}
    </IconLine>
  );
}
