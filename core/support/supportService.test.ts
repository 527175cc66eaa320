import { apiClient } from "core/api/apiClient";
import { ApiFailure } from "core/api/failure";
import type { Json } from "core/api/records";
import { changeLanguage, languageReady } from "core/language/i18n";
import { log } from "core/log";
import { clearAuthTokens, saveAuthTokens } from "core/session/tokens";
import { createForm } from "platform/formData";
import { supportService } from "./supportService";
import { emitSupportUpdate, subscribeSupportUpdates } from "./supportUpdates";

jest.mock("platform/formData", () => ({ createForm: jest.fn() }));

beforeAll(async () => {
  await languageReady;
  await changeLanguage("ru");
});

const request = { method: "GET", path: "/support/config" };

test.each([
  ["a bare text", { status: 400, body: " Busy " as unknown as Json }, " Busy "],
  ["an error", { status: 400, body: { error: "Closed", message: "Other" } as unknown as Json }, "Closed"],
  ["only a message", { status: 400, body: { error: "", message: "Closed" } as unknown as Json }, "Closed"],
  ["no words", { status: 500, body: { error: {} } as Json }, "Не удалось загрузить настройки поддержки"],
  ["no answer", { code: "ERR_NETWORK" as const }, expect.stringContaining("Нет связи с сервером")],
])("a refusal with %s tells the user what went wrong", async (_, facts, message) => {
  jest.spyOn(apiClient, "get").mockRejectedValueOnce(new ApiFailure({ ...facts, request }));
  await expect(supportService.getConfig()).rejects.toMatchObject({ message });
});

test("signed-out people can write to the desk, but have no list of tickets", async () => {
  const get = jest.spyOn(apiClient, "get").mockClear();
  get.mockResolvedValue({ data: {}, status: 200, headers: {} });
  await clearAuthTokens();
  await supportService.getConfig();
  await expect(supportService.listMyTickets()).rejects.toThrow("UNAUTHORIZED");
  expect(get).toHaveBeenCalledTimes(1);

  await saveAuthTokens({ accessToken: "token" });
  expect(await supportService.listMyTickets()).toEqual({ tickets: [] });
});

test("a file without type and name is sent as a photo", async () => {
  jest.spyOn(apiClient, "post").mockResolvedValue({ data: {}, status: 200, headers: {} });
  await supportService.uploadAttachment({ uri: "file:///1" });
  const name = expect.stringMatching(/^support_\d+\.jpg$/);
  expect(createForm).toHaveBeenCalledWith({ file: { uri: "file:///1", type: "image/jpeg", name } });
});

test("news reach every listener, whatever the others do", () => {
  jest.spyOn(log, "failure").mockReturnValue();
  const heard: unknown[] = [];
  const stop = subscribeSupportUpdates(() => stop());
  subscribeSupportUpdates(() => {
    throw new Error("broken");
  });
  subscribeSupportUpdates((update) => heard.push(update));
  emitSupportUpdate({ conversationId: 3, source: "push" });
  emitSupportUpdate();
  expect(heard).toEqual([{ conversationId: 3, source: "push" }, {}]);
});
