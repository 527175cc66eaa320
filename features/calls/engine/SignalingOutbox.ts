import { log } from "core/log";
import type { CallDiagnostics } from "./CallDiagnostics";
import type { SignalingMessage, SignalingSocket } from "./signalling";

const patience = 2500;

/** Sends what arranges a call, in the order in which it was given: a candidate before its offer means nothing. */
export class SignalingOutbox {
  socket?: SignalingSocket;
  #last: Promise<unknown> = Promise.resolve();

  constructor(readonly diagnostics: CallDiagnostics) {}

  async waitForLine(timeoutMs: number): Promise<boolean> {
    return (await this.socket?.waitUntilOpen(timeoutMs)) ?? false;
  }

  async ensureSignalingReady(timeoutMs = 4500): Promise<void> {
    if (!this.socket) throw new Error("WebSocket signaling service is not configured");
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
