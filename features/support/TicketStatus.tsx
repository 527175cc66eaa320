/*
 * Shows a ticket's status as a small coloured label. The comparison is exact, so "Resolved" with a
 * capital letter would also get the label and colour of an open ticket.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet } from "react-native";

/** Every status other than "resolved" is shown as open. */
export function TicketStatus({ status }: { status: string }) {
  const { t } = useTranslation();
  const { dark, inks } = useTheme();
  const isResolved = status === "resolved";
  // A lighter blue in the dark theme keeps the small text readable on a dark background.
  const blue = dark ? "#60A5FA" : "#1D4ED8";
  return (
    <Text kind="caption" style={[styles.status, { color: isResolved ? inks.success : blue }]}>
      {t(isResolved ? "support.status.resolved" : "support.status.open")}
    </Text>
  );
}

const styles = StyleSheet.create({
  status: { fontWeight: "700", letterSpacing: 0.6, textTransform: "uppercase" },
});
