import type { ZevoQueueEntry } from "../records/matchRecords";

/** The teams in the order in which they are first met. Whoever has none yet belongs to one of their own. */
export function groupByTeam(entries: ZevoQueueEntry[]): ZevoQueueEntry[][] {
  const teams = new Map<string, ZevoQueueEntry[]>();
  for (const entry of entries) {
    const key = entry.teamKey || "team_1";
    teams.set(key, [...(teams.get(key) ?? []), entry]);
  }
  return [...teams.values()];
}
