import { useTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { useState } from "react";

export interface VideoState {
  /** Nothing moves yet, or not at the moment. */
  isLoading: boolean;
  /** Why it doesn't play, as far as people can read it; "" when only its player knows. */
  failure?: string;
  retry: () => void;
  onLoad: () => void;
  onBuffering: (isBuffering: boolean) => void;
  onFailure: (message: string) => void;
}

/** How a video fares, as its player tells it. */
export function useVideoState(): VideoState {
  const { language } = useTranslation();
  const [state, setState] = useState<Pick<VideoState, "isLoading" | "failure">>({ isLoading: true });
  // Pages that fail tell of their end afterwards.
  const unlessFailed = (isLoading: boolean) =>
    setState((last) => (last.failure === undefined ? { isLoading } : last));
  return {
    ...state,
    retry: () => setState({ isLoading: true }),
    onLoad: () => unlessFailed(false),
    onBuffering: unlessFailed,
    onFailure(message) {
      log.failure("Video playback error:", message);
      // Players say it in English.
      setState({ isLoading: false, failure: language === "en" ? message : "" });
    },
  };
}
