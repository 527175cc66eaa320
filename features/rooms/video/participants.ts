import type { LocalParticipant, RemoteParticipant, Room, VideoTrack } from "platform/groupCall.types";

/** A participant, as the bar shows them. */
export interface SfuParticipant {
  identity: string;
  name: string;
  /** Whether it is the user of this device. */
  isLocal: boolean;
  isSpeaking: boolean;
  /** Muted by the host. */
  isSilenced: boolean;
  hasAudio: boolean;
  hasVideo: boolean;
  /** Arrives a moment after `hasVideo`. */
  video?: VideoTrack;
}

/** Starts with the user of this device. */
export function listParticipants({ localParticipant, remoteParticipants }: Room): SfuParticipant[] {
  const own = describe(localParticipant, { identity: "local", name: "You" });
  const others = [...remoteParticipants.values()].map((participant) =>
    describe(participant, { identity: "", name: "Participant" }),
  );
  return [{ ...own, isLocal: true }, ...others];
}

/** Number of the microphone in the protocol. The package with its enum is loaded only with a call. */
const microphone = 2;

type Participant = LocalParticipant | RemoteParticipant;

function describe(participant: Participant, unknown: { identity: string; name: string }): SfuParticipant {
  const { identity, name, isSpeaking, permissions } = participant;
  // An empty list allows all sources.
  const { canPublishSources: sources = [] } = permissions ?? {};
  return {
    identity: identity || unknown.identity,
    name: name || identity || unknown.name,
    isLocal: false,
    isSpeaking,
    isSilenced: sources.length > 0 && !sources.includes(microphone),
    hasAudio: getTracks(participant, "audio").length > 0,
    hasVideo: getTracks(participant, "video").length > 0,
    video: getTracks(participant, "video").find(({ videoTrack }) => videoTrack)?.videoTrack,
  };
}

/** Returns the tracks that aren't muted. */
const getTracks = ({ trackPublications }: Participant, kind: "audio" | "video") =>
  [...trackPublications.values()].filter((track) => track.kind === kind && !track.isMuted);
