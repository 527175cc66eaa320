import { log } from "core/log";
import { multimediaSupportService } from "./multimediaSupportService";

/** Whoever listens and watches often is asked for a donation. Nobody waits for the counting, nor misses a song by it. */
export function countInteraction(userId: number | undefined): void {
  if (userId === undefined) return;
  multimediaSupportService
    .incrementInteractions(userId)
    .catch((error) => log.failure("Failed to count the use of media:", error));
}
