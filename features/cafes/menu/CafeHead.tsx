/*
 * Draws the top of a cafe's page: the cover, a card with the cafe's details that overlaps it, the
 * category chips and, for a seated guest, the table. The chosen category is owned by the screen,
 * so a chip reports its id through onCategory and the selection returns as a prop. Cover height
 * and card overlap are tuned to each other in the styles at the end.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { useStreetNames } from "core/location/useStreetNames";
import { Card } from "core/ui/Card";
import { ChipRow } from "core/ui/ChipRow";
import { IconLine } from "core/ui/IconLine";
import { RatingStar } from "core/ui/RatingStar";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { Image } from "expo-image";
import { LinearGradient } from "expo-linear-gradient";
import Clock from "lucide-react-native/icons/clock";
import Coffee from "lucide-react-native/icons/coffee";
import MapPin from "lucide-react-native/icons/map-pin";
import Utensils from "lucide-react-native/icons/utensils";
import { StyleSheet, View } from "react-native";
import type { Cafe, CafeMenuCategory } from "../cafeRecords";
import { cafeService } from "../cafeService";

/**
 * Exported because the screen derives from it when the title bar should change while scrolling. A
 * new height thus moves that point too.
 */
export const coverHeight = 240;

interface Props {
  cafe: Cafe;
  menu: CafeMenuCategory[];
  /**
   * Undefined when the menu has no categories.
   */
  category?: number;
  onCategory: (category: number) => void;
  /** Table where the guest sits. */
  tableNumber?: string;
}

/** Header that scrolls with the dishes. */
export function CafeHead({ cafe, menu, category, onCategory, tableNumber }: Props) {
  const { t } = useTranslation();
  const { colors, inks } = useTheme();
  // ChipRow works with strings and the categories with numeric ids, so they are converted both
  // ways: id 12 becomes "12" for the chip and 12 again in onCategory. An undefined category
  // becomes the text "undefined", which matches no chip. The table line appears only for a table
  // number that isn't empty.
  return (
    <View style={styles.head}>
      <Cover cafe={cafe} />
      <About cafe={cafe} />
      <ChipRow
        solid
        options={menu.map(({ id, name }) => ({ value: String(id), title: name }))}
        value={String(category)}
        onChange={(id) => onCategory(Number(id))}
      />
      {tableNumber ? (
        <View style={[styles.table, { backgroundColor: colors.accentSoft }]}>
          <Utensils size={18} color={inks.accent} />
          <Text kind="strong" style={styles.fill}>
            {t("cafe.detail.tableInfo", { tableNumber })}
          </Text>
        </View>
      ) : null}
    </View>
  );
}

function Cover({ cafe: { coverUrl, logoUrl } }: { cafe: Cafe }) {
  const { colors } = useTheme();
  // An empty cover path falls back to the logo, and without either the coffee icon fills the
  // space.
  const picture = coverUrl || logoUrl;
  // The gradient lies over the picture, dark at the top and bottom and clear in the middle, so
  // what is placed over the edges stands out from bright pictures.
  return (
    <View style={[styles.cover, { backgroundColor: colors.accentSoft }]}>
      {picture ? (
        <Image
          source={cafeService.getImageUrl(picture)}
          style={StyleSheet.absoluteFill}
          transition={160}
          alt=""
        />
      ) : (
        <Coffee size={84} strokeWidth={1.1} color={colors.textSecondary} style={styles.sign} />
      )}
      <LinearGradient
        colors={["rgba(0,0,0,0.4)", "rgba(0,0,0,0)", "rgba(0,0,0,0.3)"]}
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}

/**
 * Logo and description are left out when empty, while the line for the hours stays and shows a
 * general text instead.
 */
function About({ cafe }: { cafe: Cafe }) {
  const { t } = useTranslation();
  const format = useFormat();
  const nameStreet = useStreetNames();
  const { name, logoUrl, rating, reviewsCount, description, workingHours, isClosed } = cafe;
  // The count is passed twice: formatted for display, and raw as the translation's count, which
  // picks the plural form.
  const reviews = `(${format.number(reviewsCount)} ${t("cafe.detail.reviews", { count: reviewsCount })})`;
  return (
    <Card style={styles.about}>
      <View style={styles.names}>
        <View style={styles.fill}>
          <Text kind="title" isTitle lines={3} selectable>
            {name}
          </Text>
          <View style={styles.row}>
            <RatingStar size={15} />
            <Text kind="label">{format.decimal(rating)}</Text>
            <Text kind="label" tone="secondary" style={styles.fill}>
              {reviews}
            </Text>
          </View>
        </View>
        {logoUrl ? (
          <Image source={cafeService.getImageUrl(logoUrl)} style={styles.logo} transition={120} alt="" />
        ) : null}
      </View>
      {description ? (
        <Text tone="secondary" selectable>
          {description}
        </Text>
      ) : null}
      <IconLine icon={MapPin} text={nameStreet(cafe)} lines={2} selectable />
      <IconLine icon={Clock} text={workingHours || t("cafe.detail.workingHours")} lines={2} />
      {isClosed ? <Text tone="danger">{t("cafe.detail.closed")}</Text> : null}
    </Card>
  );
}

/**
 * The negative margin draws the details card up over the cover. Together with the head's gap of 14
 * it starts 74 - 14 = 60 above the cover's lower edge, so 240 - 60 = 180 of the cover stays free.
 * Changing the gap or the cover's height shifts this. The cover's own negative margins have to
 * match the list's padding.
 */
const styles = StyleSheet.create({
  head: { gap: 14 },
  // Cancels the list's padding, so that the cover reaches the edges.
  cover: { height: coverHeight, marginHorizontal: -16, marginTop: -8, overflow: "hidden" },
  sign: { margin: "auto" },
  about: { marginTop: -74, borderRadius: 24 },
  names: { flexDirection: "row", gap: 12 },
  logo: { width: 60, height: 60, borderRadius: 18 },
  row: { flexDirection: "row", alignItems: "center", gap: 6 },
  table: { flexDirection: "row", alignItems: "center", gap: 10, padding: 14, borderRadius: 16 },
  fill: { flex: 1 },
});
