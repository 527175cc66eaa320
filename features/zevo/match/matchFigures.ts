import type { ZevoScoreboardEntry } from "../records/matchRecords";

interface TeamTotals {
  teamKey: string;
  score: number;
  members: number;
  ready: number;
  alive: number;
}

/** Totals by team, highest score first. Players without a team are grouped together. */
export function sumTeams(scoreboard: ZevoScoreboardEntry[]): TeamTotals[] {
  const teams = new Map<string, TeamTotals>();
  for (const { teamKey, score, isReady, isEliminated } of scoreboard) {
    const team = teams.get(teamKey) ?? { teamKey, score: 0, members: 0, ready: 0, alive: 0 };
    teams.set(teamKey, {
      teamKey,
      score: team.score + score,
      members: team.members + 1,
      ready: team.ready + Number(isReady),
      alive: team.alive + Number(!isEliminated),
    });
  }
  return [...teams.values()].toSorted((one, other) => other.score - one.score);
}

/** Returns the leader's advance. With a single player it is their score. */
export function findLead(scoreboard: ZevoScoreboardEntry[]): number {
  const [first = 0, second = 0] = scoreboard.map(({ score }) => score).toSorted((one, other) => other - one);
  return Math.max(first - second, 0);
}

/** Progress of a score's bar: -20 points are 0, 30 points are 1. */
export const fillFor = (score: number): number => Math.min(Math.max((score + 20) / 50, 0), 1);

export const withSign = (points: number): string => (points > 0 ? `+${points}` : String(points));
