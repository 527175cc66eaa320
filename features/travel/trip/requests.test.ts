/*
 * Checks which answer a user gets for a trip, given its state and their own request. Each case
 * changes a few fields of one joinable trip, and the records pass through the same readers that
 * the app uses.
 */
import { record } from "core/api/records";
import { readParticipant, readYatra } from "../yatraRecords";
import { describeRequest } from "./requests";

/**
 * Noon in local time. A trip from 2027-01-10 began half a day ago, which rounds up to zero days
 * and can still be joined. One from 2027-01-09 gives -1.5, rounded to -1, and has begun.
 */
const now = new Date(2027, 0, 10, 12).getTime();
/**
 * One place is left, so a count of 5 fills the trip.
 */
const open = { status: "open", startDate: "2027-01-10", participantCount: 4, maxParticipants: 5 };
const approved = { id: 1, status: "approved" };
const pending = { id: 1, status: "pending" };
const paused = { billingPaused: true, billingPauseReason: "insufficient_qmx" };

test.each<[string, object, object | null, string | undefined]>([
  ["on its first day", {}, null, undefined],
  ["without a limit", { maxParticipants: 0 }, null, undefined],
  ["that has begun", { startDate: "2027-01-09" }, null, "begun"],
  ["that is full", { participantCount: 5 }, null, "full"],
  ["with an unpaid fee", paused, null, "unavailable"],
  ["that is full, for a participant", { participantCount: 5 }, approved, "youParticipate"],
  ["with a pending request", {}, pending, "requestSent"],
  ["that was cancelled, for a participant", { status: "cancelled" }, approved, "cancelled"],
  ["that was cancelled, for other users", { status: "cancelled" }, null, "cancelled"],
  ["that is over", { status: "completed" }, approved, "over"],
])("a trip %s", (_, changes, participation, text) => {
  const yatra = readYatra(record({ ...open, ...changes }));
  const answer = describeRequest(yatra, participation && readParticipant(record(participation)), now);
  expect(answer?.text).toBe(text && `travel.trip.${text}`);
});
