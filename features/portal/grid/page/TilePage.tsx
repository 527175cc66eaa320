import { createContext, type ReactNode } from "react";
import { Platform, Pressable, StyleSheet, View } from "react-native";
import Animated, {
  type SharedValue,
  useAnimatedRef,
  useScrollOffset,
  useSharedValue,
} from "react-native-reanimated";

/** What the look of a row depends on, while the page is scrolled. */
export const PageView = createContext<{ scroll?: SharedValue<number>; height?: SharedValue<number> }>({});

interface Props {
  /** A tap beside the tiles. */
  onPress: () => void;
  /** A hold beside the tiles. */
  onLongPress: () => void;
  onLayout: () => void;
  children: ReactNode;
}

/** The page of the grid, which scrolls under the dock. */
export function TilePage({ onPress, onLongPress, onLayout, children }: Props) {
  const page = useAnimatedRef<Animated.ScrollView>();
  // Android phones have better things to do while they scroll.
  const scroll = useScrollOffset(Platform.OS === "android" ? null : page);
  const height = useSharedValue(0);
  return (
    <Animated.ScrollView
      ref={page}
      style={styles.page}
      contentContainerStyle={styles.content}
      showsVerticalScrollIndicator={false}
      onLayout={({ nativeEvent }) => {
        height.set(nativeEvent.layout.height);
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
      <View style={styles.tiles}>
        <PageView value={{ scroll, height }}>{children}</PageView>
      </View>
    </Animated.ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  // The last rows can be scrolled clear of the dock and the toolbar.
  content: { flexGrow: 1, paddingBottom: 180 },
  tiles: {
    width: "100%",
    maxWidth: 640,
    alignSelf: "center",
    flexDirection: "row",
    flexWrap: "wrap",
    paddingHorizontal: 4,
    paddingTop: 10,
    pointerEvents: "box-none",
  },
});
