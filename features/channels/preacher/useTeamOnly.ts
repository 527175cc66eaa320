import { type TextKey, useTranslation } from "core/language/useTranslation";
import { useClose } from "core/navigation/useClose";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import { useEffect, useEffectEvent, useState } from "react";
import type { Channel } from "../channelRecords";
import { canEditPosts } from "../channelRights";
import { useChannel } from "../page/useChannelView";

/** The channel, for those who run it. Whoever doesn't is told why, and sent back. */
export function useTeamOnly(channelId: number, refusal: TextKey) {
  const { t } = useTranslation();
  const userId = useUserId();
  const close = useClose();
  const query = useChannel(channelId, "always");
  const { channel, viewerRole } = query.data ?? {};
  const isOwner = userId !== undefined && channel?.ownerId === userId;
  const mayEdit = canEditPosts(viewerRole ?? (isOwner ? "owner" : undefined));
  /** Kept when their role or the channel is gone meanwhile: a form with its typed text stays open, and saving tells. */
  const [admitted, setAdmitted] = useState<Channel>();
  // What was remembered may be older than their place in the team.
  const isFresh = query.isSuccess && query.isFetchedAfterMount;
  if (isFresh && mayEdit && channel !== admitted) setAdmitted(channel);
  const isRefused = isFresh && !mayEdit && !admitted;

  const turnAway = useEffectEvent(() => {
    void dialog.alert({
      title: t("portal.channelRoadmapManage.alerts.accessDeniedTitle"),
      message: t(refusal),
    });
    close();
  });
  useEffect(() => {
    if (isRefused) turnAway();
  }, [isRefused]);

  return { channel: admitted, query };
}
