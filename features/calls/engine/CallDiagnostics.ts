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
  /** Reports with the same key are sent once for each call. Defaults to the event and its result. */
  dedupeKey?: string;
};

type Present = { mode: CallDiagnosticsReport["mode"] } & Omit<CallStats, "durationSec">;

const severities: Record<string, CallDiagnosticsReport["severity"] | undefined> = {
  connected: "info",
  completed: "info",
  disconnected: "warning",
  failed: "error",
};

/** Reports the course of a call to the server: nothing without a context, and each result once for each call. */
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

  /** Does nothing if the context belongs to a newer call. */
  clearContext(callSessionId?: string): void {
    if (callSessionId === undefined || callSessionId.trim() === this.#context?.callSessionId)
      this.setContext();
  }

  startTimer(): void {
    this.#startedAt ??= Date.now();
  }

  /** Returns the seconds since the start, and resets the timer. */
  stopTimer(): number {
    const seconds = this.#startedAt ? Math.round((Date.now() - this.#startedAt) / 1000) : 0;
    this.#startedAt = undefined;
    return Math.max(seconds, 0);
  }

  /** Reports the states that `severities` lists. */
  reportState(event: "ice_connection_state" | "peer_connection_state", state: string): void {
    const severity = severities[state];
    if (!severity) return;
    const changed = event.replaceAll("_", " ");
    const message = severity === "info" ? undefined : `${changed} changed to ${state}`;
    void this.report(event, { result: state, severity, message });
  }

  /** Never rejects. Callers needn't await it. */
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
