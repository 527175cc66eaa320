/*
 * Draws numbers as a horizontal row of chips and scrolls the current one to the middle. The
 * position of `current` among `places` drives the scrolling, the marked chip and the fades at both
 * ends. A tap only reports its number through `onPick`; the mark moves when the parent passes a
 * new `current`.
 */
import { FlashList, type FlashListRef } from "core/frame/FlashList";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { LinearGradient } from "expo-linear-gradient";
import { useEffect, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { useRoomLook } from "../look/useRoomLook";

interface NumberedPlace {
  /**
   * Compared with `current` and handed to `onPick`, while the title is only shown and used in the
   * key.
   */
  number: number;
  /** As the book writes it: "12-13" for two in one. */
  title: string;
}

interface Props {
  kind: "chapter" | "verse";
  height: number;
  places: NumberedPlace[];
  current: number;
  onPick: (number: number) => void;
}

/** All chapters, or all verses of one, with the present one in sight. */
export function NumberStrip({ kind, height, places, current, onPick }: Props) {
  const list = useRef<FlashListRef<NumberedPlace>>(null);
  // Is -1 if no place has this number: with 12 listed as "12-13", a `current` of 13 marks no chip
  // and scrolls nowhere.
  const index = places.findIndex(({ number }) => number === current);

  const showCurrent = (animated: boolean) => {
    if (index >= 0) void list.current?.scrollToIndex({ index, viewPosition: 0.5, animated });
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another place is a reason to move
  useEffect(() => showCurrent(true), [index]);

  // Must stay below the hooks, which have to run in the same order at each render.
  if (places.length === 0)
    return (
      <View style={styles.alone}>
        <Chip kind={kind} height={height} title={String(current)} />
      </View>
    );
  // `extraData` makes the rows render again when only `current` changes, as `places` stays the
  // same. `onLoad` sets the first position without animation, since the effect can run before the
  // list is ready to scroll. The index in the key keeps equal titles apart.
  return (
    <>
      <FlashList
        ref={list}
        horizontal
        data={places}
        extraData={current}
        keyExtractor={({ title }, at) => `${at} ${title}`}
        renderItem={({ item: { number, title } }) => (
          <Chip
            kind={kind}
            height={height}
            title={title}
            isCurrent={number === current}
            onPress={() => onPick(number)}
          />
        )}
        showsHorizontalScrollIndicator={false}
        onLoad={() => showCurrent(false)}
      />
      {index > 0 ? <Fade side="left" /> : null}
      {index < places.length - 1 ? <Fade side="right" /> : null}
    </>
  );
}

const fadeWidth = 16;

/** Numbers go under here: an edge would cut them in two. */
function Fade({ side }: { side: "left" | "right" }) {
  const { readerNavCard } = useRoomLook().colors;
  // Needs a colour written as #rrggbb: the added "00" is its alpha, so the fade ends in the same
  // colour, fully transparent.
  const colors = [readerNavCard, `${readerNavCard}00`] as const;
  return (
    <LinearGradient
      colors={colors}
      start={{ x: side === "left" ? 0 : 1, y: 0 }}
      end={{ x: side === "left" ? 1 : 0, y: 0 }}
      style={[styles.fade, { [side]: 0 }]}
    />
  );
}

interface ChipProps extends Pick<Props, "kind" | "height"> {
  title: string;
  isCurrent?: boolean;
  onPress?: () => void;
}

function Chip({ kind, height, title, isCurrent, onPress }: ChipProps) {
  const { colors, styles: look } = useRoomLook();
  const isVerse = kind === "verse";
  const ground = { backgroundColor: isVerse ? colors.accent : colors.accentSoft };
  const ink = isVerse ? colors.accentTextOnPrimary : colors.accent;
  // The touch target takes the full height, and the chip inside is smaller: in a strip of 56, a
  // chapter chip is 48 high.
  return (
    <Touchable onPress={onPress} selected={isCurrent} style={[styles.target, { height }]}>
      <View style={[isVerse ? styles.verse : [styles.chapter, { height: height - 8 }], isCurrent && ground]}>
        <Text
          style={[
            isVerse ? look.semibold(15, 17) : look.semibold(17, 20),
            { color: isCurrent ? ink : colors.readerSecondaryText },
          ]}
        >
          {title}
        </Text>
      </View>
    </Touchable>
  );
}

const chip = { paddingHorizontal: 8, alignItems: "center", justifyContent: "center" } as const;

/**
 * Without `pointerEvents: "none"`, the fades would catch taps meant for the chips under them.
 */
const styles = StyleSheet.create({
  fade: { position: "absolute", top: 0, bottom: 0, width: fadeWidth, pointerEvents: "none" },
  alone: { flex: 1, flexDirection: "row" },
  target: { justifyContent: "center", paddingHorizontal: 2 },
  chapter: { ...chip, minWidth: 54, borderRadius: 12 },
  verse: { ...chip, minWidth: 44, height: 38, borderRadius: 11 },
});
