/*
 * Decides which STUN and TURN servers a call may use and holds the result in the module variable
 * `active`. A fetch asks the server for a list, cleans it, narrows it to relays on mobile networks
 * and then replaces `active`, which calls read as a copy. Until the first successful fetch
 * `active` holds the built-in STUN servers, and after a failed request it holds a reordered part
 * of them. A fetch has to finish before the configuration is read if the call is to use its
 * servers.
 */
import { getJson } from "core/api/getJson";
import { list, text } from "core/api/records";
import { log } from "core/log";
import { getAccessToken } from "core/session/tokens";
import { readConnectionType } from "platform/reachability";
import type { CallDiagnostics } from "./CallDiagnostics";

/** A STUN or TURN server. */
export interface IceServer {
  urls: string | string[];
  username?: string;
  credential?: string;
}

export interface IceConfiguration {
  iceServers: IceServer[];
  /**
   * Lets the connection gather candidates before the call is set up, which shortens connecting.
   */
  iceCandidatePoolSize: number;
  /**
   * With "relay" only TURN candidates are used, so the list must then contain a TURN server or no
   * connection can be made.
   */
  iceTransportPolicy: "all" | "relay";
  bundlePolicy: "max-bundle";
}

export interface IceSelection extends Pick<IceConfiguration, "iceServers" | "iceTransportPolicy"> {
  networkType: string;
}

const builtInServers = [
  "stun:stun.l.google.com:19302",
  "stun:stun1.l.google.com:19302",
  "stun:stun2.l.google.com:19302",
  "stun:stun3.l.google.com:19302",
  "stun:stun4.l.google.com:19302",
  "stun:stun.cloudflare.com:3478",
];
/**
 * Five of the six servers, starting with the last one. `slice` makes a copy, so `reverse` leaves
 * the built-in order intact.
 */
const fallbackServers = builtInServers.slice(1).reverse();

const configure = (
  iceServers: IceServer[],
  iceTransportPolicy: IceConfiguration["iceTransportPolicy"] = "all",
): IceConfiguration => ({
  iceServers,
  iceCandidatePoolSize: 10,
  iceTransportPolicy,
  bundlePolicy: "max-bundle",
});

/** Kept between calls, for when the server gives no list. */
let active = configure(builtInServers.map((urls) => ({ urls })));

/** Returns a copy, since the native module modifies it. */
export function getIceConfiguration(): IceConfiguration {
  // The server objects are copied as well: a copy of the outer object alone would still share them
  // with `active`.
  return { ...active, iceServers: active.iceServers.map((server) => ({ ...server })) };
}

export function normalizeIceServers(servers: unknown): IceServer[] {
  // `urls` may be a string or an array, and the length check at the end drops both "" and [].
  // Empty user names and credentials become undefined.
  return list(servers, ({ urls, username, credential }) => ({
    urls: Array.isArray(urls) ? urls.map(text) : text(urls),
    username: text(username) || undefined,
    credential: text(credential) || undefined,
  })).filter(({ urls }) => urls.length > 0);
}

/**
 * Gives an array for both forms: "turn:a" becomes ["turn:a"], and ["turn:a", "stun:a"] stays as it
 * is.
 */
const listUrls = ({ urls }: IceServer) => [urls].flat();

/** Offers both transports, as mobile networks often block one of them. */
export function expandTurnUrlsForCellular(server: IceServer): IceServer {
  // A URL that names its transport is kept, so expanding a stored list a second time changes
  // nothing. "turns:" and "stun:" URLs don't match the prefix and pass through.
  const urls = listUrls(server).flatMap((url) =>
    url.startsWith("turn:") && !url.includes("transport=")
      ? [`${url}?transport=udp`, `${url}?transport=tcp`]
      : [url],
  );
  // The form of `urls` is preserved. A single string has room for one URL, so "turn:a" becomes
  // "turn:a?transport=udp", while ["turn:a"] becomes both the UDP and the TCP URL.
  return { ...server, urls: Array.isArray(server.urls) ? urls : (urls[0] ?? "") };
}

