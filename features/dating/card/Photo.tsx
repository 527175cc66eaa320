/*
 * Provides the photo layers of a card: the picture or a placeholder, the press zones over it, and
 * the bars that show the position. None of them stores the position: it comes from `usePhotos`
 * through the props, and the zones change it with `show`. The fades last as long as the hook's
 * `fading` delay, so the picture is exchanged when it has just faded out.
 */
import { useTranslation } from "core/language/useTranslation";
import { inscription } from "core/theme/inscription";
import { createMotions, MovingView } from "core/ui/motion";
import { Pressable } from "core/ui/Pressable";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { Image } from "expo-image";
import { LinearGradient } from "expo-linear-gradient";
import UserRound from "lucide-react-native/icons/user-round";
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { datingService } from "../datingService";
import { fading, type Photos } from "./usePhotos";

interface PhotoProps {
  /**
   * Path or address from the record, which `getMediaUrl` completes. Undefined shows the
   * placeholder.
   */
  url?: string;
  /** Loaded ahead of its turn. */
  next?: string;
  name: string;
  /**
   * Undefined before the first fade and after the cycling has stopped; the picture then has no
   * animation style.
   */
  motion: Photos["motion"];
}

export function Photo({ url, next, name, motion }: PhotoProps) {
  // Stands before the early return, because hooks must run in the same order on every render. The
  // cleanup cancels the timer when `next` changes or the card goes away within a second. During
  // cycling a photo stays for about 5 seconds, so loading starts some 4 seconds ahead.
  useEffect(() => {
    if (!next) return;
    // Not for cards that are only scrolled past.
    const timer = setTimeout(() => void Image.prefetch(datingService.getMediaUrl(next)), 1000);
    return () => clearTimeout(timer);
  }, [next]);
  if (url === undefined) return <NoPhoto />;
  return (
    <MovingView style={[StyleSheet.absoluteFill, motion && motions[motion]]}>
      <Image
        source={datingService.getMediaUrl(url)}
        style={StyleSheet.absoluteFill}
        contentFit="cover"
        contentPosition="top"
        alt={name}
      />
    </MovingView>
  );
}

function NoPhoto() {
  const { t } = useTranslation();
  const title = t("dating.noPhoto");
  return (
    <LinearGradient
      colors={["#2B2438", "#15121C"]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={[StyleSheet.absoluteFill, styles.none]}
    >
      <View style={styles.frame}>
        <UserRound size={72} color="rgba(255,255,255,0.35)" strokeWidth={1.2} />
      </View>
      <Text style={[inscription(title), styles.noneTitle]}>{title}</Text>
    </LinearGradient>
  );
}

interface ZonesProps {
  photos: Photos;
  count: number;
  /** Undefined if the gallery can't be opened. */
  onGallery?: () => void;
}

/** The left edge goes back, the right one forward and at last into the gallery, which the middle also opens. */
export function PhotoZones({ photos: { index, show }, count, onGallery }: ZonesProps) {
  const { t } = useTranslation();
  // For 3 photos this is true at index 2. It also holds for an empty list (0 >= -1), where the
  // right edge leads to the gallery at once.
  const isLast = index >= count - 1;
  // `show(index)` keeps the current photo but counts as a touch, which ends the cycling. Without
  // `onGallery`, a press on the right edge at the last photo does only that.
  const openGallery = () => {
    show(index);
    onGallery?.();
  };
  // The edges may ask for a place outside the list, because `show` limits it: at the first photo,
  // -1 becomes 0.
  return (
    <View style={[StyleSheet.absoluteFill, styles.zones]}>
      <Pressable
        style={styles.edge}
        accessibilityRole="button"
        accessibilityLabel={t("dating.previousPhoto")}
        onPress={() => show(index - 1)}
      />
      <Pressable
        style={styles.middle}
        accessibilityRole="button"
        accessibilityLabel={t("dating.openGallery")}
        disabled={!onGallery}
        onPress={openGallery}
      />
      <Pressable
        style={styles.edge}
        accessibilityRole="button"
        accessibilityLabel={t("dating.nextPhoto")}
        onPress={isLast ? openGallery : () => show(index + 1)}
      />
    </View>
  );
}

export function PhotoBars({ count, index }: { count: number; index: number }) {
  const { colors } = useTheme();
  // A single photo has no position worth showing, and an empty list has no bars.
  if (count < 2) return null;
  return (
    <View style={styles.bars}>
      {Array.from({ length: count }, (_, place) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: bars have no identity but their position
          key={place}
          style={[styles.bar, place === index && { backgroundColor: colors.accent }]}
        />
      ))}
    </View>
  );
}

/**
 * The names must match the values of `motion` in `usePhotos`, as `Photo` looks the animation up by
 * them.
 */
const motions = createMotions({
  leave: { from: { opacity: 1 }, to: { opacity: 0 }, duration: fading },
  arrive: { from: { opacity: 0 }, to: { opacity: 1 }, duration: fading },
});

/**
 * The edges take 30% of the width each, which leaves 40% for the middle zone. The bars share their
 * row equally and let presses through to the zones.
 */
const styles = StyleSheet.create({
  none: { alignItems: "center", paddingTop: 120, gap: 14 },
  frame: {
    width: 132,
    height: 132,
    borderRadius: 66,
    borderWidth: 1,
    borderColor: "rgba(255,255,255,0.2)",
    alignItems: "center",
    justifyContent: "center",
  },
  noneTitle: { color: "rgba(255,255,255,0.6)", fontWeight: "400" },
  zones: { flexDirection: "row" },
  edge: { width: "30%" },
  middle: { flex: 1 },
  bars: {
    position: "absolute",
    top: 12,
    left: 24,
    right: 24,
    flexDirection: "row",
    gap: 6,
    pointerEvents: "none",
  },
  bar: { flex: 1, height: 3, borderRadius: 2, backgroundColor: "rgba(255,255,255,0.2)" },
});
