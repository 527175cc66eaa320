import type { RoomId } from "../roomService";
import { SupportCard } from "./SupportCard";
import { useDuePrompt } from "./useDuePrompt";

/** Asks now and then for help with the rooms. Mounted for whoever may be asked: when it shows is its own affair. */
export function RoomSupportPrompt({ roomId }: { roomId: RoomId }) {
  const { prompt, answer } = useDuePrompt(roomId);
  return prompt ? <SupportCard roomId={roomId} prompt={prompt} onAnswer={answer} /> : null;
}
