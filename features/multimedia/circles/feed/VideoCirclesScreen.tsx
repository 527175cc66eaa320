/*
 * Joins the feed's parts and holds the state they share: filter, open sheets, scroll position and
 * the circle in view. The user and the channel give a tradition rule, which together with the
 * filter becomes the query for `useFeed`; its circles go to the list. A published circle returns
 * through `putOnTop`. The sheets and the banner are mounted only while they are needed.
 */
import { useTranslation } from "core/language/useTranslation";
import { useUser } from "core/session/UserProvider";
import { PagedList } from "core/ui/PagedList";
import { Screen } from "core/ui/Screen";
import { Empty } from "core/ui/states";
import Video from "lucide-react-native/icons/video";
import { useState } from "react";
import type { VideoCirclesParams } from "../../routes";
import { CircleCard } from "../card/CircleCard";
import { CommentSheet } from "../card/CommentSheet";
import { usePictureHeight } from "../card/MediaArea";
import type { TimedCircle } from "../countdown";
import { PublishButton } from "../publishing/PublishButton";
import { PublishingBanner } from "../publishing/PublishingBanner";
import { PublishSheet } from "../publishing/PublishSheet";
import { usePublishing } from "../publishing/usePublishing";
import { readTraditionRule } from "../traditionRule";
import type { CircleScope } from "../videoCirclesService";
import { CircleSkeletons } from "./CircleSkeletons";
import { FeedHeader } from "./FeedHeader";
import { FilterSheet } from "./FilterSheet";
import { type FeedFilter, startFilter, writeQuery } from "./feedFilter";
import { PreviewTimes } from "./PreviewTimes";
import { useBoostPrice } from "./useBoostPrice";
import { useFeed } from "./useFeed";
import { useMayPreview } from "./useMayPreview";
import { useScrollingDown } from "./useScrollingDown";
import { VideoCirclesHeaderArt } from "./VideoCirclesHeaderArt";

/** Space between the circles, and above the first one. */
const gap = 16;

/** Feed of current video circles, with reactions and publishing. */
export default function VideoCirclesScreen({ channelId, scope, openPublish }: VideoCirclesParams) {
  const { t } = useTranslation();
  const { user } = useUser();
  // Read at each render, so the query follows a changed profile, while the filter takes only its
  // starting values from the rule.
  const rule = readTraditionRule(user, channelId);
  const [filter, change] = useFilter(() => startFilter(rule, user?.role, scope), scope);
  const { query, circles, putOnTop } = useFeed(writeQuery(filter, rule, channelId));
  const boostPrice = useBoostPrice();
  const publishing = usePublishing({ channelId, isWantedAtOnce: openPublish, onPublished: putOnTop });
  const [isFiltering, setFiltering] = useState(false);
  // The circle whose comments are open, or undefined while the sheet is closed. Its id is the
  // sheet's key, so another circle gets a fresh sheet.
  const [commented, setCommented] = useState<TimedCircle>();
  const [isScrolledOn, followScroll] = useScrollingDown();
  // Where the first circle begins, or 0 until the header has been measured. A header of 200 gives
  // 216, and adding the picture's height gives the top of the words below the picture, which the
  // publish button receives.
  const [firstTop, setFirstTop] = useState(0);
  const pictureHeight = usePictureHeight();

  const mayPreview = useMayPreview();
  // One instance for as long as the screen is mounted, shared by the cards. It is changed in
  // place, and no render depends on that, so there is no setter.
  const [previewTimes] = useState(() => new PreviewTimes());
  // Starts at 0, so that the first circle can be previewed before the list has reported a view.
  const [inView, setInView] = useState<number | undefined>(0);

  return (
    <Screen backdrop={<VideoCirclesHeaderArt />}>
      <PublishButton
        isAway={isScrolledOn}
        isRaised={publishing.isPublishing}
        wordsTop={circles?.length ? firstTop + pictureHeight : undefined}
        onPress={publishing.choose}
      />
      <PagedList
        query={query}
        items={circles}
        renderItem={(circle, place) => (
          <CircleCard
            circle={circle}
            boostPrice={boostPrice}
            isPreviewed={mayPreview && place === inView}
            previewTimes={previewTimes}
            onComment={setCommented}
          />
        )}
        header={
          <FeedHeader
            filter={filter}
            onChange={change}
            onOpenFilters={() => setFiltering(true)}
            onHeight={(height) => setFirstTop(height + gap)}
          />
        }
        loading={<CircleSkeletons />}
        failedText={t("videoCircles.errorLoad")}
        empty={
          <Empty icon={Video} title={t("videoCircles.noCircles")} body={t("videoCircles.noCirclesHint")} />
        }
        gap={gap}
        endSpace={100}
        onScroll={followScroll}
        onView={setInView}
      />
      {publishing.isPublishing ? <PublishingBanner name={publishing.name} /> : null}
      {isFiltering ? (
        <FilterSheet
          filter={filter}
          rule={rule}
          onChange={change}
          onApply={() => {
            setFiltering(false);
            // The changes are in the filter already, so this asks again even if nothing was
            // changed.
            void query.refetch();
          }}
          onClose={() => setFiltering(false)}
        />
      ) : null}
      {commented ? (
        <CommentSheet
          key={commented.id}
          circle={commented}
          failedText="videoCircles.errorUpdateReaction"
          onClose={() => setCommented(undefined)}
        />
      ) : null}
      {publishing.draft ? (
        <PublishSheet
          key={publishing.draft.video.uri}
          draft={publishing.draft}
          isBusy={publishing.isPublishing}
          onPublish={publishing.publish}
          onClose={publishing.cancel}
        />
      ) : null}
    </Screen>
  );
}

/** A link to the friends' circles also changes the filter if the screen is open already. */
function useFilter(start: () => FeedFilter, wantedScope?: CircleScope) {
  // `start` is passed uncalled, so React runs it only for the initial state. Later renders keep
  // the user's choices.
  const [filter, setFilter] = useState(start);
  const [lastWanted, setLastWanted] = useState(wantedScope);
  // Merges into the latest state rather than the rendered one, so two changes in a row don't
  // overwrite each other.
  const change = (changes: Partial<FeedFilter>) => setFilter((now) => ({ ...now, ...changes }));
  // Compares with the last link and not with the filter, so a user who came by a friends link can
  // still switch to all circles.
  if (wantedScope !== lastWanted) {
    // Set during rendering, so React renders again before showing the old scope. Without this line
    // the condition would stay true and the renders would never end.
    setLastWanted(wantedScope);
    // If the parameter changes to "all" or disappears, the current scope stays.
    if (wantedScope === "friends") change({ scope: wantedScope });
  }
  return [filter, change] as const;
}
