import { createListeners } from "core/listeners";
import type { Connectivity } from "platform/reachability.types";

export type NetworkFailureKind = "timeout" | "network" | "ws_reconnect" | "upload_timeout";

export interface NetworkRuntimeSnapshot {
  status: "offline" | "reconnecting" | "unstable" | "healthy";
  /** An unstable connection is often caused by a VPN. */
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
/** Time of the last request that failed without a connection; reset by the next response. */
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

/** The listener is called immediately, then on every change. Returns an unsubscribe function. */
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
  requestListeners.emit(lostAt);
}

/**
 * The listener is called when a request fails without a connection, and when the next one gets a response. Returns an
 * unsubscribe function.
 */
export const watchLostRequests = requestListeners.add;

export function reportAnswer(): void {
  if (lostAt === undefined) return;
  const latest = lostAt;
  lostAt = undefined;
  requestListeners.emit(latest);
}

export function clearNetworkFailure(kind?: NetworkFailureKind): void {
  failures = kind ? failures.filter((failure) => failure.kind !== kind) : [];
  publish();
}

function publish(): void {
  listeners.emit(getNetworkRuntimeSnapshot());
  scheduleNext();
}

/** Failures expire, so the status also changes without an event. */
function scheduleNext(): void {
  clearTimeout(timer);
  const now = Date.now();
  const moments = [reconnectingUntil, ...failures.map(({ at }) => at + failureLifetime)];
  const next = Math.min(...moments.filter((moment) => moment > now));
  if (Number.isFinite(next)) timer = setTimeout(publish, Math.max(next - now, 50));
}
