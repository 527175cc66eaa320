/*
 * Checks how ICE servers are chosen for each network and how the stored configuration changes from
 * one fetch to the next. The network type, the access token and the HTTP client are replaced by
 * spies, while the selection code itself runs for real. The first two tests call the selection
 * directly, and the last one goes through the fetch and reads the stored result back. That stored
 * configuration lives in the module, so the steps of the last test build on each other and can't
 * be reordered.
 */
import { apiClient } from "core/api/apiClient";
import { log } from "core/log";
import * as tokens from "core/session/tokens";
import * as reachability from "platform/reachability";
import { CallDiagnostics } from "./CallDiagnostics";
import { fetchTurnCredentials, getIceConfiguration, selectIceConfig } from "./iceConfiguration";

const getServers = jest.spyOn(apiClient, "get");
const readConnectionType = jest.spyOn(reachability, "readConnectionType");
const getToken = jest.spyOn(tokens, "getAccessToken");

beforeEach(() => {
  // Some cases fail on purpose, and their log output would clutter the run.
  for (const level of ["info", "failure"] as const) jest.spyOn(log, level).mockReturnValue();
  getToken.mockResolvedValue("token");
  readConnectionType.mockResolvedValue("wifi");
});

const stun = { urls: ["stun:a"] };
const key = { username: "me", credential: "secret" };

test.each([
  [
    "both transports of a relay without one",
    [{ urls: ["turn:a", "stun:a"], ...key }, stun],
    [["turn:a?transport=udp", "turn:a?transport=tcp", "stun:a"]],
    "relay",
  ],
  ["UDP for a relay with a single address", [{ urls: "turn:a" }], ["turn:a?transport=udp"], "relay"],
  ["a relay's own transport", [{ urls: ["turn:a?transport=tcp"] }], [["turn:a?transport=tcp"]], "relay"],
  [
    "encrypted relays if there are no others",
    [{ urls: ["turns:a"] }, stun],
    [["turns:a"], ["stun:a"]],
    "relay",
  ],
  ["all servers if there is no relay", [stun], [["stun:a"]], "all"],
])("mobile networks use %s", async (_, servers, urls, policy) => {
  readConnectionType.mockResolvedValue("cellular");
  const { iceServers, iceTransportPolicy, networkType } = await selectIceConfig(servers);
  expect(iceServers.map((server) => server.urls)).toEqual(urls);
  expect([iceTransportPolicy, networkType]).toEqual([policy, "cellular"]);
});

// Entries that are null or have no address are dropped, and so is the unknown field `extra`. A
// failed reading of the network must give the same servers as Wi-Fi.
test("other and unknown networks use all valid servers", async () => {
  const servers = [{ urls: "turn:a", ...key, extra: 1 }, null, { username: "no address" }];
  const taken = { iceServers: [{ urls: "turn:a", ...key }], iceTransportPolicy: "all" };
  expect(await selectIceConfig(servers)).toEqual({ ...taken, networkType: "wifi" });
  readConnectionType.mockRejectedValue(new Error("No such module"));
  expect(await selectIceConfig(servers)).toEqual({ ...taken, networkType: "unknown" });
});

test("keeps the last servers until there are others or the request fails", async () => {
  const diagnostics = new CallDiagnostics(jest.fn());
  const urlsAfter = async (answer: object | Error) => {
    // Each answer is used up by one fetch, so a step can't leak its answer into the next.
    if (answer instanceof Error) getServers.mockRejectedValueOnce(answer);
    else getServers.mockResolvedValueOnce({ data: answer, status: 200, headers: {} } as never);
    await fetchTurnCredentials(diagnostics);
    return getIceConfiguration().iceServers.map(({ urls }) => urls);
  };
  readConnectionType.mockResolvedValue("cellular");
  const relay = ["turn:a?transport=udp"];
  expect(await urlsAfter({ iceServers: [{ urls: relay }] })).toEqual([relay]);
  readConnectionType.mockResolvedValue("wifi");
  // An answer without a list leaves the configuration alone, so the policy is still "relay" from
  // the mobile network although the device is now on Wi-Fi.
  expect(await urlsAfter({})).toEqual([relay]);
  expect(getIceConfiguration().iceTransportPolicy).toBe("relay");
  // An empty list also keeps the servers, but it counts as an answer: the policy is worked out
  // again for Wi-Fi and becomes "all".
  expect(await urlsAfter({ iceServers: [] })).toEqual([relay]);
  expect(getIceConfiguration().iceTransportPolicy).toBe("all");

  // Without a token there is no request, so no answer is queued here.
  getToken.mockResolvedValueOnce(undefined);
  await fetchTurnCredentials(diagnostics);
  expect(getIceConfiguration().iceServers[0]?.urls).toEqual(relay);
  const fallback = await urlsAfter(new Error("timeout"));
  expect(fallback.every((urls) => String(urls).startsWith("stun:"))).toBe(true);
});
