/*
 * Draws round back, heart and share buttons in a bar laid over the top of its parent. The heart's
 * state comes from a stored list of series ids: a press rewrites the list, and the next render
 * reads from it whether this id is included. Sharing runs through useAction, while going back
 * calls the navigation directly. Round gives the buttons one look and shows selection by colour
 * and fill.
 */
import { share } from "core/files/handOut";
import { useTranslation } from "core/language/useTranslation";
import { goBack } from "core/navigation/open";
import { useAction } from "core/query/useAction";
import { useStoredValue } from "core/query/useStoredValue";
import { useUserId } from "core/session/UserProvider";
import { personalValue } from "core/storage/storedValue";
import { Touchable } from "core/ui/Touchable";
import type { LucideIcon } from "lucide-react-native";
import ChevronLeft from "lucide-react-native/icons/chevron-left";
import Heart from "lucide-react-native/icons/heart";
import Share2 from "lucide-react-native/icons/share-2";
import { StyleSheet, View } from "react-native";
import type { VideoSeries } from "../catalogue/mediaRecords";

/** The server knows only of single tracks, so this device keeps which series somebody loves. */
const seriesHearts = personalValue<number[]>("series_hearts", { initial: [] });

/** Float over the cover, and over the episodes when these are scrolled. */
export function HeroButtons({ series: { id, title, description } }: { series: VideoSeries }) {
  const { t } = useTranslation();
  // The list belongs to the user id, or to 0 while there is none. As long as no value is there,
  // the empty default leaves the heart unselected.
  const [hearts = [], changeHearts] = useStoredValue(seriesHearts(useUserId() ?? 0));
  const isFavorite = hearts.includes(id);
  // Builds a new array instead of changing the stored one: with [3, 8], a press on series 8 leaves
  // [3], and one on series 5 gives [3, 8, 5].
  const toggle = () =>
    changeHearts((ids) => (isFavorite ? ids.filter((other) => other !== id) : [...ids, id]));
  // Empty parts drop out before joining, so a series without a description shares its title alone,
  // with no blank lines after it.
  const sharing = useAction(() =>
    share({ title, message: [title, description].filter(Boolean).join("\n\n") }),
  );
  return (
    <View style={styles.bar}>
      <Round icon={ChevronLeft} label={t("common.back")} onPress={goBack} />
      <View style={styles.space} />
      <Round icon={Heart} label={t("multimedia.series.favorite")} selected={isFavorite} onPress={toggle} />
      <Round icon={Share2} label={t("multimedia.circle.share")} onPress={sharing.run} />
    </View>
  );
}

interface RoundProps {
  icon: LucideIcon;
  label: string;
  selected?: boolean;
  onPress: () => void;
}

function Round({ icon: Icon, label, selected, onPress }: RoundProps) {
  return (
    <Touchable label={label} selected={selected} onPress={onPress} style={styles.round}>
      <Icon size={22} color={selected ? danger : "#FFFFFF"} fill={selected ? danger : "none"} />
    </Touchable>
  );
}

/** Bright enough for the dark disc under it. */
const danger = "#FB7185";

/**
 * The bar spans the full width, so box-none lets touches between the buttons reach what lies
 * below.
 */
const styles = StyleSheet.create({
  bar: {
    position: "absolute",
    top: 0,
    left: 0,
    right: 0,
    padding: 12,
    flexDirection: "row",
    gap: 8,
    pointerEvents: "box-none",
  },
  space: { flex: 1, pointerEvents: "none" },
  round: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "rgba(10, 10, 20, 0.6)",
  },
});
