import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import type { User } from "core/session/user";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { type Form, FormField } from "core/ui/FormField";
import { SwitchRow } from "core/ui/SwitchRow";
import { Text } from "core/ui/Text";
import { ZoneField } from "core/ui/ZoneField";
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
  form: Form<EditorValues>;
  /** Scrolls an element to the top of the screen. */
  onScroll: (piece: View | null) => void;
}

export function EditorFields({ user, role, form, onScroll }: Props) {
  const { t } = useTranslation();
  const hasRole = role !== "user";
  return (
    <>
      <RoleCard role={role} />
      <UnionCard userId={user.ID} form={form} />
      <NameFields
        form={form}
        role={role}
        hasSpiritualName={hasRole}
        hint={form.values.karmicName.trim() ? undefined : t("profile.karmicNameRequired")}
      />
      <CityField form={form} onScroll={onScroll} />
      <Nickname nickname={user.nickname} />
      {hasRole ? (
        <>
          <FormField
            form={form}
            name="yatra"
            label={t("dating.yatra")}
            placeholder={t("dating.yatraPlaceholder")}
          />
          <ZoneField
            label={t("dating.timezone")}
            value={form.values.timezone}
            onChange={(timezone) => form.change({ timezone })}
          />
        </>
      ) : null}
      <AboutFields form={form} />
      <GoalFields form={form} />
      {hasRole ? <PathFields form={form} /> : null}
    </>
  );
}

function RoleCard({ role }: { role: string }) {
  const { t } = useTranslation();
  // Staff roles can't be chosen, so the closest of the four is shown.
  const name = role === "user" || role === "in_goodness" || role === "yogi" ? role : "devotee";
  const { title } = useRoleTexts()(name);
  return (
    <Card style={styles.role}>
      <View style={styles.grow}>
        <Text kind="caption" tone="secondary">
          {t("settings.roleInPortal")}
        </Text>
        <Text kind="strong">{title}</Text>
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

function UnionCard({ userId, form }: { userId: number; form: Form<EditorValues> }) {
  const { t } = useTranslation();
  return (
    <Card>
      <SwitchRow
        title={t("dating.enableProfile")}
        detail={t("settings.unionProfileVisibility")}
        value={form.values.datingEnabled}
        onChange={(datingEnabled) => form.change({ datingEnabled })}
      />
      {form.values.datingEnabled ? <PhotoTip userId={userId} /> : null}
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
