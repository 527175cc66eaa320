import { log } from "core/log";
import type {
  CreateSfuRoom,
  LocalParticipant,
  LocalTrack,
  RemoteParticipant,
  Room,
  RoomEventCallbacks,
} from "platform/groupCall.types";
import { listParticipants, type SfuParticipant } from "./participants";

export type SfuConnectionState =
  "idle" | "connecting" | "connected" | "reconnecting" | "disconnected" | "failed";

/** Events of the client, with their payloads. */
interface SfuEvents {
  connection_state_changed: SfuConnectionState;
  participants_changed: SfuParticipant[];
  reconnecting: undefined;
  reconnected: undefined;
  participant_joined: RemoteParticipant;
  participant_left: RemoteParticipant;
  track_subscribed: undefined;
  track_unsubscribed: undefined;
}

type Device = "audio" | "video";

type Listener<Event extends keyof SfuEvents> = (payload: SfuEvents[Event]) => void;

interface Connection {
  wsUrl: string;
  token: string;
  dynacastEnabled: boolean;
  adaptiveStreamEnabled: boolean;
}

/** Connection of one user to the calls of rooms: one call at a time, any number in a row. */
export class RoomSfuClient {
  room?: Room;
  connectionState: SfuConnectionState = "idle";
  readonly listeners = new Map<string, Set<Listener<never>>>();
  /** Whether the user wants microphone and camera on. */
  #wishes = { audio: false, video: false };
  /** Whether another screen covers the room, or something else uses microphone and camera. */
  #isHeld = false;
  readonly #turns = { audio: Promise.resolve(), video: Promise.resolve() };
  /** Tracks that were opened and may not be published yet. Leaving closes them at once. */
  readonly #opened = new Set<LocalTrack>();

  on<Event extends keyof SfuEvents>(event: Event, listener: Listener<Event>): () => void {
    const listeners = this.listeners.get(event) ?? new Set();
    this.listeners.set(event, listeners.add(listener));
    return () => void listeners.delete(listener);
  }

  emit<Event extends keyof SfuEvents>(event: Event, payload: SfuEvents[Event]): void {
    for (const listener of this.listeners.get(event) ?? []) {
      try {
        (listener as Listener<Event>)(payload);
      } catch (error) {
        log.failure("[RoomSfuClient] listener error", error);
      }
    }
  }

  updateState(state: SfuConnectionState): void {
    if (state === this.connectionState) return;
    this.connectionState = state;
    this.emit("connection_state_changed", state);
  }

  getState(): SfuConnectionState {
    return this.connectionState;
  }

  getParticipants(): SfuParticipant[] {
    return this.room ? listParticipants(this.room) : [];
  }

  emitParticipantsChanged(): void {
    this.emit("participants_changed", this.getParticipants());
  }

  bindRoomEvents(room: Room): void {
    const reactions: Partial<RoomEventCallbacks> = {
      connected: () => this.updateState("connected"),
      disconnected: () => this.updateState("disconnected"),
      reconnecting: () => {
        this.updateState("reconnecting");
        this.emit("reconnecting", undefined);
      },
      reconnected: () => {
        this.updateState("connected");
        this.emit("reconnected", undefined);
      },
      participantConnected: (participant) => this.emit("participant_joined", participant),
      participantDisconnected: (participant) => this.emit("participant_left", participant),
      trackSubscribed: () => this.emit("track_subscribed", undefined),
      trackUnsubscribed: () => this.emit("track_unsubscribed", undefined),
      trackMuted: () => {},
      trackUnmuted: () => {},
      activeSpeakersChanged: () => {},
      localTrackUnpublished: () => {},
      participantPermissionsChanged: () => {
        // After a mute by the host, the user decides again whether to speak.
        if (this.getParticipants()[0]?.isSilenced) this.#wishes.audio = false;
      },
    };
    for (const [event, react] of Object.entries(reactions)) {
      room.on(event as keyof RoomEventCallbacks, (...facts: unknown[]) => {
        if (this.room !== room) return; // a room that was left still sends events
        (react as (...facts: unknown[]) => void)(...facts);
        if (event !== "reconnecting") this.emitParticipantsChanged();
      });
    }
  }

  async connect(createRoom: CreateSfuRoom, connection: Connection): Promise<void> {
    const { wsUrl, token, dynacastEnabled, adaptiveStreamEnabled } = connection;
    let room: Room | undefined;
    this.room = undefined;
    this.#wishes = { audio: false, video: false }; // everyone joins with microphone and camera off
    this.updateState("connecting");
    try {
      room = createRoom({ adaptiveStream: adaptiveStreamEnabled, dynacast: dynacastEnabled });
      this.room = room;
      this.bindRoomEvents(room);
      await room.connect(wsUrl, token);
    } catch (error) {
      if (this.room === room) this.updateState("failed");
      throw error;
    }
    if (this.room !== room) return;
    this.updateState("connected");
    this.emitParticipantsChanged();
  }

  setMicrophoneEnabled(isEnabled: boolean): Promise<void> {
    this.#wishes.audio = isEnabled;
    return this.#follow("audio");
  }

  setCameraEnabled(isEnabled: boolean): Promise<void> {
    this.#wishes.video = isEnabled;
    return this.#follow("video");
  }

  /** Turns both off for a while, then back to what the user wants. */
  async hold(isHeld: boolean): Promise<void> {
    this.#isHeld = isHeld;
    await Promise.all([this.#follow("audio"), this.#follow("video")]);
  }

  /** Queues changes of a device. Each one applies the state that is wanted by then. */
  #follow(device: Device): Promise<void> {
    const turn = this.#turns[device].then(() => this.#turn(device));
    this.#turns[device] = turn.catch(() => {});
    return turn;
  }

  async #turn(device: Device): Promise<void> {
    const { room } = this;
    if (!room) return;
    const person = room.localParticipant;
    const isWanted = () => this.room === room && this.#wishes[device] && !this.#isHeld;
    const isKnown = [...person.trackPublications.values()].some(({ kind }) => kind === device);
    try {
      if (!isKnown && isWanted()) await this.#open(person, device, isWanted);
      else if (device === "audio") await person.setMicrophoneEnabled(isWanted());
      else await person.setCameraEnabled(isWanted());
    } catch (error) {
      this.#wishes[device] = false;
      throw error;
    }
    this.emitParticipantsChanged();
  }

  /** Creates and publishes tracks separately, as the package would keep a device open that opens too late. */
  async #open(person: LocalParticipant, device: Device, isWanted: () => boolean): Promise<void> {
    for (const track of await person.createTracks({ [device]: true })) {
      if (!isWanted()) {
        track.stop();
        continue;
      }
      this.#opened.add(track);
      await person.publishTrack(track).catch((error) => {
        track.stop();
        throw error;
      });
    }
  }

  async disconnect(): Promise<void> {
    const { room } = this;
    for (const track of this.#opened) track.stop();
    this.#opened.clear();
    await room?.disconnect();
    if (this.room !== room) return; // the next call has started meanwhile
    this.room = undefined;
    this.updateState("disconnected");
    this.emitParticipantsChanged();
  }
}
