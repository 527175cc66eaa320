/*
 * Checks how the service converts values and which requests it sends. The methods of `apiClient`
 * are replaced by spies with fixed answers, so the tests need no server and can inspect the paths
 * and bodies that were passed.
 */
import { apiClient } from "core/api/apiClient";
import { API_BASE_URL } from "core/api/config";
import type { Json } from "core/api/records";
import { readProfile } from "./datingRecords";
import { datingService } from "./datingService";

const answer = (data: unknown) => ({ data: data as Json, status: 200, headers: {} });
const get = jest.spyOn(apiClient, "get");
const remove = jest.spyOn(apiClient, "delete");
const put = jest.spyOn(apiClient, "put");
// Clears recorded calls as well as answers, so that a test sees only its own requests and starts
// from these defaults.
beforeEach(() => {
  get.mockReset().mockResolvedValue(answer({}));
  remove.mockReset().mockResolvedValue(answer({}));
  put.mockReset().mockResolvedValue(answer({ ID: 1 }));
});

// Items are trimmed, and blank or null ones dropped. A value that is neither a text nor an array
// gives an empty list.
test.each([
  ["a, ,b", ["a", "b"]],
  [
    [1, " x ", "", null],
    ["1", "x"],
  ],
  [undefined, []],
  [7, []],
])("reads %j as the list %j", (value, texts) => {
  expect(datingService.normalizeCsvList(value)).toEqual(texts);
});

test.each([
  ["uploads/a.jpg", `${API_BASE_URL}/uploads/a.jpg`],
  ["/uploads/a.jpg", `${API_BASE_URL}/uploads/a.jpg`],
  ["https://pictures.test/a.jpg", "https://pictures.test/a.jpg"],
  ["", ""],
])("the photo “%s” has the address “%s”", (path, address) => {
  expect(datingService.getMediaUrl(path)).toBe(address);
});

// The candidate's id matches under either name, also as the text "7". Nothing is deleted for a
// favourite without an id of its own, or for another candidate.
test.each([
  [{ id: 5, candidate_id: "7" }, ["/dating/favorites/5"]],
  [{ candidateId: 7 }, []],
  [{ ID: 6, candidateId: 8 }, []],
])("removes the favourite %j of candidate 7 with %j", async (favorite, paths) => {
  get.mockResolvedValue(answer([favorite]));
  await datingService.removeFavoriteByCandidate(1, 7);
  expect(remove.mock.calls.map(([path]) => path)).toEqual(paths);
});

test("sends a profile in the server's format: links under their other name, without blank ones", async () => {
  const link = { platform: "vk", url: "https://vk.test/a", visible: true };
  // `readProfile` fills the missing fields with empty values, hence the `city` of "" below. The
  // posts and the card are set aside, as they aren't among the values to be written.
  const { datingPosts: _, card: __, ...profile } = readProfile({ bio: "Gardener" } as unknown as Json);
  await datingService.updateProfile(1, {
    ...profile,
    intentions: ["family", "seva"],
    datingSocialLinks: [link, { ...link, url: " " }],
  });
  const sent = { bio: "Gardener", city: "", intentions: "family,seva", socialLinks: [link] };
  expect(put).toHaveBeenCalledWith("/dating/profile/1", expect.objectContaining(sent));
});
