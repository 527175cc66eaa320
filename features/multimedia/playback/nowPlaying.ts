import { createLiveValue, useLiveValue } from "core/liveValue";
import type { PlaybackProgress, PlaybackState } from "platform/backgroundAudio.types";
import type { MediaTrack, RadioStation } from "../catalogue/mediaRecords";

export type StationInPlayer = Pick<RadioStation, "name" | "streamUrl" | "logoUrl"> & Partial<RadioStation>;

export interface NowPlaying {
  /** Either `track` or `station` is set. */
  track?: MediaTrack;
  station?: StationInPlayer;
  /** As shown in the system's media controls. */
  title: string;
  artist: string;
  artwork: string;
  state: PlaybackState;
  /** Playback rate, 1 is normal. */
  rate: number;
  /** Error message of the player, which may be empty. */
  failure?: string;
  /** Restored from the previous session. The player hasn't loaded it yet. */
  isFromBefore?: true;
}

// Separate from the player, so that components that only show its state don't load its code.

export const nowPlaying = createLiveValue<NowPlaying>();
export const playbackProgress = createLiveValue<PlaybackProgress>();
export const playbackVolume = createLiveValue<number>();

/** The current sound of the app's player. Undefined before the first sound and after closing the player. */
export const useNowPlaying = (): NowPlaying | undefined => useLiveValue(nowPlaying);

/** Updates several times per second, so use it only in small components. */
export const usePlaybackProgress = (): PlaybackProgress =>
  useLiveValue(playbackProgress) ?? { position: 0, duration: 0 };

/** Volume from 0 to 1. */
export const usePlaybackVolume = (): number => useLiveValue(playbackVolume) ?? 1;
