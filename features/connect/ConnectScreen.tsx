/*
 * Wraps core's Screen in a Look that fixes the light warm palette for everything inside it, and
 * gives it a header and a plain backdrop.
 */
import { useTranslation } from "core/language/useTranslation";
import { goBackOr } from "core/navigation/open";
import { Header } from "core/ui/Header";
import { Screen } from "core/ui/Screen";
import { Look } from "core/ui/useTheme";
import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";

export const warm = {
  background: "#FFF7ED",
  surface: "#FFFFFF",
  surfaceElevated: "#FFFFFF",
  border: "#FED7AA",
  textPrimary: "#431407",
  textSecondary: "#96583D",
  accent: "#C2410C",
  accentSoft: "#FFEDD5",
  focusRing: "#C2410C",
};

/** Screen of the volunteering area. Always uses its own warm light theme, in dark mode too. */
export function ConnectScreen({ name, ...props }: ComponentProps<typeof Screen>) {
  const { t } = useTranslation();
  // The caller's props are spread last, so a passed `header` or `backdrop` replaces the default.
  // `name` was taken out before and reaches only the header.
  return (
    <Look value={{ mode: "light", role: "devotee", colors: warm }}>
      <Screen
        header={<Header name={name ?? t("services.titles.connect")} onBack={() => goBackOr("Portal")} />}
        backdrop={<View style={styles.ground} />}
        {...props}
      />
    </Look>
  );
}

const styles = StyleSheet.create({ ground: { flex: 1, backgroundColor: warm.background } });
