/*
 * Collects three figures of a mode and passes them to `ZevoFigures` for display.
 */
import { useTranslation } from "core/language/useTranslation";
import { ZevoFigures } from "../kit/ZevoFigures";
import type { ZevoModeConfig } from "../modes";
import { getZevoModePlayerCount, type ZevoBootstrap } from "../records/bootstrap";

interface Props {
  mode: ZevoModeConfig;
  /**
   * Undefined until the data have loaded. Only the number of players depends on it; rounds and
   * waiting time come from `mode`, so they can be shown at once.
   */
  bootstrap: ZevoBootstrap | undefined;
  tone: "dark" | "light";
}

/** Number of players and rounds, and the expected waiting time. */
export function ModeFigures({ mode, bootstrap, tone }: Props) {
  const { t } = useTranslation();
  const figures = [
    { label: t("portal.zevo.queue.players"), value: getZevoModePlayerCount(bootstrap, mode.id) },
    { label: t("portal.zevo.queue.rounds"), value: mode.rounds },
    { label: t("portal.zevo.queue.estWait"), value: t("portal.zevo.seconds", { count: mode.waitSeconds }) },
  ];
  return <ZevoFigures tone={tone} figures={figures} />;
}
