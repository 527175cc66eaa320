import type { ZevoScoreboardEntry } from "../records/matchRecords";

interface TeamTotals {
  teamKey: string;
  score: number;
  members: number;
  ready: number;
  alive: number;
}

/** The better team first. Players without one count as a team of their own. */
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

/** By how much the first one leads. Alone, they lead by all that they have. */
export function findLead(scoreboard: ZevoScoreboardEntry[]): number {
  const [first = 0, second = 0] = scoreboard.map(({ score }) => score).toSorted((one, other) => other - one);
  return Math.max(first - second, 0);
}

/** How full the bar of a score is: from -20 to 30 points. */
export const fillFor = (score: number): number => Math.min(Math.max((score + 20) / 50, 0), 1);

export const withSign = (points: number): string => (points > 0 ? `+${points}` : String(points));
