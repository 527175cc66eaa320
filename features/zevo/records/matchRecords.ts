import { flag, id, type Json, list, number, oneOf, text } from "core/api/records";
import { normalizeRank, toFrontendMode } from "../modes";
import { parseRecord } from "./localizeText";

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
export function mapMatch(json: Json) {
  return {
    id: id(json.id),
    /** Names the match in every call and route. */
    code: text(json.code),
    mode: toFrontendMode(json.mode),
    /** "lobby", "active" or "finished". */
    status: text(json.status) || "lobby",
    lobbyStartedAt: text(json.lobbyStartedAt),
    startedAt: text(json.startedAt),
    finishedAt: text(json.finishedAt),
    winnerUserId: number(json.winnerUserId),
    winningTeamKey: text(json.winningTeamKey),
    reconnectCount: number(json.reconnectCount),
    roundCount: number(json.roundCount),
    currentRound: number(json.currentRound),
    abandonedReason: text(json.abandonedReason),
  };
}

/** One player's place in the queue, or in a match. */
export type ZevoQueueEntry = ReturnType<typeof mapQueueEntry>;
export function mapQueueEntry(json: Json) {
  return {
    id: id(json.id),
    userId: number(json.userId),
    name: text(json.name),
    mode: toFrontendMode(json.mode),
    status: text(json.status) || "waiting",
    matchId: number(json.matchId),
    teamKey: text(json.teamKey),
    location: text(json.location),
    rank: normalizeRank(json.rank),
    ratingAtJoin: number(json.ratingAtJoin),
    joinedAt: text(json.joinedAt),
    readyAt: text(json.readyAt),
    leftAt: text(json.leftAt),
    metadata: parseRecord(json.metadataJson),
  };
}

export type ZevoQuestion = ReturnType<typeof mapQuestion>;
export function mapQuestion(json: Json) {
  return {
    id: number(json.id),
    slug: text(json.slug),
    /** "ordering" puts all options in order, "image_choice" asks about a picture; everything else is a single choice. */
    type: text(json.type),
    category: text(json.category),
    difficulty: text(json.difficulty),
    prompt: text(json.prompt),
    options: list(json.options, text),
    explanation: text(json.explanation),
    assetUrl: text(json.assetUrl),
    assetKind: text(json.assetKind),
    allowedModes: list(json.allowedModes, toFrontendMode),
  };
}

export type ZevoRound = ReturnType<typeof mapRound>;
export function mapRound(json: Json) {
  return {
    id: id(json.id),
    number: number(json.number),
    status: text(json.status) || "pending",
    questionId: number(json.questionId),
    promptSnapshot: text(json.promptSnapshotJson),
    optionsSnapshot: text(json.optionsSnapshotJson),
    correctAnswer: text(json.correctAnswerJson),
    state: parseRecord(json.stateJson),
    startedAt: text(json.startedAt),
    endsAt: text(json.endsAt),
    resolvedAt: text(json.resolvedAt),
    durationMs: number(json.durationMs),
    bonusWindowMs: number(json.bonusWindowMs),
    introEndsAt: text(json.introEndsAt),
    lockInAt: text(json.lockInAt),
    revealEndsAt: text(json.revealEndsAt),
  };
}

export type ZevoRoundResolution = ReturnType<typeof mapRoundResolution>;
export function mapRoundResolution(json: Json) {
  return {
    correctAnswer: text(json.correctAnswer),
    scoreDelta: number(json.scoreDelta),
    roundOutcome: text(json.roundOutcome) || "pending",
    momentumDelta: number(json.momentumDelta),
    tempoBonus: number(json.tempoBonus),
    streak: number(json.streak),
  };
}

export type ZevoScoreboardEntry = ReturnType<typeof mapScoreboardEntry>;
function mapScoreboardEntry(json: Json) {
  return {
    userId: number(json.userId),
    name: text(json.name),
    score: number(json.score),
    scoreDelta: number(json.scoreDelta),
    streak: number(json.streak),
    isReady: flag(json.isReady),
    isEliminated: flag(json.isEliminated),
    teamKey: text(json.teamKey),
  };
}

/** The whole state of one match. */
export type ZevoMatchSnapshot = ReturnType<typeof mapMatchSnapshot>;

/** Fails where the answer holds no match: nothing could be played with it. */
export function mapMatchSnapshot(json: Json) {
  if (!json.match) throw new Error("A match without its record");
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
    /** The server raises it by one with each change. */
    stateVersion: number(json.stateVersion),
    serverTime: text(json.serverTime),
    phaseStartedAt: text(json.phaseStartedAt),
    nextPhaseAt: text(json.nextPhaseAt),
    resolution: json.resolution ? mapRoundResolution(json.resolution) : null,
  };
}

/** Where the server names no phase, the match and its round tell it. */
export function normalizePhase(
  phase: string,
  matchStatus: string,
  round: Pick<ZevoRound, "status"> | null,
): ZevoPhase {
  const named = oneOf(phase.trim(), phases);
  if (named) return named;
  if (matchStatus === "finished") return "match_finished";
  if (matchStatus === "lobby") return "lobby";
  if (round?.status === "resolved") return "round_resolved";
  return matchStatus === "active" ? "question_open" : "queue";
}

export const isZevoActiveQueueStatus = (status = ""): boolean =>
  ["waiting", "ready", "matched"].includes(status.trim());
