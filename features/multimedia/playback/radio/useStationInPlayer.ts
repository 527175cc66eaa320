import { useTranslation } from "core/language/useTranslation";
import type { PlaybackState } from "platform/backgroundAudio.types";
import { type StationInPlayer, useNowPlaying } from "../nowPlaying";

interface HeardStation {
  state: PlaybackState;
  isConnecting: boolean;
  /** "online", "offline" or unknown. The player's state takes precedence over the catalogue. */
  status: string;
  /** Translated error message. */
  failure?: string;
}

/** Returns the playback state of a radio station. */
export function useStationInPlayer({ streamUrl, status = "" }: StationInPlayer): HeardStation {
  const { t, language } = useTranslation();
  const playing = useNowPlaying();
  if (playing?.station?.streamUrl !== streamUrl) return { state: "stopped", isConnecting: false, status };
  const { state, failure } = playing;
  // Players report errors in English only.
  const message = (language === "en" && failure) || t("multimedia.radio.noConnection");
  const isConnecting = state === "loading" || state === "buffering";
  return {
    state,
    isConnecting,
    status: state === "playing" || isConnecting ? "online" : status,
    failure: failure === undefined ? undefined : t("multimedia.radio.failed", { message }),
  };
}
