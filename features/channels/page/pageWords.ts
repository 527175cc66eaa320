import type { Translate } from "core/language/useTranslation";
import type { Channel } from "../channelRecords";
import { getPostWords, type PostWords } from "../posts/postWords";

/** What posts say on their channel's own page, where they needn't name it themselves. */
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
