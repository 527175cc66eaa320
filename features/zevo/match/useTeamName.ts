import { useTranslation } from "core/language/useTranslation";

/** The sampradayas have names; other teams are called as the server calls them. */
export function useTeamName(): (teamKey: string) => string {
  const { t, find } = useTranslation();
  return (teamKey) =>
    teamKey
      ? (find(`portal.zevo.lobby.sampradaya_${teamKey}`) ?? teamKey)
      : t("portal.zevo.match.teamFallback");
}
