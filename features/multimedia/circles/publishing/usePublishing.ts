import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import type { PickedFile } from "platform/files.types";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import type { VideoCircle } from "../circleRecords";
import { circlesKeys } from "../circlesQueries";
import { videoCirclesService } from "../videoCirclesService";
import { chooseCircleVideo } from "./pickCircleVideo";
import { explainPublishingFailure } from "./publishingFailure";

/** What its author says about a circle. */
export interface CircleLabels {
  city: string;
  matha: string;
  category: string;
}

/** A video that somebody wants to publish, with what they have said about it so far. */
export interface CircleDraft {
  video: PickedFile;
  labels?: CircleLabels;
}

interface Options {
  channelId?: number;
  /** Asks for a video as soon as the screen is there. */
  isWantedAtOnce?: boolean;
  onPublished: (circle: VideoCircle) => void;
}

/** From picking a video to its place in the feed. It goes out while the person looks at other circles. */
export function usePublishing({ channelId, isWantedAtOnce, onPublished }: Options) {
  const { t } = useTranslation();
  const userId = useUserId();
  const [draft, setDraft] = useState<CircleDraft>();
  const [name, setName] = useState("");
  const sent = useRef<CircleDraft>(undefined);

  const choose = useAction(chooseCircleVideo, {
    whileOpen: true,
    onSuccess: (video) => video && setDraft({ video }),
  });
  const upload = useAction(videoCirclesService.uploadAndCreateCircle, {
    invalidates: [circlesKeys.all(userId)],
    // Whoever has left hears of it from the server.
    whileOpen: true,
    onSuccess: onPublished,
    onFailure: async (error) => {
      await dialog.alert({ title: t("common.error"), message: explainPublishingFailure(error, t) });
      // Nobody has to record it again.
      setDraft((now) => now ?? sent.current);
    },
  });

  const chooseOnce = useEffectEvent(choose.run);
  const hasAsked = useRef(false);
  useEffect(() => {
    if (!isWantedAtOnce || hasAsked.current) return;
    hasAsked.current = true;
    void chooseOnce();
  }, [isWantedAtOnce]);

  const publish = (video: PickedFile, labels: CircleLabels) => {
    const { city, matha, category } = labels;
    sent.current = { video, labels };
    setName(video.name);
    setDraft(undefined);
    void upload.run({
      video: {
        uri: video.uri,
        name: video.name || `circle_${Date.now()}.mp4`,
        type: video.type || "video/mp4",
      },
      channelId,
      city: city.trim(),
      matha,
      category,
      durationSec: 60,
    });
  };

  return {
    draft,
    choose: choose.run,
    publish,
    cancel: () => setDraft(undefined),
    isPublishing: upload.isRunning,
    /** What is on its way. */
    name: name || t("videoCircles.publishInBackground"),
  };
}
