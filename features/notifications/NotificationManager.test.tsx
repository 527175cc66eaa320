/*
 * Tests NotificationManager by calling it inside `renderHook`, with the session, the notification
 * list and the realtime connection replaced by mocks. Variables of this module play the current
 * user and the panel; the helpers returned by `start` change them and render again, since nothing
 * else would make the component notice. The service spies decide the answers, and the query client
 * is the app's shared one, so it is emptied after each test.
 */
import { QueryClientProvider } from "@tanstack/react-query";
import { act, renderHook, waitFor } from "@testing-library/react-native";
import { textsReady } from "core/language/i18n";
import { queryClient } from "core/query/queryClient";
import { friendRequestService } from "features/friends";
import type { PropsWithChildren } from "react";
import { NotificationManager } from "./NotificationManager";
import type { Notice } from "./notificationList";
import { notificationService } from "./notificationService";
import { pendingNotifications } from "./pendingNotifications";

/**
 * Jest moves the `jest.mock` calls to the top of the module and lets their factories use outer
 * variables only if the names begin with "mock".
 */
let mockUserId: number | undefined;
/**
 * Not reset between tests, so a test that shows the panel has to hide it again.
 */
let mockPanel = false;
const mockAdd = jest.fn();
const mockMarkAnswered = jest.fn();
/**
 * Holds the real callbacks, so that a test can act as the connection and announce that it has
 * opened.
 */
const mockOpenListeners = new Set<() => void>();
const mockLive = {
  addOpenListener: (listener: () => void) => {
    mockOpenListeners.add(listener);
    return () => mockOpenListeners.delete(listener);
  },
};
jest.mock("core/session/UserProvider", () => ({ useUserId: () => mockUserId }));
jest.mock("./NotificationProvider", () => ({
  useNotifications: () => ({
    addNotification: mockAdd,
    markAnswered: mockMarkAnswered,
    isPanelVisible: mockPanel,
  }),
}));
jest.mock("core/realtime", () => ({ useWebSocket: () => mockLive }));

const getRequests = jest.spyOn(friendRequestService, "getIncomingRequests");
const askPermission = jest.spyOn(notificationService, "requestUserPermission");
const getToken = jest.spyOn(notificationService, "getFcmToken").mockResolvedValue("token");
const stop = jest.fn();
const listen = jest.spyOn(notificationService, "setupListeners").mockReturnValue(stop);

const titles = () => mockAdd.mock.calls.map(([notice]: [Notice]) => notice.title);

const wrapper = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
);

/**
 * The default user 17 is also the one whose pending notifications the first test stores.
 */
async function start({ userId = 17 }: { userId?: number } = {}) {
  mockUserId = userId;
  const { rerender } = await renderHook(() => NotificationManager(), { wrapper });
  return {
    async signOut() {
      mockUserId = undefined;
      await rerender({});
    },
    async showPanel(isVisible: boolean) {
      mockPanel = isVisible;
      await rerender({});
    },
  };
}

// The tests compare English texts, which have to be loaded first.
beforeAll(textsReady);
beforeEach(() => {
  // Forgets the calls but keeps the implementations, so answers that a test has changed are set
  // again below.
  jest.clearAllMocks();
  getRequests.mockResolvedValue([]);
  askPermission.mockResolvedValue(true);
});

afterEach(() => queryClient.clear());

test("moves notifications that arrived in the background into the list, the oldest on top", async () => {
  // The index serves as the time of arrival: "a" gets 0, "b" 1 and "c" 2.
  const pending = ["a", "b", "c"].map((title, receivedAt) => {
    return { type: "general", title, body: "", data: {}, receivedAt };
  });
  await pendingNotifications(17).set(pending);
  await start();
  // "a" is added last, which puts the oldest on top.
  await waitFor(() => expect(titles()).toEqual(["c", "b", "a"]));
  expect(mockAdd).toHaveBeenCalledWith({ type: "general", title: "a", body: "", data: {} });
  // The store must be empty afterwards, or the same notifications would be added again at the next
  // start.
  expect(await pendingNotifications(17).get()).toEqual([]);
});

test("friend requests stay unread until they are answered, on any device", async () => {
  // The blank sender name leads to "Someone" in the expected body.
  const request = {
    id: 12,
    senderId: 7,
    senderName: " ",
    avatarUrl: "",
    city: "",
    country: "",
    createdAt: "",
  };
  const { showPanel } = await start();
  // Waits for the first, empty answer, so that the request can only come from the read that
  // opening the panel causes.
  await waitFor(() => expect(mockMarkAnswered).toHaveBeenLastCalledWith([]));
  getRequests.mockResolvedValue([request]);
  await showPanel(true);
  await waitFor(() => expect(mockMarkAnswered).toHaveBeenLastCalledWith([12]));
  expect(mockAdd).toHaveBeenCalledWith({
    type: "friend_request",
    title: "New friend request",
    body: "Someone wants to add you as a friend",
    data: { type: "friend_request", requestId: 12, senderId: 7, senderName: " ", screen: "FriendRequests" },
  });
  await showPanel(false);

  getRequests.mockResolvedValue([]);
  await act(async () => {
    for (const open of mockOpenListeners) open();
  });
  await waitFor(() => expect(mockMarkAnswered).toHaveBeenLastCalledWith([]));
  // One read each for the start, the opened panel and the opened connection. Hiding the panel adds
  // none.
  expect(getRequests).toHaveBeenCalledTimes(3);
});

test("listens for pushes without the permission to show them, until the sign-out", async () => {
  askPermission.mockResolvedValue(false);
  const { signOut } = await start();
  await waitFor(() => expect(listen).toHaveBeenCalledTimes(1));
  // Without the permission no token is requested, although the listeners are set up.
  expect(getToken).not.toHaveBeenCalled();
  await signOut();
  expect(stop).toHaveBeenCalledTimes(1);
});

test("stops listening if the user signs out during the permission dialog", async () => {
  let answer = (_: boolean) => {};
  // The promise runs its callback at once, so `answer` already resolves the dialog when the
  // component asks.
  askPermission.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  const { signOut } = await start();
  await signOut();
  await act(async () => answer(true));
  expect(getToken).toHaveBeenCalledTimes(1);
  // The late answer still leads to a token request, but the sign-out has to be noticed before
  // listeners are set up, as nobody would stop them.
  expect(listen).not.toHaveBeenCalled();
});
