import { renderHook } from "@testing-library/react-native";
import { useSettings } from "core/settings/SettingsProvider";
import { usePortalBackground } from "./usePortalBackground";

jest.mock("core/settings/SettingsProvider");

const removeWallpaperSlide = jest.fn();
const setPortalBackground = jest.fn();

async function show(settings: object) {
  const usual = {
    theme: { background: "#FAF7F0" },
    screenVisualStyle: "classic",
    portalBackgroundType: "image",
    wallpaperSlides: ["first.jpg", "second.jpg"],
    removeWallpaperSlide,
    setPortalBackground,
  };
  jest.mocked(useSettings).mockReturnValue({ ...usual, ...settings } as never);
  return (await renderHook(usePortalBackground)).result.current;
}

test("only the classic style shows the person's own background", async () => {
  const own = { portalBackground: "own.jpg", activeWallpaper: "own.jpg" };
  expect(await show(own)).toMatchObject({ type: "image", background: "own.jpg" });
  expect(await show({ ...own, screenVisualStyle: "saffron" })).toMatchObject({ type: "gradient" });
});

test("a broken slide is taken out once, and a broken picture gives way to the first slide", async () => {
  const { onBackgroundLoadError } = await show({ portalBackground: "own.jpg", isSlideshowEnabled: false });
  for (const address of ["second.jpg", "second.jpg", "own.jpg", "another.jpg"])
    onBackgroundLoadError?.(address);
  expect(removeWallpaperSlide.mock.calls).toEqual([["second.jpg"]]);
  expect(setPortalBackground.mock.calls).toEqual([["first.jpg", "image"]]);
});
