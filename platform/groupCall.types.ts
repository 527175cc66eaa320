import type { Room, RoomOptions, VideoTrack } from "livekit-client";

export type {
  LocalParticipant,
  LocalTrack,
  RemoteParticipant,
  Room,
  RoomEventCallbacks,
  VideoTrack,
} from "livekit-client";

/** Creates a group call, which runs over a server (SFU) that forwards each participant's streams. */
export type CreateSfuRoom = (options: Pick<RoomOptions, "adaptiveStream" | "dynacast">) => Room;

/** Video of a participant. It fills its parent, and the quality adapts to its size. */
export interface SfuVideoProps {
  track: VideoTrack;
  /** Mirrored, for the user's own front camera. */
  mirrored?: boolean;
}
