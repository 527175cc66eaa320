/*
 * Opens the invitation screen signed in or out, with different tokens, and checks three results:
 * where it leads, what it sends and which token stays stored. The requests and the navigation are
 * mocked, while invites.ts runs for real against asyncStore.
 */
import { act, render } from "@testing-library/react-native";
import { apiClient } from "core/api/apiClient";
import { ApiFailure } from "core/api/failure";
import { textsReady } from "core/language/i18n";
import { replaceScreen, startAbove } from "core/navigation/open";
import { dialog } from "core/ui/dialog";
import { asyncStore } from "platform/asyncStore";
import { PENDING_ROOM_INVITE_TOKEN_KEY } from "./invites";
import RoomInviteEntryScreen from "./RoomInviteEntryScreen";

/**
 * Jest moves the mock factories above the imports and lets them use outer variables only if their
 * names start with "mock". The value is read at each render, so enter can set it.
 */
let mockIsLoggedIn: boolean;
jest.mock("core/session/UserProvider", () => ({ useUser: () => ({ isLoggedIn: mockIsLoggedIn }) }));
jest.mock("core/api/apiClient", () => ({ apiClient: { post: jest.fn() } }));
jest.mock("core/log", () => ({ log: { failure: jest.fn() } }));
jest.spyOn(dialog, "alert").mockResolvedValue();
jest.mock("core/navigation/open", () => ({
  navigationRef: { getRootState: () => ({ routes: [{ name: "RoomInviteEntry" }] }) },
  replaceScreen: jest.fn(),
  startAbove: jest.fn(),
}));

const post = jest.mocked(apiClient.post);
const answer = (data: object) => ({ data: data as never, status: 200, headers: {} });
/**
 * Builds the failure that a rejected request throws, with the server's text where the screen looks
 * for a message.
 */
const refuse = (status: number, error: string) =>
  new ApiFailure({ status, body: { error } as never, request: { method: "POST", path: "" } });
const readKept = () => asyncStore.getItem(PENDING_ROOM_INVITE_TOKEN_KEY);

// The older token tells the outcomes apart: it stays if nothing was touched, turns into "lotus" if
// replaced, and reads as null if removed.
beforeEach(async () => {
  jest.clearAllMocks();
  await textsReady();
  await asyncStore.setItem(PENDING_ROOM_INVITE_TOKEN_KEY, "older");
});

async function enter(isLoggedIn: boolean, token?: string) {
  mockIsLoggedIn = isLoggedIn;
  await render(<RoomInviteEntryScreen token={token} />);
  // Lets the promises started by the screen's effect settle before the checks.
  await act(async () => {});
}

// A blank token counts as none, so it doesn't overwrite the stored one. A real token is trimmed
// before it is stored.
test.each([
  [false, undefined, "Login", "older"], // every start and every sign-out pass through here
  [true, "  ", "RoomsHome", "older"],
  [false, " lotus ", "Login", "lotus"],
])("signed in: %s, the token %j leads to %s and stores %j", async (isLoggedIn, token, next, kept) => {
  await enter(isLoggedIn, token);
  expect(jest.mocked(replaceScreen).mock.calls).toEqual([[undefined, { name: next }]]);
  expect(await readKept()).toBe(kept);
  expect(post).not.toHaveBeenCalled();
});

// The id "12" becomes the number 12, and a blank name is replaced by the default. With the id 0
// there is no room to open, so the list follows without an alert.
test.each([
  [
    { roomId: "12", roomName: " " },
    { roomId: 12, roomName: "Room" },
  ],
  [{ roomId: 0, roomName: "Кухня" }, undefined],
])("the response %j opens %j", async (data, room) => {
  post.mockResolvedValueOnce(answer(data));
  await enter(true, " lotus ");
  expect(post).toHaveBeenCalledWith("/rooms/join-by-token", { token: "lotus" }, expect.anything());
  expect(await readKept()).toBeNull();
  expect(dialog.alert).not.toHaveBeenCalled();
  if (room) expect(startAbove).toHaveBeenCalledWith("RoomsHome", "RoomChat", room);
  else expect(replaceScreen).toHaveBeenCalledWith(undefined, { name: "RoomsHome" });
});

// Joining removes the stored token before the request, so null is the normal result of a failure.
// Only the 401 puts the token back, for use after the next log-in.
test.each([
  ["shows the server's message", refuse(404, " Комнаты больше нет "), "Комнаты больше нет", null],
  ["shows the default message", refuse(500, " "), "Failed to join via invite link", null],
  ["waits for the next log-in", refuse(401, "Войдите снова"), "Войдите снова", "lotus"],
])("an invitation that fails %s", async (_, failure, message, kept) => {
  post.mockRejectedValueOnce(failure);
  await enter(true, "lotus");
  expect(dialog.alert).toHaveBeenCalledWith(expect.objectContaining({ message }));
  expect(replaceScreen).toHaveBeenCalledWith(undefined, { name: "RoomsHome" });
  expect(await readKept()).toBe(kept);
});
