import { type TextKey, useTranslation } from "core/language/useTranslation";
import { useClose } from "core/navigation/useClose";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import { useEffect, useEffectEvent, useState } from "react";
import type { Channel } from "../channelRecords";
import { canEditPosts } from "../channelRights";
import { useChannel } from "../page/useChannelView";

/** Returns the channel to its team. Other users see the reason and are sent back. */
export function useTeamOnly(channelId: number, refusal: TextKey) {
  const { t } = useTranslation();
  const userId = useUserId();
  const close = useClose();
  const query = useChannel(channelId, "always");
  const { channel, viewerRole } = query.data ?? {};
  const isOwner = userId !== undefined && channel?.ownerId === userId;
  const mayEdit = canEditPosts(viewerRole ?? (isOwner ? "owner" : undefined));
  /**
   * Stays set if the user loses the role or the channel is deleted: the form keeps its text, and saving shows the
   * error.
   */
  const [admitted, setAdmitted] = useState<Channel>();
  // The cached role may be outdated.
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
