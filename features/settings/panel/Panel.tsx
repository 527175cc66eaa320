/*
 * Draws a card whose header row shows or hides its content. Which panels are open is one stored
 * record shared by all panels, and each panel reads and flips only the entry under its own name.
 * Closing unmounts the children, so state kept inside them is lost.
 */
import { useStoredValue } from "core/query/useStoredValue";
import { Card } from "core/ui/Card";
import { createMotions, MovingView } from "core/ui/motion";
import { Row } from "core/ui/Row";
import { useTheme } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { openPanels, type PanelName } from "./openPanels";

interface Props {
  name: PanelName;
  icon: LucideIcon;
  title: string;
  detail: string;
  /** Mounted only while the panel is open. */
  children: ReactNode;
}

/** Collapsible section of the settings. */
export function Panel({ name, icon, title, detail, children }: Props) {
  // The initial record stands in while there is no value yet, so panels[name] can be read from the
  // first render on.
  const [panels = openPanels.initial, change] = useStoredValue(openPanels);
  const { colors } = useTheme();
  const isOpen = panels[name];
  // Works from the record passed in, not from the rendered one, and copies the other entries,
  // since writing one panel alone would drop the rest.
  const toggle = () => void change((all) => ({ ...all, [name]: !all[name] }));
  return (
    <Card style={styles.panel}>
      <Row icon={icon} title={title} detail={detail} expanded={isOpen} onPress={toggle} />
      {isOpen ? (
        <MovingView style={[styles.content, motions.appear, { borderColor: colors.border }]}>
          {children}
        </MovingView>
      ) : null}
    </Card>
  );
}

const motions = createMotions({
  appear: {
    from: { opacity: 0, transform: [{ translateY: -8 }] },
    to: { opacity: 1, transform: [{ translateY: 0 }] },
    duration: 180,
  },
});

const styles = StyleSheet.create({
  panel: { paddingVertical: 8 },
  content: { gap: 20, paddingVertical: 12, borderTopWidth: 1 },
});
