/*
 * Sends a heartbeat at once and every ten minutes, and also when the app becomes active or the
 * connection changes, if the last attempt is old enough. A 401 leads to a token refresh, then to a
 * second attempt or a sign-out. Work that is still running when the watch stops checks
 * `isWatching`, so that it can't sign out a later user.
 */
import { ApiFailure } from "core/api/failure";
import { contactService } from "core/directory/contactService";
import { log } from "core/log";
import { queryClient } from "core/query/queryClient";
import { watchAppState } from "platform/appState";
import { watchConnectivity } from "platform/reachability";
import { logout } from "./session";
import { refreshAuthTokens } from "./tokens";

const interval = 600_000;
/**
 * Limits the heartbeats on app and connection changes; the first one and the timer ignore it.
 */
const shortestPause = 30_000;

/** Sends heartbeats that show the user as online. Returns a function that stops them. */
export function watchPresence(): () => void {
  let isWatching = true;
  let lastBeatAt = 0;
  let connection: string | undefined;

  async function beat(reason: string) {
    // Set before the request, so failed attempts count too, and triggers in quick succession don't
    // send several.
    lastBeatAt = Date.now();
    try {
      await sendHeartbeat(reason);
    } catch (error) {
      if (!isWatching) return;
      // Errors from `recover` go to the `catch` in `start`. A second 401 is therefore logged,
      // without another refresh.
      if (error instanceof ApiFailure && error.status === 401) return recover(reason);
      log.failure(`[UserContext] Presence sync failed (${reason})`, error);
    }
  }

  async function recover(reason: string) {
    // Throws if the server can't be reached, as the session may still be valid then.
    const tokens = await refreshAuthTokens();
    if (!isWatching) return;
    if (!tokens) {
      log.warn("[UserContext] Heartbeat auth refresh failed, logging out");
      return logout();
    }
    log.info(`[UserContext] Heartbeat recovered via refresh (${reason})`);
    await sendHeartbeat(reason);
  }

  const start = (reason: string) =>
    void beat(reason).catch((error) => log.failure(`[UserContext] Presence sync failed (${reason})`, error));
  const startIfDue = (reason: string) => {
    if (Date.now() - lastBeatAt >= shortestPause) start(reason);
  };

  start("session-start");
  const timer = setInterval(start, interval, "interval");
  const stopWatchingApp = watchAppState((state) => {
    if (state === "active") startIfDue("app-foreground");
  });
  const stopWatchingConnection = watchConnectivity((now) => {
    // An unknown reachability (`null`) counts as online.
    const isOnline = now.isConnected && now.isInternetReachable !== false;
    const previous = connection;
    // Remembered even when offline or too early for a heartbeat, so the next report is compared
    // with the latest state.
    connection = `${isOnline ? "online" : "offline"}:${now.connectionType}`;
    if (previous && isOnline && connection !== previous) startIfDue(`network:${previous}->${connection}`);
  });
  return () => {
    isWatching = false;
    clearInterval(timer);
    stopWatchingApp();
    stopWatchingConnection();
  };
}

async function sendHeartbeat(reason: string): Promise<void> {
  await contactService.sendHeartbeat();
  // Visible lists show who is online.
  void queryClient.invalidateQueries({ queryKey: ["contacts"] });
  void queryClient.invalidateQueries({ queryKey: ["contacts-meta"] });
  log.info(`[UserContext] Presence synced (${reason})`);
}
