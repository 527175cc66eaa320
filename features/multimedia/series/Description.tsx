/*
 * Shortened text that opens and closes by a press anywhere on it. The open state is local, and
 * both the line limit and the label with its arrow follow from it.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import ChevronDown from "lucide-react-native/icons/chevron-down";
import ChevronUp from "lucide-react-native/icons/chevron-up";
import { useState } from "react";
import { StyleSheet, View } from "react-native";

/** Number of characters that usually fit the visible lines. */
const short = 150;

/** Shows three lines of text; a press expands it. */
export function Description({ text }: { text: string }) {
  const { t } = useTranslation();
  const { inks } = useTheme();
  const [isOpen, setOpen] = useState(false);
  // An empty text takes up no room, not even the gap of an empty area. It comes after the hooks,
  // which must run in every render.
  if (!text) return null;
  const Icon = isOpen ? ChevronUp : ChevronDown;
  // The label depends on an estimate by length, not on measured lines: 150 characters show none,
  // 151 do. Shorter text still reacts to a press, in case it wraps beyond three lines.
  return (
    <Touchable expanded={isOpen} onPress={() => setOpen(!isOpen)} style={styles.area}>
      <Text tone="secondary" lines={isOpen ? undefined : 3}>
        {text}
      </Text>
      {text.length > short ? (
        <View style={styles.more}>
          <Text kind="label" tone="accent">
            {t(isOpen ? "multimedia.series.collapse" : "multimedia.series.expand")}
          </Text>
          <Icon size={16} color={inks.accent} />
        </View>
      ) : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  area: { gap: 4 },
  more: { flexDirection: "row", alignItems: "center", gap: 4 },
});
