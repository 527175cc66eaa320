/*
 * Draws one verse as a card: its number, a star for the bookmark, a share button and up to four
 * texts. A text appears only if its setting is on and the verse has it, so a missing purport
 * leaves no empty box. The card does not know the chapter or the stored bookmarks; it is told
 * whether it is marked and reports presses through `onMark` and `onShare`. The text styles come
 * from outside, so that all cards share them.
 */
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import Share from "lucide-react-native/icons/share-2";
import Star from "lucide-react-native/icons/star";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { ScriptureVerse } from "../scripture";
import type { ReaderDisplaySettings } from "./readerThemes";
import type { VerseText } from "./useVerseText";

interface Props {
  verse: ScriptureVerse;
  tint: string;
  display: ReaderDisplaySettings;
  text: VerseText;
  /**
   * Worked out by VerseList from the stored bookmarks; the star changes only when a new value
   * arrives, not on the press itself.
   */
  isMarked: boolean;
  onMark: () => void;
  onShare: () => Promise<unknown>;
}

export function VerseCard({ verse, tint, display, text, isMarked, onMark, onShare }: Props) {
  const { t } = useTranslation();
  // The ground of a marked star is the accent colour with "20" appended as its alpha: hex 20 is 32
  // of 255, about 13%. This needs a six-digit hex colour, as a name or an rgb() value would become
  // invalid.
  const { colors } = useTheme();
  // Wraps the promise, so that the button can call `run` without handling the result itself.
  const share = useAction(onShare);
  const { devanagari, transliteration, translation, purport } = verse;
  const { showSanskrit, showTranslit, showTranslation, showPurport } = display;
  return (
    <View style={styles.place}>
      <View style={[styles.card, { backgroundColor: colors.surface, borderColor: colors.border }]}>
        <View style={styles.top}>
          <View style={[styles.badge, { backgroundColor: colors.accentSoft }]}>
            <Text kind="label" tone="accent">{`${t("reader.text")} ${verse.verse}`}</Text>
          </View>
          <View style={styles.fill} />
          <Round
            label={`${t("reader.bookmarks")}: ${verse.verse}`}
            selected={isMarked}
            ground={isMarked ? `${colors.accent}20` : tint}
            onPress={onMark}
          >
            <Star
              size={18}
              color={isMarked ? colors.accent : colors.textSecondary}
              fill={isMarked ? colors.accent : "none"}
            />
          </Round>
          <Round label={`${t("chat.share")}: ${verse.verse}`} ground={tint} onPress={share.run}>
            <Share size={17} color={colors.textSecondary} />
          </Round>
        </View>
        {showSanskrit && devanagari ? (
          <Text lang="sa" selectable align="center" style={text.sanskrit}>
            {devanagari}
          </Text>
        ) : null}
        {showTranslit && transliteration ? (
          <Text lang="sa-Latn" selectable align="center" tone="secondary" style={text.translit}>
            {transliteration}
          </Text>
        ) : null}
        {showTranslation && translation ? (
          <Text selectable style={text.translation}>
            {translation}
          </Text>
        ) : null}
        {showPurport && purport ? (
          <View style={[styles.purport, { backgroundColor: tint }]}>
            <Text selectable tone="secondary" style={text.purport}>
              {purport}
            </Text>
          </View>
        ) : null}
      </View>
    </View>
  );
}

interface RoundProps {
  /**
   * Includes the verse number, as in "…: 16-18". The buttons show only icons and repeat on each
   * card, so the label is what tells them apart.
   */
  label: string;
  /**
   * Left out for sharing, which has no on and off state.
   */
  selected?: boolean;
  ground: string;
  onPress: () => void;
  children: ReactNode;
}

/**
 * The Touchable takes the press and the View inside draws the circle, so the pressable area is not
 * tied to the 36 of the visible one.
 */
function Round({ label, selected, ground, onPress, children }: RoundProps) {
  return (
    <Touchable label={label} selected={selected} onPress={onPress} style={styles.target}>
      <View style={[styles.round, { backgroundColor: ground }]}>{children}</View>
    </Touchable>
  );
}

/**
 * At full width the card measures 664 − 2 × 12 = 640, like the buttons below the last verse;
 * change both together to keep the edges in line. A round button has a radius of 18, half of its
 * 36.
 */
const styles = StyleSheet.create({
  // The padding is part of the row, so that there is space above a verse after scrolling to it.
  place: { paddingTop: 10, paddingHorizontal: 12, width: "100%", maxWidth: 664, alignSelf: "center" },
  card: {
    borderRadius: 18,
    borderWidth: 1,
    paddingHorizontal: 18,
    paddingTop: 10,
    paddingBottom: 20,
    gap: 14,
  },
  top: { flexDirection: "row", alignItems: "center", marginRight: -8 },
  badge: { borderRadius: 12, paddingHorizontal: 12, paddingVertical: 4 },
  fill: { flex: 1 },
  target: { alignItems: "center", justifyContent: "center" },
  round: { width: 36, height: 36, borderRadius: 18, alignItems: "center", justifyContent: "center" },
  purport: { borderRadius: 14, padding: 14 },
});
