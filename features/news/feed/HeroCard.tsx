/*
 * Draws a news item as a picture with text over it. The layers are stacked by their order in the
 * tree: picture, gradient, words and then the row with the badge and the source buttons. That row
 * is a sibling of the pressable area, not its child, so a tap on a button changes the source's
 * mark without opening the item.
 */
import { Pressable } from "core/ui/Pressable";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { LinearGradient } from "expo-linear-gradient";
import { StyleSheet, View } from "react-native";
import { ImportantBadge } from "../ImportantBadge";
import { NewsPicture } from "../NewsPicture";
import type { NewsItem } from "../newsRecords";
import { cleanText } from "../newsTexts";
import { useNewsWords } from "../useNewsWords";
import { SourceMark } from "./SourceMark";

interface Props {
  item: NewsItem;
  /**
   * Runs for taps on the card itself, not on the two source buttons.
   */
  onPress: () => void;
}

/** Large card for the latest item. */
export function HeroCard({ item, onPress }: Props) {
  const { colors, brand } = useTheme();
  const { dateOf, categoryOf } = useNewsWords();
  const { title, summary, imageUrl, isImportant, sourceId, sourceName } = item;
  // An empty date or category is dropped before joining, so no separator is left dangling. The
  // empty `fill` view keeps the buttons at the right edge whether or not the badge is shown.
  return (
    <View style={[styles.card, brand.shadows.soft]}>
      <Pressable accessibilityRole="button" onPress={onPress} style={styles.content}>
        <NewsPicture url={imageUrl} signSize={64} style={StyleSheet.absoluteFill} />
        <LinearGradient
          colors={["rgba(0, 0, 0, 0)", "rgba(0, 0, 0, 0.68)", "rgba(0, 0, 0, 0.8)"]}
          locations={[0, 0.35, 1]}
          style={styles.dusk}
        />
        <View style={styles.words}>
          <Text kind="title" lines={2} style={[styles.ink, styles.title]}>
            {cleanText(title)}
          </Text>
          {summary ? (
            <Text kind="label" lines={2} style={styles.ink}>
              {cleanText(summary)}
            </Text>
          ) : null}
          <Text kind="caption" lines={1} style={styles.ink}>
            {[dateOf(item), categoryOf(item)].filter(Boolean).join(" · ")}
          </Text>
        </View>
      </Pressable>
      <View style={styles.top}>
        {isImportant ? <ImportantBadge /> : null}
        <View style={styles.fill} />
        {(["favorite", "subscribe"] as const).map((mark) => (
          <SourceMark
            key={mark}
            mark={mark}
            sourceId={sourceId}
            sourceName={sourceName}
            colors={[mark === "favorite" ? colors.warning : "#FFFFFF", "#FFFFFF"]}
            ground="rgba(0, 0, 0, 0.45)"
          />
        ))}
      </View>
    </View>
  );
}

/**
 * At the minimum height of 220, `dusk` covers the lower 154 points and reaches an opacity of 0.68
 * about 54 points below its own top. The padding of 58 clears the 44-point buttons, which start at
 * 10 and end at 54. `box-none` lets taps between the buttons fall through to the card, and `fill`
 * needs its own `none` because `box-none` doesn't extend to children.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 20, overflow: "hidden" },
  // Grows with the font size; the buttons stay above the title.
  content: { minHeight: 220, paddingTop: 58, justifyContent: "flex-end" },
  dusk: { position: "absolute", left: 0, right: 0, bottom: 0, height: "70%" },
  words: { paddingHorizontal: 16, paddingBottom: 14, gap: 4 },
  ink: { color: "#FFFFFF" },
  // Shadow, because the first line can be above the dark gradient.
  title: { textShadowColor: "rgba(0, 0, 0, 0.7)", textShadowRadius: 10 },
  top: {
    position: "absolute",
    top: 10,
    left: 10,
    right: 10,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    pointerEvents: "box-none",
  },
  fill: { flex: 1, pointerEvents: "none" },
});
