import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useUnsavedWords } from "core/navigation/useUnsavedWords";
import { useAction } from "core/query/useAction";
import { keepNewAccount } from "core/session/session";
import { Button } from "core/ui/Button";
import { dialog } from "core/ui/dialog";
import { Field } from "core/ui/Field";
import { useEffect, useState } from "react";
import { getProfileSaveErrorText } from "../profile/profileFailures";
import { LinkLine } from "../signIn/LinkLine";
import { findFault } from "./accountForm";
import { tellRegistrationFailure } from "./failures";
import { LegalDocuments } from "./LegalDocuments";
import { RegistrationFrame } from "./RegistrationFrame";
import { registrationService } from "./registrationService";
import { signUp } from "./signUp";

const emptyForm = {
  email: "",
  password: "",
  confirmation: "",
  agrees: false,
  hasOpenedTerms: false,
  hasOpenedPrivacy: false,
};

/** The first step of a sign-up: e-mail and password. The role and the profile follow on screens of their own. */
export function CreateAccount({ invitedWith = "" }: { invitedWith?: string }) {
  const { t, language } = useTranslation();
  const [values, setValues] = useState(emptyForm);
  const [typedCode, setTypedCode] = useState<string>();
  const form = { ...values, inviteCode: typedCode ?? invitedWith };
  const change = (changes: Partial<typeof emptyForm>) => setValues((now) => ({ ...now, ...changes }));

  useUnsavedWords(values.email !== "" || values.password !== "");

  // This screen stays below the next ones, so it closes when the sign-up ends or is given up.
  useEffect(() => signUp.end, []);

  const create = useAction(
    async () => {
      const { user, ...tokens } = await registrationService.createAccount(form);
      await keepNewAccount(user, tokens);
    },
    {
      whileOpen: true,
      onSuccess: () => {
        signUp.begin(form);
        open("RoleDetail", { role: "user", context: "registration" });
      },
      onFailure: (error) => {
        const message = getProfileSaveErrorText(error, t, "user", t("registration.operationFailed"));
        void tellRegistrationFailure(message, t);
      },
    },
  );
  const submit = () => {
    const fault = findFault(form, t);
    return void (fault ? dialog.alert(fault) : create.run());
  };

  return (
    <RegistrationFrame title={t("registration.signUp")} home="Login">
      <Field
        label={t("registration.email")}
        value={form.email}
        onChange={(email) => change({ email })}
        placeholder={t("registration.emailPlaceholder")}
        keyboardType="email-address"
        autoComplete="email"
        autoCapitalize="none"
      />
      <Field
        label={t("registration.password")}
        value={form.password}
        onChange={(password) => change({ password })}
        placeholder={t("registration.passwordPlaceholder")}
        autoComplete="new-password"
        autoCapitalize="none"
        secret
      />
      <Field
        label={t("registration.confirmPassword")}
        value={form.confirmation}
        onChange={(confirmation) => change({ confirmation })}
        placeholder={t("registration.passwordPlaceholder")}
        autoComplete="new-password"
        autoCapitalize="none"
        secret
      />
      <Field
        label={`${t("registration.inviteCode")} (${t("registration.optional")})`}
        value={form.inviteCode}
        onChange={setTypedCode}
        placeholder={t("registration.inviteCodePlaceholder")}
        autoCapitalize="characters"
      />
      <LegalDocuments key={language} form={form} onChange={change} />
      <Button title={t("registration.next")} onPress={submit} busy={create.isRunning} />
      <LinkLine
        question={t("registration.alreadyHaveAccount")}
        answer={t("registration.loginCta")}
        onPress={() => open("Login")}
      />
      <LinkLine
        question={t("registration.supportPrompt")}
        answer={t("registration.supportCta")}
        onPress={() => open("SupportHome", { entryPoint: "register" })}
      />
    </RegistrationFrame>
  );
}
