import { FlashList, type FlashListRef } from "core/frame/FlashList";
import { LinearGradient } from "expo-linear-gradient";
import { useEffect, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { Text } from "./Text";
import { Touchable } from "./Touchable";

interface StripLook {
  /**
   * Background colour behind the strip, into which the numbers fade at the edges. Omit it if the background isn't a
   * single colour.
   */
  ground?: string;
  /** Background of the current number. */
  mark: string;
  inkOnMark: string;
  ink: string;
}

interface Props {
  /** As written in the book: "12-13" for a combined verse. */
  numbers: string[];
  /** Index of the current number; -1 if it isn't in the list. */
  current: number;
  /** Called with the index. */
  onPick: (place: number) => void;
  /** Read by screen readers before each number. */
  label: string;
  height: number;
  isLarge?: boolean;
  look: StripLook;
}

/** Horizontal list of all chapters, or all verses of one, scrolled to the current one. */
export function NumberStrip(props: Props) {
  const { numbers, current, onPick, label, height, isLarge, look } = props;
  const list = useRef<FlashListRef<string>>(null);

  /** Not with `scrollToIndex`, which takes several steps and is cancelled by the next change. */
  const showCurrent = (animated: boolean) => {
    const place = current >= 0 ? list.current?.getLayout(current) : undefined;
    if (!list.current || !place) return;
    const middle = place.x + place.width / 2 - list.current.getWindowSize().width / 2;
    list.current.scrollToOffset({ offset: Math.max(0, middle), animated });
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: scroll only when the current number changes
  useEffect(() => showCurrent(true), [current]);

  return (
    <View role="toolbar" aria-label={label} style={{ height }}>
      <FlashList
        ref={list}
        horizontal
        data={numbers}
        extraData={[current, look]}
        keyExtractor={(number, place) => `${place} ${number}`}
        renderItem={({ item: number, index }) => {
          const isCurrent = index === current;
          return (
            <Touchable
              label={`${label} ${number}`}
              onPress={() => onPick(index)}
              selected={isCurrent}
              style={[styles.target, { height }]}
            >
              <View
                style={[
                  isLarge ? [styles.large, { height: height - 8 }] : styles.small,
                  isCurrent && { backgroundColor: look.mark },
                ]}
              >
                <Text
                  kind="strong"
                  style={[
                    isLarge ? styles.largeText : styles.smallText,
                    { color: isCurrent ? look.inkOnMark : look.ink },
                  ]}
                >
                  {number}
                </Text>
              </View>
            </Touchable>
          );
        }}
        showsHorizontalScrollIndicator={false}
        onLoad={() => showCurrent(false)}
      />
      {look.ground && current > 0 ? <Fade side="left" ground={look.ground} /> : null}
      {look.ground && current < numbers.length - 1 ? <Fade side="right" ground={look.ground} /> : null}
    </View>
  );
}

/** Fades out the numbers at the edge. */
function Fade({ side, ground }: { side: "left" | "right"; ground: string }) {
  return (
    <LinearGradient
      colors={[ground, `${ground}00`]}
      start={{ x: side === "left" ? 0 : 1, y: 0 }}
      end={{ x: side === "left" ? 1 : 0, y: 0 }}
      style={[styles.fade, { [side]: 0 }]}
    />
  );
}

const chip = { paddingHorizontal: 8, alignItems: "center", justifyContent: "center" } as const;

const styles = StyleSheet.create({
  fade: { position: "absolute", top: 0, bottom: 0, width: 16, pointerEvents: "none" },
  target: { justifyContent: "center", paddingHorizontal: 2 },
  large: { ...chip, minWidth: 54, borderRadius: 12 },
  largeText: { fontSize: 17, lineHeight: 20 },
  small: { ...chip, minWidth: 44, height: 38, borderRadius: 11 },
  smallText: { fontSize: 15, lineHeight: 17 },
});
