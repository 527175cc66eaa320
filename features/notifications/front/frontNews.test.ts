/*
 * Checks when a notification counts as in sight, with the current route and the state of the app
 * mocked. The table pairs a route with the data of a push, and the last test takes a matching
 * route but puts the app in the background.
 */
import { navigationRef } from "core/navigation/open";
import { isAppActive } from "platform/appState";
import { isInSight } from "./frontNews";

jest.mock("core/navigation/open", () => ({
  navigationRef: { isReady: () => true, getCurrentRoute: jest.fn() },
}));
jest.mock("platform/appState", () => ({ isAppActive: jest.fn(() => true) }));

// Ids match across types, such as 7 in the route and "7" in the push. In the cafe row the names
// differ, but only `cafeId` is compared, as its key ends in "id".
test.each<[string, object, object, boolean]>([
  ["the conversation", { name: "Chat", params: { userId: 7 } }, { type: "new_message", senderId: "7" }, true],
  [
    "another conversation",
    { name: "Chat", params: { userId: 8 } },
    { type: "new_message", senderId: "7" },
    false,
  ],
  [
    "the board of a cafe with a new name",
    { name: "StaffOrderBoard", params: { cafeId: 3, cafeName: "Tulsi" } },
    { type: "cafe_order", screen: "StaffOrderBoard", params: '{"cafeId":3,"cafeName":"Lotus"}' },
    true,
  ],
  ["something else", { name: "Portal" }, { type: "news" }, false],
])("while the user looks at %s", (_, route, data, isSeen) => {
  jest.mocked(navigationRef.getCurrentRoute).mockReturnValue({ key: "", ...route } as never);
  expect(isInSight({ type: "", title: "", body: "", data: { ...data } })).toBe(isSeen);
});

test("nothing is in sight while the app is in the background", () => {
  jest
    .mocked(navigationRef.getCurrentRoute)
    .mockReturnValue({ key: "", name: "Chat", params: { userId: 7 } });
  // The route alone would match, so the result depends on this value.
  jest.mocked(isAppActive).mockReturnValue(false);
  expect(isInSight({ type: "", title: "", body: "", data: { type: "new_message", senderId: "7" } })).toBe(
    false,
  );
});
