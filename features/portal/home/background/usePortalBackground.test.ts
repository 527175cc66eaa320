/*
 * Runs the hook against the real settings store, so the tests cover both the returned background
 * and the changes that load errors make to the settings.
 */
import { renderHook } from "@testing-library/react-native";
import { settings } from "core/settings/settings";
import { usePortalBackground } from "./usePortalBackground";

// An object without a user is enough for the code under test.
jest.mock("core/session/UserProvider", () => ({ useUser: () => ({}) }));

const own = {
  value: "own.jpg",
  type: "image",
  slides: ["first.jpg", "second.jpg"],
  isSlideshowOn: false,
} as const;

/**
 * Resets the portal's own values on each call, because the store is shared by the tests.
 */
async function show(screenVisualStyle: "classic" | "saffron") {
  settings.change({
    screenVisualStyle,
    portal: { ...settings.get().portal, ...own, slides: [...own.slides] },
  });
  return (await renderHook(usePortalBackground)).result.current;
}

test("only the classic style shows the user's own background", async () => {
  expect(await show("classic")).toMatchObject({ type: "image", background: "own.jpg" });
  expect(await show("saffron")).toMatchObject({ type: "gradient" });
});

test("removes a broken slide, and replaces a broken picture by the first remaining slide", async () => {
  const { onBackgroundLoadError } = await show("classic");
  // "another.jpg" is neither a slide nor the picture and changes nothing. "first.jpg" leaves the
  // slides, so "second.jpg" is the first one left when "own.jpg" fails.
  for (const address of ["another.jpg", "first.jpg", "own.jpg"]) onBackgroundLoadError?.(address);
  expect(settings.get().portal).toMatchObject({ value: "second.jpg", slides: ["second.jpg"] });
});
