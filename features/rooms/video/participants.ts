import type { LocalParticipant, RemoteParticipant, Room, VideoTrack } from "platform/sfuKit.types";

/** Somebody in the call, as the bar draws them. */
export interface SfuParticipant {
  identity: string;
  name: string;
  /** The person at this device. */
  isLocal: boolean;
  isSpeaking: boolean;
  /** Whoever leads the call has taken their voice. */
  isSilenced: boolean;
  hasAudio: boolean;
  hasVideo: boolean;
  /** Comes a moment after it is known that there is one. */
  video?: VideoTrack;
}

/** Begins with the person at this device. */
export function listParticipants({ localParticipant, remoteParticipants }: Room): SfuParticipant[] {
  const own = describe(localParticipant, { identity: "local", name: "You" });
  const others = [...remoteParticipants.values()].map((participant) =>
    describe(participant, { identity: "", name: "Participant" }),
  );
  return [{ ...own, isLocal: true }, ...others];
}

/** As the protocol numbers it. The kit itself comes only with a call. */
const microphone = 2;

type Participant = LocalParticipant | RemoteParticipant;

function describe(participant: Participant, unknown: { identity: string; name: string }): SfuParticipant {
  const { identity, name, isSpeaking, permissions } = participant;
  // None named means all of them.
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

/** Those that are not muted. */
const getTracks = ({ trackPublications }: Participant, kind: "audio" | "video") =>
  [...trackPublications.values()].filter((track) => track.kind === kind && !track.isMuted);
