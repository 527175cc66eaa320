import { FlashList, type FlashListRef } from "core/frame/FlashList";
import { LinearGradient } from "expo-linear-gradient";
import { useEffect, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { Text } from "./Text";
import { Touchable } from "./Touchable";

interface StripLook {
  /** What lies behind the strip: numbers fade into it at the edges. None where something shines through. */
  ground?: string;
  /** Behind the present number. */
  mark: string;
  inkOnMark: string;
  ink: string;
}

interface Props {
  /** As the book writes its numbers: "12-13" for two in one. */
  numbers: string[];
  /** By its place among them; -1 while it isn't there. */
  current: number;
  /** Told the place. */
  onPick: (place: number) => void;
  /** What screen readers say before each number. */
  label: string;
  height: number;
  isLarge?: boolean;
  look: StripLook;
}

/** All chapters, or all verses of one, with the present one in sight. */
export function NumberStrip(props: Props) {
  const { numbers, current, onPick, label, height, isLarge, look } = props;
  const list = useRef<FlashListRef<string>>(null);

  /** By its measures: `scrollToIndex` takes several steps, which come to nothing when the next number follows at once. */
  const showCurrent = (animated: boolean) => {
    const place = current >= 0 ? list.current?.getLayout(current) : undefined;
    if (!list.current || !place) return;
    const middle = place.x + place.width / 2 - list.current.getWindowSize().width / 2;
    list.current.scrollToOffset({ offset: Math.max(0, middle), animated });
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another place is a reason to move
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

/** Numbers go under here: an edge would cut them in two. */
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
