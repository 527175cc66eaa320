import type { Room, RoomOptions, VideoTrack } from "livekit-client";

export type {
  LocalParticipant,
  LocalTrack,
  RemoteParticipant,
  Room,
  RoomEventCallbacks,
  VideoTrack,
} from "livekit-client";

/** Makes a call of many people, who meet on a server that passes on what each of them sends. */
export type CreateSfuRoom = (options: Pick<RoomOptions, "adaptiveStream" | "dynacast">) => Room;

/** One person's picture. It fills the view around it, and is asked for in no better quality than that needs. */
export interface SfuVideoProps {
  track: VideoTrack;
  /** As people know themselves from a mirror. */
  mirrored?: boolean;
}
