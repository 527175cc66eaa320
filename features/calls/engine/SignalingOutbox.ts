import { log } from "core/log";
import type { CallDiagnostics } from "./CallDiagnostics";
import type { SignalingMessage, SignalingSocket } from "./signalling";

const patience = 2500;
/** A phone rings for a minute, and a call that has broken off ends by itself not much later. */
const hangupLife = 90_000;

interface Hangup {
  message: SignalingMessage;
  callId: string;
  until: number;
}

/** Sends what arranges a call, in the order in which it was given: a candidate before its offer means nothing. */
export class SignalingOutbox {
  #socket?: SignalingSocket;
  #last: Promise<unknown> = Promise.resolve();
  /** The latest for each person. Nobody says whether one has arrived. */
  readonly #hangups = new Map<number, Hangup>();

  constructor(readonly diagnostics: CallDiagnostics) {}

  get socket(): SignalingSocket | undefined {
    return this.#socket;
  }

  set socket(socket: SignalingSocket | undefined) {
    if (socket?.userId !== this.#socket?.userId) this.#hangups.clear();
    this.#socket = socket;
  }

  async waitForLine(timeoutMs: number): Promise<boolean> {
    return (await this.#socket?.waitUntilOpen(timeoutMs)) ?? false;
  }

  async ensureSignalingReady(timeoutMs = 4500): Promise<void> {
    if (!this.#socket) throw new Error("WebSocket signaling service is not configured");
    if (!(await this.waitForLine(timeoutMs))) throw new Error("WebSocket signaling socket is not connected");
  }

  /** What can't go out in time is dropped, and the call goes on. */
  async sendSignalingMessage(message: SignalingMessage): Promise<void> {
    const { socket } = this;
    if (!socket) return this.#drop(message, "socket_not_configured");
    const isOpen = socket.waitUntilOpen(patience);
    const turn = Promise.all([isOpen, this.#last]).then(([isReady]) =>
      isReady ? socket.send(message) : this.#drop(message, "socket_not_ready"),
    );
    this.#last = turn;
    return turn;
  }

  /** Has to arrive: else the other's camera stays on, or their phone rings on. */
  sendHangup(peerId: number, callId: string, message: SignalingMessage): void {
    this.#hangups.set(peerId, { message, callId, until: Date.now() + hangupLife });
    void this.sendSignalingMessage(message);
  }

  /** With each new line, as the one before may have been dead. */
  repeatHangups(): void {
    for (const [peerId, { callId }] of this.#hangups) this.repeatHangup(peerId, callId);
  }

  /** Whether we have ended that call a short while ago. */
  hasEnded(peerId: number, callId: string): boolean {
    return this.#hangups.get(peerId)?.callId === callId;
  }

  /** For somebody who goes on with a call that we have ended. Where it is another one, a device of ours has called them since. */
  repeatHangup(peerId: number, callId?: string): void {
    const hangup = this.#hangups.get(peerId);
    const isMeant = hangup && (callId === undefined || callId === hangup.callId);
    if (isMeant && Date.now() < hangup.until) this.socket?.send(hangup.message);
    else this.forgetHangup(peerId);
  }

  /** The two have a newer call, which it would end. */
  forgetHangup(peerId: number): void {
    this.#hangups.delete(peerId);
  }

  #drop({ type }: SignalingMessage, result: "socket_not_configured" | "socket_not_ready"): void {
    const isMissing = result === "socket_not_configured";
    log.warn(`[WebRTC] Dropped signaling message ${type}: ${isMissing ? "no socket" : "socket not ready"}`);
    void this.diagnostics.report("signaling_send", {
      result,
      severity: isMissing ? "error" : "warning",
      message: `signaling socket ${isMissing ? "missing" : "not ready"} for ${type}`,
      metadata: { type },
      dedupeKey: `signaling_send:${type}:${result}`,
    });
  }
}
