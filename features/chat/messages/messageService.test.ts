/*
 * Checks `messageService` and the reading of messages with the API client's `get` and `post`
 * stubbed. The cases cover answers with missing fields, a timeout, the fallback for servers that
 * lack the newer transcription paths, and records with differing field names.
 */
import { apiClient } from "core/api/apiClient";
import { ApiFailure } from "core/api/failure";
import { log } from "core/log";
import { type ChatMessage, readMessage } from "core/talk/ChatMessage";
import { hasRenderableP2PMessagePayload } from "core/talk/DisplayMessage";
import { messageService } from "./messageService";

const get = jest.spyOn(apiClient, "get");
const post = jest.spyOn(apiClient, "post");
const answer = (data: object) => ({ data, status: 200, headers: {} }) as never;
const refuse = (status: number) => new ApiFailure({ status, request: { method: "POST", path: "/messages" } });
const late = new ApiFailure({ code: "ECONNABORTED", request: { method: "POST", path: "/messages" } });
const failure = jest.spyOn(log, "failure");

beforeEach(() => {
  // A reset also drops queued one-time answers. The 402 and 502 cases below leave one unused,
  // which would otherwise be given to a later `post`.
  jest.resetAllMocks();
});

test("completes a page of history from which the server leaves fields out", async () => {
  get.mockResolvedValue(answer({}));
  const empty = { items: [], hasMore: false, nextBeforeId: null };
  expect(await messageService.getMessagesHistory(5, 30, 0)).toEqual(empty);
  await messageService.getMessagesHistory(5, 30, 57);
  // A cursor of 0 means none and is left out of the query, so the first call asks for the newest
  // page; 57 is passed on.
  expect(get.mock.calls.map(([, options]) => options?.query?.beforeId)).toEqual([undefined, 57]);
});

test("a send that times out fails, and is logged without its text", async () => {
  post.mockRejectedValueOnce(late);
  await expect(messageService.sendMessage(1, 5, "Secret")).rejects.toBe(late);
  expect(post).toHaveBeenCalledWith(
    "/messages",
    expect.anything(),
    expect.objectContaining({ timeout: 8000 }),
  );
  // Comparing the complete list of calls proves that there is one entry, with the two ids and
  // without the word "Secret".
  expect(failure.mock.calls).toEqual([["sendMessage timeout: senderId=1 recipientId=5", late]]);
});

test.each([
  [404, true],
  [405, true],
  [402, false],
  [502, false],
])("the status %d means an older server: %s", async (status, isOlder) => {
  get.mockRejectedValue(refuse(status));
  const quote = messageService.getTranscribeQuote(7);
  if (isOlder)
    expect(await quote).toMatchObject({ messageId: 7, billing: { chargedQmx: 0, audioMinutes: 1 } });
  else await expect(quote).rejects.toMatchObject({ status });

  // From here on a quote can be read and costs 0, the price passed below, so that the refusal
  // comes from `post`. For an older server `get` keeps failing, and the fallback quote gives the
  // same 0.
  if (!isOlder) get.mockResolvedValue(answer({}));
  post.mockRejectedValueOnce(refuse(status)).mockResolvedValueOnce(answer({ transcript: { text: "Om" } }));
  const transcribing = messageService.transcribeMessage(7, 0);
  if (isOlder) expect((await transcribing).transcript.text).toBe("Om");
  else await expect(transcribing).rejects.toMatchObject({ status });
  const paths = ["/messages/7/transcribe", "/messages/transcribe/7"];
  // A 404 or 405 leads to a second request on the older path. After a 402 or 502 there must be
  // only the first, because the path was known and the refusal was real.
  expect(post.mock.calls.map(([path]) => path)).toEqual(isOlder ? paths : paths.slice(0, 1));
});

test.each<[string, object, Partial<ChatMessage>, boolean]>([
  [
    "the names of this server",
    { ID: 12, CreatedAt: "2026-01-02", content: "Om" },
    { ID: 12, type: "text" },
    true,
  ],
  [
    "older names",
    { id: "12", createdAt: "2026-01-02", content: "", text: "Om" },
    { ID: 12, content: "Om" },
    true,
  ],
  ["a card", { ID: 1, type: "contact_card", mapData: { contact: {} } }, { content: "" }, true],
  ["a file without an address", { ID: 1, type: "File", fileName: "a.pdf" }, { fileName: "a.pdf" }, true],
  ["a picture of nothing", { ID: 1, type: "image" }, { type: "image" }, false],
  ["blanks", { ID: 1, content: " \n" }, { content: " \n" }, false],
])("reads a message from %s", (_, record, expected, isShown) => {
  // The expected fields are only a part of the message. Reading and showing are separate: the row
  // of blanks keeps its content as it came, yet isn't shown, while a file without an address is
  // shown by its name.
  const message = readMessage(record as never);
  expect(message).toMatchObject(expected);
  expect(hasRenderableP2PMessagePayload(message)).toBe(isShown);
});
