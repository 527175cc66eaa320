/*
 * Sends signalling messages one after another over a socket that may be absent or still
 * connecting. Each message waits for the connection and for the message before it, and is then
 * sent or dropped with a report. ensureSignalingReady is the strict variant, which throws instead.
 */
import { log } from "core/log";
import type { CallDiagnostics } from "./CallDiagnostics";
import type { SignalingMessage, SignalingSocket } from "./signalling";

const sendTimeout = 2500;

/** Queue of outgoing signalling messages. It keeps their order: a candidate is useless before its offer. */
export class SignalingOutbox {
  socket?: SignalingSocket;
  #last: Promise<unknown> = Promise.resolve();

  constructor(readonly diagnostics: CallDiagnostics) {}

  async waitForConnection(timeoutMs: number): Promise<boolean> {
    // Without a socket the answer is false at once, with no waiting.
    return (await this.socket?.waitUntilOpen(timeoutMs)) ?? false;
  }

  async ensureSignalingReady(timeoutMs = 4500): Promise<void> {
    if (!this.socket) throw new Error("WebSocket signaling service is not configured");
    if (!(await this.waitForConnection(timeoutMs)))
      throw new Error("WebSocket signaling socket is not connected");
  }

  /** Drops the message when there is no connection in time. The call goes on. */
  sendSignalingMessage(message: SignalingMessage): Promise<void> {
    const { socket } = this;
    // Both waits run side by side, so the time limits of queued messages don't add up: three
    // messages queued together each have the same 2500 ms.
    const turn = Promise.all([this.waitForConnection(sendTimeout), this.#last]).then(([isOpen]) =>
      isOpen ? socket?.send(message) : this.#drop(message.type, socket === undefined),
    );
    this.#last = turn;
    return turn;
  }

  #drop(type: string, isMissing: boolean): void {
    const result = isMissing ? "socket_not_configured" : "socket_not_ready";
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
