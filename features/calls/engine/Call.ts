import { generateRequestID } from "core/api/http";
import { getTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { callAudio } from "platform/callAudio";
import type { CallDiagnostics } from "./CallDiagnostics";
import { IceRestarter } from "./IceRestarter";
import { fetchTurnCredentials } from "./iceConfiguration";
import type { LocalMedia } from "./LocalMedia";
import { PeerLink } from "./PeerLink";
import type { SignalingOutbox } from "./SignalingOutbox";
import type { CallDescription, CallNews, SignalingMessage, SignalKind } from "./signalling";

/** The outcome of accepting a call. "over": it no longer rings. */
export type Acceptance = "answered" | "failed" | "over";

/** How long an ICE restart waits for the WebSocket connection. */
const longestOutage = 60_000;
/** The first ICE restart comes after this time: one device may have changed its network since the offer. */
const connectTimeout = 4000;

/** Shared by all calls. */
export interface CallTools {
  diagnostics: CallDiagnostics;
  outbox: SignalingOutbox;
  media: LocalMedia;
  onRemoteStream: (stream: MediaStream) => void;
  onIceChange: (text: string) => void;
}

/** One call with one peer, from the first ring to the end. */
export class Call {
  readonly id: string;
  readonly link: PeerLink;
  /** Outgoing calls begin with "calling", incoming ones with "ringing". Both become "answered". */
  state: "calling" | "ringing" | "answered";
  endedAt?: number;
  /** Whether the peer can know of this call. */
  isAnnounced: boolean;
  /** The id of our own answer, or of the first one that arrived. */
  answerId?: string;
  /** Messages that the peer may have missed, as a dead connection still accepts them. Each new connection repeats them. */
  #sent: SignalingMessage[] = [];
  /** Whether the peer's app supports ICE restarts. */
  #canRestart = false;
  readonly #restarter: IceRestarter;

  constructor(
    readonly tools: CallTools,
    readonly peerId: number,
    /** Set for calls within a room. */
    readonly roomId?: number,
    /** Set for incoming calls. */
    readonly offer?: CallDescription,
  ) {
    this.id = offer ? findCallId(offer) : generateRequestID();
    this.state = offer ? "ringing" : "calling";
    this.isAnnounced = offer !== undefined;
    this.link = new PeerLink(tools.diagnostics, {
      onCandidate: (candidate) => void this.#say("candidate", candidate),
      onIceChange: () => {
        tools.onIceChange(this.link.iceText);
        if (this.link.isConnected) this.#sent = [];
        if (this.#canRestart && this.link.isBroken) void this.#restarter.run();
      },
      onRemoteStream: tools.onRemoteStream,
    });
    this.#restarter = new IceRestarter(
      this.link,
      () => tools.outbox.waitForConnection(longestOutage),
      // A second offer would ring on every device as a new call.
      (description) => this.#send(this.#write("candidate", description)),
    );
  }

  /** Resolves when the offer is sent. */
  place(): Promise<void> {
    return this.#unlessOver(async () => {
      const connection = await this.#prepare();
      const both = { offerToReceiveAudio: true, offerToReceiveVideo: true };
      const offer = await this.#step(connection.createOffer(both));
      await this.#describe(connection, offer);
    }, undefined);
  }

  /** Rejects when the answer can't be prepared. The call then goes on ringing. */
  answer(offer: CallDescription): Promise<Acceptance> {
    return this.#unlessOver(async () => {
      this.state = "answered";
      const connection = await this.#prepare().catch((error) => {
        this.state = "ringing";
        throw error;
      });
      this.answerId = generateRequestID();
      try {
        await this.#step(this.link.setRemoteDescription(offer));
        await this.#describe(connection, await this.#step(connection.createAnswer()));
        return "answered";
      } catch (error) {
        if (error instanceof CallOver) throw error;
        log.failure("[WebRTC] Error accepting call:", error);
        const { message } = error as Error;
        void this.tools.diagnostics.report("accept_call", { result: "error", severity: "error", message });
        return "failed";
      }
    }, "over");
  }

  /** The first device that answers gets the call. The others are told that it is taken. */
  async takeAnswer(answer: CallDescription): Promise<void> {
    const isFirst = this.state === "calling";
    this.answerId ??= answer.answerId ?? "";
    if (answer.callId) this.#emit("taken");
    if (!isFirst) return;
    this.state = "answered";
    this.#canRestart = answer.callId !== undefined;
    await this.link.setRemoteDescription(answer);
    if (this.#canRestart) setTimeout(() => this.#restarter.run(), connectTimeout);
  }

  async takeCandidate(candidate: RTCIceCandidateInit | CallDescription): Promise<void> {
    if (isDescription(candidate)) await this.#restarter.take(candidate);
    else await this.link.addCandidate(candidate);
  }

  /** Called for each new WebSocket connection. The peer ignores duplicates. */
  repeat(): void {
    for (const message of this.#sent) void this.#send(message);
  }

  /** Ends the call on this device, and tells the peer if there are news. */
  end(news?: CallNews["news"]): void {
    if (this.endedAt) return;
    this.endedAt = Date.now();
    this.link.close();
    this.#sent = [];
    if (news) this.#emit(news);
  }

  /** Also sends a plain hang-up, for apps that don't know `news`. It doesn't say which call it ends. */
  hangUp(news: CallNews["news"] = "over"): void {
    if (this.endedAt) return;
    this.end(news);
    void this.#send(this.#write("hangup"));
  }

  #emit(news: CallNews["news"]): void {
    const hasId = !this.offer || this.offer.callId;
    if (hasId) void this.#say("candidate", { news, answerId: this.answerId, candidate: "" });
  }

  #say(kind: SignalKind, payload: object): Promise<void> {
    const message = this.#write(kind, payload);
    this.#sent.push(message);
    this.isAnnounced = true;
    return this.#send(message);
  }

  #send(message: SignalingMessage): Promise<void> {
    return this.tools.outbox.sendSignalingMessage(message);
  }

  /** Everything but a hang-up carries the id of its call. */
  #write(kind: SignalKind, payload?: object): SignalingMessage {
    const { peerId: targetId, roomId, offer } = this;
    const message = roomId ? { type: `room_${kind}`, roomId } : { type: kind };
    const callId = offer ? offer.callId : this.id;
    return { ...message, targetId, payload: payload ? { ...payload, callId } : {} };
  }

  async #prepare(): Promise<RTCPeerConnection> {
    const { diagnostics, outbox, media } = this.tools;
    await this.#step(fetchTurnCredentials(diagnostics));
    await this.#step(outbox.ensureSignalingReady());
    diagnostics.startTimer();
    callAudio.start(getTranslation().t("calls.ongoing"));
    await this.#step(media.startLocalStream());
    const connection = await this.#step(this.link.createPeerConnection());
    media.sendTo(connection);
    return connection;
  }

  /** Sends the description before applying it: applying it produces candidates, which are useless before it. */
  async #describe(connection: RTCPeerConnection, { type, sdp }: RTCSessionDescriptionInit): Promise<void> {
    const sending = this.#say(type as SignalKind, { type, sdp, answerId: this.answerId });
    await this.#step(connection.setLocalDescription({ type, sdp }));
    await sending;
  }

  /** Awaits one step of the set-up, and aborts it if the call has ended meanwhile. */
  async #step<Result>(work: Promise<Result>): Promise<Result> {
    const [outcome] = await Promise.allSettled([work]);
    if (this.endedAt) throw new CallOver();
    if (outcome.status === "rejected") throw outcome.reason;
    return outcome.value;
  }

  async #unlessOver<Result>(work: () => Promise<Result>, otherwise: Result): Promise<Result> {
    try {
      return await work();
    } catch (error) {
      if (error instanceof CallOver) return otherwise;
      throw error;
    }
  }
}

const isDescription = (payload: object): payload is CallDescription => "sdp" in payload;

/** Falls back to the session description, which is unique too, for apps that send no id. */
export const findCallId = ({ callId, sdp = "" }: CallDescription): string => callId ?? sdp;

class CallOver extends Error {}
