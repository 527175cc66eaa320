import { useTranslation } from "core/language/useTranslation";
import { useClose } from "core/navigation/useClose";
import { useRecordForm } from "core/query/useRecordForm";
import { useUser } from "core/session/UserProvider";
import { isStaff, type User } from "core/session/user";
import { dialog } from "core/ui/dialog";
import { useFault } from "core/ui/FormField";
import { FormHeader } from "core/ui/FormHeader";
import { Screen } from "core/ui/Screen";
import { scrollToPiece } from "core/ui/scrollToPiece";
import { showProblem } from "core/ui/showProblem";
import { ReadState } from "core/ui/states";
import { Look } from "core/ui/useTheme";
import { useRef } from "react";
import type { ScrollView } from "react-native";
import { RoleBackdrop } from "../../roles/RoleBackdrop";
import { getProfileSaveErrorText, isNameRequired } from "../profileFailures";
import { ownProfileQuery, profileService } from "../profileService";
import { EditorFields } from "./EditorFields";
import { type EditorValues, findMissing, noName, readEditorValues, writeEditorValues } from "./editorValues";

export default function EditProfileScreen() {
  const { user } = useUser();
  return user ? <ProfileEditor user={user} /> : null;
}

function ProfileEditor({ user }: { user: User }) {
  const { t } = useTranslation();
  const { updateUserProfile, loadUserProfile } = useUser();
  const close = useClose();
  const scroller = useRef<ScrollView>(null);
  const { showFault, check, formOf } = useFault<EditorValues>();
  const role = user.role || "user";

  const { values, change, save, query } = useRecordForm({
    ...ownProfileQuery(user.ID),
    fill: readEditorValues,
    write: writeEditorValues,
    save: async (profile) => {
      // Others change their role on its own screen.
      const staff = isStaff(user) && { role: user.role, godModeEnabled: true };
      await updateUserProfile(await profileService.updateProfile({ ...profile, ...staff }));
      void loadUserProfile();
    },
    whileOpen: true,
    onSaved: async () => {
      await dialog.alert({ title: t("common.success"), message: t("profile.updateSuccess") });
      close();
    },
    onFailure: (error) => {
      if (isNameRequired(error)) return void showFault(noName);
      return void showProblem(getProfileSaveErrorText(error, t, role));
    },
  });
  const submit = () => check(values && findMissing(values, role), save.run);

  return (
    <Look value={{ mode: "roleGround", role }}>
      <Screen
        header={
          <FormHeader
            title={t("profile.datingProfile")}
            leave={t("common.cancel")}
            action={{
              title: t("common.save"),
              onPress: submit,
              busy: save.isRunning,
              disabled: !values,
            }}
          />
        }
        backdrop={<RoleBackdrop />}
        scroll
        scroller={scroller}
      >
        {values ? (
          <EditorFields
            user={user}
            role={role}
            form={formOf(values, change)}
            onScroll={(piece) => scrollToPiece(scroller.current, piece)}
          />
        ) : (
          <ReadState query={query} />
        )}
      </Screen>
    </Look>
  );
}
