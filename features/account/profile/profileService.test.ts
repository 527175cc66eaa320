/*
 * Checks how getOwnProfile merges the user in the session, the user's own profile and the dating
 * profile. The session is set first, and the server's answers are queued on a mocked client.
 */
import { apiClient } from "core/api/apiClient";
import { ApiFailure } from "core/api/failure";
import type { Json } from "core/api/records";
import { changeSession } from "core/session/session";
import type { User } from "core/session/user";
import { profileService } from "./profileService";

test("merges a partial profile from the server into the known one, with or without a dating profile", async () => {
  changeSession({ user: { ID: 7, role: "devotee", city: "Pune", spiritualName: "Old" } as User });
  const get = jest.spyOn(apiClient, "get");
  const answer = (data: object) =>
    get.mockResolvedValueOnce({ data: data as unknown as Json, status: 200, headers: {} });
  const own = { city: "Agra", karmicName: "Vera" };

  // The queue is used up in order: the own profile is requested first, the dating profile second.
  answer(own);
  answer({ city: "Agra, India", spiritualName: "Vera", bio: "I paint" });
  // The own profile has no spiritual name, so the result is empty: neither "Old" nor the dating
  // profile's "Vera" may fill it.
  const profile = { ID: 7, role: "devotee", ...own, spiritualName: "" };
  expect(await profileService.getOwnProfile()).toMatchObject({ ...profile, bio: "I paint" });

  answer(own);
  get.mockRejectedValueOnce(new ApiFailure({ status: 404, request: { method: "GET", path: "" } }));
  expect(await profileService.getOwnProfile()).toMatchObject(profile);
});
