import { FlashList, type FlashListRef } from "core/frame/FlashList";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useEffect, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { useRoomLook } from "../look/useRoomLook";

export interface NumberedPlace {
  number: number;
  /** As the book writes it: "12-13" for two in one. */
  title: string;
}

interface Props {
  places: NumberedPlace[];
  current: number;
  onPick: (number: number) => void;
}

/** All chapters, or all verses of one, with the present one in sight. */
export function NumberStrip({ places, current, onPick }: Props) {
  const list = useRef<FlashListRef<NumberedPlace>>(null);
  const index = places.findIndex(({ number }) => number === current);

  const showCurrent = (animated: boolean) => {
    if (index >= 0) void list.current?.scrollToIndex({ index, viewPosition: 0.5, animated });
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another place is a reason to move
  useEffect(() => showCurrent(true), [index]);

  if (places.length === 0)
    return (
      <View style={styles.alone}>
        <Chip title={String(current)} />
      </View>
    );
  return (
    <FlashList
      ref={list}
      horizontal
      data={places}
      extraData={current}
      keyExtractor={({ title }, at) => `${at} ${title}`}
      renderItem={({ item: { number, title } }) => (
        <Chip title={title} isCurrent={number === current} onPress={() => onPick(number)} />
      )}
      showsHorizontalScrollIndicator={false}
      onLoad={() => showCurrent(false)}
    />
  );
}

interface ChipProps {
  title: string;
  isCurrent?: boolean;
  onPress?: () => void;
}

function Chip({ title, isCurrent, onPress }: ChipProps) {
  const { colors, styles: look } = useRoomLook();
  const ground = isCurrent && { backgroundColor: colors.accent };
  const ink = isCurrent ? colors.accentTextOnPrimary : colors.readerPrimaryText;
  return (
    <Touchable onPress={onPress} selected={isCurrent} style={styles.target}>
      <View style={[styles.chip, ground]}>
        <Text style={[isCurrent ? look.bold(15, 20) : look.text(15, 20), { color: ink }]}>{title}</Text>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  alone: { flex: 1, flexDirection: "row" },
  target: { height: 44, justifyContent: "center", paddingHorizontal: 2 },
  chip: {
    minWidth: 40,
    height: 34,
    paddingHorizontal: 8,
    borderRadius: 12,
    alignItems: "center",
    justifyContent: "center",
  },
});
