import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import type { User } from "core/session/user";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { Field } from "core/ui/Field";
import { SwitchRow } from "core/ui/SwitchRow";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import { useRoleTexts } from "../../roles/roleOptions";
import { AboutFields } from "../AboutFields";
import { GoalFields } from "../GoalFields";
import { NameFields } from "../NameFields";
import { PathFields } from "../PathFields";
import { PhotoTip } from "../PhotoTip";
import { CityField } from "./CityField";
import type { EditorValues } from "./editorValues";

interface Props {
  user: User;
  role: string;
  values: EditorValues;
  onChange: (changes: Partial<EditorValues>) => void;
  isNameMissing: boolean;
}

export function EditorFields({ user, role, values, onChange, isNameMissing }: Props) {
  const { t } = useTranslation();
  const hasRole = role !== "user";
  const nameHint = t("profile.karmicNameRequired");
  return (
    <>
      <RoleCard role={role} />
      <UnionCard userId={user.ID} values={values} onChange={onChange} />
      <NameFields
        values={values}
        onChange={onChange}
        role={role}
        hasSpiritualName={hasRole}
        hint={values.karmicName.trim() ? undefined : nameHint}
        error={isNameMissing ? nameHint : undefined}
      />
      <CityField city={values.city} onChange={onChange} />
      <Nickname nickname={user.nickname} />
      {hasRole ? (
        <>
          <Field
            label={t("dating.yatra")}
            value={values.yatra}
            onChange={(yatra) => onChange({ yatra })}
            placeholder={t("dating.yatraPlaceholder")}
          />
          <Field
            label={t("dating.timezone")}
            value={values.timezone}
            onChange={(timezone) => onChange({ timezone })}
            placeholder={t("dating.timezonePlaceholder")}
          />
        </>
      ) : null}
      <AboutFields values={values} onChange={onChange} />
      <GoalFields values={values} onChange={onChange} />
      {hasRole ? <PathFields values={values} onChange={onChange} /> : null}
    </>
  );
}

function RoleCard({ role }: { role: string }) {
  const { t } = useTranslation();
  // Staff have a role that nobody chooses; here they go by the closest of the four.
  const name = role === "user" || role === "in_goodness" || role === "yogi" ? role : "devotee";
  const { title } = useRoleTexts()(name);
  return (
    <Card style={styles.role}>
      <View style={styles.grow}>
        <Text kind="caption" tone="secondary">
          {t("settings.roleInPortal")}
        </Text>
        <Text kind="heading">{title}</Text>
      </View>
      <Button
        kind="secondary"
        title={t("settings.changeRole")}
        onPress={() => open("RoleDetail", { role, context: "settings" })}
        style={styles.change}
      />
    </Card>
  );
}

type UnionProps = Pick<Props, "values" | "onChange"> & { userId: number };

function UnionCard({ userId, values, onChange }: UnionProps) {
  const { t } = useTranslation();
  return (
    <Card>
      <SwitchRow
        title={t("dating.enableProfile")}
        detail={t("settings.unionProfileVisibility")}
        value={values.datingEnabled}
        onChange={(datingEnabled) => onChange({ datingEnabled })}
      />
      {values.datingEnabled ? <PhotoTip userId={userId} /> : null}
    </Card>
  );
}

function Nickname({ nickname }: { nickname?: string }) {
  const { t } = useTranslation();
  return (
    <View style={styles.group}>
      <Text kind="label">{t("registration.idLabel")}</Text>
      <Text kind="strong" selectable>
        {nickname ? `@${nickname}` : "—"}
      </Text>
      <Text kind="caption" tone="secondary">
        {t("profile.nicknameHelper")}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  grow: { flex: 1 },
  group: { gap: 6 },
  role: { flexDirection: "row", alignItems: "center" },
  change: { minHeight: 44, paddingHorizontal: 16 },
});
