/*
 * Lists the user's circles from one cached query and keeps that cache in step with what the rows
 * and the edit sheet do. Both report their results through `change`, which rewrites the cached
 * array, and the list renders again from it. The sheet is open while `edited` holds a circle.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { PagedList } from "core/ui/PagedList";
import { Screen } from "core/ui/Screen";
import { showProblem } from "core/ui/showProblem";
import { Empty } from "core/ui/states";
import Video from "lucide-react-native/icons/video";
import { useState } from "react";
import type { VideoCircle } from "../circleRecords";
import { ownCirclesQuery } from "../circlesQueries";
import { EditCircleSheet } from "./EditCircleSheet";
import { MyCircleRow } from "./MyCircleRow";

/** The user's own circles, which can be edited, deleted and published again. */
export default function MyVideoCirclesScreen() {
  const { t } = useTranslation();
  const { query, circles, change } = useMyCircles();
  const [edited, setEdited] = useState<VideoCircle>();
  return (
    <Screen title={t("videoCircles.myCircles")}>
      <PagedList
        query={query}
        items={circles}
        renderItem={(circle) => (
          <MyCircleRow circle={circle} onEdit={() => setEdited(circle)} onChange={change} />
        )}
        failedText={t("videoCircles.errorLoad")}
        empty={<Empty icon={Video} title={t("videoCircles.noMyCircles")} />}
      />
      {edited ? (
        <EditCircleSheet
          key={edited.id}
          circle={edited}
          onSaved={(circle) => change(edited.id, circle)}
          onClose={() => setEdited(undefined)}
        />
      ) : null}
    </Screen>
  );
}

/** Replaces a circle in the cache, or removes it if it has been deleted. */
export type ChangeCircle = (id: number, circle: VideoCircle | undefined) => void;

function useMyCircles() {
  const { t } = useTranslation();
  const cache = useQueryClient();
  const own = ownCirclesQuery(useUserId());
  const { queryKey } = own;
  // Placed after the spread to override any `staleTime` in `own`: cached circles appear at once
  // but count as stale.
  const query = useRead({ ...own, staleTime: 0 });
  const refetch = async () => {
    const { isError, data } = await query.refetch();
    // After a failed refetch the earlier circles are still there, so without this message they
    // would pass for current.
    if (isError && data) void showProblem(t("videoCircles.errorLoad"));
  };
  // With ids 4, 5 and 6, `change(5, undefined)` leaves 4 and 6, while a circle given for 5 takes
  // its position. If nothing is cached yet, it stays that way.
  const change: ChangeCircle = (id, circle) =>
    void cache.setQueryData<VideoCircle[]>(queryKey, (circles) =>
      circles?.flatMap((other) => (other.id !== id ? [other] : circle ? [circle] : [])),
    );
  return { query: { ...query, refetch }, circles: query.data, change };
}
