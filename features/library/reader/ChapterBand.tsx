/*
 * Shows a bar with a step back, a strip of chapter numbers, a button for the full list and a step
 * forward, above the title of the current chapter. Everything comes from `reader`: the strip and
 * both steps end in the same `openChapter`, so the position is kept there and not here. While
 * `isTurning` is set, the title line shows the loading text. The colours for the strip are worked
 * out in a hook that the verse strip in ChapterText uses too.
 */
import { useTranslation } from "core/language/useTranslation";
import { IconButton } from "core/ui/IconButton";
import { NumberStrip } from "core/ui/NumberStrip";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import ChevronLeft from "lucide-react-native/icons/chevron-left";
import ChevronRight from "lucide-react-native/icons/chevron-right";
import Hash from "lucide-react-native/icons/hash";
import { StyleSheet, View } from "react-native";
import { nameChapter, type ScriptureChapter } from "../scripture";
import type { ReaderLook } from "./readerThemes";
import type { Reader } from "./useReader";

interface Props {
  reader: Reader;
  look: ReaderLook;
  /** Opens the list of chapters. */
  onChoose: () => void;
}

/** Navigation between chapters. */
export function ChapterBand({ reader, look, onChoose }: Props) {
  const { t } = useTranslation();
  const { chapters, position, previous, next, openChapter, isTurning } = reader;
  const strip = useStripLook(look);
  const list = chapters.data ?? [];
  // Must stay below the hooks, which have to run in the same order on every render, with or
  // without chapters.
  if (list.length === 0) return null;
  return (
    <View style={{ backgroundColor: look.bar }}>
      <View style={styles.line}>
        <Step icon={ChevronLeft} label={t("reader.prev")} to={previous} onPress={openChapter} />
        <View style={styles.strip}>
          <NumberStrip
            height={44}
            label={t("reader.chapter")}
            numbers={list.map(nameChapter)}
            current={position}
            onPick={(place) => list[place] && openChapter(list[place])}
            look={strip}
          />
        </View>
        <IconButton icon={Hash} size={19} label={t("reader.choose_chapter")} onPress={onChoose} />
        <Step icon={ChevronRight} label={t("reader.next")} to={next} onPress={openChapter} />
      </View>
      <Text kind="label" tone="secondary" align="center" lines={1} style={styles.title}>
        {isTurning ? t("common.loading") : list[position]?.chapter_title}
      </Text>
    </View>
  );
}

/**
 * Maps the reader's bar colour and the theme to the colours of a NumberStrip.
 */
export function useStripLook({ bar }: ReaderLook) {
  const { colors, onAccent } = useTheme();
  // Passes on hex colours only: "#FFF8E1" is kept, while a value such as "rgba(0,0,0,0.5)" or a
  // colour name gives undefined.
  const ground = bar.startsWith("#") ? bar : undefined;
  return { ground, mark: colors.accent, inkOnMark: onAccent, ink: colors.textSecondary };
}

interface StepProps {
  icon: typeof ChevronLeft;
  label: string;
  /** Undefined at the start and the end of the book. */
  to?: ScriptureChapter;
  onPress: (chapter: ScriptureChapter) => void;
}

/**
 * The missing chapter both disables the button and stops the press, so `onPress` is never called
 * with undefined.
 */
function Step({ icon, label, to, onPress }: StepProps) {
  return <IconButton icon={icon} label={label} disabled={!to} onPress={() => to && onPress(to)} />;
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", paddingHorizontal: 4 },
  strip: { flex: 1, height: 44 },
  title: { paddingHorizontal: 16, paddingBottom: 4 },
});
