/*
 * Checks how the service reads odd responses and which words a failure shows to the user. The HTTP
 * client is mocked, so the code between it and the service runs too.
 */
import { apiClient } from "core/api/apiClient";
import { ApiFailure } from "core/api/failure";
import type { Json } from "core/api/records";
import { textsReady } from "core/language/i18n";
import { log } from "core/log";
import { friendRequestService } from "./friendRequestService";

// The expected fallback messages are translations, which have to be loaded first.
beforeAll(textsReady);
beforeEach(() => void jest.spyOn(log, "failure").mockReturnValue());

/**
 * The cast lets a test answer with data of the wrong shape.
 */
const answer = (data: unknown) => ({ data: data as Json, status: 200, headers: {} });

test("a response that isn't a list contains no requests", async () => {
  const get = jest.spyOn(apiClient, "get").mockResolvedValue(answer({ requests: [{ id: 1 }] }));
  expect(await friendRequestService.getIncomingRequests()).toEqual([]);
  // A null name and a missing city both become empty text.
  get.mockResolvedValue(answer([{ id: 1, senderId: 7, senderName: null }]));
  const [request] = await friendRequestService.getIncomingRequests();
  expect(request).toMatchObject({ id: 1, senderId: 7, senderName: "", city: "" });
});

// The server's words win if there are any. A blank message counts as none, and so does a failure
// without status or message.
test.each([
  [409, { error: "You are friends already" }, "You are friends already"],
  [500, { error: " " }, "Failed to send friend request"],
  [undefined, {}, "Failed to send friend request"],
])("shows the server's message, if there is one", async (status, body, words) => {
  const request = { method: "POST", path: "/friends/request" };
  const failure = new ApiFailure({ status, body: body as unknown as Json, request });
  jest.spyOn(apiClient, "post").mockRejectedValue(failure);
  await expect(friendRequestService.sendRequest(7)).rejects.toThrow(words);
});
