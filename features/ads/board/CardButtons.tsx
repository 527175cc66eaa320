import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { shades } from "core/theme/shades";
import { Touchable } from "core/ui/Touchable";
import Heart from "lucide-react-native/icons/heart";
import Pencil from "lucide-react-native/icons/pencil";
import { StyleSheet, View } from "react-native";
import type { Ad } from "../adRecords";
import { useFavorite } from "../useFavorite";

/** Lie over the ad's picture. The heart stays as it was when it can't be changed, which says enough. */
export function CardButtons({ ad, isOwn }: { ad: Ad; isOwn: boolean }) {
  const { t } = useTranslation();
  const toggle = useFavorite(ad, () => {});
  return (
    <View style={styles.buttons}>
      <Touchable
        role="switch"
        label={`${t("ads.card.favorite")}: ${ad.title}`}
        selected={ad.isFavorite}
        busy={toggle.isRunning}
        onPress={toggle.run}
        style={styles.button}
      >
        <Heart
          size={20}
          color={ad.isFavorite ? "#FF5252" : "#FFFFFF"}
          fill={ad.isFavorite ? "#FF5252" : "none"}
        />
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
