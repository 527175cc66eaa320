/*
 * Stacks a full-screen looping film, a press layer, a darkening gradient and the circle's texts
 * and buttons on top of each other. Two hooks drive it: usePausing decides whether the film runs,
 * and useVideoState whether it is loading or has failed. The film reports to both through its
 * callbacks, and the layers are chosen from their results. Later siblings lie above earlier ones,
 * so the order of the elements matters for drawing as well as for touches.
 */
import { useScreenPlace } from "core/frame/ScreenPlace";
import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import { BackButton } from "core/ui/BackButton";
import { Button } from "core/ui/Button";
import { FrontMode } from "core/ui/FrontMode";
import { Pressable } from "core/ui/Pressable";
import { Text } from "core/ui/Text";
import { Look } from "core/ui/useTheme";
import { Image } from "expo-image";
import { LinearGradient } from "expo-linear-gradient";
import Play from "lucide-react-native/icons/play";
import { FilmView } from "platform/FilmView";
import type { FilmControls } from "platform/FilmView.types";
import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useCategoryTitle } from "../../circles/categories";
import type { VideoPlayerParams } from "../../routes";
import { Waiting } from "../Stage";
import { usePausing } from "../usePausing";
import { useVideoState } from "../useVideoState";
import { CircleActions } from "./CircleActions";

/**
 * The circle is mandatory here although the route has it as optional; VideoPlayerScreen checks it
 * first.
 */
interface Props extends Required<Pick<VideoPlayerParams, "circle">> {
  title: string;
  address: string;
}

/** Plays a video circle in a loop in full screen. A press pauses it. */
export function CirclePlayer({ title, address, circle }: Props) {
  const { t } = useTranslation();
  const names = usePlaceNames();
  const nameCategory = useCategoryTitle();
  // This distance from the top places the back button 8 points lower; the bottom inset below lifts
  // the texts and buttons.
  const { top } = useScreenPlace();
  // Added to both the gradient and the foot so that they grow together: an inset of 34 gives a
  // gradient 234 high and a bottom padding of 54.
  const { bottom } = useSafeAreaInsets();
  // Handed to usePausing for seeking. It is null while the error is shown, because the film isn't
  // mounted then.
  const film = useRef<FilmControls>(null);
  // The onEnd callback of usePausing is left out because the film loops. Its end flag therefore
  // stays false, and toggle just switches between pause and playback without seeking to the start.
  // isPaused is also true while another screen covers this one.
  const { isPaused, toggle, onPlaying } = usePausing(film);
  // Loading and pause are separate states: the play icon appears for a paused film that isn't
  // loading, since the loading indicator takes the same place in the middle.
  const { isLoading, failure, retry, onLoad, onBuffering, onFailure } = useVideoState();
  // Tested against undefined because the failure can be an empty string. On failure the film and
  // its press layer are unmounted and the thumbnail is dimmed behind the message; retry clears the
  // failure, which mounts a new film with the same address.
  const hasFailed = failure !== undefined;
  const { city, matha: tradition, category, thumbnailUrl } = circle;
  // One name serves the player, the heading and sharing, so a circle without a title is called the
  // same in all three.
  const name = title || t("multimedia.circle.title");
  // Left blank below if it equals the name, so a circle titled like its category doesn't show the
  // same words twice.
  const about = nameCategory(category ?? "");
  return (
    <Look value="dark">
      <FrontMode />
      <View testID="video-player-circles-mode" style={styles.screen}>
        {thumbnailUrl ? (
          <Image
            source={thumbnailUrl}
            style={[StyleSheet.absoluteFill, hasFailed && styles.dimmed]}
            contentFit="cover"
            alt=""
          />
        ) : null}
        {hasFailed ? null : (
          <>
            <FilmView
              ref={film}
              address={address}
              title={name}
              isPaused={isPaused}
              fit="cover"
              isLooping
              onLoad={onLoad}
              onBuffering={onBuffering}
              onFailure={onFailure}
              onPlaying={onPlaying}
              style={[StyleSheet.absoluteFill, styles.film]}
            />
            <Pressable
              testID="video-player-circles-tap-layer"
              accessibilityRole="button"
              accessibilityLabel={t(isPaused ? "multimedia.video.play" : "multimedia.player.pause")}
              onPress={toggle}
              style={[StyleSheet.absoluteFill, styles.middle]}
            >
              {isPaused && !isLoading ? (
                <Play size={84} color="rgba(255, 255, 255, 0.9)" fill="rgba(255, 255, 255, 0.9)" />
              ) : null}
            </Pressable>
          </>
        )}
        <LinearGradient
          colors={["rgba(0, 0, 0, 0)", "rgba(0, 0, 0, 0.65)"]}
          style={[styles.dusk, { height: 200 + bottom }]}
        />
        {hasFailed ? (
          <View role="alert" style={[StyleSheet.absoluteFill, styles.middle]}>
            <Text kind="strong" align="center">
              {t("multimedia.circle.failed")}
            </Text>
            <Button kind="secondary" title={t("common.retry")} onPress={retry} />
          </View>
        ) : null}
        {isLoading ? <Waiting /> : null}
        <View style={[styles.back, { top: top + 8 }]}>
          <BackButton isOnPicture />
        </View>
        <View style={[styles.foot, { paddingBottom: 20 + bottom }]}>
          <View style={styles.words}>
            <Text kind="heading" isTitle lines={1}>
              {name}
            </Text>
            <Text kind="label" lines={2}>
              {[names.city(city), tradition].filter(Boolean).join(" • ")}
            </Text>
            <Text kind="label" tone="secondary" lines={1}>
              {about === name ? "" : about}
            </Text>
          </View>
          <CircleActions circle={circle} title={name} address={address} />
        </View>
      </View>
    </Look>
  );
}

/**
 * The foot and the gradient lie above the press layer, so their touch rules matter. The gradient
 * and the words ignore touches and the foot itself is "box-none", which lets a press on the text
 * reach the layer that pauses, while the action buttons still receive theirs. The film's
 * background is transparent to let the thumbnail show through until there is a picture.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: "#000000", overflow: "hidden" },
  dimmed: { opacity: 0.35 },
  film: { backgroundColor: "transparent" },
  middle: { alignItems: "center", justifyContent: "center", gap: 12 },
  dusk: { position: "absolute", left: 0, right: 0, bottom: 0, pointerEvents: "none" },
  back: { position: "absolute", left: 12 },
  foot: {
    position: "absolute",
    left: 16,
    right: 8,
    bottom: 0,
    flexDirection: "row",
    alignItems: "flex-end",
    gap: 12,
    pointerEvents: "box-none",
  },
  words: { flex: 1, gap: 2, pointerEvents: "none" },
});
