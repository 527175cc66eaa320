/*
 * Opens a dialog with the services of one role and leaves the selection around it alone. The open
 * state is kept here, and the dialog is mounted only while it is true. As no `onEditRole` is
 * passed, the dialog offers no change of role.
 */
import { useTranslation } from "core/language/useTranslation";
import { IconButton } from "core/ui/IconButton";
import CircleHelp from "lucide-react-native/icons/circle-question-mark";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { RoleInfoModal } from "./RoleInfoModal";
import { type RoleOption, useRoleTexts } from "./roleOptions";

/** Button on a role's picture that explains the role without choosing it. */
export function RoleHelpButton({ id, servicesHint }: RoleOption) {
  const { t } = useTranslation();
  const { title } = useRoleTexts()(id);
  const [isOpen, setOpen] = useState(false);
  return (
    <View testID={`role-help-${id}`} style={styles.corner}>
      <IconButton
        icon={CircleHelp}
        label={`${t("roleDetail.availableServices")}: ${title}`}
        color="#FFFFFF"
        onPress={() => setOpen(true)}
      />
      {isOpen ? (
        <RoleInfoModal title={title} servicesHint={servicesHint} role={id} onClose={() => setOpen(false)} />
      ) : null}
    </View>
  );
}

/**
 * Positioned absolutely, so it takes no space and floats in the upper right corner of its parent.
 */
const styles = StyleSheet.create({ corner: { position: "absolute", top: 2, right: 2 } });
