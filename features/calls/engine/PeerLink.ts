/*
 * Holds the connection of a call and turns its browser-style events into counters, callbacks and
 * diagnostic reports. createPeerConnection loads the library, creates the connection and attaches
 * the listeners. Candidates of the peer go straight to the connection once it has a remote
 * description; until then they wait in a list that setRemoteDescription empties. close() is final:
 * it silences the listeners, and no connection can be created afterwards.
 */
import { log } from "core/log";
import { loadWebRtc, releaseStream } from "platform/webrtc";
import type { CallDiagnostics } from "./CallDiagnostics";
import { getIceConfiguration } from "./iceConfiguration";

interface PeerLinkEvents {
  /** Fires for each local ICE candidate. */
  onCandidate: (candidate: RTCIceCandidateInit) => void;
  /** Fires when the ICE state changes, and for each candidate of either side. */
  onIceChange: () => void;
  onRemoteStream: (stream: MediaStream) => void;
}

/** The peer connection of one call. Candidates can be added before it is created. */
export class PeerLink {
  connection?: RTCPeerConnection;
  remoteStream?: MediaStream;
  localCandidates = 0;
  remoteCandidates = 0;
  /** Candidates can't be applied before the peer's session description. */
  #heldBack: RTCIceCandidateInit[] = [];
  #isClosed = false;

  constructor(
    readonly diagnostics: CallDiagnostics,
    readonly events: PeerLinkEvents,
  ) {}

  /** The ICE state and the candidates of both sides: "connected (L:4 R:3)". */
  get iceText(): string {
    // "active" stands in while there is no connection yet.
    const state = this.connection?.iceConnectionState ?? "active";
    return `${state} (L:${this.localCandidates} R:${this.remoteCandidates})`;
  }

  /**
   * States such as "new" and "checking" are neither connected nor broken, so isBroken is not the
   * opposite of this. Without a connection both are false.
   */
  get isConnected(): boolean {
    return /^(connected|completed)$/.test(this.connection?.iceConnectionState ?? "");
  }

  get isBroken(): boolean {
    return /^(disconnected|failed)$/.test(this.connection?.iceConnectionState ?? "");
  }

  get isClosed(): boolean {
    return this.#isClosed;
  }

  async createPeerConnection(): Promise<RTCPeerConnection> {
    const { PeerConnection, MediaStream } = await loadWebRtc();
    // close() may have run while the library was loading. A connection created now would stay
    // open, since nobody would close it again.
    if (this.#isClosed) throw new Error("The call has ended");
    this.connection?.close(); // from an answer that failed
    const connection = new PeerConnection(getIceConfiguration());
    // Must be set before the listeners are attached, because #listen adds them to this.connection.
    this.connection = connection;
    this.remoteStream = new MediaStream();

    this.#listen("icecandidate", ({ candidate }) => {
      // The end of gathering is announced by an event without a candidate or with an empty one. It
      // is neither counted nor sent.
      if (!candidate?.candidate) return;
      this.localCandidates++;
      this.events.onIceChange();
      const { sdpMid, sdpMLineIndex, usernameFragment } = candidate;
      this.events.onCandidate({ candidate: candidate.candidate, sdpMid, sdpMLineIndex, usernameFragment });
    });
    this.#listen("iceconnectionstatechange", () => {
      log.info(`[WebRTC] ICE Connection State: ${connection.iceConnectionState}`);
      this.events.onIceChange();
      this.diagnostics.reportState("ice_connection_state", connection.iceConnectionState);
    });
    this.#listen("connectionstatechange", () =>
      this.diagnostics.reportState("peer_connection_state", connection.connectionState),
    );
    this.#listen("track", (event) => this.#receive(event));
    return connection;
  }

  async setRemoteDescription(description: RTCSessionDescriptionInit): Promise<void> {
    await this.connection?.setRemoteDescription(description);
    const early = this.#heldBack;
    // The list is emptied before the candidates are tried, so a later description, as after an ICE
    // restart, doesn't apply them again. If the description is refused, this line isn't reached
    // and they stay held back.
    this.#heldBack = [];
    for (const candidate of early) await this.#try(candidate);
  }

  async addCandidate(candidate: RTCIceCandidateInit): Promise<void> {
    // Counts what has arrived, including candidates that are held back or refused later.
    this.remoteCandidates++;
    this.events.onIceChange();
    if (this.connection?.remoteDescription) await this.#try(candidate);
    else this.#heldBack.push(candidate);
  }

  close(): void {
    // Set first, so that events fired by the closing itself are already ignored.
    this.#isClosed = true;
    this.connection?.close();
    if (this.remoteStream) releaseStream(this.remoteStream);
  }

  /** The native module still fires events after the connection was closed. */
  #listen<Name extends keyof RTCPeerConnectionEventMap>(
    name: Name,
    listener: (event: RTCPeerConnectionEventMap[Name]) => void,
  ): void {
    this.connection?.addEventListener(name, (event) => {
      if (!this.#isClosed) listener(event);
    });
  }

  /**
   * Collects the tracks in one stream of our own, compared by id. If the event for the audio track
   * names a stream with audio and video, both are added at once. The event for the video then adds
   * nothing, but onRemoteStream fires again with the same stream.
   */
  #receive({ track, streams }: RTCTrackEvent): void {
    const { remoteStream } = this;
    if (!remoteStream) return;
    for (const one of [...streams.flatMap((stream) => stream.getTracks()), track]) {
      if (!remoteStream.getTracks().some(({ id }) => id === one.id)) remoteStream.addTrack(one);
    }
    this.events.onRemoteStream(remoteStream);
    const remote_audio_tracks = remoteStream.getAudioTracks().length;
    const remote_video_tracks = remoteStream.getVideoTracks().length;
    void this.diagnostics.report("call_established", {
      result: "remote_media",
      metadata: { remote_audio_tracks, remote_video_tracks },
    });
  }

  /** Logs a candidate that is refused, so that the others are still tried. */
  async #try(candidate: RTCIceCandidateInit): Promise<void> {
    try {
      await this.connection?.addIceCandidate(candidate);
    } catch (error) {
      // Errors are expected once the connection is closed, so they are neither logged nor
      // reported.
      if (this.#isClosed) return;
      log.failure("[WebRTC] Error adding ICE candidate:", error);
      const { message } = error as Error;
      void this.diagnostics.report("remote_candidate_add", { result: "error", severity: "warning", message });
    }
  }
}
