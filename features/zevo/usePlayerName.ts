import { useTranslation } from "core/language/useTranslation";
import { useUserId } from "core/session/UserProvider";

interface Player {
  userId: number;
  name?: string;
}

/** Returns a player's display name; the user is called "You". */
export function usePlayerName(): (player: Player) => string {
  const { t } = useTranslation();
  const ownId = useUserId();
  return ({ userId, name }) =>
    userId === ownId ? t("portal.zevo.match.you") : name || `${t("contacts.userFallback")} #${userId}`;
}
