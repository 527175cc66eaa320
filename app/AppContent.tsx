import { DarkTheme, DefaultTheme, NavigationContainer } from "@react-navigation/native";
import { useCrashReports } from "core/crashReports/useCrashReports";
import { SplashScreen } from "core/frame/SplashScreen";
import { languageReady } from "core/language/i18n";
import { navigationRef, open } from "core/navigation/open";
import { loadScreen } from "core/navigation/screens";
import { NetworkStatusBanner } from "core/network/NetworkStatusBanner";
import { useUser } from "core/session/UserProvider";
import { useSettings } from "core/settings/SettingsProvider";
import { DialogHost } from "core/ui/DialogHost";
import { SettingsDrawer } from "features/chat";
import { NotificationManager } from "features/notifications";
import { startedAt } from "platform/startedAt";
import { useEffect, useState } from "react";
import { StatusBar, StyleSheet, View } from "react-native";
import { GlobalGestureHandler } from "./GlobalGestureHandler";
import { linking } from "./links";
import { type RouteName, routes } from "./routes";
import { ScreenStack } from "./ScreenStack";
import { AndroidUpdatePrompt } from "./updates/AndroidUpdatePrompt";
import { useAndroidUpdate } from "./updates/useAndroidUpdate";
import { useIncomingCalls } from "./useIncomingCalls";
import { usePendingInvite } from "./usePendingInvite";

const splashTime = 1500;

export function AppContent() {
  const { user, isLoggedIn } = useUser();
  const { theme, isDarkMode, isSettingsLoaded, isMenuOpen, setIsMenuOpen } = useSettings();
  const [routeName, setRouteName] = useState<string>();
  const isSplashOver = useSplashTime() && isSettingsLoaded;

  useCrashReports(user?.ID);
  useFirstScreen(isLoggedIn);
  const update = useAndroidUpdate(isSplashOver, isLoggedIn);
  usePendingInvite(isLoggedIn && routeName !== undefined);
  useIncomingCalls(isLoggedIn);

  if (!isSplashOver) return <SplashScreen />;

  const stock = isDarkMode ? DarkTheme : DefaultTheme;
  const followRoute = () => setRouteName(navigationRef.getCurrentRoute()?.name);
  // Seen behind the status bar. Only dark screens have a ground of their own.
  const ownGround = routes[routeName as RouteName]?.background;
  const ground = ownGround ?? theme.background;
  return (
    <View style={[styles.fill, { backgroundColor: ground }]}>
      <GlobalGestureHandler>
        <NavigationContainer
          ref={navigationRef}
          linking={linking}
          theme={{ ...stock, colors: { ...stock.colors, background: "transparent" } }}
          documentTitle={{ formatter: () => "Selvara" }}
          onReady={followRoute}
          onStateChange={followRoute}
        >
          <StatusBar barStyle={isDarkMode || ownGround ? "light-content" : "dark-content"} />
          <NotificationManager />
          <NetworkStatusBanner currentRouteName={routeName}>
            <ScreenStack />
          </NetworkStatusBanner>
        </NavigationContainer>
      </GlobalGestureHandler>
      <SettingsDrawer
        isVisible={isMenuOpen}
        onClose={() => setIsMenuOpen(false)}
        onNavigateToChat={() => open("Chat")}
      />
      <AndroidUpdatePrompt {...update} />
      <DialogHost />
    </View>
  );
}

/** The splash stays long enough to be seen, a slow start included, and until the texts of the first language are there. */
function useSplashTime(): boolean {
  const [hasPassed, setPassed] = useState(false);
  useEffect(() => {
    let isShown = true;
    const time = new Promise((resolve) => setTimeout(resolve, startedAt + splashTime - Date.now()));
    void Promise.all([time, languageReady]).then(() => isShown && setPassed(true));
    return () => {
      isShown = false;
    };
  }, []);
  return hasPassed;
}

/** Loads the code of the screen to come while the splash or the log-in is still seen. */
function useFirstScreen(isLoggedIn: boolean): void {
  useEffect(() => {
    // If that fails, the screen itself offers another try.
    loadScreen(isLoggedIn ? routes.Portal : routes.Login).catch(() => {});
  }, [isLoggedIn]);
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
