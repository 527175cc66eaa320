import { log } from "core/log";
import { loadWebRtc } from "platform/webrtc";
import { getIceConfiguration } from "./iceConfiguration";

/** What a connection tells while it is being made and used. */
export interface CallEvents {
  /** One of our own addresses, for the peer to try. */
  onCandidate: (candidate: RTCIceCandidate) => void;
  /** A candidate more on either side, or another state. */
  onIceChange: () => void;
  onIceState: (state: string) => void;
  onConnectionState: (state: string) => void;
  onRemoteStream: (stream: MediaStream) => void;
  onBadCandidate: (error: Error) => void;
}

/** One call with one person, from its first ring to its end. */
export class Call {
  /** Placed or accepted by us; before that it only rings. */
  isUnderWay = false;
  connection?: RTCPeerConnection;
  remoteStream?: MediaStream;
  localCandidates = 0;
  remoteCandidates = 0;
  /** What the peer's device sent before its description, without which candidates mean nothing. */
  #heldBack: RTCIceCandidateInit[] = [];

  constructor(
    readonly events: CallEvents,
    readonly peerId: number,
    /** Set when members of a room call each other. */
    readonly roomId?: number,
    /** The caller's session description. */
    readonly offer?: RTCSessionDescriptionInit,
  ) {}

  get iceState(): string | undefined {
    return this.connection?.iceConnectionState;
  }

  async createPeerConnection(localStream: MediaStream): Promise<RTCPeerConnection> {
    const { PeerConnection, MediaStream } = await loadWebRtc();
    const configuration = getIceConfiguration();
    log.info(`[WebRTC] Creating RTCPeerConnection, policy=${configuration.iceTransportPolicy}`);
    const connection = new PeerConnection(configuration);
    const { events } = this;
    this.connection = connection;
    this.remoteStream = new MediaStream();

    connection.addEventListener("icecandidate", ({ candidate }) => {
      if (!candidate?.candidate) return;
      this.localCandidates++;
      events.onIceChange();
      events.onCandidate(candidate);
    });
    connection.addEventListener("iceconnectionstatechange", () => {
      events.onIceChange();
      events.onIceState(connection.iceConnectionState);
    });
    connection.addEventListener("connectionstatechange", () =>
      events.onConnectionState(connection.connectionState),
    );
    connection.addEventListener("track", (event) => this.#receive(event));
    for (const track of localStream.getTracks()) connection.addTrack(track, localStream);
    return connection;
  }

  #receive({ track, streams }: RTCTrackEvent): void {
    const { remoteStream } = this;
    if (!remoteStream) return;
    for (const one of [...streams.flatMap((stream) => stream.getTracks()), track]) {
      if (!remoteStream.getTracks().some(({ id }) => id === one.id)) remoteStream.addTrack(one);
    }
    this.events.onRemoteStream(remoteStream);
  }

  async setRemoteDescription(description: RTCSessionDescriptionInit): Promise<void> {
    await this.connection?.setRemoteDescription(description);
    const early = this.#heldBack;
    this.#heldBack = [];
    for (const candidate of early) await this.#add(candidate);
  }

  async addCandidate(candidate: RTCIceCandidateInit): Promise<void> {
    this.remoteCandidates++;
    this.events.onIceChange();
    if (this.connection?.remoteDescription) await this.#add(candidate);
    else this.#heldBack.push(candidate);
  }

  /** A bad one doesn't spoil the others. */
  async #add(candidate: RTCIceCandidateInit): Promise<void> {
    try {
      await this.connection?.addIceCandidate(candidate);
    } catch (error) {
      this.events.onBadCandidate(error as Error);
    }
  }
}
