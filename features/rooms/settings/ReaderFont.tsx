/*
 * Sets the size and the weight of scripture text through two stored values. It takes no props and
 * uses neither the form nor the room, so the settings sheet can show it even when there is no room
 * to display.
 */
import { useTranslation } from "core/language/useTranslation";
import { useStoredValue } from "core/query/useStoredValue";
import { Chip } from "core/ui/Chip";
import { Stepper } from "core/ui/Stepper";
import { Text } from "core/ui/Text";
import { changeSize, readerFontBold, readerFontSize, toOfferedSize } from "features/library";
import { StyleSheet, View } from "react-native";

/** Font of scripture on this device. It changes at once and isn't sent to the room. */
export function ReaderFont() {
  const { t } = useTranslation();
  // The defaults stand in while a stored value is undefined. The setters below get a function of
  // the current value, not the value of this render, which can be outdated after quick taps.
  const [size = readerFontSize.initial, changeFontSize] = useStoredValue(readerFontSize);
  const [isBold = false, changeBold] = useStoredValue(readerFontBold);
  return (
    <View style={styles.section}>
      <Text kind="heading">{t("reader.fontSettings")}</Text>
      <View style={styles.line}>
        <Stepper
          label={t("reader.fontSize")}
          value={toOfferedSize(size)}
          signs={["A−", "A+"]}
          onStep={(direction) => void changeFontSize((now) => changeSize(now, direction))}
        />
        <View style={styles.style}>
          <Text kind="label">{t("reader.fontStyle")}</Text>
          <Chip
            solid
            title={t("reader.bold")}
            selected={isBold}
            onPress={() => void changeBold((now) => !now)}
          />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 10 },
  line: { flexDirection: "row", gap: 12 },
  style: { flex: 1, gap: 6 },
});
