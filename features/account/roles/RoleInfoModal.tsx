/*
 * Shows a dialog in a role's colours, with a box for each service and the names of its filters, if
 * it has any. Names are translated where a translation is found and displayed as they are
 * otherwise. The dialog can't hide itself: it calls `onClose`, and the caller has to unmount it.
 */
import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { DialogCard } from "core/ui/DialogCard";
import { Text } from "core/ui/Text";
import { Look, useTheme } from "core/ui/useTheme";
import { ScrollView, StyleSheet, View } from "react-native";
import { useServiceTitle } from "./roleOptions";

/**
 * A plain string is a service without filters, which is the form that the role options use.
 */
type ServiceHint = string | { title: string; filters: string[] };

interface Props {
  /** Name of the role, as displayed. */
  title: string;
  /**
   * The titles serve as list keys, so none may occur twice in a list.
   */
  servicesHint: readonly ServiceHint[];
  /** The role whose colours are used. */
  role?: string;
  onClose: () => void;
  /** Called to change the role. Without it there is no button for that. */
  onEditRole?: () => void;
}

/** Lists the services that a role sees first. Mount it only while it is open. */
export function RoleInfoModal({ title, servicesHint, role, onClose, onEditRole }: Props) {
  // The displayed title doubles as a translation key: "Yogi" is looked up as `portal.roles.yogi`,
  // and a title without such an entry is shown unchanged.
  const { t, find } = useTranslation();
  return (
    <Look value={{ mode: "roleGround", role }}>
      <DialogCard title={find(`portal.roles.${title.toLowerCase()}`) ?? title} onClose={onClose}>
        <Text tone="secondary" align="center">
          {t("portal.priority_services_hint")}
        </Text>
        <ScrollView style={styles.services} contentContainerStyle={styles.rows}>
          {servicesHint.map((hint) => (
            <Service key={typeof hint === "string" ? hint : hint.title} hint={hint} />
          ))}
        </ScrollView>
        <View style={styles.buttons}>
          <Button title={t("common.got_it")} onPress={onClose} />
          {onEditRole ? <Button kind="quiet" title={t("portal.change_role")} onPress={onEditRole} /> : null}
        </View>
      </DialogCard>
    </Look>
  );
}

function Service({ hint }: { hint: ServiceHint }) {
  const { find } = useTranslation();
  const { colors } = useTheme();
  const titleOf = useServiceTitle();
  // Brings both forms into one shape; a plain string gets an empty filter list, so its caption is
  // left out.
  const { title, filters } = typeof hint === "string" ? { title: hint, filters: [] } : hint;
  return (
    <View style={[styles.service, { backgroundColor: colors.surface, borderColor: colors.border }]}>
      <Text kind="strong">{`• ${titleOf(title)}`}</Text>
      {filters.length > 0 ? (
        <Text kind="caption" tone="secondary">
          {filters.map((filter) => find(`portal.filters.${filter}`) ?? filter).join(", ")}
        </Text>
      ) : null}
    </View>
  );
}

/**
 * The list of services may shrink but not grow: a short one takes just its own height, a long one
 * can scroll.
 */
const styles = StyleSheet.create({
  services: { flexGrow: 0, flexShrink: 1 },
  rows: { gap: 8 },
  service: {
    borderRadius: 14,
    borderWidth: StyleSheet.hairlineWidth,
    paddingHorizontal: 14,
    paddingVertical: 10,
  },
  buttons: { gap: 4 },
});
