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
  /** Sets the colours. */
  role?: string;
  /** Screen to go back to if no other is open. */
  home: RouteName;
  actions?: ReactNode;
  children: ReactNode;
}

/** Layout for both steps of the registration. */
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
  // Extends below the screen, as its dark lower edge would cut a portrait screen in two.
  picture: { bottom: "-12%" },
  shade: { backgroundColor: "rgba(16, 10, 6, 0.72)" },
});
