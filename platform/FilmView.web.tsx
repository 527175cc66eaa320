import { useEffect, useImperativeHandle, useRef } from "react";
import { StyleSheet, View } from "react-native";
import type { FilmViewProps } from "./FilmView.types";
import { soundFocus } from "./soundFocus";

/** Video player. */
export function FilmView(props: FilmViewProps) {
  const {
    address,
    title,
    isPaused = false,
    rate = 1,
    fit = "contain",
    isLooping,
    isMuted,
    hasControls,
  } = props;
  const { onLoad, onBuffering, onProgress, onEnd, onFailure, onPlaying, ref, style } = props;
  const video = useRef<HTMLVideoElement>(null);
  useImperativeHandle(ref, () => ({ seekTo: (position) => seek(video.current, position) }), []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new video keeps the playing state
  useEffect(() => setPlaying(video.current, !isPaused, onPlaying), [isPaused, address]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new video resets the speed
  useEffect(() => setRate(video.current, rate), [rate, address]);
  useEffect(() => {
    const { current } = video; // already null on unmount
    return () => release(current);
  }, []);
  return (
    <View style={[styles.frame, style]}>
      <video
        ref={video}
        src={address}
        aria-label={title}
        playsInline
        loop={isLooping}
        muted={isMuted}
        controls={hasControls}
        onLoadedData={onLoad}
        onWaiting={() => onBuffering?.(true)}
        onCanPlay={() => onBuffering?.(false)}
        onPlaying={() => onBuffering?.(false)}
        onPlay={({ currentTarget }) => {
          if (!isMuted) soundFocus.take(currentTarget);
          onPlaying?.(true);
        }}
        onPause={() => onPlaying?.(false)}
        onTimeUpdate={({ currentTarget: { currentTime, duration } }) =>
          onProgress?.(currentTime, Number.isFinite(duration) ? duration : 0)
        }
        onEnded={onEnd}
        onError={({ currentTarget: { error } }) => onFailure?.(error?.message ?? "")}
        // The parent would clip an outer focus ring.
        style={{ width: "100%", height: "100%", objectFit: fit, outlineOffset: -3 }}
      />
    </View>
  );
}

function setPlaying(
  video: HTMLVideoElement | null,
  isWanted: boolean,
  onPlaying?: (isPlaying: boolean) => void,
) {
  if (!isWanted) return video?.pause();
  // Browsers may block autoplay. Then the video stays paused, which is reported.
  video?.play().catch(({ name }: Error) => {
    if (name === "NotAllowedError") onPlaying?.(false);
  });
}

function setRate(video: HTMLVideoElement | null, rate: number) {
  if (video) video.playbackRate = rate;
}

function seek(video: HTMLVideoElement | null, position: number) {
  if (video) video.currentTime = position;
}

/** Aborts the download, which browsers would continue. */
function release(video: HTMLVideoElement | null) {
  video?.removeAttribute("src");
  video?.load();
}

const styles = StyleSheet.create({ frame: { overflow: "hidden", backgroundColor: "#000" } });
