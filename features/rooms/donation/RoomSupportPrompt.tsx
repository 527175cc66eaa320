import type { RoomId } from "../roomService";
import { SupportCard } from "./SupportCard";
import { useDuePrompt } from "./useDuePrompt";

/**
 * Asks for a donation to the rooms from time to time. Mount it wherever that is allowed: it decides itself when to
 * show.
 */
export function RoomSupportPrompt({ roomId }: { roomId: RoomId }) {
  const { prompt, answer } = useDuePrompt(roomId);
  return prompt ? <SupportCard roomId={roomId} prompt={prompt} onAnswer={answer} /> : null;
}
