import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import BookOpen from "lucide-react-native/icons/book-open";
import CircleHelp from "lucide-react-native/icons/circle-question-mark";
import Compass from "lucide-react-native/icons/compass";
import DoorOpen from "lucide-react-native/icons/door-open";
import Flower from "lucide-react-native/icons/flower-2";
import HeartHandshake from "lucide-react-native/icons/heart-handshake";
import { StyleSheet, View } from "react-native";
import type { HolyPlace } from "../dhamaRecords";

const chapters = [
  { name: "about", field: "description", icon: BookOpen },
  { name: "rules", field: "visitRules", icon: DoorOpen },
  { name: "etiquette", field: "etiquette", icon: HeartHandshake },
  { name: "tips", field: "pilgrimageTips", icon: Compass },
  { name: "practices", field: "practices", icon: Flower },
  { name: "faq", field: "faq", icon: CircleHelp },
] as const;

/** What the guide says, as far as it says something. */
export function Chapters({ place }: { place: HolyPlace }) {
  const { t } = useTranslation();
  const { colors, inks } = useTheme();
  return chapters.map(({ name, field, icon: Icon }) =>
    place[field] ? (
      <Card key={name} style={styles.card}>
        <View style={styles.head}>
          <View style={[styles.icon, { backgroundColor: colors.accentSoft }]}>
            <Icon size={20} color={inks.accent} />
          </View>
          <Text kind="title" isHeading style={styles.title}>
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
  icon: { width: 40, height: 40, borderRadius: 14, alignItems: "center", justifyContent: "center" },
  title: { flex: 1 },
});
