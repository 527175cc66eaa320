import { generateRequestID } from "core/api/http";
import { getTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { callAudio } from "platform/callAudio";
import type { CallDiagnostics } from "./CallDiagnostics";
import { fetchTurnCredentials } from "./iceConfiguration";
import type { LocalMedia } from "./LocalMedia";
import { PeerLink } from "./PeerLink";
import type { SignalingOutbox } from "./SignalingOutbox";
import type { CallDescription, SignalingMessage, SignalKind } from "./signalling";
import { WayFinder } from "./WayFinder";

/** What became of an answer. "over": that call doesn't ring, or not any more. */
export type Acceptance = "answered" | "failed" | "over";

/** What breaks off for longer is over. */
const longestOutage = 60_000;

/** What one call after the other uses. */
export interface CallTools {
  diagnostics: CallDiagnostics;
  outbox: SignalingOutbox;
  media: LocalMedia;
  onRemoteStream: (stream: MediaStream) => void;
  onIceChange: (text: string) => void;
}

interface Facts {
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
  #isOver = false;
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
      onCandidate: (candidate) => void this.signal("candidate", candidate),
      onIceChange: () => {
        tools.onIceChange(this.link.iceText);
        if (this.#canFollow && this.link.isBroken) void this.#wayFinder.search();
      },
      onRemoteStream: tools.onRemoteStream,
    });
    this.#wayFinder = new WayFinder(
      this.link,
      () => tools.outbox.waitForLine(longestOutage),
      // Another offer would be a new call, and ring on every device.
      (description) => this.signal("candidate", { ...description, callId: this.id }),
    );
  }

  /** Calls the peer: done when the offer is on its way. */
  place(): Promise<void> {
    return this.#unlessOver(async () => {
      const connection = await this.#prepare();
      const both = { offerToReceiveAudio: true, offerToReceiveVideo: true };
      const offer = await this.#step(connection.createOffer(both));
      await this.#describe(connection, "offer", offer);
    }, undefined);
  }

  /** Fails when it can't even begin to answer. */
  answer(offer: RTCSessionDescriptionInit): Promise<Acceptance> {
    return this.#unlessOver(async () => {
      const connection = await this.#prepare();
      try {
        await this.#step(this.link.setRemoteDescription(offer));
        await this.#describe(connection, "answer", await this.#step(connection.createAnswer()));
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

  /** Only the first one counts, and only to this call of ours. */
  async takeAnswer(answer: CallDescription): Promise<void> {
    const isMeant = this.isTold && !this.offer && (answer.callId === undefined || answer.callId === this.id);
    if (!isMeant || this.link.connection?.remoteDescription) return;
    this.#canFollow = answer.callId !== undefined;
    await this.link.setRemoteDescription(answer);
  }

  async takeCandidate(candidate: RTCIceCandidateInit | CallDescription): Promise<void> {
    if (!isDescription(candidate)) await this.link.addCandidate(candidate);
    else if (candidate.callId === this.id) await this.#wayFinder.follow(candidate);
  }

  signal(kind: SignalKind, payload: unknown): Promise<void> {
    return this.tools.outbox.sendSignalingMessage(this.#write(kind, payload));
  }

  hangUp(): void {
    this.tools.outbox.sendHangup(this.peerId, this.id, this.#write("hangup", {}));
  }

  #write(kind: SignalKind, payload: unknown): SignalingMessage {
    const { peerId: targetId, roomId } = this;
    const message = roomId ? { type: `room_${kind}`, roomId } : { type: kind };
    return { ...message, targetId, payload };
  }

  end(): void {
    this.#isOver = true;
    this.link.close();
  }

  async #prepare(): Promise<RTCPeerConnection> {
    const { diagnostics, outbox, media } = this.tools;
    this.isUnderWay = true;
    await this.#step(fetchTurnCredentials(diagnostics));
    await this.#step(outbox.ensureSignalingReady());
    diagnostics.startTimer();
    callAudio.start(getTranslation().t("calls.ongoing"));
    const stream = await this.#step(media.startLocalStream());
    return this.#step(this.link.createPeerConnection(stream));
  }

  /** The description leaves first: with it in force candidates begin to come, which mean nothing to the peer without it. */
  async #describe(
    connection: RTCPeerConnection,
    kind: "offer" | "answer",
    description: RTCSessionDescriptionInit,
  ): Promise<void> {
    const { type, sdp } = description;
    const callId = this.offer ? this.offer.callId : this.id;
    const sending = this.signal(kind, { type, sdp, callId }).then(() => {
      this.isTold = true;
    });
    await this.#step(connection.setLocalDescription(description));
    await sending;
  }

  /** Every wait of a call goes through here: when it ended meanwhile, nothing more is done for it. */
  async #step<Result>(work: Promise<Result>): Promise<Result> {
    const [outcome] = await Promise.allSettled([work]);
    if (this.#isOver) throw new CallOver();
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
