import picture from "assets/services_banner_bg.jpg";
import { useTranslation } from "core/language/useTranslation";
import { goBackOr, type RouteName } from "core/navigation/open";
import { Card } from "core/ui/Card";
import { Header } from "core/ui/Header";
import { Screen } from "core/ui/Screen";
import { Text } from "core/ui/Text";
import { RoleGround } from "core/ui/useTheme";
import { Image } from "expo-image";
import ShieldAlert from "lucide-react-native/icons/shield-alert";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { LanguageSwitch } from "../LanguageSwitch";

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
    <RoleGround value={role}>
      <Screen
        header={<Header title={title} onBack={() => goBackOr(home)} actions={actions} />}
        backdrop={<Backdrop />}
        scroll
      >
        <LanguageSwitch />
        <VpnNotice />
        {children}
      </Screen>
    </RoleGround>
  );
}

function Backdrop() {
  return (
    <>
      <Image source={picture} style={StyleSheet.absoluteFill} contentFit="cover" alt="" />
      <View style={[StyleSheet.absoluteFill, styles.shade]} />
    </>
  );
}

function VpnNotice() {
  const { t } = useTranslation();
  return (
    <Card style={styles.notice}>
      <ShieldAlert size={22} color="#F4C542" />
      <View style={styles.words}>
        <Text kind="label">{t("registration.vpnNotice.title")}</Text>
        <Text kind="caption" tone="secondary">
          {t("registration.vpnNotice.body")}
        </Text>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  shade: { backgroundColor: "rgba(16, 10, 6, 0.72)" },
  notice: { flexDirection: "row", gap: 12, padding: 14 },
  words: { flex: 1, gap: 2 },
});
