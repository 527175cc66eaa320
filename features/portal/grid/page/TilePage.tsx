import { column } from "core/ui/column";
import { Pressable } from "core/ui/Pressable";
import { createContext, type ReactNode } from "react";
import { Platform, StyleSheet, View } from "react-native";
import Animated, {
  type SharedValue,
  useAnimatedRef,
  useScrollOffset,
  useSharedValue,
} from "react-native-reanimated";
import { barHeight, WORKSPACE_DOCK_BOTTOM } from "../dockPlace";
import { topOffset } from "./rowDepth";

/** Scroll position and sizes, from which the rows compute their tilt. */
export const PageView = createContext<
  Record<"scroll" | "pageHeight" | "rowHeight", SharedValue<number>> | undefined
>(undefined);

interface Props {
  rowCount: number;
  /** Called on a press beside the tiles. */
  onPress: () => void;
  /** Called on a long press beside the tiles. */
  onLongPress: () => void;
  onLayout: () => void;
  children: ReactNode;
}

/** Scrollable page of the grid, which extends below the dock. */
export function TilePage({ rowCount, onPress, onLongPress, onLayout, children }: Props) {
  const page = useAnimatedRef<Animated.ScrollView>();
  // No tilt on Android, to keep scrolling smooth.
  const scroll = useScrollOffset(Platform.OS === "android" ? null : page);
  const pageHeight = useSharedValue(0);
  const rowHeight = useSharedValue(0);
  return (
    <Animated.ScrollView
      ref={page}
      style={styles.page}
      contentContainerStyle={styles.content}
      showsVerticalScrollIndicator={false}
      onLayout={({ nativeEvent }) => {
        pageHeight.set(nativeEvent.layout.height);
        onLayout();
      }}
    >
      <Pressable
        accessible={false}
        focusable={false}
        onPress={onPress}
        onLongPress={onLongPress}
        style={StyleSheet.absoluteFill}
      />
      <View
        style={styles.tiles}
        onLayout={({ nativeEvent }) =>
          rowHeight.set((nativeEvent.layout.height - topOffset) / Math.max(1, rowCount))
        }
      >
        <PageView value={{ scroll, pageHeight, rowHeight }}>{children}</PageView>
      </View>
    </Animated.ScrollView>
  );
}

const styles = StyleSheet.create({
  // Ends at the middle of the dock, which hides the edge and keeps the text below it readable.
  page: { flex: 1, marginBottom: WORKSPACE_DOCK_BOTTOM + barHeight / 2 },
  // Lets the last rows scroll clear of the dock and the toolbar.
  content: { flexGrow: 1, paddingBottom: 150 },
  tiles: {
    ...column,
    flexDirection: "row",
    flexWrap: "wrap",
    paddingHorizontal: 4,
    paddingTop: topOffset,
    pointerEvents: "box-none",
  },
});
