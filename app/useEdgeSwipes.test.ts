/*
 * Calls the swipe handler with a start and an end position and checks its result, the navigation
 * and the menu setting. Navigation and the user are mocked, while the settings and the open layers
 * are the real ones.
 */
import { renderHook } from "@testing-library/react-native";
import { open } from "core/navigation/open";
import { openLayers } from "core/navigation/openLayers";
import { useUser } from "core/session/UserProvider";
import { settings } from "core/settings/settings";
import { Dimensions } from "react-native";
import { useEdgeSwipes } from "./useEdgeSwipes";

jest.mock("core/navigation/open");
jest.mock("core/session/UserProvider");

const member = { isLoggedIn: true, isMenuOpen: false };
const guest = { isLoggedIn: false, isMenuOpen: false };

// The numbers are where the swipe starts and ends. Both limits are exclusive: 30 to 90 covers 60
// and counts, 30 to 80 covers exactly 50 and doesn't, and a start at 50 is already outside the
// left zone. In a window 800 wide, the right zone begins above 750.
test.each([
  ["from the left edge", member, 30, 90, "portal"],
  ["from the left edge, signed out", guest, 30, 90, undefined],
  ["beside the left edge", member, 50, 120, undefined],
  ["too short", member, 30, 80, undefined],
  ["from the right edge", guest, 780, 720, "menu"],
  ["from the right edge, with the menu open", { ...member, isMenuOpen: true }, 780, 720, undefined],
  ["at the right edge from before a rotation", member, 380, 320, undefined],
])("a swipe %s", async (_, { isLoggedIn, isMenuOpen }, from, to, opened) => {
  jest.mocked(open).mockClear();
  jest.mocked(useUser).mockReturnValue({ isLoggedIn } as ReturnType<typeof useUser>);
  settings.change({ isMenuOpen });
  // The window is 400 wide at the render and 800 at the swipe. A handler that kept the first width
  // would take 380 for the right edge, as it is above 350.
  const window = jest.spyOn(Dimensions, "get").mockReturnValue({ width: 400 } as never);
  const { result } = await renderHook(useEdgeSwipes);
  window.mockReturnValue({ width: 800 } as never);

  expect(result.current(from, to)).toBe(opened !== undefined);
  // Only the portal is opened by navigation; the menu is a setting, checked below.
  expect(jest.mocked(open).mock.calls).toEqual(
    opened === "portal" ? [["Portal", { resetToGridAt: expect.any(Number) }]] : [],
  );
  expect(settings.get().isMenuOpen).toBe(isMenuOpen || opened === "menu");
});

test("edge swipes do nothing while a layer covers the screen", async () => {
  jest.mocked(useUser).mockReturnValue({ isLoggedIn: true } as ReturnType<typeof useUser>);
  const { result } = await renderHook(useEdgeSwipes);
  // The same handler is used before and after the layer closes, so it has to count the layers at
  // each swipe.
  const close = openLayers.add({ close: () => {}, staysOnEscape: false });
  expect(result.current(30, 90)).toBe(false);
  close();
  expect(result.current(30, 90)).toBe(true);
});
