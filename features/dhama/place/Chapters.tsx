/*
 * Turns the long text fields of a holy place into a column of titled cards. A fixed table pairs
 * each field with its heading and icon, and the component walks that table, so a place with few
 * texts gets few cards and one without any gets none.
 */
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { IconTile } from "core/ui/IconTile";
import { Text } from "core/ui/Text";
import BookOpen from "lucide-react-native/icons/book-open";
import CircleHelp from "lucide-react-native/icons/circle-question-mark";
import Compass from "lucide-react-native/icons/compass";
import DoorOpen from "lucide-react-native/icons/door-open";
import Flower from "lucide-react-native/icons/flower-2";
import HeartHandshake from "lucide-react-native/icons/heart-handshake";
import { StyleSheet, View } from "react-native";
import type { HolyPlace } from "../dhamaRecords";

/**
 * The order here is the order on screen. `as const` keeps `name` and `field` as literal types, so
 * that the translation key and `place[field]` can be type-checked. The two can differ: "rules"
 * picks the heading `dhama.sections.rules`, but the text comes from `visitRules`.
 */
const chapters = [
  { name: "about", field: "description", icon: BookOpen },
  { name: "rules", field: "visitRules", icon: DoorOpen },
  { name: "etiquette", field: "etiquette", icon: HeartHandshake },
  { name: "tips", field: "pilgrimageTips", icon: Compass },
  { name: "practices", field: "practices", icon: Flower },
  { name: "faq", field: "faq", icon: CircleHelp },
] as const;

/** Sections of the place's description. Empty ones are omitted. */
export function Chapters({ place }: { place: HolyPlace }) {
  const { t } = useTranslation();
  // Returns a bare array, so the cards become siblings of the screen's other parts and take their
  // spacing from the same parent.
  return chapters.map(({ name, field, icon }) =>
    place[field] ? (
      <Card key={name} style={styles.card}>
        <View style={styles.head}>
          <IconTile icon={icon} />
          <Text kind="heading" style={styles.title}>
            {t(`dhama.sections.${name}`)}
          </Text>
        </View>
        <Text selectable>{place[field]}</Text>
      </Card>
    ) : null,
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, borderRadius: 24 },
  head: { flexDirection: "row", alignItems: "center", gap: 12 },
  title: { flex: 1 },
});
