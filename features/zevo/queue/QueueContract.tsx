/*
 * Explains what the player can expect from the chosen mode: waiting time, team size, reward and
 * the phases through which a match passes. The phases are derived from the match and the queue
 * status at each render, so the component keeps no state and follows whatever the queue screen
 * passes to it.
 */
import { useTranslation } from "core/language/useTranslation";
import Clock from "lucide-react-native/icons/clock";
import Scroll from "lucide-react-native/icons/scroll";
import Users from "lucide-react-native/icons/users";
import { IconLine } from "../kit/IconLine";
import { Waiting } from "../kit/Waiting";
import { ZevoCard } from "../kit/ZevoCard";
import { ZevoPhaseRail } from "../kit/ZevoPhaseRail";
import { ZevoSectionTitle } from "../kit/ZevoSectionTitle";
import { ZevoText } from "../kit/ZevoText";
import type { ZevoModeConfig } from "../modes";
import type { ZevoMatch } from "../records/matchRecords";
import { useQueueStatus } from "./useQueueStatus";

interface Props {
  config: ZevoModeConfig;
  /**
   * Replaces only the card with the rules and phases by a waiting indicator. The card below it
   * needs nothing but the mode's id and stays visible.
   */
  isLoading: boolean;
  /**
   * The server's raw status, which is translated here. Undefined if the player has no active entry
   * for this mode.
   */
  queueStatus: string | undefined;
  match: ZevoMatch | undefined;
}

/** Rules of the mode, and the phases of a match. */
export function QueueContract({ config, isLoading, queueStatus, match }: Props) {
  const { t } = useTranslation();
  const getStatus = useQueueStatus();
  const { id, waitSeconds, teamSize, rewardBonus } = config;
  // Undefined as long as there is no match, so none of the comparisons below holds then and only
  // the queue step is active.
  const status = match?.status;
  const isFinished = status === "finished";
  // At most one step is active. Without a match it is the queue, and the statuses "lobby",
  // "active" and "finished" select the lobby, the round and the results. A match with another
  // status activates none.
  const steps = [
    {
      id: "queue",
      label: t("portal.zevo.phases.queue"),
      helper: queueStatus ? getStatus(queueStatus) : t("portal.zevo.queue.phaseSearching"),
      active: !match,
      done: false,
    },
    {
      id: "lobby",
      label: t("portal.zevo.phases.lobby"),
      helper: t("portal.zevo.queue.phaseLobby"),
      active: status === "lobby",
      done: match !== undefined,
    },
    {
      id: "round",
      label: t("portal.zevo.phases.question_open"),
      helper: t("portal.zevo.queue.phaseBattle"),
      active: status === "active",
      done: isFinished,
    },
    {
      id: "results",
      label: t("portal.zevo.phases.match_finished"),
      helper: t("portal.zevo.queue.phaseRewards"),
      active: isFinished,
      done: isFinished,
    },
  ];
  return (
    <>
      <ZevoSectionTitle
        title={t("portal.zevo.queue.rotationTitle")}
        subtitle={t("portal.zevo.queue.rotationSubtitle")}
      />
      <ZevoCard tone="night">
        {isLoading ? (
          <Waiting />
        ) : (
          <>
            <IconLine icon={Clock}>{t("portal.zevo.queue.estWaitLine", { amount: waitSeconds })}</IconLine>
            <IconLine icon={Users}>{t("portal.zevo.queue.teamLine", { amount: teamSize })}</IconLine>
            <IconLine icon={Scroll}>{t("portal.zevo.queue.rewardLine", { amount: rewardBonus })}</IconLine>
            <ZevoPhaseRail steps={steps} />
          </>
        )}
      </ZevoCard>
      <ZevoCard>
        <ZevoText kind="heading">{t(`portal.zevo.queue.modeFocus.${id}Title`)}</ZevoText>
        <ZevoText quiet>{t(`portal.zevo.queue.modeFocus.${id}Body`)}</ZevoText>
      </ZevoCard>
    </>
  );
}
