import { NavigationRouteContext, useIsFocused } from "@react-navigation/native";
import { useTranslation } from "core/language/useTranslation";
import { type AnyScreen, replaceWith } from "core/navigation/open";
import { Button } from "core/ui/Button";
import { Empty } from "core/ui/states";
import { Look, useTheme } from "core/ui/useTheme";
import { type ReactNode, useContext, useEffect } from "react";
import { StyleSheet, useColorScheme, View } from "react-native";
import { useUser } from "./UserProvider";

interface Props {
  requireCompleteProfile?: boolean;
  children: ReactNode;
}

/**
 * Guards a screen: redirects guests to the log-in, and users without a complete profile to the profile form, if
 * required.
 */
export function ProtectedScreen({ requireCompleteProfile, children }: Props) {
  const { t } = useTranslation();
  const { user, isLoggedIn } = useUser();
  const isDarkMode = useColorScheme() === "dark";
  const mode = isDarkMode ? "dark" : "light";
  const { colors } = useTheme(mode);
  const isFocused = useIsFocused();
  const route = useContext(NavigationRouteContext);
  const needsProfile = isLoggedIn && requireCompleteProfile === true && user?.isProfileComplete !== true;
  const isClosed = !isLoggedIn || needsProfile;

  // Only while focused: otherwise the log-in would replace the screen above this one.
  useEffect(() => {
    if (!isClosed || !isFocused) return;
    const timer = setTimeout(goOn, 100, needsProfile, isDarkMode, route);
    return () => clearTimeout(timer);
  }, [isClosed, needsProfile, isFocused, isDarkMode, route]);

  if (!isClosed) return children;
  const section = needsProfile ? "app.profileFirst" : "app.logInFirst";
  return (
    <Look value={mode}>
      <View style={[styles.fill, { backgroundColor: colors.background }]}>
        <Empty title={t(`${section}.title`)} body={t(`${section}.body`)}>
          <Button title={t(`${section}.button`)} onPress={() => goOn(needsProfile, isDarkMode, route)} />
        </Empty>
      </View>
    </Look>
  );
}

/** After the profile form the user returns to the requested screen. */
function goOn(needsProfile: boolean, isDarkMode: boolean, wanted?: AnyScreen): void {
  const next = wanted && { name: wanted.name, params: wanted.params };
  if (needsProfile) replaceWith("Registration", { isDarkMode, phase: "profile", next });
  else replaceWith("Login");
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
