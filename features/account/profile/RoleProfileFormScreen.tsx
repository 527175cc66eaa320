import { useQueryClient } from "@tanstack/react-query";
import { invalidateContactsCaches } from "core/directory/contactCaches";
import { useTranslation } from "core/language/useTranslation";
import { prefetchScreens, startAt } from "core/navigation/open";
import { useClose } from "core/navigation/useClose";
import { useAction } from "core/query/useAction";
import { useRecordForm } from "core/query/useRecordForm";
import { useUser } from "core/session/UserProvider";
import type { AuthPayload } from "core/session/user";
import { showProblem } from "core/ui/showProblem";
import { ReadState } from "core/ui/states";
import { useEffect, useState } from "react";
import { registrationService } from "../registration/registrationService";
import { signUp } from "../registration/signUp";
import type { AccountRoutes } from "../routes";
import { getProfileSaveErrorText } from "./profileFailures";
import { ownProfileQuery, profileService } from "./profileService";
import { emptyProfile, type ProfileValues, readProfile, writeProfile } from "./profileValues";
import { RoleProfileForm } from "./RoleProfileForm";
import { useLossQuestion } from "./useLossQuestion";

/** Profile for a role: the last step of a sign-up or of a change of role. */
export default function RoleProfileFormScreen({ role, context }: AccountRoutes["RoleProfileForm"]) {
  return context === "settings" ? <ChangeRole role={role} /> : <FinishSignUp role={role} />;
}

function FinishSignUp({ role }: { role: string }) {
  const { login } = useUser();
  const cache = useQueryClient();
  const [values, setValues] = useState<ProfileValues>(() => signUp.get().profile ?? emptyProfile);
  useEffect(() => signUp.keepProfile(values), [values]);
  useEffect(() => prefetchScreens("Portal"), []);

  const enter = async (answer: AuthPayload) => {
    await invalidateContactsCaches(cache);
    await login(answer.user, answer);
    startAt("Portal");
  };
  const save = useAction(() => registrationService.completeAccount(signUp.get(), values, role), {
    whileOpen: true,
    onSuccess: enter,
    onFailure: useFailureDialog(role),
  });
  const change = (changes: Partial<ProfileValues>) => setValues((now) => ({ ...now, ...changes }));
  return <RoleProfileForm role={role} values={values} onChange={change} save={save} />;
}

function ChangeRole({ role }: { role: string }) {
  const { user, updateUserProfile } = useUser();
  const cache = useQueryClient();
  const { values, change, save, query } = useRecordForm({
    ...ownProfileQuery(user?.ID),
    fill: readProfile,
    write: (values) => writeProfile(values, role),
    isDue: () => user?.role !== role,
    save: async (profile) => {
      // Also runs if the user has left the screen, as the app would otherwise show the old profile.
      await updateUserProfile(await profileService.updateProfile(profile));
      await invalidateContactsCaches(cache);
    },
    whileOpen: true,
    onSaved: useClose(),
    onFailure: useFailureDialog(role),
  });
  const mayLose = useLossQuestion(role);
  const askAndSave = async () => {
    if (values && (user?.role === role || (await mayLose(values)))) await save.run();
  };
  return (
    <RoleProfileForm role={role} values={values} onChange={change} save={{ ...save, run: askAndSave }}>
      <ReadState query={query} />
    </RoleProfileForm>
  );
}

function useFailureDialog(role: string): (error: unknown) => void {
  const { t } = useTranslation();
  return (error) => void showProblem(getProfileSaveErrorText(error, t, role));
}
