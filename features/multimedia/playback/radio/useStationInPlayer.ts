import { useTranslation } from "core/language/useTranslation";
import type { PlaybackState } from "platform/backgroundAudio.types";
import { type StationInPlayer, useNowPlaying } from "../nowPlaying";

interface HeardStation {
  state: PlaybackState;
  isConnecting: boolean;
  /** What went wrong, for people to read. */
  failure?: string;
}

/** How a station fares in the app's player. */
export function useStationInPlayer({ streamUrl }: StationInPlayer): HeardStation {
  const { t, language } = useTranslation();
  const playing = useNowPlaying();
  if (playing?.station?.streamUrl !== streamUrl) return { state: "stopped", isConnecting: false };
  const { state, failure } = playing;
  // Players say it in English.
  const message = (language === "en" && failure) || t("multimedia.radio.noConnection");
  return {
    state,
    isConnecting: state === "loading" || state === "buffering",
    failure: failure === undefined ? undefined : t("multimedia.radio.failed", { message }),
  };
}
