/*
 * Turns raw WebSocket messages into typed events and works out the next state of a match from
 * them. A message is parsed first, which yields null if it isn't a game event, and can then be
 * assigned to a match by its code. Applying an event compares its version with the held one and
 * ignores it, replaces the snapshot, merges the change or asks for a reload. All functions are
 * pure and leave the given state untouched, so the caller has to store the result.
 */
import { type Json, number, text } from "core/api/records";
import { mapMatchSnapshot, type ZevoMatchSnapshot, type ZevoPhase } from "../records/matchRecords";

/** WebSocket event about a running match. */
export interface ZevoRealtimeEvent {
  type: string;
  matchCode?: string;
  userId?: number;
  round?: number;
  serverTime?: string;
  stateVersion?: number;
  payload: {
    snapshot?: ZevoMatchSnapshot;
    answeredUserId?: unknown;
    readyUserId?: unknown;
    winnerUserId?: unknown;
  };
}

export type ZevoConnectionState = "idle" | "connecting" | "reconnecting" | "live" | "fallback_polling";

export interface ZevoRealtimeState {
  snapshot: ZevoMatchSnapshot | null;
  connectionState: ZevoConnectionState;
  /** Events were missed, so the match has to be reloaded. */
  requiresRecovery: boolean;
  lastEventType?: string;
}

export function parseZevoRealtimeEvent(message: unknown): ZevoRealtimeEvent | null {
  if (typeof message !== "object" || message === null) return null;
  const json = message as Json;
  const type = text(json.type).trim();
  if (!type.startsWith("game_")) return null;
  // Mapped first, because the match code and the version fall back to those of the snapshot. The
  // mapped snapshot also replaces the raw one in the payload.
  const snapshot = json.payload?.snapshot ? mapMatchSnapshot(json.payload.snapshot) : undefined;
  return {
    type,
    matchCode: text(json.matchCode) || snapshot?.match.code,
    userId: number(json.userId) || undefined,
    round: number(json.round) || undefined,
    serverTime: text(json.serverTime) || undefined,
    stateVersion: number(json.stateVersion) || snapshot?.stateVersion || undefined,
    payload: { ...json.payload, snapshot },
  };
}

/**
 * An event without a code counts as having an empty one, so it doesn't match a real code.
 */
export const isZevoRealtimeEventForMatch = (event: ZevoRealtimeEvent | null, matchCode: string): boolean =>
  event !== null && (event.matchCode ?? "").trim() === matchCode.trim();

export const createInitialZevoRealtimeState = (
  snapshot: ZevoMatchSnapshot | null = null,
): ZevoRealtimeState => ({
  snapshot,
  connectionState: snapshot ? "live" : "idle",
  requiresRecovery: false,
});

/** Applies an event. Outdated events change nothing, and a gap in the versions requires a reload. */
export function applyZevoRealtimeEvent(
  state: ZevoRealtimeState,
  event: ZevoRealtimeEvent | null,
): ZevoRealtimeState {
  if (!event) return state;
  const { snapshot: held } = state;
  const { type: lastEventType, stateVersion: version = 0, payload } = event;
  const heldVersion = held?.stateVersion ?? 0;
  // Version 0 stands for unknown. Without both versions an event can't be called old or ahead.
  const isKnown = version > 0 && heldVersion > 0;
  // Keeps the connection state and a pending reload, since an old event doesn't fill a gap. An
  // equal version passes, so merging has to bear repetition.
  if (isKnown && version < heldVersion) return { ...state, lastEventType };

  const live = { connectionState: "live", requiresRecovery: false, lastEventType } as const;
  // Comes before the gap check, because a full snapshot makes up for missed events. One without a
  // version doesn't replace a held match that has one.
  if (payload.snapshot) return { ...live, snapshot: version >= heldVersion ? payload.snapshot : held };
  // With version 5 held, 6 is merged and 7 asks for a reload. Without a held match there is
  // nothing to merge into.
  if (!held || (isKnown && version > heldVersion + 1))
    return { snapshot: held, connectionState: "reconnecting", requiresRecovery: true, lastEventType };
  return { ...live, snapshot: merge(held, event) };
}

/**
 * Values that are missing, empty or 0 in the event keep what is held.
 */
function merge(held: ZevoMatchSnapshot, event: ZevoRealtimeEvent): ZevoMatchSnapshot {
  const { type, stateVersion, serverTime, payload } = event;
  const { match } = held;
  return {
    ...held,
    phase: phaseAfter(type, held.phase),
    stateVersion: stateVersion || held.stateVersion,
    serverTime: serverTime || held.serverTime,
    answeredUserIds: addUser(held.answeredUserIds, payload.answeredUserId),
    readyUserIds: addUser(held.readyUserIds, payload.readyUserId),
    match: {
      ...match,
      winnerUserId: number(payload.winnerUserId) || match.winnerUserId,
      status: type === "game_match_finished" ? "finished" : match.status,
    },
  };
}

function phaseAfter(type: string, held: ZevoPhase): ZevoPhase {
  if (type === "game_round_started") return held === "lobby" ? "round_intro" : "question_open";
  if (type === "game_answer_accepted") return "answer_locked";
  if (type === "game_round_resolved") return "round_resolved";
  return type === "game_match_finished" ? "match_finished" : held;
}

function addUser(users: number[], user: unknown): number[] {
  // 0 means that the event names no user. A known user gets the same array back, so a repeated
  // event adds no duplicate.
  const id = number(user);
  return id === 0 || users.includes(id) ? users : [...users, id];
}
