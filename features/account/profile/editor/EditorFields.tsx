import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import type { User } from "core/session/user";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { CheckGroup } from "core/ui/CheckGroup";
import { Field } from "core/ui/Field";
import { SwitchRow } from "core/ui/SwitchRow";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import { useRoleTexts } from "../../roles/roleOptions";
import { PathFields } from "../PathFields";
import { CityField } from "./CityField";
import { type EditorValues, INTENTIONS } from "./editorValues";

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
      <Field
        label={t(hasRole ? "registration.karmicName" : "registration.name")}
        value={values.karmicName}
        onChange={(karmicName) => onChange({ karmicName })}
        placeholder={t("registration.namePlaceholder")}
        hint={values.karmicName.trim() ? undefined : nameHint}
        error={isNameMissing ? nameHint : undefined}
      />
      {hasRole ? (
        <Field
          label={t("registration.spiritualName")}
          value={values.spiritualName}
          onChange={(spiritualName) => onChange({ spiritualName })}
          placeholder={t("registration.spiritualNamePlaceholder")}
        />
      ) : null}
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
      <Field
        label={t("dating.bio")}
        value={values.bio}
        onChange={(bio) => onChange({ bio })}
        placeholder={t("dating.bioPlaceholder")}
        multiline
      />
      <Field
        label={t("dating.interests")}
        value={values.interests}
        onChange={(interests) => onChange({ interests })}
        placeholder={t("dating.interestsPlaceholder")}
        multiline
      />
      <Goals values={values} onChange={onChange} />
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

type GroupProps = Pick<Props, "values" | "onChange">;

function UnionCard({ userId, values, onChange }: GroupProps & { userId: number }) {
  const { t } = useTranslation();
  return (
    <Card>
      <SwitchRow
        title={t("dating.enableProfile")}
        detail={t("settings.unionProfileVisibility")}
        value={values.datingEnabled}
        onChange={(datingEnabled) => onChange({ datingEnabled })}
      />
      {values.datingEnabled ? (
        <>
          <Text kind="caption" tone="secondary">{`💡 ${t("profile.photoTip")}`}</Text>
          <Button
            kind="secondary"
            title={t("dating.managePhotos")}
            onPress={() => open("MediaLibrary", { userId })}
          />
        </>
      ) : null}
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

function Goals({ values, onChange }: GroupProps) {
  const { t } = useTranslation();
  const { intentions } = values;
  return (
    <>
      <CheckGroup
        label={t("dating.goals")}
        values={intentions}
        options={INTENTIONS}
        titleOf={(intention) => t(`dating.intentions.${intention}`)}
        onChange={(intentions) => onChange({ intentions })}
      />
      {intentions.includes("business") ? (
        <Card style={styles.business}>
          <Text kind="heading">{t("dating.businessProfile")}</Text>
          <Field
            label={t("dating.skills")}
            value={values.skills}
            onChange={(skills) => onChange({ skills })}
            placeholder={t("dating.skillsPlaceholder")}
          />
          <Field
            label={t("dating.industry")}
            value={values.industry}
            onChange={(industry) => onChange({ industry })}
            placeholder={t("dating.industryPlaceholder")}
          />
        </Card>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  grow: { flex: 1 },
  group: { gap: 6 },
  role: { flexDirection: "row", alignItems: "center" },
  change: { minHeight: 44, paddingHorizontal: 16 },
  business: { gap: 14 },
});
