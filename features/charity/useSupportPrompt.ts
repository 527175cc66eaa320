import { skipToken } from "@tanstack/react-query";
import { log } from "core/log";
import { useIsSeen } from "core/navigation/useIsSeen";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { useId, useState } from "react";
import { isPromptDue, type SupportPromptConfig } from "./supportPrompt";

interface Asking {
  getConfig: () => Promise<SupportPromptConfig>;
  /** When the person answered last, 0 for never. */
  getLastAnswer: (userId: number) => Promise<number>;
  keepAnswer: (userId: number) => Promise<unknown>;
  /** What else it takes, once enough time has passed. */
  isWelcome?: (userId: number) => Promise<boolean>;
  /** What the log says when it can't be found out whether to ask. */
  failed: string;
}

/** What to ask of the person now, if anything, and a call for when they have answered. */
export function useSupportPrompt(asking: Asking) {
  const userId = useUserId();
  const visit = useId();
  const [isAnswered, setAnswered] = useState(false);
  const { data } = useRead({
    queryKey: [userId, "supportPrompt", visit],
    queryFn: userId === undefined ? skipToken : () => findPrompt(userId, asking),
    // Decided once for each visit, also when other screens have covered this one meanwhile.
    staleTime: "static",
    gcTime: 0,
  });
  // Whoever has gone on to another screen isn't asked there.
  const isSeen = useIsSeen();
  const answer = () => {
    setAnswered(true);
    if (userId === undefined) return;
    asking
      .keepAnswer(userId)
      .catch((error) => log.failure("Failed to remember the answer to a support prompt:", error));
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
