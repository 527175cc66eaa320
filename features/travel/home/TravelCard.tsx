/*
 * Lays out one pressable list card: a cover with a picture or an icon, then the title, a column of
 * short facts and a foot with an arrow. Callers pass finished texts and nodes, so the card knows
 * nothing about the record behind them. On Android the isReduced flag makes the cover lower and
 * leaves out the badges.
 */
import { getMediaUrl } from "core/api/media";
import { Card } from "core/ui/Card";
import { FillingPicture } from "core/ui/FillingPicture";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import ChevronRight from "lucide-react-native/icons/chevron-right";
import type { ReactNode } from "react";
import { Platform, StyleSheet, View } from "react-native";

/** Reduces the visuals on Android, where long lists of pictures are slow on many devices. */
export const isReduced = Platform.OS === "android";

interface Props {
  title: string;
  /**
   * An empty string counts as missing too, since the choice between picture and icon goes by
   * truthiness.
   */
  picture?: string;
  /** Replaces a missing picture. */
  icon: LucideIcon;
  /** Overlaid on the picture, one at each end. */
  badges: ReactNode;
  /** Facts without a text are skipped. */
  facts: { icon: LucideIcon; text: string; tint?: string }[];
  /** Shown at the bottom, before the arrow. */
  foot: ReactNode;
  onPress: () => void;
}

/** A trip or a stay in a list. */
export function TravelCard({ title, picture, icon: Sign, badges, facts, foot, onPress }: Props) {
  const { colors } = useTheme();
  // Dropping a fact here removes its icon as well, so callers can pass one whose text may turn out
  // empty. The text is also the key of its line, so two facts on one card must not read the same.
  const known = facts.filter(({ text }) => text);
  return (
    <Card onPress={onPress} style={styles.card}>
      <View style={[styles.cover, { backgroundColor: colors.accentSoft }]}>
        {picture ? (
          <FillingPicture address={getMediaUrl(picture)} />
        ) : (
          <Sign size={52} strokeWidth={1.3} color={colors.textSecondary} style={styles.sign} />
        )}
        {isReduced ? null : <View style={styles.badges}>{badges}</View>}
      </View>
      <View style={styles.content}>
        <Text kind="heading" isHeading={false} lines={2}>
          {title}
        </Text>
        {known.map(({ icon: Icon, text, tint }) => (
          <View key={text} style={styles.line}>
            <Icon size={15} color={tint ?? colors.textSecondary} fill={tint ?? "none"} />
            <Text kind="label" tone="secondary" lines={2} style={styles.fill}>
              {text}
            </Text>
          </View>
        ))}
        <View style={[styles.foot, { borderColor: colors.border }]}>
          <View style={styles.fill}>{foot}</View>
          <ChevronRight size={20} color={colors.textSecondary} />
        </View>
      </View>
    </Card>
  );
}

/**
 * TravelSkeleton repeats the cover heights of 136 and 160, so change them together. The card has
 * no padding and clips its content, which lets the cover run to the edges. The automatic top
 * margin pushes the foot to the bottom when a card is taller than its content.
 */
const styles = StyleSheet.create({
  card: { flex: 1, padding: 0, gap: 0, overflow: "hidden" },
  cover: { height: isReduced ? 136 : 160 },
  sign: { margin: "auto" },
  badges: {
    position: "absolute",
    top: 12,
    left: 12,
    right: 12,
    flexDirection: "row",
    justifyContent: "space-between",
    gap: 8,
  },
  content: { flexGrow: 1, padding: 16, gap: 6 },
  line: { flexDirection: "row", alignItems: "center", gap: 8 },
  fill: { flex: 1 },
  foot: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    marginTop: "auto",
    paddingTop: 10,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
});
