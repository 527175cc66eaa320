import { API_BASE_URL } from "core/api/config";
import { getTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { openBackgroundAudio } from "platform/backgroundAudio";
import type { BackgroundAudio, Sound } from "platform/backgroundAudio.types";
import { buildValue } from "platform/buildValues";
import { soundFocus } from "platform/soundFocus";
import type { MediaTrack } from "../catalogue/mediaRecords";
import { multimediaOfflineService } from "../offline/multimediaOfflineService";
import {
  type NowPlaying,
  nowPlaying,
  playbackProgress,
  playbackVolume,
  type StationInPlayer,
} from "./nowPlaying";
import { createRetries } from "./retries";

/** Fallback artwork for the system's media controls. */
export const PLACEHOLDER_ARTWORK_URL =
  buildValue("PLACEHOLDER_ARTWORK_URL") || `${API_BASE_URL}/uploads/media-artwork.png`;

/** Some stations reject unknown players. */
const userAgent =
  "Mozilla/5.0 (Linux; Android 11; Pixel 5) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/90.0.4430.91 Mobile Safari/537.36";
const radioHeaders = { "User-Agent": userAgent, "Icy-MetaData": "1", Connection: "keep-alive" };

let opening: Promise<BackgroundAudio> | undefined;
/** Incremented at each start and when the player is closed, so that outdated async operations can stop. */
let latest = 0;
/**
 * Value of `latest` for the sound that the player has loaded. Until they are equal, events still belong to the previous
 * sound and are ignored.
 */
let loaded = 0;
/** URL from which the player loads the current sound. */
let source: string | undefined;
/** Whether playback was paused by the user, the sleep timer or another sound. */
let isHeld = false;

const change = (changes: Partial<NowPlaying>) => {
  const present = nowPlaying.get();
  if (present) nowPlaying.set({ ...present, ...changes });
};

/** Initialises the player once. After a failure the next call tries again. */
function setUp(): Promise<BackgroundAudio> {
  opening ??= openPlayer().catch((error) => {
    opening = undefined;
    throw error;
  });
  return opening;
}

async function openPlayer(): Promise<BackgroundAudio> {
  const player = await openBackgroundAudio({
    onState(state) {
      if (loaded !== latest) return;
      if (state === "playing") {
        // Headsets and the lock screen start playback without calling `resume`.
        isHeld = false;
        soundFocus.take(audioPlayerService);
        retries.notePlaying();
      }
      if (state === "ended" && nowPlaying.get()?.station) {
        // A radio stream only ends when the connection breaks.
        change({ state: "stopped", failure: "" });
        return retries.noteFailure();
      }
      change(state === "playing" ? { state, failure: undefined } : { state });
    },
    onProgress: (progress) => loaded === latest && playbackProgress.set(progress),
    onFailure(message) {
      if (loaded !== latest) return;
      log.failure("Playback error:", message);
      const wasWanted = isWanted();
      change({ failure: message });
      if (!wasWanted) return;
      retries.noteFailure();
      void goOnFromCopy();
    },
  });
  const volume = playbackVolume.get();
  if (volume !== undefined) player.setVolume(volume);
  return player;
}

/** The system's media controls pause without calling `pause`. */
const isWanted = () => !isHeld && nowPlaying.get()?.state !== "paused";

/** Resumes after a connection loss, unless playback has been paused meanwhile. */
const retries = createRetries(() => isWanted() && void goOn());

/** Tracks continue at their position, radio stations with their live stream. */
async function goOn(): Promise<void> {
  isHeld = false;
  soundFocus.take(audioPlayerService);
  const { track, isFromBefore, failure, rate = 1 } = nowPlaying.get() ?? {};
  const isCopyGone = failure !== undefined && source !== track?.url; // deleted or damaged
  // Loads the track again if the player has never loaded it or couldn't be initialised.
  if (!track || (opening && !isFromBefore && !isCopyGone)) return control((player) => player.play());
  await audioPlayerService.playTrack(track, playbackProgress.get()?.position);
  if (rate !== 1) await audioPlayerService.setRate(rate);
}

/** If the track was downloaded during playback, continues with the file. */
async function goOnFromCopy() {
  const own = latest;
  const { track, rate = 1 } = nowPlaying.get() ?? {};
  const copy = track && (await multimediaOfflineService.findCopy(track));
  if (!copy || copy === source || own !== latest || !isWanted()) return;
  await audioPlayerService.playTrack(track, playbackProgress.get()?.position);
  await audioPlayerService.setRate(rate);
}

async function start(item: Pick<NowPlaying, "track" | "station">, sound: Sound, from = 0) {
  latest += 1;
  isHeld = false;
  retries.reset();
  soundFocus.take(audioPlayerService);
  const own = latest;
  const { title, artist, artwork } = sound;
  nowPlaying.set({ ...item, title, artist, artwork, state: "loading", rate: 1 });
  const beginning = { position: from, duration: item.track?.duration ?? 0 };
  playbackProgress.set(beginning);
  try {
    const player = await setUp();
    player.pause(); // stops the previous sound at once, even if the next one takes long to load
    const address = item.track ? await multimediaOfflineService.findPlayable(item.track) : sound.address;
    if (own !== latest) return;
    source = address;
    loaded = own;
    player.load({ ...sound, address });
    if (from > 0) {
      playbackProgress.set(beginning);
      await player.seekTo(from);
      if (own !== latest) return;
    }
    if (!isHeld) return await player.play();
    player.pause();
    change({ state: "paused" });
  } catch (error) {
    log.failure(item.track ? "Failed to play track:" : "Failed to play radio:", error);
    if (own === latest) change({ state: "stopped", failure: "" });
  }
}

/** Runs an operation on the player. Never rejects: `useNowPlaying` shows the result. */
async function control(act: (player: BackgroundAudio) => unknown): Promise<void> {
  if (!opening) return;
  try {
    await act(await opening);
  } catch (error) {
    log.failure("A player operation failed:", error);
  }
}

/** The app's audio player. Plays one sound at a time, also in the background. */
export const audioPlayerService = {
  /** Replaces the current sound. `from` is the start position in seconds. */
  playTrack(track: MediaTrack, from?: number): Promise<void> {
    const sound = {
      address: track.url,
      title: track.title,
      artist: track.artist || getTranslation().t("multimedia.unknownArtist"),
      artwork: track.thumbnailUrl || PLACEHOLDER_ARTWORK_URL,
      isLive: false,
      headers: { "User-Agent": userAgent },
    };
    return start({ track }, sound, from);
  },

  playRadio(station: StationInPlayer): Promise<void> {
    return start(
      { station },
      {
        address: station.streamUrl,
        title: station.name,
        artist: getTranslation().t("multimedia.onlineRadio"),
        artwork: station.logoUrl || PLACEHOLDER_ARTWORK_URL,
        isLive: true,
        headers: radioHeaders,
      },
    );
  },

  pause(): Promise<void> {
    isHeld = true;
    return control((player) => player.pause());
  },

  resume(): Promise<void> {
    retries.renew();
    return goOn();
  },

  /** `position` is in seconds. */
  seekTo(position: number): Promise<void> {
    // Optimistic, or the slider would jump back until the player reports its new position.
    const progress = playbackProgress.get();
    if (progress) playbackProgress.set({ ...progress, position });
    return control((player) => player.seekTo(position));
  },

  setRate(rate: number): Promise<void> {
    change({ rate });
    return control((player) => player.setRate(rate));
  },

  /** `volume` is from 0 to 1, and also applies to the following sounds. */
  setVolume(volume: number): Promise<void> {
    playbackVolume.set(volume);
    return control((player) => player.setVolume(volume));
  },

  /** Stops playback and removes the sound from the player. */
  close: () => nowPlaying.set(undefined),
};

/** Closes the player whenever `nowPlaying` is cleared, which also happens at a sign-out. */
nowPlaying.subscribe(() => {
  if (nowPlaying.get()) return;
  latest += 1;
  retries.reset();
  playbackProgress.set(undefined);
  soundFocus.leave(audioPlayerService);
  void control((player) => player.close());
  opening = undefined;
});
