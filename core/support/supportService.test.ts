/*
 * Tests the support service through its public methods, with the network replaced at two levels:
 * `global.fetch` for the wording of errors, and spies on `apiClient` for the other requests. The
 * last test covers the listeners for support updates. The tests run in one module state, so the
 * language and the tokens set by one are still there for the next.
 */
import { apiClient } from "core/api/apiClient";
import { changeLanguage, textsReady } from "core/language/i18n";
import { log } from "core/log";
import { clearAuthTokens, saveAuthTokens } from "core/session/tokens";
import { createForm } from "platform/formData";
import { supportService } from "./supportService";
import { emitSupportUpdate, subscribeSupportUpdates } from "./supportUpdates";

jest.mock("platform/formData", () => ({ createForm: jest.fn(async () => ({})) }));

// The expected messages are Russian, so the texts must be loaded and the language set before the
// first test.
beforeAll(async () => {
  await textsReady();
  await changeLanguage("ru");
});

/**
 * The fallback text of `getConfig`, expected when the answer has no usable words.
 */
const ownWords = "Не удалось загрузить настройки поддержки";

test.each([
  ["plain text", " Busy ", " Busy "],
  ["an HTML error page", "<html>502</html>", ownWords],
  ["an error", '{ "error": "Closed", "message": "Other" }', "Closed"],
  ["only a message", '{ "error": "", "message": "Closed" }', "Closed"],
  ["no message", '{ "error": {} }', ownWords],
])("an error response with %s results in the right message", async (_, answer, message) => {
  global.fetch = jest.fn(async () => new Response(answer, { status: 503 }));
  await expect(supportService.getConfig()).rejects.toMatchObject({ message });
});

test("a network error has a localized message", async () => {
  global.fetch = jest.fn().mockRejectedValue(new TypeError("Failed to fetch"));
  await expect(supportService.getConfig()).rejects.toThrow("Нет связи с сервером");
});

test("guests can contact the support, but can't list tickets", async () => {
  const get = jest.spyOn(apiClient, "get").mockClear();
  get.mockResolvedValue({ data: {}, status: 200, headers: {} });
  await clearAuthTokens();
  await supportService.getConfig();
  await expect(supportService.listMyTickets()).rejects.toThrow("UNAUTHORIZED");
  // The one call is that of `getConfig`: without a token, `listMyTickets` fails before it sends
  // anything.
  expect(get).toHaveBeenCalledTimes(1);

  await saveAuthTokens({ accessToken: "token" });
  // The answer `{}` has no `tickets`, which is read as an empty list.
  expect(await supportService.listMyTickets()).toEqual({ tickets: [] });
});

test("a file without type and name is uploaded as a photo", async () => {
  jest.spyOn(apiClient, "post").mockResolvedValue({ data: {}, status: 200, headers: {} });
  await supportService.uploadAttachment({ uri: "file:///1" });
  const name = expect.stringMatching(/^photo_\d+\.jpg$/);
  expect(createForm).toHaveBeenCalledWith({ file: { uri: "file:///1", type: "image/jpeg", name } });
});

test("every listener is called, even if another one throws or unsubscribes", () => {
  jest.spyOn(log, "failure").mockReturnValue();
  const heard: unknown[] = [];
  // Removes itself while the update is being delivered, which must not make the listeners after it
  // miss the update.
  const stop = subscribeSupportUpdates(() => stop());
  subscribeSupportUpdates(() => {
    throw new Error("broken");
  });
  subscribeSupportUpdates((update) => heard.push(update));
  emitSupportUpdate({ conversationId: 3, source: "push" });
  emitSupportUpdate();
  // The second call has no argument and arrives as `{}`, the default update.
  expect(heard).toEqual([{ conversationId: 3, source: "push" }, {}]);
});
