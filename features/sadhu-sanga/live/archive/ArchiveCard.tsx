/*
 * Draws one card of the archive: a picture with a play mark, a heading, a detail line, then a row
 * with an optional tag and a count. Callers pass finished texts, and only the count is formatted
 * here. This content is built once and then either wrapped in a pressable area or shown plain.
 * Buttons passed as children are placed outside that area, so pressing one doesn't also press the
 * card.
 */
import { useFormat } from "core/language/useFormat";
import { shades } from "core/theme/shades";
import { Card } from "core/ui/Card";
import { FillingPicture } from "core/ui/FillingPicture";
import { LabelledIcon } from "core/ui/LabelledIcon";
import { PictureLabel } from "core/ui/PictureLabel";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import Play from "lucide-react-native/icons/play";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";

interface Props {
  heading: string;
  detail: string;
  /**
   * Null, undefined and an empty string all leave the plain surface colour behind the play mark.
   */
  picture?: string | null;
  /**
   * Already written out, such as "01:24:00". Without it there is no label on the picture.
   */
  duration?: string;
  tag?: string;
  /** Shown after the heart. `countName` describes it for screen readers. */
  count: number;
  countName: string;
  /**
   * Without it the card can't be pressed, though the play mark is still drawn.
   */
  onPress?: () => void;
  /** Buttons below the pressable area. */
  children?: ReactNode;
}

/** A card in the archive. */
export function ArchiveCard(props: Props) {
  const { heading, detail, picture, duration, tag, count, countName, onPress, children } = props;
  const { colors } = useTheme();
  const { number } = useFormat();
  const content = (
    <>
      <View style={[styles.picture, { backgroundColor: colors.surface }]}>
        {picture ? <FillingPicture address={picture} /> : null}
        <View style={styles.play}>
          <Play size={18} color="#FFFFFF" fill="#FFFFFF" />
        </View>
        {duration ? <PictureLabel text={duration} style={styles.duration} /> : null}
      </View>
      <View style={styles.texts}>
        <Text kind="strong" lines={3}>
          {heading}
        </Text>
        <Text kind="label" tone="secondary" lines={2}>
          {detail}
        </Text>
        <View style={styles.line}>
          {tag ? (
            <Text kind="caption" style={[styles.tag, { backgroundColor: colors.accentSoft }]}>
              {tag}
            </Text>
          ) : null}
          <View style={styles.fill} />
          <LabelledIcon name={countName}>
            <Text kind="caption" tone="secondary">{`♡ ${number(count)}`}</Text>
          </LabelledIcon>
        </View>
      </View>
    </>
  );
  return (
    <Card style={styles.card}>
      {onPress ? <Touchable onPress={onPress}>{content}</Touchable> : content}
      {children ? <View style={styles.buttons}>{children}</View> : null}
    </Card>
  );
}

/**
 * The card has no padding so that the picture reaches its edges, and `overflow` clips it there.
 * The empty `fill` view takes the free width of its row, which keeps the count on the right even
 * when there is no tag.
 */
const styles = StyleSheet.create({
  card: { padding: 0, gap: 0, overflow: "hidden" },
  picture: { height: 160, alignItems: "center", justifyContent: "center" },
  play: {
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: shades.words,
  },
  duration: { position: "absolute", right: 8, bottom: 8 },
  texts: { padding: 14, gap: 4 },
  line: { flexDirection: "row", alignItems: "center", gap: 8, marginTop: 4 },
  fill: { flex: 1 },
  tag: { borderRadius: 9, overflow: "hidden", paddingHorizontal: 9, paddingVertical: 2, fontWeight: "700" },
  buttons: { paddingHorizontal: 14, paddingBottom: 14 },
});
