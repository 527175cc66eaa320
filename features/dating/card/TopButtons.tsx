/*
 * Two round buttons for a candidate's card: one shares a message with a link to the profile, the
 * other adds the person to the favourites or removes them. Both do their work through `useAction`.
 * The heart has no state of its own: it is derived from the favourites query, whose key the toggle
 * names under `invalidates`, so the look follows the reloaded list.
 */
import { share } from "core/files/shareAndSave";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import Heart from "lucide-react-native/icons/heart";
import Share2 from "lucide-react-native/icons/share-2";
import { StyleSheet } from "react-native";
import { favoritesQuery } from "../datingQueries";
import { type DatingCandidate, isWoman } from "../datingRecords";
import { datingService } from "../datingService";

export function ShareButton({ candidate }: { candidate: DatingCandidate }) {
  const { t } = useTranslation();
  const { ID, spiritualName } = candidate;
  // Needed inside the sentence of the message, so unnamed people get other words here than in the
  // card's headline.
  const name = spiritualName || t(isWoman(candidate) ? "dating.someDevoteeWoman" : "dating.someDevotee");
  // The empty `onFailure` leaves a failed share without any message from this component.
  const sharing = useAction(
    () =>
      share({
        title: t("dating.share"),
        message: `${t("dating.shareMessage", { name })}\n${datingService.getShareUrl(ID)}`,
      }),
    { onFailure: () => {} },
  );
  return (
    <Touchable label={t("dating.share")} onPress={sharing.run} style={styles.button}>
      <Share2 size={20} color="#FFFFFF" />
    </Touchable>
  );
}

export function FavoriteButton({ candidateId }: { candidateId: number }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const userId = useUserId();
  const favorites = favoritesQuery(userId);
  // `select` narrows the result for this button, while the cache keeps the full list, so the
  // buttons of several cards share one query. Until the list has loaded, the person counts as not
  // being a favourite.
  const { data: isFavorite = false } = useRead({
    ...favorites,
    select: (all) => all.some((favorite) => favorite.candidateId === candidateId),
  });
  const toggling = useAction(
    async () => {
      if (!userId) return;
      // Only a boolean is known here, not the favourite's own id, so the removal goes by candidate
      // and the service finds the id.
      if (isFavorite) await datingService.removeFavoriteByCandidate(userId, candidateId);
      else await datingService.addToFavorites({ userId, candidateId, compatibilityScore: "" });
    },
    {
      invalidates: [favorites.queryKey],
      whileOpen: true,
      // `isFavorite` is read as the state before the toggle: true means that the person has just
      // been removed.
      onSuccess: () =>
        dialog.alert(
          isFavorite
            ? { title: t("common.info"), message: t("dating.removedFromFavorites") }
            : { title: t("common.success"), message: t("dating.addedToFavorites") },
        ),
      onFailure: () => {},
    },
  );
  return (
    <Touchable
      label={t(isFavorite ? "dating.removeFromFavorites" : "dating.addToFavorites")}
      onPress={toggling.run}
      busy={toggling.isRunning}
      style={styles.button}
    >
      <Heart
        size={22}
        color={isFavorite ? colors.accent : "#FFFFFF"}
        fill={isFavorite ? colors.accent : "none"}
      />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "rgba(0,0,0,0.4)",
  },
});
