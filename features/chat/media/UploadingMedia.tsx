import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import type { MediaColors } from "./MediaColors";
import { useUploadProgress } from "./uploads";

interface Props {
  /** Id of a message that is `uploading`. */
  id: string;
  colors: Pick<MediaColors, "text" | "accent">;
}

/** Progress bar in the bubble of a message that is uploading. */
export function UploadingMedia({ id, colors }: Props) {
  const { t } = useTranslation();
  const percent = Math.round(useUploadProgress(id) * 100);
  return (
    <View
      accessibilityRole="progressbar"
      accessibilityLabel={t("chat.uploading")}
      accessibilityValue={{ min: 0, max: 100, now: percent }}
    >
      <View style={styles.words}>
        <ActivityIndicator aria-hidden size="small" color={colors.text} />
        <Text kind="label" style={{ color: colors.text }}>
          {t("chat.uploading")}
        </Text>
        <Text kind="label" style={[styles.percent, { color: colors.text }]}>
          {percent > 0 ? `${percent}%` : ""}
        </Text>
      </View>
      <View style={styles.track}>
        <View style={[styles.track, styles.done, { width: `${percent}%`, backgroundColor: colors.accent }]} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  words: { flexDirection: "row", alignItems: "center", gap: 8, marginBottom: 8 },
  percent: { minWidth: 36, textAlign: "right", fontVariant: ["tabular-nums"] },
  track: { height: 3, borderRadius: 1.5, backgroundColor: "rgba(128, 128, 128, 0.28)" },
  done: { position: "absolute" },
});
