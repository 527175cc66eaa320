import { useUserId } from "core/session/UserProvider";
import { COLORS } from "core/theme/colors";
import { ZovadDarkTheme, ZovadLightTheme } from "core/theme/screenThemes";
import { createContext, type PropsWithChildren, useContext, useEffect, useSyncExternalStore } from "react";
import { useColorScheme } from "react-native";
import { watchRenderDrift } from "./autoDegrade";
import { type Background, getShown } from "./backgrounds";
import { chatBackground, portalBackground, settingChanges } from "./changes";
import { loadSettings } from "./loadAndSave";
import { models } from "./models";
import { type Settings, settings } from "./settings";
import { startSlideshow } from "./slideshow";
import { firstBackgrounds } from "./storedSettings";
import { useSetting } from "./useSetting";

export type SettingsState = ReturnType<typeof describe> & typeof settingChanges;

const DarkModeContext = createContext<boolean | undefined>(undefined);

/** Loads the user's settings, runs the slideshows, and reduces the effects on slow phones. */
export function SettingsProvider({ children }: PropsWithChildren) {
  const userId = useUserId();
  const isSettingsLoaded = useSetting("isSettingsLoaded");
  const performanceMode = useSetting("performanceMode");
  const themeMode = useSetting("themeMode");
  const deviceMode = useColorScheme();

  useEffect(() => {
    let isHere = true;
    void loadSettings(userId).then((stored) => {
      if (isHere) settings.change({ ...stored, isSettingsLoaded: true });
    });
    if (userId) settingChanges.fetchModels();
    return () => {
      isHere = false;
      settings.change(firstBackgrounds); // don't show this user's pictures to the next one
    };
  }, [userId]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: measures again in each mode
  useEffect(() => (isSettingsLoaded ? watchRenderDrift() : undefined), [isSettingsLoaded, performanceMode]);

  useSlideshow(useSetting("portal"), portalBackground.showNextSlide);
  useSlideshow(useSetting("chat"), chatBackground.showNextSlide);

  const isDarkMode = (themeMode === "system" ? deviceMode : themeMode) === "dark";
  return <DarkModeContext value={isDarkMode}>{children}</DarkModeContext>;
}

/**
 * Whether the app is in dark mode, chosen by the user or the device. Screens use `useTheme`, which also considers their
 * background.
 */
export const useDarkMode = (): boolean => useContext(DarkModeContext) ?? false;

/** All settings and their setters. Components that need only a few use `useSetting`. */
export function useSettings(): SettingsState {
  const isDarkMode = useContext(DarkModeContext);
  if (isDarkMode === undefined) throw new Error("useSettings must be used within a SettingsProvider");
  const current = useSyncExternalStore(settings.subscribe, settings.get, settings.get);
  return { ...describe(current, isDarkMode), ...settingChanges };
}

function useSlideshow({ isSlideshowOn, slides, interval }: Background, showNext: () => void) {
  useEffect(() => {
    if (isSlideshowOn && slides.length > 1) return startSlideshow(interval, showNext);
  }, [isSlideshowOn, slides, interval, showNext]);
}

function describe({ portal, chat, ...rest }: Settings, isDarkMode: boolean) {
  const shownPortal = getShown(portal);
  const shownChat = getShown(chat);
  return {
    ...rest,
    isDarkMode,
    theme: isDarkMode ? COLORS.dark : COLORS.light,
    vTheme: isDarkMode ? ZovadDarkTheme : ZovadLightTheme,
    models,
    /** Always false, as the list is built in. */
    loadingModels: false,

    /** The fixed background. During a slideshow `activeWallpaper` is shown instead. */
    portalBackground: portal.value,
    portalBackgroundType: shownPortal.type,
    activeWallpaper: shownPortal.value,
    isSlideshowEnabled: portal.isSlideshowOn,
    wallpaperSlides: portal.slides,
    currentSlideIndex: portal.slide,
    slideshowInterval: portal.interval,

    /** The visible background: the current slide, or the fixed one. */
    chatBackground: shownChat.value,
    chatBackgroundType: shownChat.type,
    activeChatWallpaper: shownChat.value,
    chatSlideshowEnabled: chat.isSlideshowOn,
    chatWallpaperSlides: chat.slides,
    chatSlideshowInterval: chat.interval,
  };
}
