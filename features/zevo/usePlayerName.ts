import { useTranslation } from "core/language/useTranslation";
import { useUserId } from "core/session/UserProvider";

interface Player {
  userId: number;
  name?: string;
}

/** How players are called: "You", or by their names. */
export function usePlayerName(): (player: Player) => string {
  const { t } = useTranslation();
  const ownId = useUserId();
  return ({ userId, name }) =>
    userId === ownId ? t("portal.zevo.match.you") : name || `${t("contacts.userFallback")} #${userId}`;
}
