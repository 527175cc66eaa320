import type { Translate } from "core/language/useTranslation";
import type { ChannelPost } from "../channelRecords";

/** Texts around a post and its comments. The feed and the channel's page word some differently. */
export interface PostWords {
  noText: string;
  pinned: string;
  circle: (id: number) => string;
  /** Name shown as the post's author. */
  channel: (post: ChannelPost) => string;
  /** Message for the system's share sheet. */
  share: (post: ChannelPost) => string;
  menu: {
    title: string;
    actions: string;
    /** Why a published post can no longer be edited: in the menu, and after an attempt. */
    closed: string;
    unavailable: string;
    closedForAuthor: string;
  };
  comments: {
    title: string;
    empty: string;
    loadMore: string;
    placeholder: string;
    send: string;
    loadFailed: string;
    sendFailed: string;
  };
}

export function getPostWords(t: Translate): PostWords {
  const channel = ({ channel, channelId }: ChannelPost) =>
    channel?.title || t("portal.channelsHub.channelFallback", { id: channelId });
  return {
    noText: t("portal.channelsHub.postNoText"),
    pinned: t("portal.channelsHub.pinned"),
    circle: (id) => t("portal.channelsHub.circleLabel", { id }),
    channel,
    share: (post) => {
      const text = post.content || t("portal.channelsHub.share.postFallback");
      const name = post.channel?.title || `#${post.channelId}`;
      return `${text}\n\n${t("portal.channelsHub.share.channelLabel")}: ${name}`;
    },
    menu: {
      title: t("portal.channelsHub.postMenu.title"),
      actions: t("portal.channelsHub.postMenu.actionsTitle"),
      closed: t("portal.channelsHub.postMenu.editWindowClosed"),
      unavailable: t("portal.channelsHub.postMenu.unavailableTitle"),
      closedForAuthor: t("portal.channelsHub.postMenu.editWindowClosedForAuthor"),
    },
    comments: {
      title: t("portal.channelsHub.comments.title"),
      empty: t("portal.channelsHub.comments.empty"),
      loadMore: t("portal.channelsHub.comments.loadMore"),
      placeholder: t("portal.channelsHub.comments.placeholder"),
      send: t("portal.channelsHub.comments.send"),
      loadFailed: t("portal.channelsHub.alerts.loadCommentsFailed"),
      sendFailed: t("portal.channelsHub.alerts.sendCommentFailed"),
    },
  };
}
