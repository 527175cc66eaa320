import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useUnsavedWords } from "core/navigation/useUnsavedWords";
import { useAction } from "core/query/useAction";
import { keepNewAccount } from "core/session/session";
import { Button } from "core/ui/Button";
import { dialog } from "core/ui/dialog";
import { Field } from "core/ui/Field";
import { useEffect, useRef, useState } from "react";
import type { TextInput } from "react-native";
import { LinkLine } from "../signIn/LinkLine";
import { findFault } from "./accountForm";
import { tellAccountFailure } from "./failures";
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
  const email = useRef<TextInput>(null);
  const password = useRef<TextInput>(null);
  const confirmation = useRef<TextInput>(null);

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
      onFailure: (error) => void tellAccountFailure(error, t),
    },
  );
  const submit = async () => {
    const fault = findFault(form, t);
    if (!fault) return create.run();
    await dialog.alert(fault);
    // The button stands far below the fields.
    if (fault.field) ({ email, password, confirmation })[fault.field].current?.focus();
  };

  return (
    <RegistrationFrame title={t("registration.signUp")} home="Login">
      <Field
        ref={email}
        label={t("registration.email")}
        value={form.email}
        onChange={(email) => change({ email })}
        placeholder={t("registration.emailPlaceholder")}
        keyboardType="email-address"
        autoComplete="email"
        autoCapitalize="none"
        returnKeyType="next"
        onSubmitEditing={() => password.current?.focus()}
      />
      <Field
        ref={password}
        label={t("registration.password")}
        value={form.password}
        onChange={(password) => change({ password })}
        placeholder={t("registration.passwordPlaceholder")}
        autoComplete="new-password"
        autoCapitalize="none"
        returnKeyType="next"
        onSubmitEditing={() => confirmation.current?.focus()}
        secret
      />
      <Field
        ref={confirmation}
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
