import { useIsFocused } from "@react-navigation/native";
import { useTranslation } from "core/language/useTranslation";
import { replaceWith } from "core/navigation/open";
import { COLORS } from "core/theme/colors";
import { Button } from "core/ui/Button";
import { Empty } from "core/ui/states";
import { FixedMode } from "core/ui/useTheme";
import { type ReactNode, useEffect } from "react";
import { StyleSheet, useColorScheme, View } from "react-native";
import { useUser } from "./UserProvider";

interface Props {
  requireCompleteProfile?: boolean;
  children: ReactNode;
}

/** Lets in who is signed in and, where asked, has a complete profile. Others soon find themselves where they can see to it. */
export function ProtectedScreen({ requireCompleteProfile, children }: Props) {
  const { t } = useTranslation();
  const { user, isLoggedIn } = useUser();
  const isDarkMode = useColorScheme() === "dark";
  const isFocused = useIsFocused();
  const needsProfile = isLoggedIn && requireCompleteProfile === true && user?.isProfileComplete !== true;
  const isClosed = !isLoggedIn || needsProfile;

  // A covered screen waits until it is seen again: it would put the log-in in place of the screen above it.
  useEffect(() => {
    if (!isClosed || !isFocused) return;
    const timer = setTimeout(goOn, 100, needsProfile, isDarkMode);
    return () => clearTimeout(timer);
  }, [isClosed, needsProfile, isFocused, isDarkMode]);

  if (!isClosed) return children;
  const mode = isDarkMode ? "dark" : "light";
  const section = needsProfile ? "app.profileFirst" : "app.logInFirst";
  return (
    <FixedMode value={mode}>
      <View style={[styles.fill, { backgroundColor: COLORS[mode].background }]}>
        <Empty title={t(`${section}.title`)} body={t(`${section}.body`)}>
          <Button title={t(`${section}.button`)} onPress={() => goOn(needsProfile, isDarkMode)} />
        </Empty>
      </View>
    </FixedMode>
  );
}

function goOn(needsProfile: boolean, isDarkMode: boolean): void {
  if (needsProfile) replaceWith("Registration", { isDarkMode, phase: "profile" });
  else replaceWith("Login");
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
