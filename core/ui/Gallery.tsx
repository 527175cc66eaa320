import { getMediaUrl } from "core/api/media";
import { Image } from "expo-image";
import type { LucideIcon } from "lucide-react-native";
import Package from "lucide-react-native/icons/package";
import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from "react";
import { ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import { column } from "./column";
import { useTheme } from "./useTheme";

export interface GalleryHandle {
  show: (picture: number) => void;
}

interface Props {
  /** Paths as the server sent them. */
  pictures: string[];
  /** Alternative text for the pictures. */
  name: string;
  /** By default square, or lower if the window is low. */
  height?: number;
  /** Shown if there are no pictures. */
  icon?: LucideIcon;
  ref?: Ref<GalleryHandle>;
  /** Rendered above the pictures. */
  children?: ReactNode;
}

/** Large pictures at the top of a scrolling screen, swiped horizontally. */
export function Gallery({ pictures, name, height, icon: Icon = Package, ref, children }: Props) {
  const { colors } = useTheme();
  const { width, height: defaultHeight } = useGallerySize();
  const size = { width, height: height ?? defaultHeight };
  const [shown, setShown] = useState(0);
  const scroller = useRef<ScrollView>(null);
  useImperativeHandle(ref, () => ({
    show: (picture) => scroller.current?.scrollTo({ x: picture * width, animated: true }),
  }));
  return (
    <View style={[styles.gallery, { height: size.height, backgroundColor: colors.accentSoft }]}>
      <ScrollView
        ref={scroller}
        role="group"
        aria-label={name}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={32}
        onScroll={({ nativeEvent }) => setShown(Math.round(nativeEvent.contentOffset.x / width))}
      >
        {pictures.map((picture, index) => (
          <Image
            key={picture}
            source={getMediaUrl(picture)}
            style={size}
            transition={150}
            alt={index === 0 ? name : `${name}, ${index + 1}`}
          />
        ))}
      </ScrollView>
      {pictures.length === 0 ? (
        <View style={styles.none}>
          <Icon size={Math.min(96, size.height * 0.45)} strokeWidth={1} color={colors.textSecondary} />
        </View>
      ) : null}
      {children}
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

/** Square on phones. In low windows it leaves room for the name and price below. */
export function useGallerySize() {
  const window = useWindowDimensions();
  const width = Math.min(window.width, column.maxWidth);
  return { width, height: Math.min(width, Math.round(window.height * 0.57)) };
}

const styles = StyleSheet.create({
  // Extends to the edges of the screen, beyond its padding.
  gallery: { marginHorizontal: -16, marginTop: -8, overflow: "hidden" },
  none: {
    position: "absolute",
    inset: 0,
    alignItems: "center",
    justifyContent: "center",
    opacity: 0.5,
  },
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
