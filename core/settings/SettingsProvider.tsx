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

export type SettingsState = ReturnType<typeof describe> & typeof settingChanges;

const SettingsContext = createContext<SettingsState | null>(null);
const DarkModeContext = createContext(false);

export function SettingsProvider({ children }: PropsWithChildren) {
  const userId = useUserId();
  const current = useSyncExternalStore(settings.subscribe, settings.get, settings.get);
  const { themeMode, performanceMode, isSettingsLoaded, portal, chat } = current;
  const deviceMode = useColorScheme();
  const isDarkMode = (themeMode === "system" ? deviceMode : themeMode) === "dark";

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

  useSlideshow(portal, portalBackground.showNextSlide);
  useSlideshow(chat, chatBackground.showNextSlide);

  const state: SettingsState = { ...describe(current, isDarkMode), ...settingChanges };
  return (
    <DarkModeContext value={isDarkMode}>
      <SettingsContext value={state}>{children}</SettingsContext>
    </DarkModeContext>
  );
}

export function useSettings(): SettingsState {
  const state = useContext(SettingsContext);
  if (!state) throw new Error("useSettings must be used within a SettingsProvider");
  return state;
}

/** For the many small pieces of every screen: they would be drawn again with each slide if they read all settings. */
export function useDarkMode(): boolean {
  return useContext(DarkModeContext);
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
