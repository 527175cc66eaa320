/*
 * Stacks the links to the legal documents, the account deletion, the version note and the logout.
 * Deletion and logout each run through `useAction` with a confirmation first, and their running
 * state marks their own button as busy. The wallet balance is read just to warn, before a
 * deletion, of what would be lost.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useAction } from "core/query/useAction";
import { useUser } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { useWallet } from "features/wallet";
import FileText from "lucide-react-native/icons/file-text";
import LogOut from "lucide-react-native/icons/log-out";
import ShieldCheck from "lucide-react-native/icons/shield-check";
import Trash2 from "lucide-react-native/icons/trash-2";
import UserX from "lucide-react-native/icons/user-x";
import { appVersion, buildNumber } from "platform/device";
import { Platform, StyleSheet, View } from "react-native";
import { TintedButton } from "./TintedButton";

export function LegalAndAccount() {
  // `language` goes along to the legal documents, so they are requested in the language the app is
  // shown in.
  const { t, language } = useTranslation();
  const { colors } = useTheme();
  const { logout, deleteAccount } = useUser();
  const { totalBalance } = useWallet();
  const { amount } = useFormat();
  // Empty while the balance is 0 or not known yet. The confirmation then filters it out, so its
  // message has no trailing space.
  const lost = totalBalance ? t("settings.deleteAccountBalance", { amount: amount(totalBalance) }) : "";
  const remove = useAction(deleteAccount, {
    // The question is put together when the button is pressed, from the latest render. With a
    // balance of 50 it is the general warning, a space, and the sentence that names the 50.
    confirm: () =>
      dialog.confirm({
        title: t("settings.deleteAccountTitle"),
        message: [t("settings.deleteAccountConfirm"), lost].filter(Boolean).join(" "),
        yes: t("settings.deleteAccountAction"),
        danger: true,
      }),
    // Unlike logout, deletion ends with a message, since nothing else here would tell the user
    // that it went through.
    onSuccess: () =>
      void dialog.alert({
        title: t("settings.deleteAccountDoneTitle"),
        message: t("settings.deleteAccountDoneMsg"),
      }),
  });
  const leave = useAction(logout, {
    confirm: () =>
      dialog.confirm({
        title: t("auth.logout"),
        message: t("auth.logoutConfirm"),
        yes: t("auth.logout"),
        danger: true,
      }),
  });
  // Without a build number, the label for browsers is used, which names the version alone.
  // Otherwise platform and build are added.
  const version = buildNumber
    ? t("settings.appScreen.versionLabel", { version: appVersion, platform: Platform.OS, build: buildNumber })
    : t("settings.appScreen.browserVersion", { version: appVersion });
  // The colours must be six-digit hex, as `TintedButton` appends an opacity to them. That goes for
  // the theme's `danger` too, which colours the logout button.
  return (
    <View style={styles.buttons}>
      <TintedButton
        color="#0EA5E9"
        icon={ShieldCheck}
        title={t("settings.privacyPolicy")}
        onPress={() => open("LegalDocument", { type: "privacy", language })}
      />
      <TintedButton
        color="#2563EB"
        icon={FileText}
        title={t("settings.termsOfUse")}
        onPress={() => open("LegalDocument", { type: "terms", language })}
      />
      <TintedButton
        color="#F59E0B"
        icon={UserX}
        title={t("settings.deleteAccountPolicy")}
        onPress={() => open("LegalDocument", { type: "account-deletion", language })}
      />
      <TintedButton
        color="#DC2626"
        icon={Trash2}
        title={t("settings.deleteAccountAction")}
        onPress={remove.run}
        busy={remove.isRunning}
      />
      <View style={styles.notes}>
        <Text kind="caption" tone="secondary" align="center">
          {t("settings.legalLanguageHint")}
        </Text>
        <Text kind="caption" tone="secondary" align="center">
          {version}
        </Text>
      </View>
      <TintedButton
        color={colors.danger}
        icon={LogOut}
        title={t("auth.logout")}
        onPress={leave.run}
        busy={leave.isRunning}
      />
    </View>
  );
}

const styles = StyleSheet.create({ buttons: { gap: 10 }, notes: { gap: 4, paddingVertical: 6 } });
