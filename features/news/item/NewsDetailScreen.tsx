/*
 * Loads one news item by its id and shows it as an article that can be shared. Until there is
 * data, ReadState takes the article's place and the share button is absent.
 */
import { share } from "core/files/shareAndSave";
import { useTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { useAction } from "core/query/useAction";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { Screen } from "core/ui/Screen";
import { ReadState } from "core/ui/states";
import { newsItemQuery } from "../newsQueries";
import { cleanText } from "../newsTexts";
import { Article } from "./Article";

export default function NewsDetailScreen({ newsId }: { newsId: number }) {
  const { t, language } = useTranslation();
  // The language is part of the query, so switching it loads the item again.
  const news = useRead(newsItemQuery(useUserId(), newsId, language));
  const item = news.data;
  // The message is the title, a blank line and the summary. A failure is only logged here.
  const sharing = useAction(
    async () => item && share({ title: item.title, message: `${item.title}\n\n${item.summary}` }),
    { onFailure: (error) => log.failure("Share error:", error) },
  );
  return (
    <Screen
      title=""
      name={item ? cleanText(item.title) : t("news.title")}
      actions={item ? <Button kind="quiet" title={t("news.share")} onPress={sharing.run} /> : null}
      scroll
    >
      {item ? <Article item={item} /> : <ReadState query={news} failedText={t("news.failed")} />}
    </Screen>
  );
}
