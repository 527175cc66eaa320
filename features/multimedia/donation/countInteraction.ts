import { log } from "core/log";
import { multimediaSupportService } from "./multimediaSupportService";

/** Counts uses of media, because frequent users are asked for a donation. Runs in the background and never rejects. */
export function countInteraction(userId: number | undefined): void {
  if (userId === undefined) return;
  multimediaSupportService
    .incrementInteractions(userId)
    .catch((error) => log.failure("Failed to count a media interaction:", error));
}
