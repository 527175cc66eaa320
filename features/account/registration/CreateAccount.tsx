/*
 * Creates an account from e-mail, password and an optional invite code, then leads on to the
 * choice of a role. Edits are collected as changes on top of the initial values, and the result is
 * checked before anything is sent. Once the server has created the account, its user and tokens
 * are kept in the session, the sign-up begins with the typed values, and the next screen opens on
 * top of this one.
 */
import { useTranslation } from "core/language/useTranslation";
import { open, prefetchScreens } from "core/navigation/open";
import { useIfSeen } from "core/navigation/useIfSeen";
import { useUnsavedChanges } from "core/navigation/useUnsavedChanges";
import { useAction } from "core/query/useAction";
import { keepNewAccount } from "core/session/session";
import { Button } from "core/ui/Button";
import { FormField, type TextInput, useFault } from "core/ui/FormField";
import { useEffect, useRef, useState } from "react";
import { LinkLine } from "../signIn/LinkLine";
import { type AccountForm, findFault } from "./accountForm";
import { tellAccountFailure } from "./failures";
import { LegalDocuments } from "./LegalDocuments";
import { RegistrationFrame } from "./RegistrationFrame";
import { registrationService } from "./registrationService";
import { signUp } from "./signUp";

const emptyForm: AccountForm = {
  email: "",
  password: "",
  confirmation: "",
  inviteCode: "",
  agrees: false,
  hasOpenedTerms: false,
  hasOpenedPrivacy: false,
};

/** First step of a sign-up: e-mail and password. The role and the profile follow on their own screens. */
export function CreateAccount({ invitedWith = "" }: { invitedWith?: string }) {
  const { t, language } = useTranslation();
  // Holds only the fields that were edited, so the initial values show through for the others. An
  // invite code that the user deletes is stored here as "" and thus doesn't come back from
  // invitedWith.
  const [typed, setTyped] = useState<Partial<AccountForm>>({});
  const { check, formOf } = useFault<AccountForm>();
  const password = useRef<TextInput>(null);
  const confirmation = useRef<TextInput>(null);
  const values = { ...emptyForm, inviteCode: invitedWith, ...typed };
  // Merges into the latest state, not into the values of this render, so two changes in quick
  // succession don't undo each other.
  const form = formOf(values, (changes) => setTyped((now) => ({ ...now, ...changes })));

  // Both screens belong to the steps after this one; RoleDetail is opened as soon as the account
  // exists.
  useEffect(() => prefetchScreens("RoleDetail", "RoleProfileForm"), []);
  // This screen stays below the next ones, so it unmounts when the sign-up is finished or cancelled.
  useEffect(() => signUp.end, []);

  const ifSeen = useIfSeen();
  const create = useAction(
    async () => {
      // Everything in the answer except the user is passed on as tokens.
      const { user, ...tokens } = await registrationService.createAccount(values);
      // Awaited, so the next step starts only when the account has been kept; a failure here is
      // reported like a refused sign-up.
      await keepNewAccount(user, tokens);
    },
    {
      whileOpen: true,
      onSuccess: () => {
        // Runs before the next screen opens and outside ifSeen, so the sign-up has begun whether
        // or not that screen is opened from here.
        signUp.begin(values);
        ifSeen(() => open("RoleDetail", { role: "user", context: "registration" }));
      },
      onFailure: (error) => void tellAccountFailure(error, t),
    },
  );
  // Only e-mail and password count as unsaved work. An invite code, which may come from the
  // invitation, or the consent alone doesn't.
  useUnsavedChanges(values.email !== "" || values.password !== "", create.isRunning);
  // Passes the first step on to check together with the fault found, so that the fault can be
  // shown at its field instead of sending the form.
  const submit = () => check(findFault(values), create.run);

  return (
    <RegistrationFrame title={t("registration.signUp")} home="Login">
      <FormField
        form={form}
        name="email"
        label={t("registration.email")}
        placeholder={t("registration.emailPlaceholder")}
        keyboardType="email-address"
        autoComplete="email"
        autoCapitalize="none"
        returnKeyType="next"
        onSubmitEditing={() => password.current?.focus()}
      />
      <FormField
        ref={password}
        form={form}
        name="password"
        label={t("registration.password")}
        placeholder={t("registration.passwordPlaceholder")}
        autoComplete="new-password"
        autoCapitalize="none"
        returnKeyType="next"
        onSubmitEditing={() => confirmation.current?.focus()}
        secret
      />
      <FormField
        ref={confirmation}
        form={form}
        name="confirmation"
        label={t("registration.confirmPassword")}
        placeholder={t("registration.passwordPlaceholder")}
        autoComplete="new-password"
        autoCapitalize="none"
        secret
      />
      <FormField
        form={form}
        name="inviteCode"
        label={`${t("registration.inviteCode")} (${t("registration.optional")})`}
        placeholder={t("registration.inviteCodePlaceholder")}
        autoCapitalize="characters"
      />
      <LegalDocuments key={language} form={form} />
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
