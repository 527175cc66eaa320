/*
 * Renders one button per offered provider, side by side, and reports the tapped one to the parent.
 * The parent owns the state of the attempt: it passes the pending provider back as `running`, from
 * which each button works out whether it is busy and whether it is closed.
 */
import { useTranslation } from "core/language/useTranslation";
import type { AuthProvider } from "core/session/user";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { offeredProviders } from "../social/offeredProviders";
import { ProviderSign } from "./ProviderSign";

interface Props {
  /** The provider whose response is pending. */
  running?: AuthProvider;
  /**
   * Closes every button, whichever provider is running.
   */
  disabled: boolean;
  onPress: (provider: AuthProvider) => void;
}

/** Buttons to sign in with another provider. */
export function SocialButtons({ running, disabled, onPress }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  // An attempt at Google runs until its page responds, which may never happen. The other two run only briefly, so they
  // needn't block Google.
  const isClosed = (provider: AuthProvider) =>
    disabled || (provider === "google" ? running === "google" : running !== undefined);
  // With `running` at "google", only the Google button is closed and the others can still be
  // tapped. With another provider running, all of them are closed, Google included.
  return (
    <View style={styles.buttons}>
      {offeredProviders.map((provider) => {
        // Also serves as the label of the button, which therefore keeps its name while the spinner
        // replaces the visible text.
        const name = t(`auth.loginScreen.social.${provider}`);
        return (
          <Touchable
            key={provider}
            label={name}
            onPress={() => onPress(provider)}
            busy={running === provider}
            disabled={isClosed(provider)}
            style={[styles.button, { backgroundColor: colors.surfaceElevated, borderColor: colors.border }]}
          >
            <ProviderSign provider={provider} size={22} />
            {running === provider ? (
              <ActivityIndicator size="small" color={colors.focusRing} />
            ) : (
              <Text kind="caption" lines={1} style={styles.name}>
                {name}
              </Text>
            )}
          </Touchable>
        );
      })}
    </View>
  );
}

/**
 * Equal `flex` gives the buttons the same width, and the fixed height keeps the row from jumping
 * when a text gives way to the spinner.
 */
const styles = StyleSheet.create({
  buttons: { flexDirection: "row", gap: 10 },
  button: {
    flex: 1,
    height: 64,
    borderRadius: 18,
    borderWidth: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: 4,
  },
  name: { fontWeight: "600" },
});
