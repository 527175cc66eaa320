/*
 * Shows the logo, name and status of a cafe in a card that opens the CreateCafe form with the
 * cafe's id, which puts that form in edit mode. One flag derived from the status picks the dot's
 * colour, the tone of the label and its wording, so the three cannot disagree.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Card } from "core/ui/Card";
import { Emblem } from "core/ui/Emblem";
import { LabelledIcon } from "core/ui/LabelledIcon";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import Coffee from "lucide-react-native/icons/coffee";
import Pencil from "lucide-react-native/icons/pencil";
import { StyleSheet, View } from "react-native";
import type { Cafe } from "../../cafeRecords";
import { cafeService } from "../../cafeService";

/** The cafe's public details. A tap opens the editor. */
export function CafeCard({ cafe: { id, name, logoUrl, status } }: { cafe: Cafe }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  // Any status other than "active" is presented as inactive, in the accent colour.
  const isActive = status === "active";
  return (
    <Card onPress={() => open("CreateCafe", { cafeId: id })} style={styles.card}>
      <View>
        <Emblem source={cafeService.getImageUrl(logoUrl)} icon={Coffee} size={64} />
        <View
          style={[
            styles.dot,
            {
              backgroundColor: isActive ? colors.success : colors.accent,
              borderColor: colors.surfaceElevated,
            },
          ]}
        />
      </View>
      <View style={styles.texts}>
        <Text kind="title" lines={2}>
          {name}
        </Text>
        <Text kind="label" tone={isActive ? "success" : "accent"}>
          {t(isActive ? "cafe.dashboard.activeStatus" : "cafe.dashboard.inactiveStatus")}
        </Text>
      </View>
      <LabelledIcon name={t("cafe.form.editTitle")}>
        <Pencil size={18} color={colors.textSecondary} />
      </LabelledIcon>
    </Card>
  );
}

/**
 * The dot is placed against the View around the emblem, 4 points outside its lower right corner.
 * Its 3 point border leaves 12 of the 18 points for the status colour.
 */
const styles = StyleSheet.create({
  card: { flexDirection: "row", alignItems: "center", gap: 16 },
  dot: {
    position: "absolute",
    right: -4,
    bottom: -4,
    width: 18,
    height: 18,
    borderRadius: 9,
    borderWidth: 3,
  },
  texts: { flex: 1, gap: 2 },
});
