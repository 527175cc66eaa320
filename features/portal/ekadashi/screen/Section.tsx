/*
 * Card with a title row that shows or hides its content. Closed content is unmounted, so state
 * inside the children is lost on closing, while values held by the caller survive.
 */
import { Card } from "core/ui/Card";
import { Row } from "core/ui/Row";
import type { LucideIcon } from "lucide-react-native";
import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";

interface Props {
  title: string;
  icon: LucideIcon;
  children: ReactNode;
}

/** Collapsible section. */
export function Section({ title, icon, children }: Props) {
  // Each section keeps its own state, so several can be open at once.
  const [isOpen, setOpen] = useState(false);
  return (
    <Card style={styles.card}>
      <Row icon={icon} title={title} expanded={isOpen} onPress={() => setOpen(!isOpen)} />
      {isOpen ? <View style={styles.content}>{children}</View> : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 24, paddingVertical: 4 },
  content: { gap: 12, paddingBottom: 12 },
});
