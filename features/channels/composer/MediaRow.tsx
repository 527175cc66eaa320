/*
 * Lays out attachments in a row below a heading with an action button, and draws each one as a
 * card that can be removed. The row and the card hold no data: the caller passes the cards as
 * children and changes its own list when a callback fires. Photos and circles share both parts.
 */
import { SideBySide } from "core/ui/SideBySide";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import X from "lucide-react-native/icons/x";
import type { ReactNode } from "react";
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";

interface RowProps {
  title: string;
  /** Shown while nothing is attached. */
  hint: string;
  icon: LucideIcon;
  action: string;
  onAction: () => void;
  /**
   * Replaces the icon with a spinner and is passed on to the button.
   */
  busy?: boolean;
  /**
   * Has to be an array, since its length decides between the cards and the hint.
   */
  children: ReactNode[];
}

/** Horizontal row of attachments with an "add" button. */
export function MediaRow({ title, hint, icon: Icon, action, onAction, busy, children }: RowProps) {
  const { inks } = useTheme();
  // The button's label joins action and title, so rows with the same action can be told apart.
  return (
    <View style={styles.section}>
      <View style={styles.top}>
        <Text kind="label" style={styles.title}>
          {title}
        </Text>
        <Touchable label={`${action}: ${title}`} onPress={onAction} busy={busy} style={styles.action}>
          {busy ? (
            <ActivityIndicator size="small" color={inks.accent} />
          ) : (
            <Icon size={18} color={inks.accent} />
          )}
          <Text kind="label" tone="accent">
            {action}
          </Text>
        </Touchable>
      </View>
      {children.length > 0 ? (
        <SideBySide gap={10}>{children}</SideBySide>
      ) : (
        <Text kind="caption" tone="secondary">
          {hint}
        </Text>
      )}
    </View>
  );
}

interface CardProps {
  /**
   * Names the attachment too, since the button itself shows just a cross.
   */
  removeLabel: string;
  onRemove: () => void;
  /**
   * Applied last, so the caller can override the card's background and shape.
   */
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

export function MediaCard({ removeLabel, onRemove, style, children }: CardProps) {
  const { colors } = useTheme();
  // The remove button comes after the children and so lies above a picture that fills the card.
  return (
    <View style={[styles.card, { backgroundColor: colors.surface }, style]}>
      {children}
      <Touchable label={removeLabel} onPress={onRemove} style={styles.corner}>
        <View style={styles.remove}>
          <X size={14} color="#FFFFFF" strokeWidth={3} />
        </View>
      </Touchable>
    </View>
  );
}

/**
 * The corner adds 6 points of padding around the 24 point disc, which makes a touch area of 36 by
 * 36. The card clips what sticks out, so the button has to stay within its edges.
 */
const styles = StyleSheet.create({
  section: { gap: 4 },
  top: { flexDirection: "row", alignItems: "center", gap: 12 },
  title: { flex: 1 },
  action: { flexDirection: "row", alignItems: "center", gap: 6 },
  card: { borderRadius: 16, overflow: "hidden" },
  corner: { position: "absolute", top: 0, right: 0, alignItems: "flex-end", padding: 6 },
  remove: {
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "rgba(15, 23, 42, 0.78)",
  },
});
