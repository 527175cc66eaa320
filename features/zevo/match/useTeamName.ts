import { useTranslation } from "core/language/useTranslation";

/** Returns the translated name of a team, or the server's key if it has none. */
export function useTeamName(): (teamKey: string) => string {
  const { t, find } = useTranslation();
  return (teamKey) =>
    teamKey
      ? (find(`portal.zevo.lobby.sampradaya_${teamKey}`) ?? teamKey)
      : t("portal.zevo.match.teamFallback");
}
