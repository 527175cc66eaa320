import { sumTeams } from "../match/matchFigures";
import { getZevoModeConfig } from "../modes";
import type { ZevoMatchSnapshot, ZevoScoreboardEntry } from "../records/matchRecords";
import type { ZevoMode } from "../routes";

interface Outcome {
  /** Undefined if no one has scored. */
  winner?: Pick<ZevoScoreboardEntry, "userId"> & Partial<ZevoScoreboardEntry>;
  score: number;
  bonus: number;
}

/** Returns the result of a finished match for one player. */
export function readOutcome(snapshot: ZevoMatchSnapshot, mode: ZevoMode, player: number): Outcome {
  const { match, scoreboard } = snapshot;
  const { winnerUserId, winningTeamKey } = match;
  const [first] = scoreboard;
  const winner = winnerUserId
    ? (scoreboard.find(({ userId }) => userId === winnerUserId) ?? { userId: winnerUserId })
    : first?.score
      ? first
      : undefined;
  const own = findEntry(scoreboard, player);
  const isInTeam = winningTeamKey !== "" && own?.teamKey === winningTeamKey && !own.isEliminated;
  return {
    winner,
    score: own?.score ?? 0,
    bonus: winner?.userId === player || isInTeam ? getZevoModeConfig(mode).rewardBonus : 0,
  };
}

/** Returns the difference between the two players' scores. */
export function findGap(scoreboard: ZevoScoreboardEntry[]): number {
  const [one = 0, other = 0] = scoreboard.map(({ score }) => score);
  return Math.abs(one - other);
}

/**
 * Returns the player's position. Eliminated players rank below the others, and players who aren't in the list are last.
 */
export function findPlace(scoreboard: ZevoScoreboardEntry[], player: number): number {
  const sorted = scoreboard.toSorted(
    (one, other) => Number(one.isEliminated) - Number(other.isEliminated) || other.score - one.score,
  );
  return sorted.findIndex(({ userId }) => userId === player) + 1 || scoreboard.length || 1;
}

/** Returns the total of the player's team. */
export function findOwnTeam(scoreboard: ZevoScoreboardEntry[], player: number) {
  const teams = sumTeams(scoreboard);
  const own = findEntry(scoreboard, player)?.teamKey;
  return teams.find(({ teamKey }) => teamKey === own) ?? teams[0] ?? { teamKey: "", score: 0 };
}

const findEntry = (scoreboard: ZevoScoreboardEntry[], player: number) =>
  scoreboard.find(({ userId }) => userId === player) ?? scoreboard[0];
