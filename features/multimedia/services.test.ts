/*
 * Tests the multimedia services against a replaced apiClient, so that no request leaves the
 * device. The spies on get and post stand in for the server: tests set its answer, call a service,
 * and look at the query sent, the warning logged or the error thrown.
 */
import { apiClient } from "core/api/apiClient";
import { ApiFailure } from "core/api/failure";
import { log } from "core/log";
import { dialog } from "core/ui/dialog";
import { multimediaService, videoCirclesService } from ".";

const get = jest.spyOn(apiClient, "get");
const post = jest.spyOn(apiClient, "post");
// Confirms every question at once, so no test waits for a dialog.
jest.spyOn(dialog, "confirm").mockResolvedValue(true);

// Sets the plain answer again before each test, since a test may have put its own in place.
beforeEach(() => {
  get.mockResolvedValue({ data: {}, status: 200, headers: {} });
});

/**
 * Reads the query from the second argument of the latest get. The trip through JSON drops keys
 * that are undefined, and a call without a query gives {}.
 */
const lastQuery = () => JSON.parse(JSON.stringify(get.mock.lastCall?.[1]?.query ?? {}));

// Empty strings, false, undefined and page 0 must not be sent. A list goes out as one string
// joined by commas, under the name role_scope.
test("omits empty filters from the query", async () => {
  await multimediaService.getTracks({
    math: undefined,
    search: "",
    page: 0,
    featured: false,
    madh: "iskcon",
  });
  expect(lastQuery()).toEqual({ madh: "iskcon" });
  await multimediaService.getRadioStations({ math: "7", madh: "" });
  expect(lastQuery()).toEqual({ math: "7" });
  await videoCirclesService.getVideoCircles({ city: "", roleScope: ["user", "yogi"], page: 0 });
  expect(lastQuery()).toEqual({ role_scope: "user,yogi" });
});

test("warns only of circles that aren't served by the CDN", async () => {
  // Replaces the logger's output and records the calls. The record isn't cleared between the two
  // answers, so the one that must not warn has to come first.
  const warn = jest.spyOn(log, "warn").mockReturnValue();
  const answer = (...addresses: string[]) =>
    get.mockResolvedValue({
      data: { circles: addresses.map((mediaUrl) => ({ mediaUrl })) } as never,
      status: 200,
      headers: {},
    });
  // The host counts regardless of case, so this address must not warn.
  answer("https://CDN.selvara.example/one.mp4");
  await videoCirclesService.getVideoCircles();
  expect(warn).not.toHaveBeenCalled();

  // A blank address, a relative path and a "cdn." that stands in the path instead of the host make
  // the three that are counted.
  answer(" ", "/uploads/two.mp4", "https://selvara.example/cdn./three.mp4");
  const { circles } = await videoCirclesService.getVideoCircles();
  expect(warn).toHaveBeenCalledWith(expect.stringContaining("Detected 3 non-CDN"));
  // The warning removes nothing: all three circles are still returned.
  expect(circles).toHaveLength(3);
});

// The first three cases turn a status with a code, or a code alone, into a fixed message; the last
// passes on the server's own text.
test.each([
  [{ status: 422, body: { code: "MEDIA_URL_NOT_ALLOWED", error: "No" } }, "MEDIA_URL_NOT_ALLOWED"],
  [{ status: 503, body: { code: "CDN_NOT_CONFIGURED", error: "No" } }, "MEDIA_SERVICE_UNAVAILABLE"],
  [{ code: "ECONNABORTED" }, "UPLOAD_TIMEOUT"],
  [{ status: 400, body: { error: "category is required" } }, "category is required"],
])("a failed upload with %j rejects with %s", async (facts, message) => {
  const request = { method: "POST", path: "/video-circles/upload" };
  post.mockRejectedValue(new ApiFailure({ ...facts, request } as never));
  const video = { uri: "data:video/mp4;base64,AA", type: "video/mp4", name: "me.mp4" };
  // toThrow with a string accepts any error whose message contains it.
  await expect(videoCirclesService.uploadAndCreateCircle({ video })).rejects.toThrow(message);
});
