import { changeLanguage } from "core/language/i18n";
import { type Language, languageNames, languages } from "core/language/languages";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useAction } from "core/query/useAction";
import { useUser } from "core/session/UserProvider";
import { useSettings } from "core/settings/SettingsProvider";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { dialog } from "core/ui/dialog";
import { RadioGroup } from "core/ui/RadioGroup";
import { Row } from "core/ui/Row";
import { Screen } from "core/ui/Screen";
import { showFailure } from "core/ui/showFailure";
import FileText from "lucide-react-native/icons/file-text";
import Gift from "lucide-react-native/icons/gift";
import KeyRound from "lucide-react-native/icons/key-round";
import LogOut from "lucide-react-native/icons/log-out";
import ShieldCheck from "lucide-react-native/icons/shield-check";
import UserRound from "lucide-react-native/icons/user-round";
import Wallet from "lucide-react-native/icons/wallet";
import { StyleSheet } from "react-native";

const themeModes = ["system", "light", "dark"] as const;

export default function AppSettingsScreen() {
  const { t, language } = useTranslation();
  const { themeMode, setThemeMode } = useSettings();
  const { logout } = useUser();
  // No action: another language can be chosen while one is still being loaded.
  const speak = (code: Language) => void changeLanguage(code).catch((error) => showFailure(error));
  const leave = useAction(logout, {
    confirm: () =>
      dialog.confirm({
        title: t("auth.logout"),
        message: t("auth.logoutConfirm"),
        yes: t("auth.logout"),
        danger: true,
      }),
  });
  return (
    <Screen title={t("settings.title")} variant="settings" scroll>
      <Card style={styles.choices}>
        <RadioGroup
          label={t("settings.language")}
          value={language}
          options={languages}
          titleOf={(code) => languageNames[code]}
          onChange={speak}
        />
        <RadioGroup
          label={t("settings.appScreen.appearance.themeSectionTitle")}
          value={themeMode}
          options={themeModes}
          titleOf={(mode) => t(`settings.theme.${mode}`)}
          onChange={setThemeMode}
        />
      </Card>
      <Card>
        <Row
          icon={UserRound}
          title={t("profile.editProfile")}
          detail={t("profile.editProfileDesc")}
          onPress={() => open("EditProfile")}
        />
        <Row
          icon={KeyRound}
          title={t("settings.appScreen.quickAccess.authTitle")}
          detail={t("settings.appScreen.quickAccess.authDescription")}
          onPress={() => open("LinkedAccounts")}
        />
        <Row icon={Wallet} title={t("wallet.title")} onPress={() => open("Wallet")} />
        <Row
          icon={Gift}
          title={t("settings.appScreen.quickAccess.inviteTitle")}
          detail={t("settings.appScreen.quickAccess.inviteDescription")}
          onPress={() => open("InviteFriends")}
        />
      </Card>
      <Card>
        <Row
          icon={ShieldCheck}
          title={t("settings.privacyPolicy")}
          onPress={() => open("LegalDocument", { type: "privacy", language })}
        />
        <Row
          icon={FileText}
          title={t("settings.termsOfUse")}
          onPress={() => open("LegalDocument", { type: "terms", language })}
        />
      </Card>
      <Button
        kind="secondary"
        icon={LogOut}
        title={t("auth.logout")}
        onPress={leave.run}
        busy={leave.isRunning}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({ choices: { gap: 16 } });
