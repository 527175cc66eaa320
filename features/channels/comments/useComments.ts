/*
 * Reads a post's comments page by page and puts the ones just sent on top. The cursor of each page
 * leads to the next, and loadMore wraps that step as an action with its own failure message.
 */
import { failureText } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useReadPages } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { dropRepeated } from "core/ui/PagedList";
import { showProblem } from "core/ui/showProblem";
import type { ChannelComment, ChannelPost } from "../channelRecords";
import { channelService } from "../channelService";
import { channelsKeys } from "../channelsQueries";
import type { PostWords } from "../posts/postWords";

/** Loaded comments, below the ones that were just written. */
export function useComments(
  { ID, channelId }: ChannelPost,
  sent: ChannelComment[],
  words: PostWords["comments"],
) {
  const { t } = useTranslation();
  const query = useReadPages({
    queryKey: channelsKeys.comments(useUserId(), ID),
    queryFn: ({ pageParam }) =>
      channelService.listComments(channelId, ID, { limit: 20, cursor: pageParam || undefined }),
    initialPageParam: "",
    // An empty cursor becomes undefined, which ends the paging and sets hasNextPage to false.
    getNextPageParam: ({ nextCursor }) => nextCursor || undefined,
    // Each opening starts with the newest page.
    gcTime: 0,
    staleTime: Infinity,
  });
  const loadMore = useAction(() => query.fetchNextPage({ throwOnError: true }), {
    onFailure: (error) => void showProblem(failureText(error, t, words.loadFailed)),
    whileOpen: true,
  });
  // Falls back to an empty list before the first page arrives, so sent comments show even then.
  const read = query.data?.pages.flatMap(({ comments }) => comments) ?? [];
  // A sent comment can also turn up in a page read later. Sent 42 with loaded 42 and 41 gives 42
  // and 41.
  return { query, comments: dropRepeated([...sent, ...read], ({ ID }) => ID), loadMore };
}
