import { useQueryClient } from "@tanstack/react-query";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { showProblem } from "core/ui/showProblem";
import { useState } from "react";
import { useTutorStatus, weakTopicsKey } from "../educationQueries";
import { educationService } from "../educationService";
import { buildHistory, type TutorMessage } from "./TutorMessage";

/** The talk with the tutor, as long as the screen is open. */
export function useTutor() {
  const { t, language } = useTranslation();
  const userId = useUserId();
  const cache = useQueryClient();
  const status = useTutorStatus();
  const [messages, setMessages] = useState<TutorMessage[]>([]);
  const say = (role: TutorMessage["role"], message: Omit<TutorMessage, "id" | "role">) =>
    setMessages((now) => [...now, { id: `${role}-${Date.now()}`, role, ...message }]);

  const turn = useAction(
    (message: string) => {
      say("user", { content: message });
      return educationService.tutorTurn({ message, history: buildHistory(messages) });
    },
    {
      onSuccess: ({ reply, assistant_context, weak_topics = [] }) => {
        say("assistant", { content: reply, assistantContext: assistant_context });
        cache.setQueryData(weakTopicsKey(userId, language), { items: weak_topics });
      },
      onFailure: () => void showProblem(t("education.aiTutor.turnError")),
      whileOpen: true,
    },
  );
  return {
    // Until the server has said otherwise.
    isOn: status.data ? !!status.data.enabled : !status.isError,
    /** Why nobody knows whether they may talk. */
    error: status.error,
    messages,
    send: (message: string) => void turn.run(message),
    isAnswering: turn.isRunning,
  };
}
