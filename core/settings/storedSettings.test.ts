/*
 * Checks how stored texts are turned into settings, and that changes made with the setters can be
 * read back. `loadSettings` plays the part of a restart: it reads the storage afresh and leaves
 * the live settings alone, so a test can compare the two. The live settings aren't reset between
 * the tests, so each test sets the state it depends on.
 */
import { changeSession } from "core/session/session";
import type { User } from "core/session/user";
import { rememberFirstAccount } from "core/storage/firstAccount";
import { asyncStore } from "platform/asyncStore";
import { settingChanges } from "./changes";
import { loadSettings } from "./loadAndSave";
import { settings } from "./settings";
import { readSettings } from "./storedSettings";
import { getPresetUris, portalPictureUri } from "./wallpapers";

// Jest moves this call above the imports, which is necessary because `wallpapers` computes its
// addresses while it loads. An imported picture is an object with a `testUri` here, not a number.
jest.mock("platform/pictures", () => ({
  getPictureAddress: ({ testUri }: { testUri: string }) => `https://selvara.app/${testUri}`,
}));

const user = 7;
beforeEach(() => changeSession({ user: { ID: user } as User }));

/**
 * The result for an empty storage. The rows below list only what differs from it, so a row that
 * expects `first.portal` or `first.chat` shows a text being rejected.
 */
const first = readSettings(new Map());
const [fon1, fon2] = getPresetUris();

test.each([
  ["theme_mode", "purple", { themeMode: "system" }],
  ["assistant_type", "nanobanano", { assistantType: "suvrin2" }],
  ["portal_icon_style", "default", { portalIconStyle: "minimal" }],
  ["auto_magic_enabled", "undefined", { isAutoMagicEnabled: true }],
  ["auto_magic_enabled", "false", { isAutoMagicEnabled: false }],
  ["android_auto_degrade_v1", "yes", { runtimePerformanceState: { isAutoDegraded: false } }],
  ["portal_background", "undefined", { portal: first.portal }],
  ["chat_background_type", "video", { chat: first.chat }],
  ["wallpaper_slides", "[]", { portal: first.portal }],
  ["wallpaper_slides", "[null, 5]", { portal: first.portal }],
  ["slideshow_interval", '"60"', { portal: first.portal }],
  ["slideshow_interval", "0", { portal: first.portal }],
  ["slideshow_enabled", "{", { portal: first.portal }],
  // URLs of the built-in pictures in earlier versions, on each platform.
  [
    "chat_wallpaper_slides",
    JSON.stringify(["/assets/assets/fon_1.0f3a.jpg", "assets_fon_2", "file:///photos/7.jpg"]),
    { chat: { ...first.chat, slides: [fon1, fon2, "file:///photos/7.jpg"] } },
  ],
  // An app update changes the directory of the user's pictures, too.
  [
    "chat_background",
    "file:///app/before/wallpapers/17.jpg",
    { chat: { ...first.chat, value: "file:///mock/document/wallpapers/17.jpg" } },
  ],
  [
    "portal_background",
    "http://10.0.0.2:8081/assets/?unstable_path=.%2Fassets%2Fselvara_bg.jpg&platform=ios",
    { portal: { ...first.portal, value: portalPictureUri } },
  ],
])("%s stored as %s is read correctly", (key, text, expected) => {
  // Comparing all settings also shows that one bad text leaves the others untouched.
  expect(readSettings(new Map([[key, text]]))).toEqual({ ...first, ...expected });
});

test("changes are restored at the next start", async () => {
  await settingChanges.setThemeMode("dark");
  await settingChanges.toggleAutoMagic();
  await settingChanges.setPortalBackground("#fff|#000", "gradient");
  await settingChanges.setChatSlideshowEnabled(true);
  await settingChanges.setChatSlideshowInterval(60);
  // Both calls start before either has finished writing. A setter that read the slides after an
  // await could lose one of the two pictures.
  await Promise.all([
    settingChanges.addChatWallpaperSlide("a.jpg"),
    settingChanges.addChatWallpaperSlide("b.jpg"),
  ]);

  const { themeMode, isAutoMagicEnabled, portal, chat } = await loadSettings(user);
  expect([themeMode, isAutoMagicEnabled]).toEqual(["dark", false]);
  expect(portal).toMatchObject({ value: "#fff|#000", type: "gradient" });
  expect(chat).toMatchObject({
    isSlideshowOn: true,
    interval: 60,
    slides: [...getPresetUris(), "a.jpg", "b.jpg"],
  });
  // The first slide replaces the fixed background only until the app is closed.
  expect(settings.get().chat.value).toBe(fon1);
  expect(chat.value).toBe("#F2EFE6");
});

test("a removed picture isn't the portal's background after a restart", async () => {
  // The portal's slideshow is on by default, and while it is on no picture counts as fixed, so the
  // removal wouldn't replace the background.
  await settingChanges.setIsSlideshowEnabled(false);
  await settingChanges.setPortalBackground(fon1 ?? "", "image");
  await settingChanges.removeWallpaperSlide(fon1 ?? "");
  const { portal } = await loadSettings(user);
  // Without the first preset, the second one leads the list and therefore becomes the fixed
  // background.
  expect(portal).toMatchObject({ value: fon2, type: "image", slides: getPresetUris().slice(1) });
});

test("a photo stored without a user id by an earlier version belongs to the first account", async () => {
  await rememberFirstAccount(user);
  await asyncStore.setItem("chat_wallpaper_slides", '["own.jpg"]');
  // Another user gets the default slides, not the picture stored without an id.
  expect((await loadSettings(user + 1)).chat.slides).toEqual(getPresetUris());
  // Slides stored under the user's own id take precedence over those without one, so the ones
  // saved by an earlier test have to go first.
  await asyncStore.removeItem(`chat_wallpaper_slides@${user}`);
  expect((await loadSettings(user)).chat.slides).toEqual(["own.jpg"]);
});

test("uses the defaults if the storage can't be read", async () => {
  jest.spyOn(console, "warn").mockImplementation();
  // Rejects only the next call, which is the one for the device's keys, so the backgrounds aren't
  // even requested.
  jest.spyOn(asyncStore, "multiGet").mockRejectedValueOnce(new Error("disk"));
  expect(await loadSettings(user)).toEqual(first);
});
