/*
 * Checks how the service turns answers into contacts and pages, which filters it leaves out, and
 * which failures reach the caller. The tests replace methods of the shared `apiClient`, so the
 * service's own code runs on prepared answers. The replacements are undone before each test.
 */
import { apiClient } from "core/api/apiClient";
import { ApiFailure } from "core/api/failure";
import type { Json } from "core/api/records";
import { log } from "core/log";
import { contactService } from "./contactService";

const answer = (data: unknown) => ({ data: data as Json, status: 200, headers: {} });
/**
 * `unknownField` isn't part of `Contact`: it must survive, because records keep all their fields.
 */
const vera = { ID: 1, karmicName: "Vera", unknownField: "kept" };

beforeEach(() => jest.restoreAllMocks());

// The last column is the expected page, or undefined if the page must match the answer itself.
test.each([
  ["a bare list", [vera], { items: [vera], hasMore: false, total: 1 }],
  ["one page of many", { items: [vera], hasMore: true, nextCursor: 50, total: 90 }, undefined],
  ["an answer without people", { hasMore: false }, { items: [], hasMore: false, total: 0 }],
  // The list would fetch the first page again and again.
  [
    "a cursor that is no number",
    { items: [], hasMore: true, nextCursor: "50", total: 1 },
    { nextCursor: undefined },
  ],
])("%s becomes a page", async (_, data, page) => {
  jest.spyOn(apiClient, "get").mockResolvedValue(answer(data));
  // `toMatchObject` ignores further fields, so the row about the cursor can check `nextCursor`
  // alone.
  expect(await contactService.getContactsPage()).toMatchObject(page ?? data);
});

test("only the chosen filters are sent", async () => {
  const get = jest.spyOn(apiClient, "get").mockResolvedValue(answer([]));
  // Zero, blank text and an empty list all count as not chosen, which leaves only `tab`.
  await contactService.getContactsPage({ limit: 0, cursor: 0, tab: "all", q: "  ", city: "", cities: [] });
  await contactService.getContactsPage({ limit: 50, q: " an ", cities: ["Pune", "Washington, D.C."] });
  // Filters that aren't chosen are passed as undefined, and the round trip through JSON drops
  // their keys.
  const queries = get.mock.calls.map(([, options]) => JSON.parse(JSON.stringify(options?.query)));
  expect(queries).toEqual([{ tab: "all" }, { limit: 50, q: "an", cities: "Pune,Washington, D.C." }]);
});

test("falls back to the older endpoint for the push token", async () => {
  const refused = new ApiFailure({ status: 404, request: { method: "POST", path: "/push-tokens/register" } });
  jest.spyOn(apiClient, "post").mockRejectedValue(refused);
  const put = jest.spyOn(apiClient, "put").mockResolvedValue(answer({}));
  // The provider matters: "fcm" falls back to the older endpoint, while "voip" would rethrow the
  // first error.
  const registration = {
    token: "t",
    provider: "fcm",
    platform: "ios",
    deviceId: "d",
    appVersion: "1",
  } as const;
  await contactService.registerPushToken(registration);
  expect(put).toHaveBeenCalledWith("/update-push-token", { pushToken: "t" });

  // When the fallback fails too, the caller gets its error instead of the 404.
  put.mockRejectedValue(new Error("offline"));
  await expect(contactService.registerPushToken(registration)).rejects.toThrow("offline");
});

test("an unknown user reads as undefined, a network error is thrown", async () => {
  jest.spyOn(log, "failure").mockReturnValue();
  const get = jest.spyOn(apiClient, "get").mockResolvedValueOnce(answer({}));
  expect(await contactService.getUserById(5)).toBeUndefined();
  const request = { method: "GET", path: "/users/5" };
  get.mockRejectedValueOnce(new ApiFailure({ status: 404, request }));
  expect(await contactService.getUserById(5)).toBeUndefined();
  // Without a connection it isn't known whether the user exists, so this must not read as
  // undefined like the 404 above.
  get.mockRejectedValueOnce(new ApiFailure({ code: "ERR_NETWORK", request }));
  await expect(contactService.getUserById(5)).rejects.toThrow("Network Error");
});
