import { heldTouch } from "core/frame/heldTouch";
import { useTranslation } from "core/language/useTranslation";
import { LetterGrowth, Text } from "core/ui/Text";
import { inkOnBright, useTheme } from "core/ui/useTheme";
import { ignoreClick } from "platform/ignoreClick";
import { useEffect, useRef } from "react";
import { type GestureResponderEvent, Platform, StyleSheet, View, type ViewStyle } from "react-native";
import type { CafeTable } from "../../cafeRecords";
import { type Floor, findTile, movePlace, type Place, tileSize } from "./floorPlan";

interface Props {
  table: CafeTable;
  floor: Floor;
  onMove: (place: Place) => void;
  onOpen: () => void;
}

interface Touch {
  x: number;
  y: number;
  from: Place;
  isDrag: boolean;
  hold: ReturnType<typeof setTimeout>;
}

/** A finger's own trembling is no drag. */
const slack = 5;
/** Else browsers take a moving touch to scroll. React Native's types leave it out. */
const ownTouch: ViewStyle = { touchAction: "none" } as object;

/** So far a key moves a table. */
const step = 10;
const arrows: Record<string, [x: number, y: number]> = {
  ArrowLeft: [-step, 0],
  ArrowRight: [step, 0],
  ArrowUp: [0, -step],
  ArrowDown: [0, step],
};

/** Follows the finger, and arrow keys in browsers; a press opens what is known of the table. */
export function TableTile({ table, floor, onMove, onOpen }: Props) {
  const { t } = useTranslation();
  const { colors, onAccent } = useTheme();
  const touch = useRef<Touch>(undefined);
  useEffect(() => () => clearTimeout(touch.current?.hold), []);

  const open = () => {
    touch.current = undefined;
    ignoreClick();
    onOpen();
  };
  const begin = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
    heldTouch.set(true);
    touch.current = { x: pageX, y: pageY, from: table, isDrag: false, hold: setTimeout(open, 500) };
  };
  const follow = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
    const now = touch.current;
    if (!now) return;
    const [x, y] = [pageX - now.x, pageY - now.y];
    if (!now.isDrag && Math.hypot(x, y) < slack) return;
    now.isDrag = true;
    clearTimeout(now.hold);
    onMove(movePlace(now.from, x, y, floor));
  };
  const end = () => {
    const last = touch.current;
    clearTimeout(last?.hold);
    touch.current = undefined;
    // The swipes from the edges look at the same finger a little later.
    setTimeout(() => heldTouch.set(false), 0);
    return last;
  };
  const release = () => {
    const last = end();
    if (last && !last.isDrag) open();
  };
  const ink = { color: table.isOccupied ? inkOnBright : onAccent };
  const keys: object =
    Platform.OS !== "web"
      ? {}
      : {
          // Fingers and mice count their clicks.
          onClick: ({ detail }: MouseEvent) => detail === 0 && onOpen(),
          onKeyDown: (event: KeyboardEvent) => {
            const way = arrows[event.key];
            if (!way) return;
            event.preventDefault();
            onMove(movePlace(table, ...way, floor));
          },
        };
  const seats = t("cafe.staff.tables.seatsCount", { count: table.seats });
  return (
    <View
      accessible
      role="button"
      accessibilityLabel={`${t("cafe.table", { number: table.number })}, ${seats}`}
      onAccessibilityTap={onOpen}
      {...keys}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={begin}
      onResponderMove={follow}
      onResponderRelease={release}
      onResponderTerminate={end}
      style={[
        styles.tile,
        ownTouch,
        findTile(table, floor),
        { backgroundColor: table.isOccupied ? colors.success : colors.accent },
      ]}
    >
      <LetterGrowth value={1.2}>
        <Text kind="strong" lines={1} style={ink}>
          {table.number}
        </Text>
        <Text kind="caption" lines={1} style={[styles.seats, ink]}>
          {seats}
        </Text>
      </LetterGrowth>
    </View>
  );
}

const styles = StyleSheet.create({
  tile: {
    position: "absolute",
    width: tileSize,
    height: tileSize,
    borderRadius: 8,
    alignItems: "center",
    justifyContent: "center",
    userSelect: "none",
    cursor: "pointer",
  },
  seats: { fontSize: 11, lineHeight: 14 },
});
