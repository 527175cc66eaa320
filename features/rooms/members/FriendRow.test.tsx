/*
 * Tests the member actions through what a user sees: the buttons on a friend's row, the alerts
 * after a press and the text given to the clipboard. The components and their hooks are real,
 * while the API client, log, clipboard, alert and user are replaced. A test therefore sets the
 * server's answer on post before it presses a button.
 */
import { QueryClientProvider } from "@tanstack/react-query";
import { fireEvent, render, screen } from "@testing-library/react-native";
import { apiClient } from "core/api/apiClient";
import { ApiFailure } from "core/api/failure";
import { textsReady } from "core/language/i18n";
import { queryClient } from "core/query/queryClient";
import { dialog } from "core/ui/dialog";
import { copyText } from "platform/clipboard";
import type { ReactElement } from "react";
import type { RoomRole } from "../Room";
import { CopyLinkButton } from "./CopyLinkButton";
import { FriendRow } from "./FriendRow";

// Jest hoists these mocks above the imports, so the components load with them already in place.
// The user is 7 and the friend 4, so the two never coincide.
jest.mock("core/session/UserProvider", () => ({ useUser: () => ({}), useUserId: () => 7 }));
jest.mock("core/api/apiClient", () => ({ apiClient: { post: jest.fn() } }));
jest.mock("core/log", () => ({ log: { failure: jest.fn() } }));
jest.spyOn(dialog, "alert").mockResolvedValue();
jest.mock("platform/clipboard", () => ({ copyText: jest.fn() }));

const post = jest.mocked(apiClient.post);

// Clearing forgets earlier calls but keeps implementations, so the alert still resolves. The texts
// must be ready because the tests look for English labels.
beforeEach(async () => {
  jest.clearAllMocks();
  await textsReady();
});

const show = (element: ReactElement) =>
  render(element, {
    wrapper: ({ children }) => <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>,
  });

/**
 * Leaving out the role makes the friend a non-member.
 */
const showFriend = (myRole: RoomRole, role?: RoomRole) =>
  show(<FriendRow roomId="12" friend={{ ID: 4, karmicName: "Anna" }} role={role} myRole={myRole} />);

test.each<[RoomRole, RoomRole | undefined, string[]]>([
  ["owner", "admin", ["Remove"]],
  ["owner", "member", ["Make admin", "Remove"]],
  ["admin", "owner", []],
  ["admin", "admin", []],
  ["admin", "member", ["Remove"]],
  ["member", "member", []],
  ["member", undefined, ["Invite"]],
])("actions that the %s has for the %s", async (myRole, role, expected) => {
  await showFriend(myRole, role);
  // A member who can't be removed still has a disabled button, but its title is none of these
  // three, so the expected list is empty.
  const offered = ["Make admin", "Remove", "Invite"].filter((name) =>
    screen.queryByRole("button", { name: `${name}: Anna` }),
  );
  expect(offered).toEqual(expected);
});

test("inviting a member again shows no error", async () => {
  post.mockRejectedValueOnce(new ApiFailure({ status: 409, request: { method: "POST", path: "" } }));
  await showFriend("owner");
  // Finding the button without a name works because a non-member's row has just one, for inviting.
  await fireEvent.press(screen.getByRole("button"));
  expect(post).toHaveBeenCalledWith("/rooms/invite", { roomId: "12", userId: 4 }, expect.anything());
  expect(dialog.alert).toHaveBeenCalledWith({ title: "Info", message: "User is already a member" });
});

// In turn: a link is trimmed and preferred to the token, a blank link falls back on the trimmed
// token, and a blank token alone gives no link.
test.each([
  [{ inviteLink: " https://x.example/a ", inviteToken: "b" }, "https://x.example/a"],
  [{ inviteLink: " ", inviteToken: " b " }, "selvara://rooms/join/b"],
  [{ inviteToken: " " }, undefined],
])("from the response %j it copies the link %s", async (data, link) => {
  post.mockResolvedValueOnce({ data: data as never, status: 200, headers: {} });
  await show(<CopyLinkButton roomId={12} />);
  await fireEvent.press(screen.getByRole("button"));
  // The clipboard receives a promise rather than a string, so the check waits for it to resolve or
  // reject.
  const copied = jest.mocked(copyText).mock.lastCall?.[0];
  await (link ? expect(copied).resolves.toBe(link) : expect(copied).rejects.toThrow());
  const message = link ? "Invite link copied to clipboard" : "Invite link is unavailable";
  expect(dialog.alert).toHaveBeenCalledWith(expect.objectContaining({ message }));
});
