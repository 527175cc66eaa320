import { heldTouch } from "core/frame/heldTouch";
import { useTranslation } from "core/language/useTranslation";
import { MaxFontScale, Text } from "core/ui/Text";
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

/** Movement in points up to which a touch still counts as a tap. */
const slack = 5;
/** Keeps browsers from scrolling instead of dragging. Missing in React Native's types. */
const ownTouch: ViewStyle = { touchAction: "none" } as object;

/** Distance that an arrow key moves a table, in points. */
const step = 10;
const arrows: Record<string, [x: number, y: number]> = {
  ArrowLeft: [-step, 0],
  ArrowRight: [step, 0],
  ArrowUp: [0, -step],
  ArrowDown: [0, step],
};

/** Table on the floor plan: moved by dragging or with arrow keys, opened by a tap. */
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
    // Delayed because the edge swipe gestures check it a little later during the same touch.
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
          // Only keyboard and screen reader clicks have `detail` 0. Touch and mouse are handled below.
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
      <MaxFontScale value={1.2}>
        <Text kind="strong" lines={1} style={ink}>
          {table.number}
        </Text>
        <Text kind="caption" lines={1} style={[styles.seats, ink]}>
          {seats}
        </Text>
      </MaxFontScale>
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
