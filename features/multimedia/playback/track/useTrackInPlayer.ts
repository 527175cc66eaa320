import type { PlaybackState } from "platform/backgroundAudio.types";
import type { MediaTrack } from "../../catalogue/mediaRecords";
import { useNowPlaying } from "../nowPlaying";

interface TrackInPlayer {
  /** Whether this track is loaded in the player. */
  isThere: boolean;
  state: PlaybackState;
  rate: number;
  hasFailed: boolean;
}

/** Returns the playback state of a track. */
export function useTrackInPlayer({ ID, url }: MediaTrack): TrackInPlayer {
  const playing = useNowPlaying();
  const isThere = playing?.track?.url === url && playing.track.ID === ID;
  if (!isThere) return { isThere, state: "stopped", rate: 1, hasFailed: false };
  return { isThere, state: playing.state, rate: playing.rate, hasFailed: playing.failure !== undefined };
}
