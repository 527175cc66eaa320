import { useTranslation } from "core/language/useTranslation";
import { goBack } from "core/navigation/open";
import { useClose } from "core/navigation/useClose";
import { useAction } from "core/query/useAction";
import { useUser } from "core/session/UserProvider";
import type { User } from "core/session/user";
import { Button } from "core/ui/Button";
import { dialog } from "core/ui/dialog";
import { Screen } from "core/ui/Screen";
import { Text } from "core/ui/Text";
import { RoleGround } from "core/ui/useTheme";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { RoleBackdrop } from "../../roles/RoleBackdrop";
import { getProfileSaveErrorText, isNameRequired } from "../profileFailures";
import { profileService } from "../profileService";
import { EditorFields } from "./EditorFields";
import { type EditorValues, findMissing, readEditorValues, writeEditorValues } from "./editorValues";

export default function EditProfileScreen() {
  const { user } = useUser();
  return user ? <ProfileEditor user={user} /> : null;
}

function ProfileEditor({ user }: { user: User }) {
  const { t } = useTranslation();
  const { updateUserProfile, loadUserProfile } = useUser();
  const close = useClose();
  // Only what the person has changed. A new role, saved above this screen, shows in all other fields.
  const [changes, setChanges] = useState<Partial<EditorValues>>({});
  const [isNameMissing, setNameMissing] = useState(false);
  const values = { ...readEditorValues(user), ...changes };
  const role = user.role || "user";

  const change = (more: Partial<EditorValues>) => {
    if (more.karmicName !== undefined) setNameMissing(false);
    setChanges((now) => ({ ...now, ...more }));
  };

  const tell = (message: string) => dialog.alert({ title: t("common.error"), message });
  const save = useAction(
    async () => {
      await updateUserProfile(await profileService.updateProfile(writeEditorValues(values, user.role)));
      await loadUserProfile();
    },
    {
      whileOpen: true,
      onSuccess: async () => {
        await dialog.alert({ title: t("common.success"), message: t("profile.updateSuccess") });
        close();
      },
      onFailure: (error) => {
        setNameMissing(isNameRequired(error));
        void tell(
          isNameRequired(error) ? t("profile.karmicNameRequired") : getProfileSaveErrorText(error, t, role),
        );
      },
    },
  );

  const submit = () => {
    const missing = findMissing(values, role);
    setNameMissing(missing === "profile.karmicNameRequired");
    return void (missing ? tell(t(missing)) : save.run());
  };

  return (
    <RoleGround value={role}>
      <Screen
        header={
          <View style={styles.header}>
            <Button kind="quiet" title={t("common.cancel")} onPress={goBack} style={styles.edge} />
            <Text kind="heading" lines={1} align="center" style={styles.title}>
              {t("profile.datingProfile")}
            </Text>
            <Button
              kind="quiet"
              title={t("common.save")}
              onPress={submit}
              busy={save.isRunning}
              style={styles.edge}
            />
          </View>
        }
        backdrop={<RoleBackdrop />}
        scroll
      >
        <EditorFields
          user={user}
          role={role}
          values={values}
          onChange={change}
          isNameMissing={isNameMissing}
        />
      </Screen>
    </RoleGround>
  );
}

const styles = StyleSheet.create({
  header: { height: 56, flexDirection: "row", alignItems: "center", paddingHorizontal: 4 },
  title: { flex: 1 },
  edge: { minHeight: 44, paddingHorizontal: 10, gap: 4 },
});
