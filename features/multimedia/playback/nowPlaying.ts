import { createLiveValue, useLiveValue } from "core/liveValue";
import type { PlaybackProgress, PlaybackState } from "platform/backgroundAudio.types";
import type { MediaTrack, RadioStation } from "../catalogue/mediaRecords";

export type StationInPlayer = Pick<RadioStation, "name" | "streamUrl" | "logoUrl"> & Partial<RadioStation>;

export interface NowPlaying {
  /** What plays: one of the two. */
  track?: MediaTrack;
  station?: StationInPlayer;
  /** As the system shows them. */
  title: string;
  artist: string;
  artwork: string;
  state: PlaybackState;
  /** 1 is the usual speed. */
  rate: number;
  /** Why it doesn't play, in the player's own words, which may be empty. */
  failure?: string;
  /** Heard when the app was last open. The player knows nothing of it yet. */
  isFromBefore?: true;
}

// Small, and without the player itself: whoever only wants to know whether something plays loads nothing else.

export const nowPlaying = createLiveValue<NowPlaying>();
export const playbackProgress = createLiveValue<PlaybackProgress>();
export const playbackVolume = createLiveValue<number>();

/** What the app's player holds; nothing before the first sound and after it was closed. */
export const useNowPlaying = (): NowPlaying | undefined => useLiveValue(nowPlaying);

/** Changes several times a second: for the smallest component that shows it. */
export const usePlaybackProgress = (): PlaybackProgress =>
  useLiveValue(playbackProgress) ?? { position: 0, duration: 0 };

/** From 0 to 1. */
export const usePlaybackVolume = (): number => useLiveValue(playbackVolume) ?? 1;
