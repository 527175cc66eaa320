import { QueryClientProvider } from "@tanstack/react-query";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { apiClient } from "core/api/apiClient";
import { ApiFailure } from "core/api/failure";
import type { Json } from "core/api/records";
import { textsReady } from "core/language/i18n";
import { getTranslation, type TextKey } from "core/language/useTranslation";
import { log } from "core/log";
import { queryClient } from "core/query/queryClient";
import * as submitting from "core/submit/submit";
import { dialog } from "core/ui/dialog";
import { asyncStore } from "platform/asyncStore";
import { countInteraction } from "./countInteraction";
import { MediaSupportCard } from "./MediaSupportCard";
import type { SupportPlace } from "./places";

jest.mock("core/session/UserProvider", () => ({ useUser: () => ({}), useUserId: () => 7 }));

const t = (key: TextKey) => getTranslation().t(key as "common.ok");
const button = (key: TextKey) => screen.getByRole("button", { name: t(key) });
const isAsked = () => screen.queryByRole("button", { name: t("multimedia.support.later") }) !== null;
const getConfig = jest.spyOn(apiClient, "get");
const donate = jest.spyOn(submitting, "submit");
const alert = jest.spyOn(dialog, "alert");
const answerKey = "multimedia_support_prompt:7";
const countKey = "multimedia_support_interactions:7";
const settled = () => act(() => new Promise((resolve) => setTimeout(resolve, 10)));

async function visit(place: SupportPlace, config: object = {}) {
  const data = { enabled: true, projectId: 4, defaultAmount: 50, ...config } as unknown as Json;
  getConfig.mockResolvedValue({ data, status: 200, headers: {} });
  const visited = await render(<MediaSupportCard place={place} />, {
    wrapper: ({ children }) => <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>,
  });
  await settled();
  const asked = isAsked();
  return { asked, leave: () => visited.unmount() };
}

beforeAll(textsReady);
beforeEach(async () => {
  jest.clearAllMocks();
  jest.spyOn(log, "failure").mockReturnValue();
  alert.mockResolvedValue();
  queryClient.clear();
  await asyncStore.multiSet([
    [answerKey, "0"],
    [countKey, "0"],
  ]);
});

test("lists ask only frequent users, the hub asks everyone, and neither asks again soon", async () => {
  const first = await visit("AudioScreen");
  expect(first.asked).toBe(false);
  for (const _ of [1, 2, 3]) countInteraction(7);
  await first.leave();
  const second = await visit("VideoScreen");
  expect(second.asked).toBe(true);
  await fireEvent.press(button("multimedia.support.later"));
  expect(isAsked()).toBe(false);
  await second.leave();

  const hub = await visit("MultimediaHubScreen");
  expect(hub.asked).toBe(false);
  await hub.leave();
  expect((await visit("AudioScreen")).asked).toBe(false);
  expect(await asyncStore.getItem(countKey)).toBe("5"); // the last visit was during the pause, which isn't counted
});

test.each([
  [{ enabled: false }, false],
  [{ projectId: 0 }, false],
  [{}, true],
])("with the configuration %j the hub shows the request: %s", async (config, asked) => {
  expect((await visit("MultimediaHubScreen", config)).asked).toBe(asked);
});

test.each([
  [0, 20],
  [0.5, 1],
  [7.5, 7.5],
])("a default amount of %d results in a donation of %d", async (defaultAmount, amount) => {
  await visit("MultimediaHubScreen", { defaultAmount });
  donate.mockResolvedValueOnce({});
  await fireEvent.press(button("multimedia.support.give"));
  const gift = expect.objectContaining({ amount });
  const payment = expect.objectContaining({ price: amount });
  expect(donate).toHaveBeenCalledWith("/charity/donate", gift, payment);
});

test("a rejected donation can be repeated; an accepted one is a success even if local storage fails", async () => {
  await asyncStore.setItem(countKey, "4");
  await visit("AudioScreen");
  const request = { method: "POST", path: "/charity/donate" };
  const refusal = { status: 402, body: { error: "Not enough QMX" } as unknown as Json, request };
  donate.mockRejectedValueOnce(new ApiFailure(refusal));
  await fireEvent.press(button("multimedia.support.give"));
  expect(alert).toHaveBeenLastCalledWith({ title: t("common.error"), message: "Not enough QMX" });
  expect(isAsked()).toBe(true);

  jest.spyOn(asyncStore, "setItem").mockRejectedValueOnce(new Error("Storage is full"));
  donate.mockResolvedValueOnce({});
  await fireEvent.press(button("multimedia.support.give"));
  await settled();
  expect(alert).toHaveBeenLastCalledWith({
    title: t("multimedia.support.thankYou"),
    message: t("multimedia.support.thanks"),
  });
  expect(isAsked()).toBe(false);
  expect(await asyncStore.getItem(countKey)).toBe("0");
  expect(donate.mock.lastCall?.[1]).toEqual({
    projectId: 4,
    amount: 50,
    includeTips: false,
    karmaMessage: "Audio support",
    isAnonymous: false,
    wantsCertificate: false,
    sourceService: "multimedia",
    sourceTrigger: "support_prompt",
    sourceContext: '{"screen":"AudioScreen","feature":"multimedia_support_prompt"}',
    platformContributionEnabled: false,
  });
});
