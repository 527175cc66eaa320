import { useTranslation } from "core/language/useTranslation";
import type { PlaybackState } from "platform/backgroundAudio.types";
import { type StationInPlayer, useNowPlaying } from "../nowPlaying";

interface HeardStation {
  state: PlaybackState;
  isConnecting: boolean;
  /** "online" or "offline", or neither while nobody knows: what is heard counts more than what the catalogue says. */
  status: string;
  /** What went wrong, for people to read. */
  failure?: string;
}

/** How a station fares in the app's player. */
export function useStationInPlayer({ streamUrl, status = "" }: StationInPlayer): HeardStation {
  const { t, language } = useTranslation();
  const playing = useNowPlaying();
  if (playing?.station?.streamUrl !== streamUrl) return { state: "stopped", isConnecting: false, status };
  const { state, failure } = playing;
  // Players say it in English.
  const message = (language === "en" && failure) || t("multimedia.radio.noConnection");
  const isConnecting = state === "loading" || state === "buffering";
  return {
    state,
    isConnecting,
    status: state === "playing" || isConnecting ? "online" : status,
    failure: failure === undefined ? undefined : t("multimedia.radio.failed", { message }),
  };
}
