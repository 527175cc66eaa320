/*
 * Turns a verse of the library into trimmed texts and shows them in full or as a preview of two
 * lines. `getTexts` comes first: it returns undefined if nothing is left to show, so the views can
 * rely on at least one text. Both views take size and weight from the stored reader settings. The
 * full view also offers steps to the neighbouring verses, which it leaves to `reading.move`.
 */
import { useTranslation } from "core/language/useTranslation";
import { useStoredValue } from "core/query/useStoredValue";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { readerFontBold, readerFontSize, type ScriptureVerse } from "features/library";
import ChevronLeft from "lucide-react-native/icons/chevron-left";
import ChevronRight from "lucide-react-native/icons/chevron-right";
import { type ReactNode, useEffect, useRef } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { ROOM_CHAT_DENSITY as density } from "../look/roomTokens";
import { useRoomLook } from "../look/useRoomLook";
import type { Reading } from "./useReading";

/**
 * Each text can be empty, but `getTexts` never returns all three empty.
 */
interface Texts {
  original: string;
  translation: string;
  purport: string;
}

/** Returns undefined if the verse has no text. */
export function getTexts(verse?: ScriptureVerse): Texts | undefined {
  if (!verse) return undefined;
  // Trimming before the choice makes a blank text count as missing: a `devanagari` of two spaces
  // gives way to the transliteration.
  const original = verse.devanagari.trim() || verse.transliteration.trim();
  const [translation, purport] = [verse.translation.trim(), verse.purport.trim()];
  // The condition covers all three texts, so a purport alone is enough to be shown.
  return original || translation || purport ? { original, translation, purport } : undefined;
}

interface Props {
  texts: Texts;
  showPurport: boolean;
  reading: Reading;
  /** Shown at the end. */
  children?: ReactNode;
}

/** A verse with its purport, and buttons for the previous and next one. */
export function VerseText({ texts, showPurport, reading, children }: Props) {
  const { original, translation, purport } = texts;
  const { t } = useTranslation();
  const { colors, styles: look } = useRoomLook();
  const { size, isBold } = useReaderFont();
  const ink = { color: colors.readerSecondaryText };
  // `previous` and `next` only decide whether the buttons are enabled. The step itself is worked
  // out by `move` at the time of the press.
  const { verse, previous, next, move } = reading;
  // Scrolls each verse to its top. A remount would do so, too, but new buttons ignore the next quick tap as a slip.
  const scroll = useRef<ScrollView>(null);
  useEffect(() => {
    if (verse) scroll.current?.scrollTo({ y: 0, animated: false });
  }, [verse]);
  // A missing original or translation is replaced by a notice, while a missing purport is left out
  // with its heading. `lang` marks only real scripture as Sanskrit, not the notice. All sizes
  // follow the reader's setting: a size of 20 gives an original of 24 with lines of 33.6, a
  // translation of 20 with lines of 30, and a purport of 19 with lines of 30.4.
  return (
    <ScrollView ref={scroll} style={styles.scroll} contentContainerStyle={styles.content}>
      <Text
        lang={original ? "sa" : undefined}
        align="center"
        style={[
          look.text(size * 1.2, size * 1.2 * 1.4, isBold ? "bold" : "400"),
          styles.original,
          { color: colors.readerPrimaryText },
        ]}
      >
        {original || t("reader.translationOnly")}
      </Text>
      <Text style={[look.text(size, size * 1.5, isBold ? "600" : "400"), ink]}>
        {translation || t("reader.translationMissing")}
      </Text>
      {showPurport && purport ? (
        <>
          <View style={[styles.divider, { backgroundColor: colors.readerDivider }]} />
          <Text style={[look.semibold(13, 16), styles.heading, { color: colors.accent }]}>
            {t("reader.purport")}
          </Text>
          <Text style={[look.text(size * 0.95, size * 0.95 * 1.6, isBold ? "500" : "400"), ink]}>
            {purport}
          </Text>
        </>
      ) : null}
      <View style={styles.steps}>
        <StepButton
          title={t("reader.prevVerse")}
          disabled={!previous}
          onPress={() => move({ unit: "verse", direction: -1 })}
          isBack
        />
        <StepButton
          title={t("reader.nextVerse")}
          disabled={!next}
          onPress={() => move({ unit: "verse", direction: 1 })}
        />
      </View>
      {children}
    </ScrollView>
  );
}

/** The first lines of a verse, as a reminder of what is being discussed. */
export function VersePreview({ texts }: Pick<Props, "texts">) {
  const { colors, styles: look } = useRoomLook();
  const { size, isBold } = useReaderFont();
  // Prefers the translation. As `getTexts` guarantees one text, the last fallback is never empty
  // when the other two are.
  return (
    <Text
      lines={2}
      style={[look.text(size, size * 1.5, isBold ? "600" : "400"), { color: colors.readerSecondaryText }]}
    >
      {texts.translation || texts.original || texts.purport}
    </Text>
  );
}

/**
 * The defaults apply as long as a stored value is undefined, so the text can be drawn without
 * waiting for the settings.
 */
function useReaderFont() {
  const [size = readerFontSize.initial] = useStoredValue(readerFontSize);
  const [isBold = false] = useStoredValue(readerFontBold);
  return { size, isBold };
}

interface StepProps {
  title: string;
  /** True at the ends of the book. */
  disabled: boolean;
  onPress: () => void;
  isBack?: boolean;
}

function StepButton({ title, disabled, onPress, isBack }: StepProps) {
  const { colors, styles: look } = useRoomLook();
  // Going on has the accent colour, going back a quieter one. A disabled button keeps its ink
  // here, so any dimming is left to `Touchable`.
  const ink = isBack ? colors.readerSecondaryText : colors.accent;
  const ground = { backgroundColor: colors.readerNavCard, borderColor: colors.readerDivider };
  // The chevron stands on the outer side, before the title for going back and after it for going
  // on. Long titles can shrink and wrap to a second line.
  return (
    <Touchable disabled={disabled} onPress={onPress} style={[styles.step, ground]}>
      {isBack ? <ChevronLeft size={18} color={ink} /> : null}
      <Text lines={2} style={[look.semibold(14, 18), styles.words, { color: ink }]}>
        {title}
      </Text>
      {isBack ? null : <ChevronRight size={18} color={ink} />}
    </Touchable>
  );
}

/**
 * `flexGrow` on the content and the automatic top margin on the steps work together: below a short
 * verse the buttons sit at the bottom of the card, and below a long one they follow the text.
 */
const styles = StyleSheet.create({
  // Down to the edge of the card.
  scroll: { flex: 1, marginBottom: -12 },
  content: { flexGrow: 1, gap: 12, paddingTop: 4, paddingBottom: 12 },
  original: { fontStyle: "italic" },
  divider: { height: 1 },
  heading: { textTransform: "uppercase", letterSpacing: 1.2 },
  steps: { marginTop: "auto", paddingTop: density.spacingMd, flexDirection: "row", gap: density.spacingMd },
  step: {
    flex: 1,
    paddingHorizontal: 10,
    borderRadius: density.radiusSm,
    borderWidth: 1,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 4,
  },
  words: { flexShrink: 1 },
});
