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
  const [video, setVideo] = useState<PickedFile>();
  const [name, setName] = useState("");

  const choose = useAction(chooseCircleVideo, {
    whileOpen: true,
    onSuccess: (picked) => picked && setVideo(picked),
  });
  const upload = useAction(videoCirclesService.uploadAndCreateCircle, {
    invalidates: [circlesKeys.all(userId)],
    // Whoever has left hears of it from the server.
    whileOpen: true,
    onSuccess: onPublished,
    onFailure: (error) =>
      void dialog.alert({ title: t("common.error"), message: explainPublishingFailure(error, t) }),
  });

  const chooseOnce = useEffectEvent(choose.run);
  const hasAsked = useRef(false);
  useEffect(() => {
    if (!isWantedAtOnce || hasAsked.current) return;
    hasAsked.current = true;
    void chooseOnce();
  }, [isWantedAtOnce]);

  const publish = (file: PickedFile, { city, matha, category }: CircleLabels) => {
    setName(file.name);
    setVideo(undefined);
    void upload.run({
      video: {
        uri: file.uri,
        name: file.name || `circle_${Date.now()}.mp4`,
        type: file.type || "video/mp4",
      },
      channelId,
      city: city.trim(),
      matha,
      category,
      durationSec: 60,
    });
  };

  return {
    video,
    choose: choose.run,
    publish,
    cancel: () => setVideo(undefined),
    isPublishing: upload.isRunning,
    /** What is on its way. */
    name: name || t("videoCircles.publishInBackground"),
  };
}
