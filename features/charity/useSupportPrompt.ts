import { skipToken } from "@tanstack/react-query";
import { log } from "core/log";
import { useIsSeen } from "core/navigation/useIsSeen";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { useId, useState } from "react";
import { isPromptDue, type SupportPromptConfig } from "./supportPrompt";

interface Asking {
  getConfig: () => Promise<SupportPromptConfig>;
  /** Time of the user's last answer, or 0. */
  getLastAnswer: (userId: number) => Promise<number>;
  keepAnswer: (userId: number) => Promise<unknown>;
  /** Additional condition, checked once the cooldown is over. */
  isWelcome?: (userId: number) => Promise<boolean>;
  /** Log message if loading the settings fails. */
  failed: string;
}

/** Returns the donation prompt to show now, if any, and a function to call once the user has answered. */
export function useSupportPrompt(asking: Asking) {
  const userId = useUserId();
  const visit = useId();
  const [isAnswered, setAnswered] = useState(false);
  const { data } = useRead({
    queryKey: [userId, "supportPrompt", visit],
    queryFn: userId === undefined ? skipToken : () => findPrompt(userId, asking),
    // Decided once per visit, even if other screens have covered this one meanwhile.
    staleTime: "static",
    gcTime: 0,
  });
  // Hides the prompt when the user has moved on to another screen.
  const isSeen = useIsSeen();
  const answer = () => {
    setAnswered(true);
    if (userId === undefined) return;
    asking
      .keepAnswer(userId)
      .catch((error) => log.failure("Failed to store the answer to a support prompt:", error));
  };
  return { prompt: isSeen && !isAnswered ? (data ?? undefined) : undefined, answer };
}

async function findPrompt(userId: number, asking: Asking): Promise<SupportPromptConfig | null> {
  const { getConfig, getLastAnswer, isWelcome, failed } = asking;
  try {
    const config = await getConfig();
    if (!isPromptDue(config, await getLastAnswer(userId), Date.now())) return null;
    return !isWelcome || (await isWelcome(userId)) ? config : null;
  } catch (error) {
    log.failure(failed, error);
    return null;
  }
}
