/*
 * Renders one line for chapters and one for verses, each with a number strip between two arrows.
 * It keeps no position of its own: `position` says where the room is, and `reading` supplies the
 * lists and the ways to move. A pick in a strip names an exact place for `moveTo`, while an arrow
 * gives `move` only a unit and a direction. The strips work with indexes, so `listPlaces`
 * translates between these and the book's numbers.
 */
import { useTranslation } from "core/language/useTranslation";
import { NumberStrip } from "core/ui/NumberStrip";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import type { LucideIcon } from "lucide-react-native";
import ChevronLeft from "lucide-react-native/icons/chevron-left";
import ChevronRight from "lucide-react-native/icons/chevron-right";
import type { ReactNode } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { ROOM_CHAT_DENSITY as density } from "../look/roomTokens";
import { useRoomLook } from "../look/useRoomLook";
import type { RoomPosition } from "../roomService";
import { findChapter } from "./steps";
import { numberOf, type Reading } from "./useReading";

interface Props {
  position: RoomPosition;
  reading: Reading;
}

/** Shows the reading position, and leads to any chapter and verse. */
export function PlaceNavigation({ position: { currentChapter, currentVerse }, reading }: Props) {
  const { t } = useTranslation();
  const { colors } = useRoomLook();
  // A small phone needs the space for the verse.
  const height = useWindowDimensions().height < 700 ? 44 : 56;
  // `shownVerse` is the number under which the verse is listed. If 2 and 3 are joined and the room
  // is at 3, it is 2, so the strip can still find its mark.
  const { chapters, verses, shownVerse, moveTo, move } = reading;
  const look = { ground: colors.readerNavCard, ink: colors.readerSecondaryText };
  // Starts at verse 1, because the present verse number may not exist in the other chapter.
  const openChapter = (chapter: number) => moveTo({ currentChapter: chapter, currentVerse: 1 });
  const openVerse = (verse: number) => moveTo({ currentChapter, currentVerse: verse });
  // Asks for an existing neighbour instead of comparing numbers, as chapters can have gaps: with
  // 1, 2 and 12, the way forward from 2 is open and leads to 12. Before the chapters are loaded,
  // only the way back can be open.
  const hasChapter = (direction: 1 | -1) => findChapter(chapters, currentChapter, direction) !== undefined;
  // In the verse strip, the order of the spreads matters: the later `numbers` replaces plain
  // numbers with the book's own writing, such as "2-3" for 2. Both lists come from `verses`, so
  // their indexes agree. Without verses the override is left out, and the current number stays.
  // The key gives each chapter a fresh strip, which keeps nothing from the previous one.
  return (
    <View
      style={[styles.card, { backgroundColor: colors.readerNavCard, borderColor: colors.readerCardBorder }]}
    >
      <Line
        height={height}
        label={t("reader.chapter")}
        back={
          <Arrow
            icon={ChevronLeft}
            label={t("reader.prev")}
            disabled={!hasChapter(-1)}
            onPress={() => move({ unit: "chapter", direction: -1 })}
          />
        }
        forth={
          <Arrow
            icon={ChevronRight}
            label={t("reader.next")}
            disabled={!hasChapter(1)}
            onPress={() => move({ unit: "chapter", direction: 1 })}
          />
        }
      >
        <NumberStrip
          isLarge
          height={height}
          label={t("reader.chapter")}
          {...listPlaces(chapters, currentChapter, openChapter)}
          look={{ ...look, mark: colors.accentSoft, inkOnMark: colors.readerPrimaryText }}
        />
      </Line>
      <View style={[styles.divider, { backgroundColor: colors.readerDivider }]} />
      <Line
        height={height}
        label={t("reader.verse")}
        back={
          <Arrow
            icon={ChevronLeft}
            label={t("reader.prevVerse")}
            disabled={currentVerse <= 1}
            onPress={() => move({ unit: "verse", direction: -1 })}
          />
        }
        forth={
          <Arrow
            icon={ChevronRight}
            label={t("reader.nextVerse")}
            disabled={currentVerse >= verses.length}
            onPress={() => move({ unit: "verse", direction: 1 })}
          />
        }
      >
        <NumberStrip
          key={currentChapter}
          height={height}
          label={t("reader.verse")}
          {...listPlaces(verses.map(numberOf), shownVerse, openVerse)}
          {...(verses.length > 0 && { numbers: verses.map(({ verse }) => verse) })}
          look={{ ...look, mark: colors.accent, inkOnMark: colors.accentTextOnPrimary }}
        />
      </Line>
    </View>
  );
}

/** Until the numbers are loaded, only the current one is listed. */
function listPlaces(known: number[], current: number, open: (number: number) => void) {
  // Picking this single entry opens the current number again, which in the chapter line means
  // going to its verse 1.
  const places = known.length > 0 ? known : [current];
  // For the chapters 1, 2 and 12 with 12 as the current one, this gives the titles "1", "2", "12"
  // and the index 2. A current number that isn't listed gives -1.
  return {
    numbers: places.map(String),
    current: places.indexOf(current),
    // `place` is an index: picking 1 among 1, 2 and 12 opens chapter 2. An index outside the list
    // falls back to the current number.
    onPick: (place: number) => open(places[place] ?? current),
  };
}

interface LineProps {
  height: number;
  label: string;
  back: ReactNode;
  forth: ReactNode;
  children: ReactNode;
}

function Line({ height, label, back, forth, children }: LineProps) {
  const { colors, styles: look } = useRoomLook();
  // The arrows and the label have fixed widths, 44 + 62 + 44 = 150 points, and the strip gets what
  // is left after its margin of 4.
  return (
    <View style={[styles.line, { height }]}>
      {back}
      <View style={[styles.label, { backgroundColor: colors.readerNavLabel }]}>
        <Text lines={1} style={[look.bold(11, 13), styles.title, { color: colors.readerSecondaryText }]}>
          {label.toUpperCase()}
        </Text>
      </View>
      <View style={styles.strip}>{children}</View>
      {forth}
    </View>
  );
}

interface ArrowProps {
  icon: LucideIcon;
  label: string;
  /** True at the ends. */
  disabled: boolean;
  onPress: () => void;
}

/**
 * `icon` is renamed because JSX takes a lowercase tag for a built-in element. The label gives the
 * button a name, as it shows no text.
 */
function Arrow({ icon: Icon, label, disabled, onPress }: ArrowProps) {
  const { colors } = useRoomLook();
  return (
    <Touchable label={label} disabled={disabled} onPress={onPress} style={styles.arrow}>
      <Icon size={22} color={disabled ? colors.messageMeta : colors.accent} />
    </Touchable>
  );
}

/**
 * `minWidth: 0` lets the strip become narrower than its numbers, so that they scroll inside it and
 * don't push the arrow out.
 */
const styles = StyleSheet.create({
  card: { borderRadius: density.radiusLg, borderWidth: 1 },
  divider: { height: 1, marginHorizontal: 12 },
  line: { flexDirection: "row", alignItems: "center" },
  arrow: { width: 44, alignItems: "center", justifyContent: "center" },
  // Leaves room for the numbers on the smallest phone.
  label: { width: 62, height: 32, borderRadius: 10, justifyContent: "center" },
  title: { textAlign: "center", letterSpacing: 0.4 },
  strip: { flex: 1, minWidth: 0, marginLeft: 4 },
});
