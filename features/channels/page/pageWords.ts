import type { Translate } from "core/language/useTranslation";
import type { Channel } from "../channelRecords";
import { getPostWords, type PostWords } from "../posts/postWords";

/** Texts for posts on their channel's page, where the channel's name would be redundant. */
export function getPageWords(t: Translate, channel: Channel): PostWords {
  const words = getPostWords(t);
  return {
    ...words,
    channel: (post) => words.channel({ ...post, channel }),
    share: (post) => words.share({ ...post, channel }),
    menu: {
      ...words.menu,
      closed: t("portal.channelPage.post.editWindowClosed"),
      closedForAuthor: t("portal.channelPage.post.editWindowClosedForAuthor"),
    },
  };
}
