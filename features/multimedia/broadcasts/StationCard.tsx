/*
 * Shows a radio station as a pressable card with logo, name, description, on-air mark and
 * audience. The caller decides what a press does.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import Radio from "lucide-react-native/icons/radio";
import { StyleSheet, View } from "react-native";
import { MediaPicture } from "../catalogue/MediaPicture";
import { OnAirMark, PlayMark } from "../catalogue/marks";
import type { RadioStation } from "../catalogue/mediaRecords";

export function StationCard({ station, onPress }: { station: RadioStation; onPress: () => void }) {
  const { t } = useTranslation();
  const format = useFormat();
  // A missing or empty description is replaced by a general translated text, so the card doesn't
  // lose that line. The viewer count appears only above zero: 0 shows nothing, not "👥 0".
  const { name, description, logoUrl, status, viewerCount } = station;
  return (
    <Card onPress={onPress} style={styles.card}>
      <MediaPicture picture={logoUrl} icon={Radio} style={styles.logo} />
      <View style={styles.texts}>
        <Text kind="strong" lines={1}>
          {name}
        </Text>
        <Text kind="caption" tone="secondary" lines={2}>
          {description || t("multimedia.broadcasts.radioDescription")}
        </Text>
        <View style={styles.marks}>
          <OnAirMark status={status} />
          {viewerCount > 0 ? (
            <Text kind="caption" tone="secondary">{`👥 ${format.number(viewerCount)}`}</Text>
          ) : null}
        </View>
      </View>
      <PlayMark />
    </Card>
  );
}

/**
 * `marks` may wrap, so a long status and a large viewer count move onto two lines on narrow
 * screens instead of being squeezed.
 */
const styles = StyleSheet.create({
  card: { flexDirection: "row", alignItems: "center", gap: 12, padding: 10 },
  logo: { width: 84, height: 84, borderRadius: 14 },
  texts: { flex: 1, gap: 2 },
  marks: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 8, marginTop: 4 },
});
