import { useVideoPlayer, type VideoPlayer, VideoView } from "expo-video";
import { useEffect, useEffectEvent, useImperativeHandle } from "react";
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
    hasControls = false,
    ref,
    style,
  } = props;
  const { isLooping = false, isMuted = false, outlivesApp = false } = props;
  const player = useVideoPlayer({ uri: address, metadata: { title } });
  const getProps = useEffectEvent((): FilmViewProps => props);
  useImperativeHandle(ref, () => ({ seekTo: (position) => seek(player, position) }), [player]);
  useEffect(() => listen(player, () => getProps()), [player]);
  useEffect(
    () => setUp(player, { isLooping, isMuted, outlivesApp, rate }),
    [player, isLooping, isMuted, outlivesApp, rate],
  );
  useEffect(() => (isPaused ? player.pause() : player.play()), [player, isPaused]);
  return (
    <VideoView
      player={player}
      accessibilityLabel={title}
      contentFit={fit}
      nativeControls={hasControls}
      style={style}
    />
  );
}

type Manner = Required<Pick<FilmViewProps, "isLooping" | "isMuted" | "outlivesApp" | "rate">>;

function setUp(player: VideoPlayer, { isLooping, isMuted, outlivesApp, rate }: Manner) {
  player.loop = isLooping;
  player.muted = isMuted;
  player.staysActiveInBackground = outlivesApp;
  player.showNowPlayingNotification = outlivesApp;
  player.playbackRate = rate;
  player.timeUpdateEventInterval = 0.25; // 0 by default, which disables the event
}

function seek(player: VideoPlayer, position: number) {
  player.currentTime = position;
}

function listen(player: VideoPlayer, getProps: () => FilmViewProps) {
  let hasLoaded = false;
  const subscriptions = [
    player.addListener("statusChange", ({ status, error }) => {
      const { onLoad, onBuffering, onFailure } = getProps();
      if (status === "error") return onFailure?.(error?.message ?? "");
      onBuffering?.(status === "loading");
      if (status === "readyToPlay" && !hasLoaded) {
        hasLoaded = true;
        onLoad?.();
      }
    }),
    player.addListener("timeUpdate", ({ currentTime }) =>
      getProps().onProgress?.(currentTime, player.isLive ? 0 : player.duration),
    ),
    player.addListener("playToEnd", () => getProps().onEnd?.()),
    player.addListener("playingChange", ({ isPlaying }) => {
      if (isPlaying && !player.muted) soundFocus.take(player);
      // While it is buffering or has failed, it wasn't paused by the user.
      if (isPlaying || !["loading", "error"].includes(player.status)) getProps().onPlaying?.(isPlaying);
    }),
  ];
  return () => {
    soundFocus.leave(player);
    for (const subscription of subscriptions) subscription.remove();
  };
}
