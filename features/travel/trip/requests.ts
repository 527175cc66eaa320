/*
 * Decides what to tell a user about joining a trip. The first matching check wins: the end of the
 * trip comes before the user's own request, and that before reasons which stop newcomers, so an
 * approved participant of a full trip still reads that they take part.
 */
import type { TextKey } from "core/language/useTranslation";
import { getDaysUntilStart } from "../tripDates";
import type { Yatra, YatraParticipant } from "../yatraRecords";
import { isBlocked } from "./rights";

export interface Answer {
  text: Extract<TextKey, `travel.trip.${string}`>;
  tone?: "success" | "danger";
}

/** The state of the trip or of the user's request. Undefined if the user can send one. */
export function describeRequest(
  yatra: Yatra,
  participation: YatraParticipant | null,
  now: number,
): Answer | undefined {
  const { status, startDate, participantCount, maxParticipants } = yatra;
  if (status === "cancelled") return { text: "travel.trip.cancelled", tone: "danger" };
  if (status === "completed") return { text: "travel.trip.over" };
  if (participation?.status === "approved") return { text: "travel.trip.youParticipate", tone: "success" };
  if (participation?.status === "rejected") return { text: "travel.trip.requestRejected", tone: "danger" };
  if (participation) return { text: "travel.trip.requestSent" };
  // Zero is the first day, which still accepts requests.
  if (getDaysUntilStart(startDate, now) < 0) return { text: "travel.trip.begun" };
  // A limit of 0 means no limit.
  if (maxParticipants > 0 && participantCount >= maxParticipants) return { text: "travel.trip.full" };
  // Drafts end up here too.
  if (isBlocked(yatra) || status !== "open") return { text: "travel.trip.unavailable" };
}
