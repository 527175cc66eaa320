/*
 * Keeps a call in memory, so that tests can drive it without a connection. The room holds one
 * local participant and a map of remote ones, and passes events by name to the listeners set with
 * `on`. Changing a participant's tracks emits nothing by itself, so a test has to call `emit` on
 * the room if listeners should hear of it.
 */
import type { RemoteParticipant, Room, RoomEventCallbacks, VideoTrack } from "platform/groupCall.types";

interface Publication {
  kind: "audio" | "video";
  isMuted: boolean;
  videoTrack?: VideoTrack;
}

interface Track {
  kind: "audio" | "video";
  stop: () => void;
}

/** Mock participant of a call, for tests. */
export class StandInParticipant {
  isSpeaking = false;
  permissions?: { canPublishSources: number[] };
  readonly trackPublications = new Map<string, Publication>();
  constructor(
    readonly identity: string,
    readonly name = "",
  ) {}

  createTracks = async (wanted: { audio?: boolean }): Promise<Track[]> => [
    { kind: wanted.audio ? "audio" : "video", stop: () => {} },
  ];
  publishTrack = async ({ kind }: Track) => this.send(kind, true);
  setMicrophoneEnabled = async (isOn: boolean) => this.send("audio", isOn);
  setCameraEnabled = async (isOn: boolean) => this.send("video", isOn);

  /** Mutes a track that exists. One that was never on isn't created. */
  send(kind: "audio" | "video", isOn: boolean) {
    // Each change stores a new publication without a `videoTrack`, so a camera turned on here
    // counts as video but has no picture.
    if (isOn || this.trackPublications.has(kind)) this.trackPublications.set(kind, { kind, isMuted: !isOn });
  }
}

/** Mock call without a server, for tests. */
export class StandInRoom {
  readonly localParticipant = new StandInParticipant("5", "Вера");
  readonly remoteParticipants = new Map<string, StandInParticipant>();
  /**
   * Holds one listener per event; a second `on` with the same name replaces the first.
   */
  readonly #listeners = new Map<string, (...facts: unknown[]) => void>();

  on = (event: string, listener: (...facts: unknown[]) => void) => this.#listeners.set(event, listener);
  connect = async (_address: string, _token: string): Promise<void> => {};
  disconnect = async (): Promise<void> => this.emit("disconnected");

  emit(event: keyof RoomEventCallbacks, ...facts: unknown[]) {
    this.#listeners.get(event)?.(...facts);
  }

  join(...people: StandInParticipant[]) {
    for (const person of people) {
      // Stored before the event, so that a listener reading the room already finds the person.
      this.remoteParticipants.set(person.identity, person);
      this.emit("participantConnected", person as unknown as RemoteParticipant);
    }
  }

  /** Typed like the real one. */
  get room(): Room {
    return this as unknown as Room;
  }
}
