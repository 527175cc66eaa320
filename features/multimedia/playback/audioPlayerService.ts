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

/** What the system shows of a sound without a picture. */
export const PLACEHOLDER_ARTWORK_URL =
  buildValue("PLACEHOLDER_ARTWORK_URL") || `${API_BASE_URL}/uploads/media-artwork.png`;

/** Some stations send nothing to players that they don't know. */
const userAgent =
  "Mozilla/5.0 (Linux; Android 11; Pixel 5) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/90.0.4430.91 Mobile Safari/537.36";
const radioHeaders = { "User-Agent": userAgent, "Icy-MetaData": "1", Connection: "keep-alive" };

let opening: Promise<BackgroundAudio> | undefined;
/** Each start and each end has a number: one that isn't the latest any more plays nothing. */
let latest = 0;
/** The start whose sound the player has loaded. Until then it still reports the previous sound, which is ignored. */
let loaded = 0;
/** Where the player reads the present sound. */
let source: string | undefined;
/** The person, the sleep timer or another sound wants silence. */
let isHeld = false;

const change = (changes: Partial<NowPlaying>) => {
  const present = nowPlaying.get();
  if (present) nowPlaying.set({ ...present, ...changes });
};

/** After a failure the next start tries again. */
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
        // Headsets and the lock screen start it without `resume`.
        isHeld = false;
        soundFocus.take(audioPlayerService);
        retries.notePlaying();
      }
      if (state === "ended" && nowPlaying.get()?.station) {
        // A broadcast has no end of its own.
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

/** The system's own controls hold a sound without us. */
const isWanted = () => !isHeld && nowPlaying.get()?.state !== "paused";

/** What breaks off in a tunnel goes on behind it, unless it is held by then. */
const retries = createRetries(() => isWanted() && void audioPlayerService.resume());

/** What this device has kept while it played goes on at once. */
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
    player.pause(); // the last sound ends at once, however long the next one takes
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
    log.failure(item.track ? "Failed to play track:" : "Radio play initiated error:", error);
    if (own === latest) change({ state: "stopped", failure: "" });
  }
}

/** What the controls do. They never fail: what became of it, `useNowPlaying` tells. */
async function tell(act: (player: BackgroundAudio) => unknown): Promise<void> {
  if (!opening) return;
  try {
    await act(await opening);
  } catch (error) {
    log.failure("The player didn't do as told:", error);
  }
}

/** Plays one sound at a time, for the whole app, also while it is left. */
export const audioPlayerService = {
  /** From its beginning unless told another second, in place of what has played until now. */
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
    return tell((player) => player.pause());
  },

  /** A track goes on where it stopped, a station with what it sends now. */
  async resume(): Promise<void> {
    isHeld = false;
    soundFocus.take(audioPlayerService);
    const { track, isFromBefore, failure, rate = 1 } = nowPlaying.get() ?? {};
    const isCopyGone = failure !== undefined && source !== track?.url; // or damaged
    // The player has never held it, or couldn't be set up.
    if (!track || (opening && !isFromBefore && !isCopyGone)) return tell((player) => player.play());
    await audioPlayerService.playTrack(track, playbackProgress.get()?.position);
    if (rate !== 1) await audioPlayerService.setRate(rate);
  },

  /** In seconds. */
  seekTo(position: number): Promise<void> {
    // Or what shows the position would jump back until the player tells of the new one.
    const progress = playbackProgress.get();
    if (progress) playbackProgress.set({ ...progress, position });
    return tell((player) => player.seekTo(position));
  },

  setRate(rate: number): Promise<void> {
    change({ rate });
    return tell((player) => player.setRate(rate));
  },

  /** From 0 to 1. It holds for the next sounds too. */
  setVolume(volume: number): Promise<void> {
    playbackVolume.set(volume);
    return tell((player) => player.setVolume(volume));
  },

  /** Ends the sound and forgets it. */
  close: () => nowPlaying.set(undefined),
};

/** What is forgotten ends, also when whoever has listened to it signs out. */
nowPlaying.subscribe(() => {
  if (nowPlaying.get()) return;
  latest += 1;
  retries.reset();
  playbackProgress.set(undefined);
  soundFocus.leave(audioPlayerService);
  void tell((player) => player.close());
  opening = undefined;
});
