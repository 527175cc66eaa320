/*
 * Shows whether a product is a favourite and toggles it on the server. The component keeps no copy
 * of that state: the heart follows the `product` prop, so a toggle becomes visible when the cached
 * product is updated and passed down again.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import Heart from "lucide-react-native/icons/heart";
import { StyleSheet } from "react-native";
import { marketKeys } from "../marketQueries";
import type { Product } from "../marketRecords";
import { marketService } from "../marketService";

export function FavoriteButton({ product: { ID, isFavorite } }: { product: Product }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const cache = useQueryClient();
  // Serves both the invalidation and the direct update below, so the two always reach the same
  // entries. It includes the user's id, as favourites differ between users.
  const queryKey = marketKeys.product(useUserId(), ID);
  const toggle = useAction(() => marketService.toggleFavorite(ID), {
    invalidates: [queryKey],
    // Writes the state the server returned instead of flipping the old one, so the heart is right
    // even if the product was toggled elsewhere meanwhile. It changes without waiting for a
    // refetch. Entries that hold no data yet are left alone.
    onSuccess: (isFavoriteNow) =>
      cache.setQueriesData<Product>(
        { queryKey },
        (known) => known && { ...known, isFavorite: isFavoriteNow },
      ),
    // The heart returns to its previous state, which is enough feedback.
    onFailure: () => {},
  });
  return (
    <Touchable
      label={t("market.favorite")}
      role="switch"
      selected={isFavorite}
      busy={toggle.isRunning}
      onPress={toggle.run}
      style={[styles.button, { backgroundColor: colors.surfaceElevated }]}
    >
      <Heart
        size={22}
        color={isFavorite ? colors.danger : colors.textPrimary}
        fill={isFavorite ? colors.danger : "none"}
      />
    </Touchable>
  );
}

/**
 * A radius of half the side makes the button a circle.
 */
const styles = StyleSheet.create({
  button: { width: 44, height: 44, borderRadius: 22, alignItems: "center", justifyContent: "center" },
});
