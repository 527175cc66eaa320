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

/** Loads the person's settings and keeps them at work: slides pass, a phone that can't keep up is spared. */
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
      settings.change(firstBackgrounds); // the next person sees nothing of this one
    };
  }, [userId]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each mode is measured afresh
  useEffect(() => (isSettingsLoaded ? watchRenderDrift() : undefined), [isSettingsLoaded, performanceMode]);

  useSlideshow(useSetting("portal"), portalBackground.showNextSlide);
  useSlideshow(useSetting("chat"), chatBackground.showNextSlide);

  const isDarkMode = (themeMode === "system" ? deviceMode : themeMode) === "dark";
  return <DarkModeContext value={isDarkMode}>{children}</DarkModeContext>;
}

/** Whether the app is dark, by the person's choice or the phone's. Screens ask `useTheme`, which knows what they stand on. */
export const useDarkMode = (): boolean => useContext(DarkModeContext) ?? false;

/** All settings at once, with every way to change them. Screens read the few that they need with `useSetting`. */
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
    /** Never for now: the list comes with the app. */
    loadingModels: false,

    /** The fixed background; while the slideshow is on, `activeWallpaper` is shown instead. */
    portalBackground: portal.value,
    portalBackgroundType: shownPortal.type,
    activeWallpaper: shownPortal.value,
    isSlideshowEnabled: portal.isSlideshowOn,
    wallpaperSlides: portal.slides,
    currentSlideIndex: portal.slide,
    slideshowInterval: portal.interval,

    /** What is shown, slide or fixed background. */
    chatBackground: shownChat.value,
    chatBackgroundType: shownChat.type,
    activeChatWallpaper: shownChat.value,
    chatSlideshowEnabled: chat.isSlideshowOn,
    chatWallpaperSlides: chat.slides,
    chatSlideshowInterval: chat.interval,
  };
}
