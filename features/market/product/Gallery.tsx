/*
 * Shows a product's pictures as square pages that scroll sideways, with the discount, the caller's
 * controls and the page dots lying on top. Scrolling is the single source of the position:
 * swiping, dragging or a call to `show` moves the scroll view, its events update the index, and
 * the dots follow. Without pictures an icon takes their place.
 */
import { getMediaUrl } from "core/api/media";
import { Text } from "core/ui/Text";
import { useMouseDrag } from "core/ui/useMouseDrag";
import { useTheme } from "core/ui/useTheme";
import { Image } from "expo-image";
import Package from "lucide-react-native/icons/package";
import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from "react";
import { ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";

/**
 * Lets the parent bring up a picture by its index, counted from 0, for example the one that
 * belongs to a chosen variant.
 */
export interface GalleryHandle {
  show: (picture: number) => void;
}

interface Props {
  /**
   * In display order. Each entry is also a React key, for the picture and for its dot, so the list
   * must not contain duplicates.
   */
  pictures: string[];
  /** What is seen there. */
  name: string;
  /** In percent. */
  discount: number;
  ref?: Ref<GalleryHandle>;
  /** Lies over the pictures, at the top right. */
  children: ReactNode;
}

/** The pictures of a product, large, one beside the other. */
export function Gallery({ pictures, name, discount, ref, children }: Props) {
  const { colors } = useTheme();
  // Side of the square pictures: a window 390 wide gives 390, one 1200 wide gives 640. Paging
  // steps by the scroll view's own width, so that width has to equal `size`, or pages and dots
  // drift apart.
  const size = Math.min(useWindowDimensions().width, 640);
  // Index of the picture that fills most of the view, used for the dots alone. The offset is
  // divided by `size` and rounded: at 390, an offset of 190 still gives 0, and 200 gives 1.
  const [shown, setShown] = useState(0);
  const scroller = useRef<ScrollView>(null);
  useMouseDrag(scroller);
  // Without a dependency list the handle is renewed on every render, so `show` uses the current
  // `size` after the window changes. At 390, `show(2)` scrolls to 780. It doesn't set the index
  // itself, as the scroll events do that.
  useImperativeHandle(ref, () => ({
    show: (picture) => scroller.current?.scrollTo({ x: picture * size, animated: true }),
  }));
  return (
    <View style={[styles.gallery, { height: size, backgroundColor: colors.accentSoft }]}>
      <ScrollView
        ref={scroller}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={32}
        onScroll={({ nativeEvent }) => setShown(Math.round(nativeEvent.contentOffset.x / size))}
      >
        {pictures.map((picture, index) => (
          <Image
            key={picture}
            source={getMediaUrl(picture)}
            style={{ width: size, height: size }}
            transition={150}
            alt={index === 0 ? name : `${name}, ${index + 1}`}
          />
        ))}
      </ScrollView>
      {pictures.length === 0 ? (
        <View style={styles.none}>
          <Package size={96} strokeWidth={1} color={colors.textSecondary} />
        </View>
      ) : null}
      {discount > 0 ? <Text kind="label" style={styles.discount}>{`-${discount}%`}</Text> : null}
      <View style={styles.corner}>{children}</View>
      {pictures.length > 1 ? (
        <View style={styles.dots}>
          {pictures.map((picture, index) => (
            <View
              key={picture}
              style={[styles.dot, index === shown && [styles.current, { backgroundColor: colors.accent }]]}
            />
          ))}
        </View>
      ) : null}
    </View>
  );
}

/**
 * The layers over the pictures are positioned absolutely, so they take no space from them. The
 * dots also ignore touches, which lets a swipe that starts on them reach the pictures.
 */
const styles = StyleSheet.create({
  // To the edges of the screen, which keeps its content clear of them.
  gallery: { marginHorizontal: -16, marginTop: -8, overflow: "hidden" },
  none: {
    position: "absolute",
    inset: 0,
    alignItems: "center",
    justifyContent: "center",
    opacity: 0.5,
  },
  discount: {
    position: "absolute",
    top: 18,
    left: 16,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 12,
    overflow: "hidden",
    color: "#FFFFFF",
    backgroundColor: "#C2410C",
  },
  corner: { position: "absolute", top: 12, right: 12 },
  dots: {
    position: "absolute",
    bottom: 14,
    alignSelf: "center",
    flexDirection: "row",
    gap: 6,
    padding: 6,
    borderRadius: 10,
    backgroundColor: "rgba(0, 0, 0, 0.35)",
    pointerEvents: "none",
  },
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: "rgba(255, 255, 255, 0.7)" },
  current: { width: 18 },
});
