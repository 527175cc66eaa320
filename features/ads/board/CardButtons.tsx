/*
 * Lays a heart, and a pencil on the reader's own ad, over the corner of the picture. The heart
 * shows and flips what useFavorite holds for this ad, while the pencil opens the form with the
 * ad's ID. Both labels end in the ad's title, which tells the buttons of one card from those of
 * the next.
 */
import { useTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { open } from "core/navigation/open";
import { shades } from "core/theme/shades";
import { Touchable } from "core/ui/Touchable";
import Heart from "lucide-react-native/icons/heart";
import Pencil from "lucide-react-native/icons/pencil";
import { StyleSheet, View } from "react-native";
import type { Ad } from "../adRecords";
import { useFavorite } from "../useFavorite";

/** The buttons over the ad's picture. */
export function CardButtons({ ad, isOwn }: { ad: Ad; isOwn: boolean }) {
  const { t } = useTranslation();
  const { isFavorite, toggle } = useFavorite(ad);
  // Nothing awaits the promise of toggle, so a rejection has to be caught here or it would go
  // unhandled.
  const press = () => void toggle().catch((error) => log.failure("Failed to mark an ad:", error)); // no message: the heart turns back
  return (
    <View style={styles.buttons}>
      <Touchable
        role="switch"
        label={`${t("ads.card.favorite")}: ${ad.title}`}
        selected={isFavorite}
        onPress={press}
        style={styles.button}
      >
        <Heart size={20} color={isFavorite ? "#FF5252" : "#FFFFFF"} fill={isFavorite ? "#FF5252" : "none"} />
      </Touchable>
      {isOwn ? (
        <Touchable
          label={`${t("common.edit")}: ${ad.title}`}
          onPress={() => open("CreateAd", { adId: ad.ID })}
          style={styles.button}
        >
          <Pencil size={18} color="#FFFFFF" />
        </Touchable>
      ) : null}
    </View>
  );
}

/**
 * Placed absolutely, the row takes no space from the card's layout. A radius of 22 is half of 44
 * and makes the buttons round.
 */
const styles = StyleSheet.create({
  buttons: { position: "absolute", top: 8, left: 8, flexDirection: "row", gap: 8 },
  button: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: shades.words,
  },
});
