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
  return {
    ...state,
    retry: () => setState({ isLoading: true }),
    onLoad: () => setState({ isLoading: false }),
    onBuffering: (isLoading) => setState({ isLoading }),
    onFailure(message) {
      log.failure("Video playback error:", message);
      // Players say it in English.
      setState({ isLoading: false, failure: language === "en" ? message : "" });
    },
  };
}
