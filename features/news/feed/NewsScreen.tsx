/*
 * Owns the filters of the feed and turns them into a paged query. A choice in FeedHead changes the
 * state here, which changes the query's key, and PagedList then shows the result under the same
 * header. Language and tradition are part of the query too, so each combination has its own cached
 * feed.
 */
import { useTradition } from "core/godMode/useTradition";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { FEATURE_FLAGS } from "core/query/featureFlags";
import { useReadPages } from "core/query/useRead";
import { useUser } from "core/session/UserProvider";
import { PagedList } from "core/ui/PagedList";
import { Screen } from "core/ui/Screen";
import { Empty } from "core/ui/states";
import Inbox from "lucide-react-native/icons/inbox";
import { useState } from "react";
import { feedQuery } from "../newsQueries";
import { FeedHead } from "./FeedHead";
import { FeedSkeleton } from "./FeedSkeleton";
import { HeroCard } from "./HeroCard";
import { NewsCard } from "./NewsCard";

/** News feed, latest first. */
export default function NewsScreen() {
  const { t, language } = useTranslation();
  const { user } = useUser();
  const chosen = useTradition();
  const [category, setCategory] = useState("");
  const [isPersonal, setPersonal] = useState(true);
  // In god mode the selected tradition replaces the user's own.
  const tradition = user?.godModeEnabled ? chosen : user?.madh;
  const feed = useReadPages(
    feedQuery(user?.ID, {
      math: chosen,
      lang: language,
      category: category || undefined,
      madh: tradition || undefined,
      personalized: isPersonal,
    }),
  );
  // Stays undefined until the first page has arrived. Later pages are appended in order.
  const items = feed.data?.pages.flatMap(({ news }) => news);
  return (
    <Screen title={t("news.title")}>
      <PagedList
        query={feed}
        items={items}
        isFast={FEATURE_FLAGS.flashlistNews}
        renderItem={(item, index) => {
          // The index counts through the joined list, so only its first item is large, not the
          // first of each page. JSX needs the capital letter to treat the variable as a component.
          const Card = index === 0 ? HeroCard : NewsCard;
          return <Card item={item} onPress={() => open("NewsDetail", { newsId: item.id })} />;
        }}
        gap={14}
        header={
          <FeedHead
            category={category}
            onCategory={setCategory}
            isPersonal={isPersonal}
            onPersonal={setPersonal}
          />
        }
        loading={<FeedSkeleton />}
        failedText={t("news.failed")}
        empty={<Empty icon={Inbox} title={t("news.empty")} body={t("news.emptyHint")} />}
      />
    </Screen>
  );
}
