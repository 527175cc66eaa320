/*
 * Offers the shapes of chat bubbles, each with a small drawing of two messages beside its texts.
 * The table holds the radii of the drawings, and a press stores only the key.
 */
import { useTranslation } from "core/language/useTranslation";
import { settingChanges } from "core/settings/changes";
import { useSetting } from "core/settings/useSetting";
import { OptionGroup } from "core/ui/OptionGroup";
import { StyleSheet, View } from "react-native";
import { OptionCard } from "../appearance/OptionCard";

/**
 * The radii are used for the preview alone, so changing them here doesn't change the bubbles in a
 * chat. Each key is also part of the text keys for title and hint.
 */
const CHAT_BUBBLE_STYLE_OPTIONS = [
  { key: "soft", previewLargeRadius: 32, previewCornerRadius: 10 },
  { key: "balanced", previewLargeRadius: 23, previewCornerRadius: 23 },
  { key: "airy", previewLargeRadius: 38, previewCornerRadius: 28 },
] as const;

export function BubbleStyles() {
  const { t } = useTranslation();
  const chatBubbleStyle = useSetting("chatBubbleStyle");
  return (
    <OptionGroup
      label={t("settings.appScreen.chatBubbleStyles.title")}
      hint={t("settings.appScreen.chatBubbleStyles.subtitle")}
    >
      {CHAT_BUBBLE_STYLE_OPTIONS.map(({ key, ...radii }) => (
        <OptionCard
          key={key}
          title={t(`settings.appScreen.chatBubbleStyles.${key}.title`)}
          detail={t(`settings.appScreen.chatBubbleStyles.${key}.hint`)}
          isChosen={key === chatBubbleStyle}
          onPress={() => void settingChanges.setChatBubbleStyle(key)}
          picture={<TwoBubbles {...radii} />}
        />
      ))}
    </OptionGroup>
  );
}

/**
 * The names match the table, because the rest of an entry without its key is spread into the
 * preview.
 */
interface Radii {
  previewLargeRadius: number;
  previewCornerRadius: number;
}

/** Preview of a received and a sent message, each with a smaller corner next to its sender. */
function TwoBubbles({ previewLargeRadius: borderRadius, previewCornerRadius: corner }: Radii) {
  // The single corner overrides the common radius: "soft" gives 32 on three corners and 10 on the
  // fourth.
  return (
    <View style={styles.talk}>
      <View style={[styles.incoming, { borderRadius, borderBottomLeftRadius: corner }]} />
      <View style={[styles.outgoing, { borderRadius, borderBottomRightRadius: corner }]} />
    </View>
  );
}

/**
 * The heights of 24 and 28 leave a gap of 6 within 58. The widths of 52 and 58 exceed 84 together,
 * so the bubbles overlap sideways but never touch.
 */
const styles = StyleSheet.create({
  talk: { width: 84, height: 58 },
  incoming: {
    position: "absolute",
    top: 0,
    left: 0,
    width: 52,
    height: 24,
    backgroundColor: "#F8FAFC",
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: "#CBD5E1",
  },
  outgoing: {
    position: "absolute",
    bottom: 0,
    right: 0,
    width: 58,
    height: 28,
    backgroundColor: "#8F959E",
  },
});
