/*
 * Feeds pushes and taps into the notification service and checks what comes out: the list, the
 * call handler, the stored queue, the log and the screens opened. The list's adder and the call
 * handler are module state of the service, so they are set anew before each test. The background
 * tests also depend on the user in fast storage, which decides whether a push is kept.
 */
import { changeLanguage, textsReady } from "core/language/i18n";
import { log } from "core/log";
import { navigationRef, open } from "core/navigation/open";
import { fastStoreSetString } from "core/storage/fastStore";
import { subscribeSupportUpdates } from "core/support/supportUpdates";
import { asyncStore } from "platform/asyncStore";
import type { Notice } from "./notificationList";
import { notificationService, setIncomingCallPushHandler, setNotificationAdder } from "./notificationService";
import type { PushPayload } from "./push";

jest.mock("core/navigation/open", () => ({
  open: jest.fn(),
  navigationRef: { isReady: jest.fn(), getRootState: () => ({ routeNames: ["Wallet", "CallScreen"] }) },
}));

const { onMessageReceived, handleBackgroundMessage, handleNotificationAction } = notificationService;
const showCall = jest.fn();
let list: Notice[];

beforeAll(() => textsReady().then(() => changeLanguage("ru")));
beforeEach(() => {
  jest.clearAllMocks();
  list = [];
  setNotificationAdder((notice) => list.push(notice));
  setIncomingCallPushHandler(showCall);
  // clearAllMocks forgets calls but keeps return values, so a false left by an earlier test has to
  // be overwritten here.
  jest.mocked(navigationRef.isReady).mockReturnValue(true);
  jest.spyOn(log, "info").mockReturnValue();
  jest.spyOn(log, "failure").mockReturnValue();
});

test.each<[string, PushPayload, Partial<Notice>]>([
  ["nothing", {}, { type: "general", title: "Уведомление", body: "" }],
  [
    "a published video",
    { data: { type: "video_circle_publish_result", status: "SUCCESS" } },
    { title: "Видео опубликовано", body: "Ваш кружок опубликован и появился в ленте." },
  ],
  [
    "a video that failed, in the sender's words",
    { notification: { title: "Ой" }, data: { type: "video_circle_publish_result" } },
    { title: "Ой", body: "Видео не опубликовано, попробуйте еще раз." },
  ],
])("a push with %s is listed with a text", (_, push, notice) => {
  onMessageReceived(push);
  // Matching against an array also checks its length, so one push must add exactly one notice.
  expect(list).toMatchObject([notice]);
});

test("a call rings and is listed; the support screens are told about their ticket", () => {
  const tickets = jest.fn();
  subscribeSupportUpdates(tickets);
  onMessageReceived({ data: { type: "voip_call", senderId: "7" } });
  onMessageReceived({ data: { type: "support_update", params: '{"conversationId":12}' } });
  // The handler gets the data as received, and false because the call comes from a live push, not
  // from the app's list.
  expect(showCall.mock.calls).toEqual([[{ type: "voip_call", senderId: "7" }, false]]);
  expect(tickets.mock.calls).toEqual([[{ conversationId: 12, source: "push" }]]);
  expect(list).toHaveLength(2);
});

test("logs no texts of messages", () => {
  const data = { type: "new_message", senderId: "7", senderName: "Anna", params: '{"text":"secret"}' };
  onMessageReceived({ notification: { title: "Anna", body: "secret" }, data });
  const said = JSON.stringify(jest.mocked(log.info).mock.calls);
  // describeForLog keeps `type`, `screen` and names ending in `Id`, so senderName and the whole of
  // params stay out.
  expect(said).toContain("new_message");
  expect(said).not.toMatch(/Anna|secret/);
});

describe("in the background", () => {
  const name = "pending_notifications@17";
  const readTitles = async () =>
    JSON.parse((await asyncStore.getItem(name)) ?? "[]").map(({ title }: Notice) => title);
  beforeEach(() => asyncStore.removeItem(name));

  test("stores pushes that arrive together, for the signed-in user", async () => {
    fastStoreSetString("user", '{"ID":17}');
    // Broken JSON makes the stored value's reader throw; the new pushes must still be kept, as if
    // the list had been empty.
    await asyncStore.setItem(name, "[{");
    const titles = ["a", "b", undefined];
    // Started together, so each update has to build on the result of the one before; otherwise the
    // last write would drop the other pushes.
    await Promise.all(titles.map((title) => handleBackgroundMessage({ notification: { title } })));
    expect(await readTitles()).toEqual(["a", "b", "Уведомление"]);
  });

  test("drops pushes when signed out, and survives a locked storage", async () => {
    fastStoreSetString("user", "null");
    await handleBackgroundMessage({ notification: { title: "a" } });
    fastStoreSetString("user", '{"ID":17}');
    // The failed read rejects inside handleBackgroundMessage, which logs it and still resolves;
    // push "b" is lost.
    jest.mocked(asyncStore.getItem).mockRejectedValueOnce(new Error("locked"));
    await handleBackgroundMessage({ notification: { title: "b" } });
    expect(await readTitles()).toEqual([]);
  });
});

test("a tap opens only screens that exist, once navigation is ready", () => {
  handleNotificationAction({ screen: "Wallet", type: "new_message" });
  handleNotificationAction({ screen: "ScreenOfTomorrow" });
  handleNotificationAction(null);
  jest.mocked(navigationRef.isReady).mockReturnValue(false);
  handleNotificationAction({ type: "wallet_bonus" });
  // Only the first tap gets through: the second names an unknown screen, the third has no data,
  // and the last finds navigation not ready.
  expect(jest.mocked(open).mock.calls).toEqual([["Wallet", {}]]);
});

test("passes a tapped call to the call handler, or opens its screen without one", () => {
  // The data is spread over params: uuid comes from params, but the outer senderId "7" wins over
  // the inner 1.
  const call = { type: "voip_call", screen: "Wallet", senderId: "7", params: '{"senderId":1,"uuid":"x"}' };
  // The call handler is tried before navigation is checked, so a call gets through while no screen
  // can open yet.
  jest.mocked(navigationRef.isReady).mockReturnValue(false);
  handleNotificationAction(call, true);
  expect(showCall).toHaveBeenCalledWith({ ...call, uuid: "x" }, true);

  setIncomingCallPushHandler();
  jest.mocked(navigationRef.isReady).mockReturnValue(true);
  handleNotificationAction(call);
  const params = { isIncoming: true, callerName: "Входящий звонок", targetId: 7 };
  expect(jest.mocked(open).mock.calls).toEqual([["CallScreen", params]]);
});
