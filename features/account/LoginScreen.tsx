/*
 * Signs a person in with an email address and a password. The two fields live in local state until
 * the form is submitted; signIn then exchanges them for an answer, and login passes that answer to
 * the session. The language can be changed here as well, since the texts must be readable before
 * anyone has signed in. The screen stays in light mode whatever the theme.
 */
import logo from "assets/logo_tilak.png";
import { changeLanguage } from "core/language/i18n";
import { languages } from "core/language/languages";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useUser } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { Chip } from "core/ui/Chip";
import { dialog } from "core/ui/dialog";
import { Field } from "core/ui/Field";
import { Screen } from "core/ui/Screen";
import { Text } from "core/ui/Text";
import { FixedMode } from "core/ui/useTheme";
import Lock from "lucide-react-native/icons/lock";
import Mail from "lucide-react-native/icons/mail";
import { useState } from "react";
import { Image, StyleSheet, View } from "react-native";
import { signIn } from "./signIn";

/**
 * Short titles for the chips. They are looked up by code, so each language in the app's list needs
 * an entry here, or its chip has no title.
 */
const languageNames = { en: "EN", ru: "RU", hi: "हिंदी" };

export default function LoginScreen() {
  const { t, language } = useTranslation();
  const { login } = useUser();
  const [email, setEmail] = useState("");
  const [password, setPassword] = useState("");

  // Both the button and the keyboard's submit key on the password field run this action, and the
  // button shows when it is busy.
  const submit = useAction(async () => {
    // An email of spaces counts as empty, but a password of spaces doesn't, because spaces may
    // belong to a password. Nothing is sent to the server until both are filled in.
    if (!email.trim() || !password) {
      return dialog.alert({ title: t("common.error"), message: t("auth.loginScreen.errors.fillRequired") });
    }
    const answer = await signIn(email, password);
    // Reached only after signIn has succeeded, since a failure there throws and leaves the session
    // untouched. The whole answer is passed along with the user in it.
    await login(answer.user, answer);
  });

  return (
    <FixedMode value="light">
      <Screen variant="settings" scroll>
        <View style={styles.languages}>
          {languages.map((code) => (
            <Chip
              key={code}
              title={languageNames[code]}
              selected={code === language}
              onPress={() => void changeLanguage(code)}
            />
          ))}
        </View>
        <Image source={logo} style={styles.logo} alt="" />
        <Text kind="display" align="center">
          Selvara
        </Text>
        <Text tone="secondary" align="center">
          {t("auth.loginScreen.subtitle")}
        </Text>
        <Field
          icon={Mail}
          value={email}
          onChange={setEmail}
          placeholder={t("auth.emailPlaceholder")}
          keyboardType="email-address"
          autoComplete="email"
          autoCapitalize="none"
        />
        <Field
          icon={Lock}
          value={password}
          onChange={setPassword}
          placeholder={t("auth.passwordPlaceholder")}
          autoComplete="current-password"
          autoCapitalize="none"
          onSubmitEditing={submit.run}
          secret
        />
        <Button title={t("auth.loginScreen.loginButton")} onPress={submit.run} busy={submit.isRunning} />
      </Screen>
    </FixedMode>
  );
}

const styles = StyleSheet.create({
  languages: { flexDirection: "row", justifyContent: "flex-end", gap: 8 },
  logo: { width: 120, height: 120, alignSelf: "center" },
});
