import linkedPaths from "./linkedPaths.json";
import { linking } from "./links";

const { config, getStateFromPath, getActionFromState, getPathFromState, filter } = linking as Required<
  typeof linking
>;

test.each([
  ["/chat/12?name=Вера", "Chat", { userId: 12, name: "Вера" }, "/chat/12"],
  ["/chat/0", "Chat", {}, "/chat"],
  ["/chat/x", "Chat", {}, "/chat"],
  ["/chats", "ChatInbox", undefined, "/chats"],
  ["/rooms/join/a%2Fb", "RoomInviteEntry", { token: "a/b" }, "/rooms/join/a%2Fb"],
  ["/rooms/join", "RoomInviteEntry", undefined, "/rooms/join"],
  ["/profile/7", "ContactProfile", { userId: 7 }, "/profile/7"],
  ["/services/24", "ServiceDetail", { serviceId: 24 }, "/services/24"],
  ["/cafe/table/aB-3_x?from=table", "CafeTable", { code: "aB-3_x" }, "/cafe/table/aB-3_x"],
  ["/portal/wallet", "Portal", { initialTab: "wallet" }, "/portal/wallet"],
  [
    "/register/LOTUS?password=secret",
    "Registration",
    { inviteCode: "LOTUS", password: "secret" },
    "/register/LOTUS",
  ],
  ["/support/conversation/15", "SupportConversation", { conversationId: 15 }, "/support/conversation/15"],
  ["/support/ticket", "SupportTicketForm", undefined, "/support/ticket"],
])("%s opens %s with %j and is written as %s", (path, name, params, written) => {
  const route = getStateFromPath(path, config)?.routes.at(-1);
  expect(route).toMatchObject(params ? { name, params } : { name });
  expect(route).not.toHaveProperty("path"); // it would be shown in the address bar as it came
  const state = { routes: [{ name: "Portal" }, { name, params: route?.params }, { name: "AppSettings" }] };
  expect(getPathFromState(state, config)).toBe(written);
});

test("the native projects know every path that has a screen", () => {
  const paths = Object.values(config.screens as unknown as Record<string, { path: string }>);
  expect(new Set(linkedPaths)).toEqual(new Set(paths.map(({ path }) => path.split("/")[0])));
});

test("an unknown address opens no screen", () => {
  expect(getStateFromPath("/nowhere", config)).toBeUndefined();
});

test("a linked screen opens above the start screen", () => {
  const open = (path: string) => getStateFromPath(path, config)?.routes.map(({ name }) => name);
  expect(open("/support")).toEqual(["Portal", "Login", "SupportHome"]);
  expect(open("/login")).toEqual(["Portal", "Login"]);
  // This screen leads to the log-in itself, which must not be in the stack twice.
  expect(open("/rooms/join/abc")).toEqual(["Portal", "RoomInviteEntry"]);
});

test("a link that arrives later opens its screen, or returns to it", () => {
  const state = getStateFromPath("/chat/12", config);
  const payload = { name: "Chat", params: { userId: 12 }, pop: true };
  expect(state && getActionFromState(state, config)).toMatchObject({ type: "NAVIGATE", payload });
});

test.each([
  ["selvara://auth/telegram/callback?state=1", false],
  ["selvara://auth/vk/callback#access_token=1", false],
  ["https://api.selvara.example/auth/vk/callback?code=1", false],
  ["selvara://chat/12", true],
])("whether the navigator handles %s: %s", (address, isSeen) => {
  expect(filter(address)).toBe(isSeen);
});
