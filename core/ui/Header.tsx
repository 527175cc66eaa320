import { useCanGoBack } from "core/navigation/useCanGoBack";
import type { LucideIcon } from "lucide-react-native";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { BackButton } from "./BackButton";
import { HiddenTitle } from "./HiddenTitle";
import { MaxFontScale, Text } from "./Text";
import { useTheme } from "./useTheme";

interface Props {
  title?: string;
  /** Accessible name of the screen if the title says less: a product's name for the title "Market". */
  name?: string;
  /** Before the title. */
  icon?: LucideIcon;
  detail?: string;
  /** Replaces title and detail. */
  children?: ReactNode;
  /** Buttons on the right. */
  actions?: ReactNode;
  onBack?: () => void;
}

/** Header of a screen. Shows a back button if there is a screen below or `onBack` is given. */
export function Header({ title, name, icon: Icon, detail, children, actions, onBack }: Props) {
  const { inks } = useTheme();
  const isAboveOthers = useCanGoBack();
  const canGoBack = onBack !== undefined || isAboveOthers;
  return (
    <MaxFontScale value={1.2}>
      <View style={styles.header}>
        {name ? <HiddenTitle>{name}</HiddenTitle> : null}
        {canGoBack ? <BackButton onPress={onBack} /> : <View style={styles.edge} />}
        <View style={styles.middle}>
          {children ?? (
            <>
              <View style={styles.line}>
                {Icon ? <Icon size={22} color={inks.accent} /> : null}
                <Text kind="title" isTitle={!name} lines={2} style={styles.title}>
                  {title}
                </Text>
              </View>
              {detail ? (
                <Text kind="caption" tone="secondary" lines={2}>
                  {detail}
                </Text>
              ) : null}
            </>
          )}
        </View>
        {actions}
      </View>
    </MaxFontScale>
  );
}

const styles = StyleSheet.create({
  header: {
    minHeight: 56,
    flexDirection: "row",
    alignItems: "center",
    paddingHorizontal: 6,
    paddingVertical: 6,
    gap: 4,
  },
  edge: { width: 10 },
  middle: { flex: 1, justifyContent: "center" },
  line: { flexDirection: "row", alignItems: "center", gap: 8 },
  // Otherwise a long word overlaps the buttons in browsers.
  title: { flexShrink: 1, minWidth: 0, fontSize: 20, lineHeight: 26 },
});
