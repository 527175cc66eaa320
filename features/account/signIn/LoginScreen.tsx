/*
 * Lays out the page where a guest signs in and connects its controls to three hooks: for email and
 * password, for a developer's account and for other providers. The hooks own the running state and
 * this page only reads it. The first two together make the buttons busy or disabled, while the
 * third decides whether a progress overlay or the VK modal lies above the page. No handler here
 * navigates after a successful sign-in.
 */
import { APP_ENV } from "core/api/config";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Button } from "core/ui/Button";
import { FormField, type TextInput } from "core/ui/FormField";
import { HiddenTitle } from "core/ui/HiddenTitle";
import { createMotions, MovingView } from "core/ui/motion";
import { Screen } from "core/ui/Screen";
import { Text } from "core/ui/Text";
import { Look, useTheme } from "core/ui/useTheme";
import Lock from "lucide-react-native/icons/lock";
import Mail from "lucide-react-native/icons/mail";
import { fetchSharedCode } from "platform/lazyCode";
import { useEffect, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { LanguageSwitch } from "../LanguageSwitch";
import { offeredProviders } from "../social/offeredProviders";
import { Backdrop } from "./Backdrop";
import { LinkLine } from "./LinkLine";
import { ProgressOverlay } from "./ProgressOverlay";
import { SocialButtons } from "./SocialButtons";
import { useDeveloperLogin } from "./useDeveloperLogin";
import { useEmailSignIn } from "./useEmailSignIn";
import { useSocialSignIn } from "./useSocialSignIn";
import { VKAuthModal } from "./VKAuthModal";
import { VpnNotice } from "./VpnNotice";
import { Welcome } from "./Welcome";

/** Log-in screen. The rest of the app opens as soon as the session has a user. */
export default function LoginScreen() {
  // FrontDoor has to be a component of its own, as its useTheme call must run inside Look. Called
  // in LoginScreen itself, the hook would sit outside Look and couldn't get the light colours from
  // it.
  return (
    // Always in light mode, as guests haven't chosen a theme yet.
    <Look value="light">
      <FrontDoor />
    </Look>
  );
}

function FrontDoor() {
  const { t } = useTranslation();
  const { colors, brand } = useTheme();
  // Lets the "next" key of the email field move the focus to the password.
  const passwordField = useRef<TextInput>(null);
  // Both fields share this hook's form object, and the keyboard's "go" key and the log-in button
  // share its submit.
  const emailSignIn = useEmailSignIn();
  const developer = useDeveloperLogin();
  // `provider` is the one whose response is pending. `vkSheet` is set while VK's page is to be
  // shown in the app, and brings the address of that page and the two ways out of it, close and
  // finish.
  const social = useSocialSignIn();
  // An attempt with another provider is left out on purpose: its page may never respond, and the
  // guest must still be able to log in by email then.
  const isSubmitting = emailSignIn.isRunning || developer.isRunning;

  // The empty dependency list starts the timer once per mount. The cleanup matters when the screen
  // closes within that second, as the fetch would otherwise still start.
  useEffect(() => {
    const timer = setTimeout(fetchSharedCode, 1000); // after the pictures and fonts of this screen
    return () => clearTimeout(timer);
  }, []);

  // The overlay and the modal are siblings of Screen, not children, so they don't scroll with the
  // form, and they come after it to be drawn on top. Their conditions exclude each other: as soon
  // as `vkSheet` is set, the overlay gives way to the modal.
  return (
    <View style={styles.fill}>
      <Screen backdrop={<Backdrop />} scroll>
        <HiddenTitle>{t("auth.loginScreen.title")}</HiddenTitle>
        <MovingView style={[styles.content, motions.enter]}>
          <Welcome />
          <View
            style={[
              styles.card,
              brand.shadows.medium,
              { backgroundColor: brand.colors.glass, borderColor: brand.colors.glassBorder },
            ]}
          >
            <VpnNotice />
            <FormField
              form={emailSignIn.form}
              name="email"
              icon={Mail}
              placeholder={t("auth.emailPlaceholder")}
              keyboardType="email-address"
              autoComplete="username"
              autoCapitalize="none"
              returnKeyType="next"
              onSubmitEditing={() => passwordField.current?.focus()}
            />
            <FormField
              form={emailSignIn.form}
              name="password"
              ref={passwordField}
              icon={Lock}
              placeholder={t("auth.passwordPlaceholder")}
              autoComplete="current-password"
              autoCapitalize="none"
              returnKeyType="go"
              onSubmitEditing={emailSignIn.submit}
              secret
            />
            <Button
              title={t("auth.loginScreen.loginButton")}
              onPress={emailSignIn.submit}
              busy={isSubmitting}
            />
            {offeredProviders.length > 0 ? (
              <>
                <View style={styles.or}>
                  <View style={[styles.line, { backgroundColor: colors.border }]} />
                  <Text kind="caption" tone="secondary">
                    {t("auth.loginScreen.orContinueWith")}
                  </Text>
                  <View style={[styles.line, { backgroundColor: colors.border }]} />
                </View>
                <SocialButtons
                  running={social.provider}
                  disabled={isSubmitting}
                  onPress={social.signInWith}
                />
              </>
            ) : null}
            {APP_ENV === "production" ? null : (
              <Button
                kind="secondary"
                title={t("auth.devLogin")}
                onPress={developer.run}
                disabled={isSubmitting}
              />
            )}
          </View>
          <View>
            <LinkLine
              question={t("auth.loginScreen.createAccountPrefix")}
              answer={t("auth.loginScreen.createAccountCta")}
              onPress={() => open("Registration", { isDarkMode: false, phase: "initial" })}
            />
            <LinkLine
              question={t("auth.loginScreen.supportPrompt")}
              answer={t("auth.loginScreen.supportCta")}
              onPress={() => open("SupportHome", { entryPoint: "login" })}
            />
          </View>
        </MovingView>
        <View style={styles.languages}>
          <LanguageSwitch />
        </View>
      </Screen>
      {social.provider && !social.vkSheet ? <ProgressOverlay provider={social.provider} /> : null}
      {social.vkSheet ? (
        <VKAuthModal
          authorizeUrl={social.vkSheet.page}
          onClose={social.vkSheet.close}
          onComplete={social.vkSheet.finish}
        />
      ) : null}
    </View>
  );
}

/**
 * The content fades in while rising 20 points to its final place.
 */
const motions = createMotions({
  enter: {
    from: { opacity: 0, transform: [{ translateY: 20 }] },
    to: { opacity: 1, transform: [{ translateY: 0 }] },
    duration: 800,
  },
});

/**
 * `languages` is positioned absolutely, so the switch takes no room from the form. `content` stops
 * growing at 420: in a space 800 wide it leaves 190 on either side. The two `line` views share
 * whatever width the words between them leave.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  languages: { position: "absolute", top: 8, right: 12 },
  content: { width: "100%", maxWidth: 420, alignSelf: "center", gap: 16 },
  card: { borderRadius: 28, borderWidth: 1, padding: 16, gap: 12 },
  or: { flexDirection: "row", alignItems: "center", gap: 12 },
  line: { flex: 1, height: 1 },
});
