import { useTranslation } from "core/language/useTranslation";
import { useIsSeen } from "core/navigation/useIsSeen";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { showProblem } from "core/ui/showProblem";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import type { VideoCircle } from "../circleRecords";
import { circlesKeys } from "../circlesQueries";
import {
  type CircleDraft,
  type CircleLabels,
  forgetCircle,
  sendCircle,
  useUnsentCircles,
} from "./outgoingCircles";
import { chooseCircleVideo } from "./pickCircleVideo";
import { explainPublishingFailure } from "./publishingFailure";

interface Options {
  channelId?: number;
  /** Opens the picker when the screen opens. */
  isWantedAtOnce?: boolean;
  onPublished: (circle: VideoCircle) => void;
}

/**
 * State of publishing a circle, from picking the video to its place in the feed. The upload continues in the
 * background.
 */
export function usePublishing({ channelId, isWantedAtOnce, onPublished }: Options) {
  const { t } = useTranslation();
  const userId = useUserId();
  const isSeen = useIsSeen();
  const [chosen, setChosen] = useState<CircleDraft>();
  const { sending, waiting } = useUnsentCircles(userId);
  const draft = chosen ?? (isSeen ? waiting : undefined);

  const choose = useAction(chooseCircleVideo, {
    whileOpen: true,
    onSuccess: (video) => video && setChosen({ video, channelId }),
  });
  const upload = useAction(sendCircle, {
    invalidates: [circlesKeys.all(userId)],
    onSuccess: onPublished,
    onFailure: (error) => {
      const message = `${explainPublishingFailure(error, t)}\n\n${t("videoCircles.waits")}`;
      void showProblem(message);
    },
  });

  const chooseOnce = useEffectEvent(() => waiting || choose.run());
  const hasAsked = useRef(false);
  useEffect(() => {
    if (!isWantedAtOnce || hasAsked.current) return;
    hasAsked.current = true;
    void chooseOnce();
  }, [isWantedAtOnce]);

  return {
    draft,
    choose: choose.run,
    publish(labels: CircleLabels) {
      setChosen(undefined);
      if (draft) void upload.run(userId, draft, labels);
    },
    cancel() {
      setChosen(undefined);
      if (draft) void forgetCircle(userId, draft);
    },
    isPublishing: sending !== undefined,
    /** Name of the file that is being uploaded. */
    name: sending?.video.name || t("videoCircles.publishInBackground"),
  };
}
