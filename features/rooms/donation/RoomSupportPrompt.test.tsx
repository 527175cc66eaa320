/*
 * Renders the donation prompt for user 7 in room 12 and drives it through its visible labels. The
 * config arrives through the spied get, a donation ends at the spied submit, and the code between
 * them runs for real, down to the answer in asyncStore. The store and the query client outlive a
 * single test, so both are emptied before each one.
 */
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
import { RoomSupportPrompt } from "./RoomSupportPrompt";

jest.mock("core/session/UserProvider", () => ({ useUser: () => ({}), useUserId: () => 7 }));

/**
 * Looks the text up at each call, because the texts are loaded only in beforeAll, after this line
 * has run.
 */
const t = (key: TextKey) => getTranslation().t(key);
const button = (key: TextKey) => screen.getByRole("button", { name: t(key) });
const field = () => screen.getByLabelText(t("chat.roomsSupportAmount"));
const isAsked = () => screen.queryByText(t("chat.roomsSupportTitle")) !== null;
const getConfig = jest.spyOn(apiClient, "get");
const donate = jest.spyOn(submitting, "submit");
const alert = jest.spyOn(dialog, "alert");
/**
 * Has to equal the key that useDuePrompt builds from the user id and the room id. Otherwise the
 * tests would clear and check an unrelated entry.
 */
const answerKey = "rooms_support_prompt:7:12";

/**
 * Fields in config override the defaults, so { defaultAmount: 0 } still has project 4 but suggests
 * no amount.
 */
async function openRoom(config: object = {}) {
  const data = { enabled: true, projectId: 4, defaultAmount: 50, ...config } as unknown as Json;
  getConfig.mockResolvedValue({ data, status: 200, headers: {} });
  const room = await render(<RoomSupportPrompt roomId="12" />, {
    wrapper: ({ children }) => <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>,
  });
  // Gives the reads of the config and of the stored answer time to finish, and act applies the
  // renders that follow.
  await act(() => new Promise((resolve) => setTimeout(resolve, 10)));
  return room;
}

beforeAll(textsReady);
beforeEach(async () => {
  jest.clearAllMocks();
  jest.spyOn(log, "failure").mockReturnValue();
  alert.mockResolvedValue();
  // Without this, a config cached by an earlier test could be used instead of the one given to
  // openRoom.
  queryClient.clear();
  await asyncStore.removeItem(answerKey);
});

test("thanks for a donation and doesn't ask again, and lets a failed one be retried", async () => {
  const room = await openRoom();
  await fireEvent.press(button("chat.roomsSupportConfirm"));
  expect(donate).not.toHaveBeenCalled(); // not before the switch is on

  await fireEvent.press(screen.getByRole("switch"));
  const request = { method: "POST", path: "/charity/donate" };
  const refusal = { status: 402, body: { error: "Not enough QMX" } as unknown as Json, request };
  donate.mockRejectedValueOnce(new ApiFailure(refusal));
  await fireEvent.press(button("chat.roomsSupportConfirm"));
  expect(alert).toHaveBeenLastCalledWith({ title: t("common.error"), message: "Not enough QMX" });
  // A refused donation doesn't count as an answer, so the card stays open and the same button can
  // be pressed again.
  expect(await asyncStore.getItem(answerKey)).toBeNull();

  donate.mockResolvedValueOnce({});
  await fireEvent.press(button("chat.roomsSupportConfirm"));
  // Index 1 is the second attempt, as the refused one is at index 0. The slice compares just the
  // path and the body.
  expect(donate.mock.calls[1]?.slice(0, 2)).toEqual([
    "/charity/donate",
    {
      projectId: 4,
      amount: 50,
      includeTips: false,
      karmaMessage: "Support the growth of the Rooms service",
      isAnonymous: false,
      wantsCertificate: false,
      sourceService: "rooms",
      sourceTrigger: "support_prompt",
      sourceRoomId: 12,
      sourceContext: '{"roomId":12,"screen":"RoomChat","feature":"rooms_support_prompt"}',
      platformContributionEnabled: false,
    },
  ]);
  expect(alert).toHaveBeenLastCalledWith({
    title: t("common.success"),
    message: t("chat.roomsSupportThanks"),
  });
  expect(isAsked()).toBe(false);

  // After a new mount with an empty query cache, the stored answer is what keeps the prompt away.
  await room.unmount();
  queryClient.clear();
  await openRoom();
  expect(isAsked()).toBe(false);
});

test("accepts only whole amounts, and none that wasn't shown", async () => {
  await openRoom({ defaultAmount: 0 });
  const shown = () => field().props.value;
  expect(shown()).toBe("20");
  // Digits of other scripts are accepted and shown as 13.
  await fireEvent.changeText(field(), "१३");
  expect(shown()).toBe("13");
  // The amount stops at 1 instead of going below it: 13, 8, 3, 1, then 6.
  for (const step of ["-5", "-5", "-5", "+5"]) await fireEvent.press(screen.getByText(step));
  expect(shown()).toBe("6");

  await fireEvent.press(screen.getByRole("switch"));
  // Each entry maps the typed text to what the field holds after its blur. An unreadable amount
  // stays for the user to correct, while an empty field gets the fallback of 20.
  for (const [typed, left] of Object.entries({ "12,50": "12,50", "": "20" })) {
    await fireEvent.changeText(field(), typed);
    await fireEvent.press(button("chat.roomsSupportConfirm"));
    expect(alert).toHaveBeenLastCalledWith({
      title: t("common.error"),
      message: t("chat.roomsSupportInvalidAmount"),
    });
    await fireEvent(field(), "blur");
    expect(shown()).toBe(left);
  }
  // One alert for each of the two entries, so the blur itself raises none.
  expect(alert).toHaveBeenCalledTimes(2);
  expect(donate).not.toHaveBeenCalled();
});

test("closes the prompt even if the answer can't be stored", async () => {
  jest.spyOn(asyncStore, "setItem").mockRejectedValueOnce(new Error("Full"));
  await openRoom();
  await fireEvent.press(button("chat.roomsSupportLater"));
  expect(isAsked()).toBe(false);
});

test("ignores a stored time that can't be read", async () => {
  // Parsing this text gives NaN, which is read as 0, the same as when nothing was ever stored.
  await asyncStore.setItem(answerKey, "yesterday");
  await openRoom();
  expect(isAsked()).toBe(true);
});
