import { createListeners } from "core/listeners";
import type { Connectivity } from "platform/reachability.types";

export type NetworkFailureKind = "timeout" | "network" | "ws_reconnect" | "upload_timeout";

export interface NetworkRuntimeSnapshot {
  status: "offline" | "reconnecting" | "unstable" | "healthy";
  /** A VPN is often what makes a line unstable. */
  showVpnHint: boolean;
  lastOfflineAt?: number;
  lastFailureAt?: number;
  lastRecoveryAt?: number;
  connectivity: Connectivity;
}

const failureLifetime = 30_000;
const reconnectingTime = 4000;

let connectivity: Connectivity = { isConnected: true, isInternetReachable: null, connectionType: "unknown" };
let failures: { kind: NetworkFailureKind; at: number }[] = [];
let reconnectingUntil = 0;
let timer: ReturnType<typeof setTimeout> | undefined;
const events: Pick<NetworkRuntimeSnapshot, "lastOfflineAt" | "lastFailureAt" | "lastRecoveryAt"> = {};
const listeners = createListeners<[NetworkRuntimeSnapshot]>();
/** The latest moment at which a request found no line. Unknown again once one was answered. */
let lostAt: number | undefined;
const requestListeners = createListeners<[lostAt: number]>();

const isOffline = () => !connectivity.isConnected || connectivity.isInternetReachable === false;

export function getNetworkRuntimeSnapshot(): NetworkRuntimeSnapshot {
  const now = Date.now();
  failures = failures.filter(({ at }) => now - at < failureLifetime);
  const isUnstable = failures.length >= 2;
  return { status: judge(now, isUnstable), showVpnHint: isUnstable && !isOffline(), ...events, connectivity };
}

function judge(now: number, isUnstable: boolean): NetworkRuntimeSnapshot["status"] {
  if (isOffline()) return "offline";
  if (now < reconnectingUntil) return "reconnecting";
  return isUnstable ? "unstable" : "healthy";
}

/** The listener hears the present state at once, then every change. */
export function subscribeNetworkRuntime(listener: (snapshot: NetworkRuntimeSnapshot) => void): () => void {
  const stop = listeners.add(listener);
  listener(getNetworkRuntimeSnapshot());
  return stop;
}

export function updateNetworkConnectivity(values: Partial<Connectivity>): void {
  const wasOffline = isOffline();
  connectivity = { ...connectivity, ...values };
  if (isOffline()) {
    reconnectingUntil = 0;
    if (!wasOffline) events.lastOfflineAt = Date.now();
  } else if (wasOffline) {
    events.lastRecoveryAt = Date.now();
    reconnectingUntil = events.lastRecoveryAt + reconnectingTime;
  }
  publish();
}

export function reportNetworkFailure(kind: NetworkFailureKind): void {
  events.lastFailureAt = Date.now();
  failures.push({ kind, at: events.lastFailureAt });
  publish();
  if (kind === "ws_reconnect") return;
  lostAt = events.lastFailureAt;
  requestListeners.tell(lostAt);
}

/**
 * Tells when a request found no line: at that moment, and once more when one is answered again. Gives back how to stop.
 */
export const watchLostRequests = requestListeners.add;

export function reportAnswer(): void {
  if (lostAt === undefined) return;
  const latest = lostAt;
  lostAt = undefined;
  requestListeners.tell(latest);
}

export function clearNetworkFailure(kind?: NetworkFailureKind): void {
  failures = kind ? failures.filter((failure) => failure.kind !== kind) : [];
  publish();
}

function publish(): void {
  listeners.tell(getNetworkRuntimeSnapshot());
  scheduleNext();
}

/** The state also changes by the mere passing of time. */
function scheduleNext(): void {
  clearTimeout(timer);
  const now = Date.now();
  const moments = [reconnectingUntil, ...failures.map(({ at }) => at + failureLifetime)];
  const next = Math.min(...moments.filter((moment) => moment > now));
  if (Number.isFinite(next)) timer = setTimeout(publish, Math.max(next - now, 50));
}
