import { DarkTheme, DefaultTheme, NavigationContainer } from "@react-navigation/native";
import { useCrashReports } from "core/crashReports/useCrashReports";
import { SplashScreen } from "core/frame/SplashScreen";
import { languageChosen } from "core/language/i18n";
import { PageLanguage } from "core/language/languageOf";
import { useTranslation } from "core/language/useTranslation";
import { navigationRef } from "core/navigation/open";
import { loadScreen } from "core/navigation/screens";
import { useRouteName } from "core/navigation/useRouteName";
import { NetworkStatusBanner } from "core/network/NetworkStatusBanner";
import { useUser } from "core/session/UserProvider";
import { useSetting } from "core/settings/useSetting";
import { DialogHost } from "core/ui/DialogHost";
import { useTheme } from "core/ui/useTheme";
import { startedAt } from "platform/startedAt";
import { useEffect, useState } from "react";
import { StatusBar, StyleSheet, View } from "react-native";
import { useAddresses } from "./addresses";
import { GlobalGestureHandler } from "./GlobalGestureHandler";
import { LazyMemberProviders } from "./members/LazyMemberProviders";
import { type RouteName, routes } from "./routes";
import { ScreenStack } from "./ScreenStack";
import { AndroidUpdatePrompt } from "./updates/AndroidUpdatePrompt";
import { useAndroidUpdate } from "./updates/useAndroidUpdate";

const splashTime = 1500;

export function AppContent() {
  const { user, isLoggedIn } = useUser();
  const { language } = useTranslation();
  const { dark, colors } = useTheme();
  const isSettingsLoaded = useSetting("isSettingsLoaded");
  const routeName = useRouteName();
  const hasLanguage = useLanguageChosen();
  const hasSplashPassed = useSplashTime();
  const isReady = isSettingsLoaded && hasLanguage;
  const isSplashOver = isReady && hasSplashPassed;
  const { containerProps, canRenderEarly } = useAddresses(isLoggedIn);

  useCrashReports(user?.ID);
  useFirstScreen(isLoggedIn);
  const update = useAndroidUpdate(isSplashOver, isLoggedIn);

  // On the web, animations are paused while the splash is shown, so the first screen can be rendered beneath it
  // already.
  const isDrawn = isSplashOver || (isReady && canRenderEarly);
  const stock = dark ? DarkTheme : DefaultTheme;
  // Visible behind the status bar. Only dark screens have a background of their own.
  const ownBackground = routes[routeName as RouteName]?.background;
  const background = ownBackground ?? colors.background;
  const content = (
    <View style={[styles.fill, { backgroundColor: background }]}>
      <GlobalGestureHandler>
        <NavigationContainer
          ref={navigationRef}
          {...containerProps}
          theme={{ ...stock, colors: { ...stock.colors, background: "transparent" } }}
          documentTitle={{ enabled: false }}
        >
          <StatusBar barStyle={dark || ownBackground ? "light-content" : "dark-content"} />
          <NetworkStatusBanner currentRouteName={routeName}>
            <ScreenStack />
          </NetworkStatusBanner>
        </NavigationContainer>
      </GlobalGestureHandler>
      <AndroidUpdatePrompt {...update} />
      <DialogHost />
    </View>
  );
  return (
    <PageLanguage value={language}>
      {isDrawn ? content : null}
      {isSplashOver ? null : <SplashScreen />}
      <LazyMemberProviders hasStarted={isSplashOver && routeName !== undefined} />
    </PageLanguage>
  );
}

/** Keeps the splash visible for a minimum time, counted from the start of the app. */
function useSplashTime(): boolean {
  // On a slow device the time may be over already; a timer would fire only after the log-in was rendered.
  const [hasPassed, setPassed] = useState(() => Date.now() >= startedAt + splashTime);
  useEffect(() => {
    // The clock may have been set back since the start.
    const rest = Math.min(startedAt + splashTime - Date.now(), splashTime);
    const timer = setTimeout(setPassed, rest, true);
    return () => clearTimeout(timer);
  }, []);
  return hasPassed;
}

function useLanguageChosen(): boolean {
  const [isChosen, setChosen] = useState(false);
  useEffect(() => {
    void languageChosen.then(() => setChosen(true));
  }, []);
  return isChosen;
}

/** Preloads the portal's code while the splash or the log-in is shown. The log-in is part of the main bundle. */
function useFirstScreen(isLoggedIn: boolean): void {
  useEffect(() => {
    // If this fails, the screen itself offers to retry.
    if (isLoggedIn) loadScreen(routes.Portal).catch(() => {});
  }, [isLoggedIn]);
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
