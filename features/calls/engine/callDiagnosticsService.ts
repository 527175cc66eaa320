/*
 * Submits a diagnostics report about one call to "/calls/diagnostics", first trimming its free
 * texts and removing metadata without a value.
 */
import { submit } from "core/submit/submit";

/** Additional values of an event. */
type Metadata = Record<string, string | number | boolean | null | undefined>;

export interface CallDiagnosticsReport {
  callSessionId: string;
  peerUserId?: number;
  roomId?: number;
  direction: "incoming" | "outgoing" | "unknown";
  mode: "p2p" | "room";
  event: string;
  result: string;
  severity: "info" | "warning" | "error";
  platform: string;
  networkType?: string;
  appVersion?: string;
  deviceModel?: string;
  message?: string;
  stats: CallStats;
  metadata?: Metadata;
}

export interface CallStats {
  /** In whole seconds. */
  durationSec?: number;
  localCandidates: number;
  remoteCandidates: number;
  iceConnectionState: string;
  peerConnectionState: string;
}

export const callDiagnosticsService = {
  // The spread comes first, so the tidied values replace the raw ones. An optional text of only
  // spaces becomes undefined, while `callSessionId` is required and stays a string even if blank.
  submitReport: (report: CallDiagnosticsReport) =>
    submit(
      "/calls/diagnostics",
      {
        ...report,
        callSessionId: report.callSessionId.trim(),
        networkType: report.networkType?.trim() || undefined,
        appVersion: report.appVersion?.trim() || undefined,
        deviceModel: report.deviceModel?.trim() || undefined,
        message: report.message?.trim() || undefined,
        metadata: keepKnown(report.metadata),
      },
      "no retry",
    ),
};

function keepKnown(metadata: Metadata = {}): Metadata | undefined {
  // The loose comparison drops null and undefined only: `false` and 0 are findings, so `{
  // had_remote_stream: false, remote_track_count: 0 }` stays whole.
  const known = Object.entries(metadata).filter(([, value]) => value != null);
  return known.length > 0 ? Object.fromEntries(known) : undefined;
}
