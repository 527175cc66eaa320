import { generateRequestID } from "core/api/http";
import { getTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { callAudio } from "platform/callAudio";
import type { CallDiagnostics } from "./CallDiagnostics";
import { fetchTurnCredentials } from "./iceConfiguration";
import type { LocalMedia } from "./LocalMedia";
import { PeerLink } from "./PeerLink";
import type { SignalingOutbox } from "./SignalingOutbox";
import type { CallDescription, CallNews, SignalingMessage, SignalKind } from "./signalling";
import { WayFinder } from "./WayFinder";

/** What became of an answer. "over": that call doesn't ring, or not any more. */
export type Acceptance = "answered" | "failed" | "over";

/** What breaks off for longer is over. */
const longestOutage = 60_000;
/** After that the two look for another way: one of them may have come to another network since the call began. */
const firstPatience = 4000;

/** What one call after the other uses. */
export interface CallTools {
  diagnostics: CallDiagnostics;
  outbox: SignalingOutbox;
  media: LocalMedia;
  onRemoteStream: (stream: MediaStream) => void;
  onIceChange: (text: string) => void;
}

export interface Facts {
  peerId: number;
  /** Set when members of a room call each other. */
  roomId?: number;
  /** The session description of the person who calls us. */
  offer?: CallDescription;
}

/** One call with one person, from its first ring to its end. */
export class Call {
  readonly peerId: number;
  readonly roomId?: number;
  readonly offer?: CallDescription;
  readonly id: string;
  readonly link: PeerLink;
  /** Placed or accepted by us; before that it only rings. */
  isUnderWay = false;
  /** Whether the peer can have heard of it. */
  isTold: boolean;
  /** Ours, or the first of theirs. None while it rings. */
  answerId?: string;
  endedAt?: number;
  /** What the peer has to hear. A line may take it and be dead, so it goes out again with each new one. */
  #said: SignalingMessage[] = [];
  /** Whether the peer's app can follow to a new way. */
  #canFollow = false;
  readonly #wayFinder: WayFinder;

  constructor(
    readonly tools: CallTools,
    { peerId, roomId, offer }: Facts,
  ) {
    this.peerId = peerId;
    this.roomId = roomId;
    this.offer = offer;
    this.id = offer ? findCallId(offer) : generateRequestID();
    this.isTold = offer !== undefined;
    this.link = new PeerLink(tools.diagnostics, {
      onCandidate: (candidate) => void this.#say("candidate", candidate),
      onIceChange: () => {
        tools.onIceChange(this.link.iceText);
        if (this.link.isConnected) this.#said = [];
        if (this.#canFollow && this.link.isBroken) void this.#wayFinder.search();
      },
      onRemoteStream: tools.onRemoteStream,
    });
    this.#wayFinder = new WayFinder(
      this.link,
      () => tools.outbox.waitForLine(longestOutage),
      // Another offer would be a new call, and ring on every device.
      (description) => this.#send(this.#write("candidate", description)),
    );
  }

  /** Calls the peer: done when the offer is on its way. */
  place(): Promise<void> {
    return this.#unlessOver(async () => {
      const connection = await this.#prepare();
      const both = { offerToReceiveAudio: true, offerToReceiveVideo: true };
      const offer = await this.#step(connection.createOffer(both));
      await this.#describe(connection, offer);
    }, undefined);
  }

  /** Fails when it can't even begin to answer, and then rings on. */
  answer(offer: CallDescription): Promise<Acceptance> {
    return this.#unlessOver(async () => {
      const connection = await this.#prepare().catch((error) => {
        this.isUnderWay = false;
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

  /** Several devices of the peer may answer: the first one has the call, and the others hear so. */
  async takeAnswer(answer: CallDescription): Promise<void> {
    const isFirst = this.answerId === undefined;
    this.answerId ??= answer.answerId ?? "";
    if (answer.callId) this.#tell("taken");
    if (!isFirst) return;
    this.#canFollow = answer.callId !== undefined;
    await this.link.setRemoteDescription(answer);
    if (this.#canFollow) setTimeout(() => this.#wayFinder.search(), firstPatience);
  }

  async takeCandidate(candidate: RTCIceCandidateInit | CallDescription): Promise<void> {
    if (isDescription(candidate)) await this.#wayFinder.follow(candidate);
    else await this.link.addCandidate(candidate);
  }

  /** For a new line. Nothing of it counts twice. */
  repeat(): void {
    for (const message of this.#said) void this.#send(message);
  }

  /** Ends it on this side. Without news the peer knows already. */
  end(news?: CallNews["news"]): void {
    if (this.endedAt) return;
    this.endedAt = Date.now();
    this.link.close();
    this.#said = [];
    if (news) this.#tell(news);
  }

  /** Also tells apps that know no news. Their word doesn't say which call it means. */
  hangUp(news: CallNews["news"] = "over"): void {
    if (this.endedAt) return;
    this.end(news);
    void this.#send(this.#write("hangup"));
  }

  #tell(news: CallNews["news"]): void {
    const isKnownByName = !this.offer || this.offer.callId;
    if (isKnownByName) void this.#say("candidate", { news, answerId: this.answerId, candidate: "" });
  }

  #say(kind: SignalKind, payload: object): Promise<void> {
    const message = this.#write(kind, payload);
    this.#said.push(message);
    this.isTold = true;
    return this.#send(message);
  }

  #send(message: SignalingMessage): Promise<void> {
    return this.tools.outbox.sendSignalingMessage(message);
  }

  /** All but a hang-up name their call, so that nobody takes them for words about another. */
  #write(kind: SignalKind, payload?: object): SignalingMessage {
    const { peerId: targetId, roomId, offer } = this;
    const message = roomId ? { type: `room_${kind}`, roomId } : { type: kind };
    const callId = offer ? offer.callId : this.id;
    return { ...message, targetId, payload: payload ? { ...payload, callId } : {} };
  }

  async #prepare(): Promise<RTCPeerConnection> {
    const { diagnostics, outbox, media } = this.tools;
    this.isUnderWay = true;
    await this.#step(fetchTurnCredentials(diagnostics));
    await this.#step(outbox.ensureSignalingReady());
    diagnostics.startTimer();
    callAudio.start(getTranslation().t("calls.ongoing"));
    await this.#step(media.startLocalStream());
    const connection = await this.#step(this.link.createPeerConnection());
    media.sendTo(connection);
    return connection;
  }

  /** The description leaves first: with it in force candidates begin to come, which mean nothing to the peer without it. */
  async #describe(connection: RTCPeerConnection, { type, sdp }: RTCSessionDescriptionInit): Promise<void> {
    const sending = this.#say(type as SignalKind, { type, sdp, answerId: this.answerId });
    await this.#step(connection.setLocalDescription({ type, sdp }));
    await sending;
  }

  /** Every wait of a call goes through here: when it ended meanwhile, nothing more is done for it. */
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

/** Some apps give no id, but no two offers are the same. */
export const findCallId = ({ callId, sdp = "" }: CallDescription): string => callId ?? sdp;

class CallOver extends Error {}
