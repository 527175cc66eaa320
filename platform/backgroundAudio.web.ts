import type { OpenBackgroundAudio, Sound } from "./backgroundAudio.types";

export const openBackgroundAudio: OpenBackgroundAudio = async ({ onState, onProgress, onFailure }) => {
  const element = new Audio();
  element.preload = "auto";
  let sound: Sound | undefined;
  /** After a pause, the buffered part of a live stream is outdated. */
  let isStale = false;
  let wasStopped = false;

  const emit = () => {
    const { currentTime, duration } = element;
    const isKnown = Number.isFinite(duration) && !sound?.isLive;
    onProgress({ position: currentTime, duration: isKnown ? duration : 0 });
    if (isKnown && currentTime <= duration)
      navigator.mediaSession?.setPositionState({
        duration,
        position: currentTime,
        playbackRate: element.playbackRate,
      });
  };
  const listen = (event: string, act: () => void) =>
    element.addEventListener(event, () => {
      if (sound) act();
    });
  for (const event of ["timeupdate", "durationchange", "seeked"]) listen(event, emit);
  listen("waiting", () => onState(element.currentTime > 0 ? "buffering" : "loading"));
  listen("playing", () => onState("playing"));
  listen("pause", () => {
    isStale = sound?.isLive ?? false;
    if (!element.ended) onState(wasStopped ? "stopped" : "paused");
  });
  listen("ended", () => onState("ended"));
  listen("error", () => {
    isStale = true;
    onFailure(element.error?.message ?? "");
    onState("stopped");
  });

  const player = {
    load(next: Sound) {
      sound = next;
      isStale = false;
      wasStopped = false;
      element.src = next.address;
      element.playbackRate = 1;
      onState("loading");
      onProgress({ position: 0, duration: 0 });
      showToSystem(next);
    },
    close() {
      sound = undefined;
      element.pause();
      element.removeAttribute("src");
      element.load(); // also aborts the download
      if (navigator.mediaSession) navigator.mediaSession.metadata = null;
    },
    async play() {
      if (!sound) return;
      wasStopped = false;
      if (isStale) {
        isStale = false;
        const { currentTime, playbackRate } = element;
        element.src = sound.address;
        element.playbackRate = playbackRate;
        if (!sound.isLive) element.currentTime = currentTime; // a track resumes where it was interrupted
        onState("loading");
      }
      try {
        await element.play();
      } catch (error) {
        // Autoplay was blocked. All other errors are reported by the "error" event.
        if ((error as Error).name === "NotAllowedError") onState("paused");
      }
    },
    pause: () => element.pause(),
    stop() {
      wasStopped = true;
      if (element.paused) onState("stopped");
      element.pause();
      if (!sound?.isLive) element.currentTime = 0;
    },
    async seekTo(position: number) {
      element.currentTime = position;
    },
    setRate(rate: number) {
      element.playbackRate = rate;
    },
    setVolume(volume: number) {
      element.volume = volume;
    },
  };

  function showToSystem({ title, artist, artwork, isLive }: Sound) {
    const session = navigator.mediaSession;
    if (!session) return; // not available without HTTPS
    session.metadata = new MediaMetadata({ title, artist, artwork: artwork ? [{ src: artwork }] : [] });
    session.setPositionState();
    const move = (by: number) => () => {
      element.currentTime = Math.max(0, element.currentTime + by);
    };
    const controls: [MediaSessionAction, MediaSessionActionHandler][] = [
      ["seekbackward", move(-10)],
      ["seekforward", move(10)],
      ["seekto", ({ seekTime = 0 }) => void player.seekTo(seekTime)],
    ];
    for (const [action, act] of controls) session.setActionHandler(action, isLive ? null : act);
    session.setActionHandler("play", () => void player.play());
    session.setActionHandler("pause", player.pause);
    session.setActionHandler("stop", player.stop);
  }

  return player;
};
