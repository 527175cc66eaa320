/*
 * Plays a file, downloaded or remote, with a single pause button that hides itself during
 * playback. The address is looked up first, and nothing is rendered until it is known. After that
 * the film's callbacks feed three places: the loading and error state of the caller, the pause
 * state of usePausing, and the position that the caller keeps. That position has to live outside,
 * because Stage unmounts this component on failure and mounts a new one on retry.
 */
import { useTranslation } from "core/language/useTranslation";
import { shades } from "core/theme/shades";
import { Pressable } from "core/ui/Pressable";
import { Touchable } from "core/ui/Touchable";
import Pause from "lucide-react-native/icons/pause";
import Play from "lucide-react-native/icons/play";
import { FilmView } from "platform/FilmView";
import type { FilmControls } from "platform/FilmView.types";
import { type RefObject, useEffect, useEffectEvent, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { multimediaOfflineService } from "../../offline/multimediaOfflineService";
import type { VideoPlayerParams } from "../../routes";
import { usePausing } from "../usePausing";
import type { VideoState } from "../useVideoState";

interface Props {
  track: VideoPlayerParams["video"];
  title: string;
  rate: number;
  video: VideoState;
  /** Position in seconds. A retry after a failure continues there. */
  positionRef: RefObject<number>;
}

/** Time in milliseconds until the button disappears during playback. */
const timeout = 3000;

/** Plays a video file. A press shows the pause button. */
export function FilmPlayer({ track, title, rate, video, positionRef }: Props) {
  const { t } = useTranslation();
  const film = useRef<FilmControls>(null);
  const address = usePlayable(track);
  // The ref lets toggle seek back to 0 when the film has ended, so a press on play then starts it
  // over.
  const { isPaused, toggle, onPlaying, onEnd } = usePausing(film);
  const [isButtonShown, setButtonShown] = useState(true);

  useEffect(() => {
    // A paused film keeps its button, so there is always a visible way to continue. Both values
    // are dependencies: resuming starts a new countdown.
    if (!isButtonShown || isPaused) return;
    // The last argument is what setTimeout passes on, so this calls setButtonShown(false) after 3
    // seconds. The cleanup cancels it if the button is hidden or the film paused earlier;
    // otherwise an old timer could cut the next showing short.
    const timer = setTimeout(setButtonShown, timeout, false);
    return () => clearTimeout(timer);
  }, [isButtonShown, isPaused]);

  // The caller's state starts as loading, so the stage shows its indicator during the lookup. This
  // return has to stay below the hooks, which must run in the same order on each render.
  if (!address) return null;
  const Icon = isPaused ? Play : Pause;
  return (
    <View style={styles.fill}>
      <FilmView
        ref={film}
        address={address}
        title={title}
        rate={rate}
        isPaused={isPaused}
        onLoad={() => {
          // Seeking waits until the film has loaded. If playback failed at 95 seconds, the new
          // player jumps to 95 here; on a first attempt the position is 0 and nothing is sought.
          if (positionRef.current > 0) film.current?.seekTo(positionRef.current);
          video.onLoad();
        }}
        onProgress={(seconds) => {
          if (seconds > 0) positionRef.current = seconds; // a failing player reports 0
        }}
        onBuffering={video.onBuffering}
        onFailure={video.onFailure}
        onPlaying={(isPlaying) => {
          // Stops that don't come from the button, such as one by the system, arrive here too, and
          // they bring the button back.
          onPlaying(isPlaying);
          if (!isPlaying) setButtonShown(true);
        }}
        onEnd={onEnd}
        style={styles.film}
      />
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t("multimedia.video.controls")}
        aria-expanded={isButtonShown}
        onPress={() => setButtonShown(!isButtonShown)}
        style={StyleSheet.absoluteFill}
      />
      {isButtonShown && !video.isLoading ? (
        <View style={[StyleSheet.absoluteFill, styles.middle]}>
          <Touchable
            label={t(isPaused ? "multimedia.video.play" : "multimedia.player.pause")}
            onPress={toggle}
            style={styles.button}
          >
            <Icon size={32} color="#FFFFFF" fill="#FFFFFF" strokeWidth={1.5} />
          </Touchable>
        </View>
      ) : null}
    </View>
  );
}

/** Resolved once: a download that finishes during playback is used only for the next attempt. */
function usePlayable(track: Props["track"]): string | undefined {
  const [address, setAddress] = useState<string>();
  const find = useEffectEvent(async () => setAddress(await multimediaOfflineService.findPlayable(track)));
  // An effect may return nothing but a cleanup function, so void drops the promise. The empty list
  // makes the lookup run once per mount, and the effect event reads the track without being a
  // dependency.
  useEffect(() => void find(), []);
  return address;
}

/**
 * The middle layer covers the whole film, but "box-none" lets presses beside the button through to
 * the layer below, which hides the button. The transparent film leaves the stage's preview visible
 * while loading.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  film: { flex: 1, backgroundColor: "transparent" },
  middle: { alignItems: "center", justifyContent: "center", pointerEvents: "box-none" },
  button: {
    width: 72,
    height: 72,
    borderRadius: 36,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: shades.words,
  },
});
