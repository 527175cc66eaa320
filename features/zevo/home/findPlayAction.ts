import type { TextKey } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { matchScreen } from "../matchScreen";
import type { ZevoBootstrap } from "../records/bootstrap";
import { isZevoActiveQueueStatus } from "../records/matchRecords";
import type { ZevoMode } from "../routes";

interface PlayAction {
  label: TextKey;
  go: () => void;
}

/**
 * Returns the label and action of the play button: back to an open match or queue, or else to a new match. Without
 * `mode` it uses the recommended one.
 */
export function findPlayAction(bootstrap: ZevoBootstrap | undefined, mode?: ZevoMode): PlayAction {
  const { openMatches = [], openQueue = [], recommendedMode = "duel" } = bootstrap ?? {};
  const isWanted = (item: { mode: ZevoMode }) => !mode || item.mode === mode;
  const match = openMatches.find(isWanted);
  if (match) {
    const params = { mode: match.mode, matchCode: match.code };
    return { label: "common.open", go: () => open(matchScreen(match.status), params) };
  }
  const entry = openQueue.find((entry) => isWanted(entry) && isZevoActiveQueueStatus(entry.status));
  const queue = entry?.mode ?? mode ?? recommendedMode;
  const [waiting, fresh] = mode
    ? (["portal.zevo.actions.inQueue", "portal.zevo.actions.join"] as const)
    : (["portal.zevo.actions.resumeQueue", "portal.zevo.actions.playNow"] as const);
  return { label: entry ? waiting : fresh, go: () => open("ZevoQueue", { mode: queue }) };
}
