import { ApiFailure } from "core/api/failure";
import { contactService } from "core/directory/contactService";
import { log } from "core/log";
import { watchPresence } from "./presence";
import * as session from "./session";
import * as tokens from "./tokens";

const refused = new ApiFailure({ status: 401, request: { method: "POST", path: "/heartbeat" } });
const settle = () => new Promise((resolve) => setTimeout(resolve, 5));

const beat = jest.spyOn(contactService, "sendHeartbeat");
const refresh = jest.spyOn(tokens, "refreshAuthTokens");
const logout = jest.spyOn(session, "logout");

beforeEach(() => {
  for (const mock of [beat, refresh, logout]) mock.mockReset();
  for (const level of ["info", "warn", "failure"] as const) jest.spyOn(log, level).mockReturnValue();
  beat.mockRejectedValueOnce(refused).mockResolvedValue();
});

test.each([
  ["new tokens", async () => ({ accessToken: "new" }), 2, 0],
  ["a refusal", async () => undefined, 1, 1],
  ["no answer", () => Promise.reject(new Error("timeout")), 1, 0],
])("a refused heartbeat, then %s", async (_, renew, beats, signOuts) => {
  refresh.mockImplementation(renew);
  const stop = watchPresence();
  await settle();
  stop();
  expect(beat).toHaveBeenCalledTimes(beats);
  expect(logout).toHaveBeenCalledTimes(signOuts);
});

test("a refusal that arrives when somebody else is signed in doesn't sign them out", async () => {
  let refuse = () => {};
  refresh.mockReturnValue(new Promise((resolve) => (refuse = () => resolve(undefined))));
  const stop = watchPresence();
  await settle();
  stop();
  refuse();
  await settle();
  expect(logout).not.toHaveBeenCalled();
});
