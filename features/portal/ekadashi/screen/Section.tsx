import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import ChevronDown from "lucide-react-native/icons/chevron-down";
import ChevronRight from "lucide-react-native/icons/chevron-right";
import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";

interface Props {
  title: string;
  icon: LucideIcon;
  children: ReactNode;
}

/** Opens and closes with its title. */
export function Section({ title, icon: Icon, children }: Props) {
  const { colors, inks } = useTheme();
  const [isOpen, setOpen] = useState(false);
  const Chevron = isOpen ? ChevronDown : ChevronRight;
  return (
    <Card style={styles.card}>
      <Touchable expanded={isOpen} onPress={() => setOpen(!isOpen)} style={styles.title}>
        <Icon size={20} color={inks.accent} />
        <Text kind="heading" style={styles.text}>
          {title}
        </Text>
        <Chevron size={20} color={colors.textSecondary} />
      </Touchable>
      {isOpen ? <View style={styles.content}>{children}</View> : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 24, paddingVertical: 6 },
  title: { minHeight: 48, flexDirection: "row", alignItems: "center", gap: 10 },
  text: { flex: 1 },
  content: { gap: 12, paddingBottom: 10 },
});
