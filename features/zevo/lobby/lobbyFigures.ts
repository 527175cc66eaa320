import type { ZevoQueueEntry } from "../records/matchRecords";

/** Groups players by team, in the order of the list. Players without a team form a group of their own. */
export function groupByTeam(entries: ZevoQueueEntry[]): ZevoQueueEntry[][] {
  const teams = new Map<string, ZevoQueueEntry[]>();
  for (const entry of entries) {
    const key = entry.teamKey || "team_1";
    teams.set(key, [...(teams.get(key) ?? []), entry]);
  }
  return [...teams.values()];
}
