/*
 * Runs the four fetching functions against a mocked token and API client. The cases cover sessions
 * without a server, a server that can't be reached, and incomplete visibility entries.
 */
import { apiClient } from "core/api/apiClient";
import { log } from "core/log";
import * as tokens from "core/session/tokens";
import {
  fetchGodModeMathFilters,
  fetchPortalBlueprint,
  fetchPortalServiceVisibility,
  fetchServerLayout,
} from "./portalService";

const get = jest.spyOn(apiClient, "get");
const getToken = jest.spyOn(tokens, "getAccessToken");
const info = jest.spyOn(log, "info").mockReturnValue();
jest.spyOn(log, "failure").mockReturnValue();

const askAll = () =>
  Promise.all([
    fetchPortalBlueprint(" Yogi "),
    fetchPortalServiceVisibility(),
    fetchGodModeMathFilters(),
    fetchServerLayout(),
  ]);
/**
 * In the order of `askAll`: built-in blueprint, no visibility entries, no filters, no layout. The
 * spaces around " Yogi " must not keep the role from being found.
 */
const onItsOwn = [expect.objectContaining({ title: "Yogi" }), {}, [], undefined];

test.each([undefined, tokens.DEV_OFFLINE_ACCESS_TOKEN])(
  "with the token %s no requests are sent",
  async (token) => {
    getToken.mockResolvedValue(token);
    expect(await askAll()).toEqual(onItsOwn);
    // The second round shows that the offline note isn't repeated.
    expect(await askAll()).toEqual(onItsOwn);
    expect(get).not.toHaveBeenCalled();
    // The flag behind this note lives in the module and outlasts a test, so the offline token may
    // appear in just one case that counts it.
    expect(info).toHaveBeenCalledTimes(token ? 1 : 0);
  },
);

test("the portal falls back to defaults when the server can't be reached", async () => {
  getToken.mockResolvedValue("token");
  get.mockRejectedValue(new Error("Offline"));
  expect(await askAll()).toEqual(onItsOwn);
  expect((await fetchPortalBlueprint("superadmin")).title).toBe("Seeker");
});

test("hides a service only if the server explicitly says so", async () => {
  getToken.mockResolvedValue("token");
  // `news` lacks the field and `map` has no entry object at all; neither equals an explicit false,
  // so both stay visible.
  const services = { cafe: { visible: false, maintenanceMessage: "Back at noon" }, news: {}, map: null };
  get.mockResolvedValue({ data: { services } as never, status: 200, headers: {} });
  expect(await fetchPortalServiceVisibility()).toMatchObject({
    cafe: { visible: false, maintenanceMessage: "Back at noon" },
    news: { visible: true, maintenanceMessage: "" },
    map: { visible: true },
  });
});
