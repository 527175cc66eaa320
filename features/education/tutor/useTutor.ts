/*
 * Holds the messages of the tutor chat and runs its turns. Each turn shows the question at once,
 * sends it with the earlier messages as history, and appends the reply when it arrives. After a
 * failure the question stays last, which is what makes `askAgain` available.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { showProblem } from "core/ui/showProblem";
import { useState } from "react";
import { useTutorStatus, weakTopicsKey } from "../educationQueries";
import { educationService } from "../educationService";
import { buildHistory, type TutorMessage } from "./TutorMessage";

/** State of the chat with the tutor. */
export function useTutor() {
  const { t, language } = useTranslation();
  const userId = useUserId();
  const cache = useQueryClient();
  const status = useTutorStatus();
  const [messages, setMessages] = useState<TutorMessage[]>([]);
  const create = (role: TutorMessage["role"], content: string) => ({
    id: `${role}-${Date.now()}`,
    role,
    content,
  });

  // `earlier` is passed in so that a repeated question replaces itself: with question, reply,
  // question on screen, asking again passes the first two and adds the third anew. The history
  // excludes the new message, which travels separately.
  const turn = useAction(
    (message: string, earlier: TutorMessage[]) => {
      setMessages([...earlier, create("user", message)]);
      return educationService.tutorTurn({ message, history: buildHistory(earlier) });
    },
    {
      // Appends to the current messages through the updater, since the list captured when the turn
      // began may lack the question. The weak topics that come with the reply go straight into the
      // query cache.
      onSuccess: ({ reply, sources, weakTopics }) => {
        const answer = { ...create("assistant", reply), sources };
        setMessages((now) => [...now, answer]);
        cache.setQueryData(weakTopicsKey(userId, language), weakTopics);
      },
      onFailure: () => void showProblem(t("education.aiTutor.turnError")),
      whileOpen: true,
    },
  );
  const last = messages.at(-1);
  // A question also comes last while its turn is running, so that case has to be excluded.
  const isUnanswered = last?.role === "user" && !turn.isRunning;
  return {
    // Enabled until the status has loaded.
    isOn: status.data ? !!status.data.enabled : !status.isError,
    /** Why the tutor's status couldn't be loaded. */
    error: status.error,
    messages,
    send: (message: string) => void turn.run(message, messages),
    /** Repeats the last question if it got no reply. */
    askAgain: isUnanswered ? () => void turn.run(last.content, messages.slice(0, -1)) : undefined,
    isAnswering: turn.isRunning,
  };
}
