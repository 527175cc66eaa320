/*
 * Converts the server's records of matches, queue entries, questions and rounds into typed
 * objects. `mapMatchSnapshot` combines them into the complete state of a match and settles its
 * phase through `normalizePhase`, while the bootstrap uses the single mappers for its own lists.
 * Missing statuses get a default, and fields that hold JSON as a string are either parsed into a
 * record or kept as text.
 */
import { flag, id, type Json, list, many, number, oneOf, shape, text } from "core/api/records";
import { normalizeRank, toFrontendMode } from "../modes";
import { parseRecord } from "./localizeText";

/**
 * Serves both as the source of the type and as the list against which the server's phase is
 * checked, so a new phase has to be added only here. `as const` keeps the literal names, without
 * which the type would be a plain string.
 */
const phases = [
  "queue",
  "lobby",
  "round_intro",
  "question_open",
  "answer_locked",
  "round_resolved",
  "match_finished",
] as const;
export type ZevoPhase = (typeof phases)[number];

export type ZevoMatch = ReturnType<typeof mapMatch>;
export const mapMatch = shape({
  id,
  /** Identifies the match in requests and routes. */
  code: text,
  mode: toFrontendMode,
  /** "lobby", "active" or "finished". */
  status: (value) => text(value) || "lobby",
  lobbyStartedAt: text,
  startedAt: text,
  finishedAt: text,
  winnerUserId: number,
  winningTeamKey: text,
  reconnectCount: number,
  roundCount: number,
  currentRound: number,
  abandonedReason: text,
});

/** A player's entry in the queue or in a match. */
export type ZevoQueueEntry = ReturnType<typeof mapQueueEntry>;
/**
 * Fields with their own function differ from the server's record: they have a default, or a source
 * with another name.
 */
export const mapQueueEntry = shape({
  id,
  userId: number,
  name: text,
  mode: toFrontendMode,
  status: (value) => text(value) || "waiting",
  matchId: number,
  teamKey: text,
  location: text,
  rank: normalizeRank,
  ratingAtJoin: number,
  joinedAt: text,
  readyAt: text,
  leftAt: text,
  // The server sends this under another name, `metadataJson`, as a string. The function therefore
  // ignores its first argument and reads the record. Invalid JSON gives an empty record.
  metadata: (_, { metadataJson }) => parseRecord(metadataJson),
});

export type ZevoQuestion = ReturnType<typeof mapQuestion>;
export const mapQuestion = shape({
  id: number,
  slug: text,
  /** "ordering" requires all options in order, "image_choice" shows a picture; all other types are single choice. */
  type: text,
  category: text,
  difficulty: text,
  prompt: text,
  options: many(text),
  explanation: text,
  assetUrl: text,
  assetKind: text,
  allowedModes: many(toFrontendMode),
});

export type ZevoRound = ReturnType<typeof mapRound>;
/**
 * `id` and `number` are shorthand: the field has the same name as the function that reads it.
 */
export const mapRound = shape({
  id,
  number,
  status: (value) => text(value) || "pending",
  questionId: number,
  // This and the next two fields only drop the "Json" suffix of the server's names. They remain
  // text, so whoever needs their content has to parse it.
  promptSnapshot: (_, { promptSnapshotJson }) => text(promptSnapshotJson),
  optionsSnapshot: (_, { optionsSnapshotJson }) => text(optionsSnapshotJson),
  correctAnswer: (_, { correctAnswerJson }) => text(correctAnswerJson),
  // Unlike the snapshots above, the state is parsed here and is an empty record if that fails.
  state: (_, { stateJson }) => parseRecord(stateJson),
  startedAt: text,
  endsAt: text,
  resolvedAt: text,
  durationMs: number,
  bonusWindowMs: number,
  introEndsAt: text,
  lockInAt: text,
  revealEndsAt: text,
});

export type ZevoRoundResolution = ReturnType<typeof mapRoundResolution>;
export const mapRoundResolution = shape({
  correctAnswer: text,
  scoreDelta: number,
  // "pending" stands for an outcome that the server hasn't named.
  roundOutcome: (value) => text(value) || "pending",
  momentumDelta: number,
  tempoBonus: number,
  streak: number,
});

export type ZevoScoreboardEntry = ReturnType<typeof mapScoreboardEntry>;
const mapScoreboardEntry = shape({
  userId: number,
  name: text,
  score: number,
  scoreDelta: number,
  streak: number,
  isReady: flag,
  isEliminated: flag,
  teamKey: text,
});

/** Complete state of a match. */
export type ZevoMatchSnapshot = ReturnType<typeof mapMatchSnapshot>;

/** Throws if the response contains no match. */
export function mapMatchSnapshot(json: Json) {
  // The other parts have a default or may be null, but a snapshot without a match would be
  // useless. Throwing lets the caller treat the response as a failure.
  if (!json.match) throw new Error("The response contains no match");
  // Mapped before the result is built, because the snapshot contains it and the phase may depend
  // on its status.
  const currentRound = json.currentRound ? mapRound(json.currentRound) : null;
  return {
    match: mapMatch(json.match),
    rounds: list(json.rounds, mapRound),
    players: list(json.players, number),
    queueEntries: list(json.queueEntries, mapQueueEntry),
    locale: text(json.locale) || "ru",
    currentRound,
    currentQuestion: json.currentQuestion ? mapQuestion(json.currentQuestion) : null,
    readyUserIds: list(json.readyUserIds, number),
    eliminatedUserIds: list(json.eliminatedUserIds, number),
    answeredUserIds: list(json.answeredUserIds, number),
    scoreboard: list(json.scoreboard, mapScoreboardEntry),
    phase: normalizePhase(text(json.phase), text(json.match.status), currentRound),
    /** Incremented by the server with each change. */
    stateVersion: number(json.stateVersion),
    serverTime: text(json.serverTime),
    phaseStartedAt: text(json.phaseStartedAt),
    nextPhaseAt: text(json.nextPhaseAt),
    resolution: json.resolution ? mapRoundResolution(json.resolution) : null,
  };
}

/** Returns the server's phase, or derives it from the match and its round. */
export function normalizePhase(
  phase: string,
  matchStatus: string,
  round: Pick<ZevoRound, "status"> | null,
): ZevoPhase {
  // Spaces around the name are tolerated, so " lobby " counts as "lobby". An empty or unknown
  // phase goes on to the rules below.
  const named = oneOf(phase.trim(), phases);
  if (named) return named;
  // Checked before the round: in a finished match the last round may still be "resolved", which
  // would otherwise give "round_resolved".
  if (matchStatus === "finished") return "match_finished";
  if (matchStatus === "lobby") return "lobby";
  // Reached only if the match is neither finished nor in the lobby. A missing round simply fails
  // the comparison.
  if (round?.status === "resolved") return "round_resolved";
  // An active match with a "pending" round or none gives "question_open", and a match with an
  // empty or unknown status gives "queue".
  return matchStatus === "active" ? "question_open" : "queue";
}

/**
 * Tells whether an entry still takes part in the queue. Spaces around the status are ignored, and
 * a missing or unknown status gives false. The queue screen polls and offers to cancel only while
 * this holds, so a new status for waiting players must be added here.
 */
export const isZevoActiveQueueStatus = (status = ""): boolean =>
  ["waiting", "ready", "matched"].includes(status.trim());
