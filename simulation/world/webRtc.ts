import type { App } from "./app";
import { sleep } from "./network";

let made = 0;

export class Track {
  enabled = true;
  readyState = "live";
  readonly id = `track ${++made}`;
  constructor(readonly kind: string) {}
  stop() {
    this.readyState = "ended";
  }
}

class Stream {
  readonly id = `stream ${++made}`;
  constructor(readonly tracks: Track[] = []) {}
  getTracks = () => this.tracks;
  getAudioTracks = () => this.tracks.filter(({ kind }) => kind === "audio");
  getVideoTracks = () => this.tracks.filter(({ kind }) => kind === "video");
  addTrack = (track: Track) => void this.tracks.push(track);
  release() {}
}

interface Description {
  type: string;
  sdp: string;
}

const checkEvery = 250;
const disconnectedAfter = 4000;
const failedAfter = 16_000;
const open = new Set<PeerConnection>();

/** One end of a call. It is connected once both ends have exchanged descriptions, until one of them changes its network. */
export class PeerConnection {
  iceConnectionState = "new";
  signalingState = "stable";
  localDescription?: Description;
  remoteDescription?: Description;
  readonly #listeners = new Map<string, (event: object) => void>();
  readonly #senders: { track: Track; replaceTrack: (track: Track) => Promise<void> }[] = [];
  readonly #candidates = new Set<string>();
  #agreed?: { ours: string; theirs: string };
  #heardAt = 0;

  constructor(readonly app: App) {
    open.add(this);
    app.connections.add(this);
  }

  get connectionState(): string {
    return this.iceConnectionState;
  }

  addEventListener = (name: string, listener: (event: object) => void) =>
    void this.#listeners.set(name, listener);
  #emit(name: string, event = {}) {
    if (!this.app.isOver) this.#listeners.get(name)?.(event);
  }

  addTrack(track: Track) {
    const sender = {
      track,
      replaceTrack: async (next: Track) => {
        sender.track = next;
      },
    };
    this.#senders.push(sender);
  }
  getSenders = () => this.#senders;

  createOffer = () => this.#describe("offer");
  createAnswer = () => this.#describe("answer");
  async #describe(type: string): Promise<Description> {
    await this.#work();
    return { type, sdp: `${++made} in network ${this.app.phone.network.epoch}` };
  }

  async setLocalDescription(description: Description) {
    await this.#work();
    this.localDescription = description;
    this.#settle(description, "have-local-offer");
    await sleep(40);
    if (open.has(this)) this.#emit("icecandidate", { candidate: { candidate: description.sdp } });
  }

  async setRemoteDescription(description: Description) {
    await this.#work();
    const isFirst = !this.remoteDescription;
    this.remoteDescription = description;
    this.#settle(description, "have-remote-offer");
    for (const track of isFirst ? [new Track("audio"), new Track("video")] : [])
      this.#emit("track", { track, streams: [new Stream([track])] });
  }

  async addIceCandidate({ candidate }: { candidate: string }) {
    await this.#work();
    this.#candidates.add(candidate);
  }

  #settle({ type }: Description, offered: string) {
    const [before, ours, theirs] = [this.signalingState, this.localDescription, this.remoteDescription];
    const isFitting =
      type === "offer"
        ? before === "stable" || before === offered
        : before !== "stable" && before !== offered;
    if (!isFitting) throw new Error(`An ${type} doesn't fit "${before}"`);
    this.signalingState = type === "offer" ? offered : "stable";
    if (type === "offer" || !ours || !theirs) return;
    if (!this.#agreed) setTimeout(this.#check, checkEvery);
    this.#agreed = { ours: ours.sdp, theirs: theirs.sdp };
    this.#heardAt = Date.now();
    if (this.iceConnectionState !== "connected") this.#change("checking");
  }

  /** The other end while both are connected. */
  get partner(): PeerConnection | undefined {
    return [...open].find((other) => this.#hears(other) && other.#hears(this));
  }

  #hears(other: PeerConnection): boolean {
    const { ours = "", theirs } = this.#agreed ?? {};
    const { state, epoch } = this.app.phone.network;
    const isThere = state === "online" && ours.endsWith(` ${epoch}`) && this.iceConnectionState !== "failed";
    return isThere && theirs !== undefined && theirs === other.#agreed?.ours && this.#candidates.has(theirs);
  }

  readonly #check = () => {
    if (!open.has(this)) return;
    setTimeout(this.#check, checkEvery);
    if (this.iceConnectionState === "failed") return;
    if (this.partner) {
      this.#heardAt = Date.now();
      return this.#change("connected");
    }
    const silence = Date.now() - this.#heardAt;
    if (silence > failedAfter) this.#change("failed");
    else if (silence > disconnectedAfter && this.iceConnectionState === "connected")
      this.#change("disconnected");
  };

  #change(state: string) {
    if (this.iceConnectionState === state) return;
    this.iceConnectionState = state;
    this.#emit("iceconnectionstatechange");
    this.#emit("connectionstatechange");
  }

  async #work() {
    await sleep(10);
    if (!open.has(this)) throw new Error("The connection is closed");
  }

  close = () => {
    open.delete(this);
    this.app.connections.delete(this);
    this.iceConnectionState = this.signalingState = "closed";
  };
}

/** The WebRTC module of one running app. Its camera takes a moment to open. */
export const webRtcOf = (app: App) => ({
  RTCPeerConnection: class extends PeerConnection {
    constructor() {
      super(app);
    }
  },
  MediaStream: Stream,
  mediaDevices: {
    enumerateDevices: async () => [],
    async getUserMedia({ video }: { video?: unknown }) {
      await sleep(300);
      const tracks = (video ? ["audio", "video"] : ["audio"]).map((kind) => new Track(kind));
      app.tracks.push(...tracks);
      return new Stream([...tracks]);
    },
  },
});
