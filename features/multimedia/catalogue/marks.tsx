/*
 * Draws the small marks that go with media entries: a station's status, a live badge and a play
 * sign. They keep no state and take their colours from the theme. The status mark turns one string
 * into both a text and a colour, and the two have to agree.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import Play from "lucide-react-native/icons/play";
import { StyleSheet, View } from "react-native";

/** Text for a station's status. Anything but "online" counts as offline. */
export const onAirText = (status: string) =>
  status === "online" ? "multimedia.broadcasts.online" : "multimedia.broadcasts.offline";

/**
 * Repeats the comparison in `onAirText` to pick the colour, so a change to one must be made in the
 * other. A status of "unknown", for example, gives the offline text in the "danger" tone.
 */
export function OnAirMark({ status }: { status: string }) {
  const { t } = useTranslation();
  const { inks } = useTheme();
  const tone = status === "online" ? "success" : "danger";
  return (
    <View style={[styles.onAir, { borderColor: inks[tone] }]}>
      <View style={[styles.dot, { backgroundColor: inks[tone] }]} />
      <Text kind="caption" tone={tone} lines={1} style={styles.words}>
        {t(onAirText(status))}
      </Text>
    </View>
  );
}

/** Badge on a channel's picture. */
export function LiveMark() {
  // The badge is positioned absolutely, so it takes no space in the layout and needs a parent
  // whose corner it can sit in. Its width limit of 90% refers to that parent and keeps a long
  // translation inside the picture.
  const { t } = useTranslation();
  const { colors, onAccent } = useTheme();
  return (
    <View style={[styles.live, { backgroundColor: colors.accent }]}>
      <Text kind="caption" lines={1} style={[styles.words, { color: onAccent }]}>
        {t("multimedia.live")}
      </Text>
    </View>
  );
}

/** Play icon of a card that starts playing when pressed. */
export function PlayMark() {
  // The icon is an outline by default; `fill` in the same colour makes it a solid triangle.
  const { colors, onAccent } = useTheme();
  return (
    <View style={[styles.play, { backgroundColor: colors.accent }]}>
      <Play size={20} color={onAccent} fill={onAccent} />
    </View>
  );
}

const styles = StyleSheet.create({
  onAir: {
    alignSelf: "flex-start",
    flexDirection: "row",
    alignItems: "center",
    gap: 5,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 10,
    borderWidth: 1,
  },
  dot: { width: 6, height: 6, borderRadius: 3 },
  words: {
    flexShrink: 1,
    fontSize: 11,
    lineHeight: 15,
    fontWeight: "700",
    letterSpacing: 0.3,
    textTransform: "uppercase",
  },
  live: {
    position: "absolute",
    top: 6,
    left: 6,
    maxWidth: "90%",
    paddingHorizontal: 7,
    paddingVertical: 2,
    borderRadius: 8,
  },
  play: { width: 44, height: 44, borderRadius: 22, alignItems: "center", justifyContent: "center" },
});
