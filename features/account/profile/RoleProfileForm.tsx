import { useTranslation } from "core/language/useTranslation";
import { goBackOr } from "core/navigation/open";
import type { Action } from "core/query/useAction";
import { resolvePortalRole } from "core/theme/roleThemes";
import { Button } from "core/ui/Button";
import { type Fault, useFault } from "core/ui/FormField";
import { Header } from "core/ui/Header";
import { IconButton } from "core/ui/IconButton";
import { Screen } from "core/ui/Screen";
import { Text } from "core/ui/Text";
import { Look } from "core/ui/useTheme";
import Check from "lucide-react-native/icons/check";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { RoleBackdrop } from "../roles/RoleBackdrop";
import { getRoleOption, useRoleTexts } from "../roles/roleOptions";
import { NameFields } from "./NameFields";
import { PlaceFields } from "./PlaceFields";
import { BirthdayField, DietField, GenderField, SpiritualFields } from "./ProfileFields";
import { nameRequiredKey } from "./profileFailures";
import { hasDiet, isSpiritual, type ProfileValues } from "./profileValues";

interface Props {
  role: string;
  /** Undefined until the values are loaded. */
  values?: ProfileValues;
  onChange: (changes: Partial<ProfileValues>) => void;
  save: Action<[]>;
  /** Shown in place of the fields until there are values. */
  children?: ReactNode;
}

/** Profile fields of a role, in the role's colours. */
export function RoleProfileForm({ role, values, onChange, save, children }: Props) {
  const { t } = useTranslation();
  const { check, formOf } = useFault<ProfileValues>();
  const form = values && formOf(values, onChange);
  const submit = () => check(values && findMissing(values, role), save.run);
  const saveAbove = values && (
    <IconButton icon={Check} label={t("common.save")} onPress={submit} busy={save.isRunning} />
  );
  return (
    <Look value={{ mode: "roleGround", role }}>
      <Screen
        header={
          <Header title={t("roleProfile.title")} onBack={() => goBackOr("Portal")} actions={saveAbove} />
        }
        backdrop={<RoleBackdrop />}
        scroll
      >
        <RoleBadge role={role} />
        {form ? (
          <>
            <NameFields form={form} role={role} hasSpiritualName={isSpiritual(role)} />
            <PlaceFields form={form} />
            <BirthdayField form={form} />
            <GenderField form={form} />
            {isSpiritual(role) ? (
              <>
                <Text kind="heading">{t("roleProfile.spiritualFields")}</Text>
                <SpiritualFields form={form} />
              </>
            ) : null}
            {hasDiet(role) ? <DietField form={form} /> : null}
            <Button title={t("roleProfile.saveProfile")} onPress={submit} busy={save.isRunning} />
          </>
        ) : (
          children
        )}
      </Screen>
    </Look>
  );
}

function findMissing({ karmicName, city }: ProfileValues, role: string): Fault<ProfileValues> | undefined {
  if (!karmicName.trim()) return { field: "karmicName", text: nameRequiredKey(role) };
  return city.trim() ? undefined : { field: "city", text: "profile.chooseCity" };
}

function RoleBadge({ role }: { role: string }) {
  const { icon: Icon, highlightColor } = getRoleOption(role);
  const { title } = useRoleTexts()(resolvePortalRole(role));
  return (
    <View style={[styles.badge, { borderColor: highlightColor, backgroundColor: `${highlightColor}33` }]}>
      <Icon size={18} color="#FFFFFF" />
      <Text kind="label">{title}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    alignSelf: "flex-start",
    borderWidth: 1,
    borderRadius: 18,
    paddingHorizontal: 14,
    paddingVertical: 7,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
  },
});
