import { log } from "core/log";
import { appVersion, deviceModel } from "platform/device";
import { Platform } from "react-native";
import { type CallDiagnosticsReport, type CallStats, callDiagnosticsService } from "./callDiagnosticsService";

export interface CallDiagnosticsContext {
  callSessionId: string;
  peerUserId?: number;
  roomId?: number;
  direction?: CallDiagnosticsReport["direction"];
}

type DiagnosticEventOptions = Partial<
  Pick<CallDiagnosticsReport, "result" | "severity" | "message" | "metadata">
> & {
  durationSec?: number;
  /** What must not be reported twice. The event with its result, unless given. */
  dedupeKey?: string;
};

type Present = { mode: CallDiagnosticsReport["mode"] } & Omit<CallStats, "durationSec">;

const severities: Record<string, CallDiagnosticsReport["severity"] | undefined> = {
  connected: "info",
  completed: "info",
  disconnected: "warning",
  failed: "error",
};

/** Tells the server how a call goes: each outcome once for each call, and nothing without a call's context. */
export class CallDiagnostics {
  networkType = "unknown";
  #context?: CallDiagnosticsContext;
  readonly #reported = new Set<string>();
  #startedAt?: number;

  constructor(readonly describeCall: () => Present) {}

  setContext(context?: CallDiagnosticsContext): void {
    const callSessionId = context?.callSessionId?.trim();
    this.#reported.clear();
    this.#context = callSessionId ? { ...context, callSessionId } : undefined;
    if (this.#context) return;
    this.#startedAt = undefined;
    this.networkType = "unknown";
  }

  /** The context of a newer call stays. */
  clearContext(callSessionId?: string): void {
    if (callSessionId === undefined || callSessionId.trim() === this.#context?.callSessionId)
      this.setContext();
  }

  startTimer(): void {
    this.#startedAt ??= Date.now();
  }

  /** Gives the seconds since the timer was started, and sets it back. */
  stopTimer(): number {
    const seconds = this.#startedAt ? Math.round((Date.now() - this.#startedAt) / 1000) : 0;
    this.#startedAt = undefined;
    return Math.max(seconds, 0);
  }

  /** Of the many states of a connection, those that tell how the call goes. */
  reportState(event: "ice_connection_state" | "peer_connection_state", state: string): void {
    const severity = severities[state];
    if (!severity) return;
    const changed = event.replaceAll("_", " ");
    const message = severity === "info" ? undefined : `${changed} changed to ${state}`;
    void this.report(event, { result: state, severity, message });
  }

  /** Never fails, and nobody needs to wait for it. */
  async report(event: string, options: DiagnosticEventOptions = {}): Promise<void> {
    const { result = "reported", severity = "info", message, metadata, durationSec } = options;
    const { dedupeKey = `${event}:${result}` } = options;
    if (!this.#context || this.#reported.has(dedupeKey)) return;
    this.#reported.add(dedupeKey);
    const { mode, ...stats } = this.describeCall();
    try {
      await callDiagnosticsService.submitReport({
        direction: "unknown",
        ...this.#context,
        mode,
        event,
        result,
        severity,
        platform: Platform.OS,
        networkType: this.networkType,
        appVersion,
        deviceModel,
        message,
        stats: { durationSec, ...stats },
        metadata,
      });
    } catch (error) {
      log.failure(`[WebRTC] Failed to submit call diagnostics event ${event}:`, error);
    }
  }
}
