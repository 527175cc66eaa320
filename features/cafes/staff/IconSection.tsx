/*
 * Puts form fields in a card under a row with an icon and a title, and spaces the row and the
 * fields evenly.
 */
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";

interface Props {
  /**
   * The component itself, not an element, so that the section sets size and color. It is renamed
   * to Icon because JSX takes lowercase tags for built-in ones.
   */
  icon: LucideIcon;
  title: string;
  children: ReactNode;
}

/** A group of fields with an icon and a title. */
export function IconSection({ icon: Icon, title, children }: Props) {
  const { inks } = useTheme();
  return (
    <Card style={styles.card}>
      <View style={styles.top}>
        <Icon size={20} color={inks.accent} />
        <Text kind="heading" style={styles.title}>
          {title}
        </Text>
      </View>
      {children}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  top: { flexDirection: "row", alignItems: "center", gap: 10 },
  title: { flex: 1 },
});
