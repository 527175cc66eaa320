/*
 * Reads the questions put to a channel's owner and lets the user vote on them. Both hooks build
 * the same query key from user and channel, so a vote is written straight into the list that the
 * screen shows.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useAction } from "core/query/useAction";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import type { PreacherQuestion } from "core/support/supportRecords";
import { supportService } from "core/support/supportService";
import type { Channel } from "../../channelRecords";
import { preacherKeys } from "../preacherQueries";
import { sortQuestions } from "./sortQuestions";

/** Questions for a preacher, sorted by votes. */
export function useQuestions({ ID, ownerId }: Channel) {
  // The list is sorted before it is cached. A channel without a positive owner id asks for
  // nothing, and its questions stay undefined.
  const query = useRead({
    queryKey: preacherKeys.questions(useUserId(), ID),
    queryFn: async () => sortQuestions((await supportService.getPreacherQuestions(ownerId, 1, 20)).questions),
    enabled: ownerId > 0,
  });
  return { query, questions: query.data };
}

/** Adds or removes the user's vote for a question. */
export function useVote(channelId: number, questionId: number) {
  const cache = useQueryClient();
  const queryKey = preacherKeys.questions(useUserId(), channelId);
  return useAction(
    async () => {
      // The service's answer decides the new state, so one call serves both to vote and to take a
      // vote back.
      const { voted, votes } = await supportService.votePreacherQuestion(questionId);
      // A negative count is stored as 0. The list is then sorted again, since the new count can
      // change the question's place.
      const vote = { myVote: voted, voteCount: Math.max(0, votes) };
      cache.setQueryData<PreacherQuestion[]>(queryKey, (questions) =>
        sortQuestions((questions ?? []).map((one) => (one.id === questionId ? { ...one, ...vote } : one))),
      );
    },
    { invalidates: [queryKey] },
  );
}
