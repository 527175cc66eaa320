import { useInfiniteQuery, useQuery } from "@tanstack/react-query";
import { failureText } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { dialog } from "core/ui/dialog";
import { useEffect } from "react";
import { messagesQuery, ownItemsQuery, type Pair } from "./directMessages";
import { joinMessages } from "./messagePages";

/** The messages with the open person, as far as they have been loaded. */
export function useDirectChat({ userId, peerId }: Partial<Pair>) {
  const { t } = useTranslation();
  const enabled = userId !== undefined && peerId !== undefined;
  const stored = useInfiniteQuery({ ...messagesQuery({ userId, peerId }), enabled });
  const { data: ownItems } = useQuery({ ...ownItemsQuery({ userId, peerId }), enabled });
  const { error, isFetching, isFetchingNextPage, isFetchNextPageError } = stored;

  const failure = isFetchNextPageError ? null : error;
  useEffect(() => {
    if (failure) void dialog.alert({ title: t("common.error"), message: failureText(failure, t) });
  }, [failure, t]);

  return {
    messages: joinMessages(stored.data?.pages ?? [], ownItems),
    isLoading: (isFetching && !isFetchingNextPage) || ownItems.some(({ item }) => item.status === "sending"),
    hasOlderMessages: stored.hasNextPage,
    isLoadingOlderMessages: isFetchingNextPage,
    /** Done when the page is in. What fails is tried again at the next scroll to the top. */
    loadOlderMessages: async () => {
      if (stored.hasNextPage && !isFetchingNextPage) await stored.fetchNextPage();
    },
  };
}