export function pickRelayOnlyServers(servers: IceServer[]): IceServer[] {
  // A server stays if at least one of its URLs starts with "turn:", and it then keeps its other
  // URLs too. "turns:" doesn't count here, so a list with only encrypted relays comes back whole.
  const relays = servers
    .map(expandTurnUrlsForCellular)
    .filter((server) => listUrls(server).some((url) => url.startsWith("turn:")));
  return relays.length > 0 ? relays : servers;
}

/** Uses only relays (TURN) on mobile networks, where two devices rarely reach each other directly. */
export async function selectIceConfig(servers: unknown): Promise<IceSelection> {
  const given = normalizeIceServers(servers);
  // An empty or unusable list falls back to the servers in use, which are then filtered for the
  // present network like a new list.
  const iceServers = given.length > 0 ? given : active.iceServers;
  const networkType = await readNetworkType();
  if (networkType !== "cellular") return { iceServers, iceTransportPolicy: "all", networkType };
  const picked = pickRelayOnlyServers(iceServers);
  // Unlike the filter above, this also accepts "turns:". For "turns:a" and "stun:a" both servers
  // are kept and the policy is "relay"; for "stun:a" alone it must be "all", since there would be
  // no relay to use.
  const hasRelay = picked.flatMap(listUrls).some((url) => /^turns?:/.test(url));
  return { iceServers: picked, iceTransportPolicy: hasRelay ? "relay" : "all", networkType };
}

async function readNetworkType(): Promise<string> {
  try {
    // The `await` has to be inside the `try`, or a rejection would escape the `catch`. An empty
    // answer counts as unknown too.
    return (await readConnectionType()) || "unknown";
  } catch (error) {
    log.failure("[WebRTC] The network can't be read, using the default ICE policy:", error);
    return "unknown";
  }
}

/** Updates the list of servers. Never rejects: without an answer the call uses the built-in list. */
export async function fetchTurnCredentials(diagnostics: CallDiagnostics): Promise<void> {
  // Reset first, so that leaving early doesn't keep the network type of an earlier fetch.
  diagnostics.networkType = "unknown";
  if (!(await getAccessToken())) {
    log.info("[WebRTC] No auth token, using fallback STUN");
    void diagnostics.report("turn_credentials_fetch", {
      result: "missing_auth_token",
      severity: "warning",
      message: "TURN credentials skipped because auth token is missing",
    });
    return;
  }
  try {
    const data = await getJson("/turn-credentials");
    const { iceServers, iceTransportPolicy, networkType } = await selectIceConfig(data.iceServers);
    diagnostics.networkType = networkType;
    // Comes after the network type is recorded but before `active` is replaced. Without a list the
    // old servers and their old policy stay together; an empty array goes on and gets a new
    // policy.
    if (!Array.isArray(data.iceServers)) return;
    active = configure(iceServers, iceTransportPolicy);
    const urls = iceServers.flatMap(listUrls).join(", ");
    log.info(
      `[WebRTC] Updated ICE config from API: network=${networkType} policy=${iceTransportPolicy} servers=${urls}`,
    );
    // Not awaited, so the call doesn't wait for the report.
    void diagnostics.report("turn_credentials_fetch", {
      result: iceTransportPolicy === "relay" ? "relay_selected" : "success",
      metadata: { ice_transport_policy: iceTransportPolicy, ice_server_count: iceServers.length },
      dedupeKey: `turn_credentials_fetch:${iceTransportPolicy}`,
    });
  } catch (error) {
    log.failure("[WebRTC] Error fetching TURN credentials, using defaults:", error);
    // Replaces relays from earlier fetches as well. The policy falls back to "all", because these
    // servers are STUN only and "relay" would leave no candidates.
    active = configure(fallbackServers.map((urls) => ({ urls })));
    void diagnostics.report("turn_credentials_fetch", {
      result: "error",
      severity: "error",
      message: (error as Error).message || "turn credentials fetch failed",
    });
  }
}
