/*
 * Draws a news item as a row with the picture on the left and the words on the right. The source
 * buttons float over the top right corner as siblings of the pressable area, so tapping them
 * doesn't open the item. Because they take no part in the layout, the date row has to reserve
 * their space itself, and the two styles must be changed together.
 */
import { useTranslation } from "core/language/useTranslation";
import { LabelledIcon } from "core/ui/LabelledIcon";
import { Pressable } from "core/ui/Pressable";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import Zap from "lucide-react-native/icons/zap";
import { StyleSheet, View } from "react-native";
import { NewsPicture } from "../NewsPicture";
import type { NewsItem } from "../newsRecords";
import { cleanText } from "../newsTexts";
import { useNewsWords } from "../useNewsWords";
import { SourceMark } from "./SourceMark";

interface Props {
  item: NewsItem;
  onPress: () => void;
}

/**
 * Takes the same props as HeroCard, which lets NewsScreen choose between the two by position
 * alone.
 */
export function NewsCard({ item, onPress }: Props) {
  const { t } = useTranslation();
  const { colors, brand, inks } = useTheme();
  const { dateOf, categoryOf } = useNewsWords();
  const { title, summary, imageUrl, isImportant, sourceId, sourceName } = item;
  // Colours of the theme are set inline, because the style sheet below is created once when the
  // module loads and can't follow a change of theme. Without a summary its Text is left out
  // entirely, so no empty line or extra gap remains. The tag depends on the raw category, which
  // avoids a coloured box with nothing in it. The buttons get no `ground`, since they lie on the
  // card's plain surface and not on a picture.
  return (
    <View
      style={[
        styles.card,
        brand.shadows.soft,
        { backgroundColor: colors.surfaceElevated, borderColor: colors.border },
      ]}
    >
      <Pressable accessibilityRole="button" onPress={onPress} style={styles.content}>
        <NewsPicture url={imageUrl} signSize={32} style={styles.picture} />
        <View style={styles.words}>
          <View style={styles.head}>
            <Text kind="caption" tone="secondary" style={styles.day}>
              {dateOf(item)}
            </Text>
            {isImportant ? (
              <LabelledIcon name={t("news.important")}>
                <Zap size={14} color={inks.accent} fill={inks.accent} />
              </LabelledIcon>
            ) : null}
          </View>
          <Text kind="strong" lines={2}>
            {cleanText(title)}
          </Text>
          {summary ? (
            <Text kind="caption" tone="secondary" lines={2}>
              {cleanText(summary)}
            </Text>
          ) : null}
          <View style={styles.foot}>
            {item.category ? (
              <Text kind="caption" style={[styles.tag, { backgroundColor: colors.accentSoft }]}>
                {categoryOf(item)}
              </Text>
            ) : null}
            <Text kind="caption" tone="accent" lines={1} style={styles.source}>
              {sourceName}
            </Text>
          </View>
        </View>
      </Pressable>
      <View style={styles.marks}>
        {(["favorite", "subscribe"] as const).map((mark) => (
          <SourceMark
            key={mark}
            mark={mark}
            sourceId={sourceId}
            sourceName={sourceName}
            colors={[inks.accent, colors.textSecondary]}
          />
        ))}
      </View>
    </View>
  );
}

/**
 * The two 44-point buttons and their offset of 4 reach 92 points in from the right edge, which is
 * just what the content's padding of 12 and the head's 80 keep free. `words` takes the width that
 * the picture leaves. `overflow` on the tag clips its background to the rounded corners.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 18, borderWidth: StyleSheet.hairlineWidth },
  content: { flexDirection: "row", gap: 12, padding: 12 },
  picture: { width: 100, height: 100, borderRadius: 14 },
  words: { flex: 1, gap: 4 },
  // Leaves space for the buttons, which are positioned absolutely.
  head: { minHeight: 32, paddingRight: 80, flexDirection: "row", alignItems: "center", gap: 4 },
  day: { flexShrink: 1 },
  foot: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 8, paddingTop: 2 },
  tag: { paddingHorizontal: 8, paddingVertical: 2, borderRadius: 8, overflow: "hidden" },
  source: { flexShrink: 1, textTransform: "uppercase" },
  marks: { position: "absolute", top: 6, right: 4, flexDirection: "row" },
});
