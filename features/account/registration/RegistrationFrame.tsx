import picture from "assets/services_banner_bg.jpg";
import { goBackOr, type RouteName } from "core/navigation/open";
import { Header } from "core/ui/Header";
import { Screen } from "core/ui/Screen";
import { Look } from "core/ui/useTheme";
import { Image } from "expo-image";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { LanguageSwitch } from "../LanguageSwitch";
import { VpnNotice } from "../signIn/VpnNotice";

interface Props {
  title: string;
  /** Gives its colours. */
  role?: string;
  /** Where the way back leads when no other screen is open. */
  home: RouteName;
  actions?: ReactNode;
  children: ReactNode;
}

/** What both steps of the registration have around them. */
export function RegistrationFrame({ title, role = "user", home, actions, children }: Props) {
  return (
    <Look value={{ mode: "roleGround", role }}>
      <Screen
        header={<Header title={title} onBack={() => goBackOr(home)} actions={actions} />}
        backdrop={<Backdrop />}
        scroll
      >
        <LanguageSwitch />
        <VpnNotice section="registration" />
        {children}
      </Screen>
    </Look>
  );
}

function Backdrop() {
  return (
    <>
      <Image source={picture} style={[StyleSheet.absoluteFill, styles.picture]} contentFit="cover" alt="" />
      <View style={[StyleSheet.absoluteFill, styles.shade]} />
    </>
  );
}

const styles = StyleSheet.create({
  // Ends below the screen with its dark ground, which would cut an upright screen in two.
  picture: { bottom: "-12%" },
  shade: { backgroundColor: "rgba(16, 10, 6, 0.72)" },
});
