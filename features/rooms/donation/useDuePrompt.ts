import { skipToken } from "@tanstack/react-query";
import { log } from "core/log";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { storedValue } from "core/storage/storedValue";
import { isPromptDue, type SupportPromptConfig } from "features/charity";
import { useState } from "react";
import type { RoomId } from "../roomService";
import { roomSupportService } from "./roomSupportService";

/** What to ask of the person in this room now, if anything, and a call for when they have answered. */
export function useDuePrompt(roomId: RoomId) {
  const userId = useUserId();
  const [isAnswered, setAnswered] = useState(false);
  const { data } = useRead({
    queryKey: [userId, "roomSupportPrompt", Number(roomId)],
    queryFn: userId === undefined ? skipToken : () => findPrompt(userId, roomId),
    // Decided once for each visit.
    staleTime: "static",
    gcTime: 0,
  });
  const answer = () => {
    setAnswered(true);
    if (userId === undefined) return;
    answeredAt(userId, roomId)
      .set(Date.now())
      .catch((error) => log.failure("Failed to remember the answer to a support prompt:", error));
  };
  return { prompt: isAnswered ? undefined : data, answer };
}

async function findPrompt(userId: number, roomId: RoomId): Promise<SupportPromptConfig | null> {
  try {
    const config = await roomSupportService.getSupportConfig();
    const lastAnswer = await answeredAt(userId, roomId).get();
    return isPromptDue(config, lastAnswer, Date.now()) ? config : null;
  } catch (error) {
    log.failure("Error loading room support config:", error);
    return null;
  }
}

const answeredAt = (userId: number, roomId: RoomId) =>
  storedValue(`rooms_support_prompt:${userId}:${roomId}`, {
    initial: 0,
    read: (text) => Number.parseInt(text, 10) || 0,
    write: String,
  });
