import { allowBackgroundSound, endPlayer } from "./audioSession";
import type { BackgroundAudio, OpenBackgroundAudio, PlaybackState, Sound } from "./backgroundAudio.types";

export const openBackgroundAudio: OpenBackgroundAudio = async ({ onState, onProgress, onFailure }) => {
  const { createAudioPlayer } = await import("expo-audio");
  const player = createAudioPlayer(null, { updateInterval: 250, keepAudioSessionActive: true });
  let sound: Sound | undefined;
  let isWanted = false;
  let wasStopped = false;
  /** Position and speed, to resume a track after an error. */
  let position = 0;
  let rate = 1;
  /** After a pause, the buffered part of a live stream is outdated. */
  let isStale = false;
  let told: PlaybackState | undefined;

  const emit = (state: PlaybackState) => {
    if (state !== told) onState(state);
    told = state;
  };
  const put = ({ address, headers }: Sound) => player.replace({ uri: address, headers });

  function showToSystem({ title, artist, artwork: artworkUrl, isLive }: Sound) {
    const options = { showSeekForward: !isLive, showSeekBackward: !isLive, isLiveStream: isLive };
    player.setActiveForLockScreen(true, { title, artist, artworkUrl }, options);
  }

  player.addListener("playbackStatusUpdate", (status) => {
    if (!sound) return;
    if (status.error) {
      isWanted = false;
      isStale = true;
      wasStopped = true; // not paused by the user
      onFailure(status.error);
      return emit("stopped");
    }
    position = status.currentTime;
    onProgress({ position: status.currentTime, duration: sound.isLive ? 0 : status.duration });
    if (status.didJustFinish) {
      isWanted = false;
      return emit("ended");
    }
    // The system's media controls act on the player directly.
    if (status.playing) isWanted = true;
    else if (status.isLoaded && !status.isBuffering && told === "playing") {
      isWanted = false;
      isStale = sound.isLive;
    }
    if (!isWanted) return told === "ended" ? undefined : emit(wasStopped ? "stopped" : "paused");
    if (!status.isLoaded) return emit("loading");
    emit(status.isBuffering ? "buffering" : status.playing ? "playing" : "loading");
  });

  const audio: BackgroundAudio = {
    load(next) {
      sound = next;
      isWanted = true;
      isStale = false;
      wasStopped = false;
      position = 0;
      rate = 1;
      put(next);
      player.setPlaybackRate(rate, "high");
      emit("loading");
      onProgress({ position: 0, duration: 0 });
    },
    close() {
      sound = undefined;
      isWanted = false;
      player.clearLockScreenControls();
      endPlayer(player);
      void allowBackgroundSound(false);
    },
    async play() {
      isWanted = true;
      wasStopped = false;
      await allowBackgroundSound(true);
      if (!sound || !isWanted) return; // closed or paused meanwhile
      showToSystem(sound);
      if (isStale) {
        const brokeOffAt = sound.isLive ? 0 : position;
        put(sound);
        player.setPlaybackRate(rate, "high");
        if (brokeOffAt > 0) await player.seekTo(brokeOffAt);
      } else if (told === "ended") await player.seekTo(0);
      if (!isWanted) return;
      isStale = false;
      player.play();
    },
    pause() {
      isWanted = false;
      isStale = sound?.isLive ?? false;
      player.pause();
    },
    stop() {
      isWanted = false;
      wasStopped = true;
      isStale = sound?.isLive ?? false;
      player.pause();
      if (!isStale) void player.seekTo(0);
      emit("stopped");
    },
    seekTo: (position) => player.seekTo(position),
    // Without the quality option the pitch would change.
    setRate(wanted) {
      rate = wanted;
      player.setPlaybackRate(rate, "high");
    },
    setVolume(volume) {
      player.volume = volume;
    },
  };
  return audio;
};
