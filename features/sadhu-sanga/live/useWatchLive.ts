import { getTranslation } from "core/language/useTranslation";
import { dialog } from "core/ui/dialog";
import { useJoinLive } from "features/channels";
import { useState } from "react";
import type { Live } from "./findLives";

export interface Watching {
  /** Id of the channel whose room is being opened. */
  joining?: number;
  watch: (live: Live, mayWatch: boolean) => void;
}

/** Opens a broadcast, or explains that the user has to follow the channel first. Use one per screen, not per row. */
export function useWatchLive(): Watching {
  const join = useJoinLive();
  const [last, setLast] = useState<number>();
  return {
    joining: join.isRunning ? last : undefined,
    watch(live, mayWatch) {
      if (join.isRunning) return;
      if (!mayWatch) return tellToFollow();
      setLast(live.ID);
      void join.run(live, live.currentLiveSession);
    },
  };
}

function tellToFollow() {
  const { t } = getTranslation();
  void dialog.alert({
    title: t("portal.sadhuSangaHub.live.subscriptionRequiredTitle"),
    message: t("portal.sadhuSangaHub.live.subscriptionRequiredText"),
  });
}
