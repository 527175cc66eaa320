/*
 * Builds the top of a card from layers: the picture or a gradient, the muted film during a
 * preview, a shade, the play sign and the badges. `usePreview` decides whether the film is
 * present, and the play sign gives way to it. The film and the shade ignore touches, so a press
 * reaches the surrounding `Touchable`, which opens the player.
 */
import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import { shades } from "core/theme/shades";
import { FillingPicture } from "core/ui/FillingPicture";
import { PictureLabel } from "core/ui/PictureLabel";
import { Touchable } from "core/ui/Touchable";
import { LinearGradient } from "expo-linear-gradient";
import Clock from "lucide-react-native/icons/clock";
import Play from "lucide-react-native/icons/play";
import Timer from "lucide-react-native/icons/timer";
import { FilmView } from "platform/FilmView";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { formatDuration } from "../../catalogue/formatDuration";
import { useCategoryTitle } from "../categories";
import { type TimedCircle, useTimeLeft } from "../countdown";
import type { PreviewTimes } from "../feed/PreviewTimes";
import { usePreview } from "../feed/usePreview";
import { openCirclePlayer } from "./openCirclePlayer";

interface Props {
  circle: TimedCircle;
  /** Plays the first seconds automatically. */
  isPreviewed: boolean;
  previewTimes: PreviewTimes;
}

/** A circle's picture or preview. A press opens the player. */
export function MediaArea({ circle, isPreviewed, previewTimes }: Props) {
  // Kept whole because `openCirclePlayer` needs `find` in addition to `t`.
  const translation = useTranslation();
  const { t } = translation;
  const titleOf = useCategoryTitle();
  const names = usePlaceNames();
  const height = usePictureHeight();
  // Everything the hook returns besides `isPlaying` is spread into `FilmView`, so it has to
  // consist of props of that component. As the spread comes after `fit` and `isMuted`, props of
  // the same name would override them.
  const { isPlaying, ...preview } = usePreview(circle, isPreviewed, previewTimes);
  // Label for screen readers. Empty parts are removed before joining, so a circle without a
  // category or city doesn't leave stray commas.
  const title = [t("videoCircles.play"), titleOf(circle.category), names.city(circle.city)]
    .filter(Boolean)
    .join(", ");
  return (
    <Touchable
      label={title}
      onPress={() => openCirclePlayer(circle, translation)}
      style={[styles.area, { height }]}
    >
      {circle.thumbnailUrl ? (
        <FillingPicture address={circle.thumbnailUrl} />
      ) : (
        <LinearGradient
          colors={["#7C2D12", "#4C1D4F"]}
          start={[0, 0]}
          end={[1, 1]}
          style={StyleSheet.absoluteFill}
        />
      )}
      {isPlaying ? (
        <FilmView
          address={circle.mediaUrl.trim()}
          title={titleOf(circle.category)}
          fit="cover"
          isMuted
          {...preview}
          style={[StyleSheet.absoluteFill, styles.film]}
        />
      ) : null}
      <LinearGradient colors={["rgba(0,0,0,0)", "rgba(0,0,0,0.6)"]} style={styles.shade} />
      {isPlaying ? null : (
        <View style={[styles.play, !circle.thumbnailUrl && styles.faint]}>
          <Play size={30} color="#FFFFFF" fill="#FFFFFF" style={styles.sign} />
        </View>
      )}
      <View style={styles.badges}>
        <PictureLabel icon={Clock} text={t("videoCircles.longest")} />
        <TimeLeft endsAt={circle.endsAt} />
      </View>
    </Touchable>
  );
}

/**
 * A component of its own, so that the running countdown re-renders only this badge and not the
 * picture and film around it.
 */
const TimeLeft = ({ endsAt }: { endsAt: number }) => (
  <PictureLabel icon={Timer} text={formatDuration(useTimeLeft(endsAt))} />
);

/** Maximum width of a card. */
export const widest = 640;

/**
 * Follows the window, so it adapts when the device is rotated. A window 400 wide gives 260; one
 * 1000 wide is limited to 640 and gives 416.
 */
export const usePictureHeight = (): number => Math.min(useWindowDimensions().width, widest) * 0.65;

/**
 * The radius of `play` is half its size, which makes it a circle. `faint` applies when there is no
 * picture and the sign stands on the gradient alone.
 */
const styles = StyleSheet.create({
  area: { alignItems: "center", justifyContent: "center", overflow: "hidden" },
  // Transparent, so that the picture is visible until the first frame.
  film: { backgroundColor: "transparent", pointerEvents: "none" },
  shade: { position: "absolute", left: 0, right: 0, bottom: 0, height: "50%", pointerEvents: "none" },
  play: {
    width: 68,
    height: 68,
    borderRadius: 34,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: shades.sign,
    borderWidth: 1.5,
    borderColor: "rgba(255, 255, 255, 0.7)",
  },
  faint: { opacity: 0.5 },
  // Centres the triangle visually.
  sign: { marginLeft: 4 },
  badges: { position: "absolute", top: 12, right: 12, flexDirection: "row", gap: 6 },
});
