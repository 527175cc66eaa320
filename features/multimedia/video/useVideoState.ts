import { useTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { useState } from "react";

export interface VideoState {
  /** Whether the video is loading or buffering. */
  isLoading: boolean;
  /** Error message, or "" if the player's message isn't in the user's language. */
  failure?: string;
  retry: () => void;
  onLoad: () => void;
  onBuffering: (isBuffering: boolean) => void;
  onFailure: (message: string) => void;
}

/** Loading and error state of a video, with the callbacks for its player. */
export function useVideoState(): VideoState {
  const { language } = useTranslation();
  const [state, setState] = useState<Pick<VideoState, "isLoading" | "failure">>({ isLoading: true });
  // Embedded pages report the end of loading after an error, too.
  const unlessFailed = (isLoading: boolean) =>
    setState((last) => (last.failure === undefined ? { isLoading } : last));
  return {
    ...state,
    retry: () => setState({ isLoading: true }),
    onLoad: () => unlessFailed(false),
    onBuffering: unlessFailed,
    onFailure(message) {
      log.failure("Video playback error:", message);
      // Players report errors in English only.
      setState({ isLoading: false, failure: language === "en" ? message : "" });
    },
  };
}
