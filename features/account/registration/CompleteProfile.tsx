/*
 * Lets a signed-in user fill in or skip the profile. The user's own profile is loaded and merged
 * with known data into suggested values, which the fields then edit. Role, pro mode and photo are
 * kept in separate states and join the values only when saving. A successful save leads to the
 * screen that required the profile, or closes this one.
 */
import { useQueryClient } from "@tanstack/react-query";
import { text } from "core/api/records";
import { invalidateContactsCaches } from "core/directory/contactCaches";
import { contactService } from "core/directory/contactService";
import { useTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import type { AnyScreen, RouteName } from "core/navigation/open";
import { useClose } from "core/navigation/useClose";
import { useReplace } from "core/navigation/useReplace";
import { useAction } from "core/query/useAction";
import { useRecordForm } from "core/query/useRecordForm";
import { useUser } from "core/session/UserProvider";
import type { User } from "core/session/user";
import { Button } from "core/ui/Button";
import { dialog } from "core/ui/dialog";
import { useFault } from "core/ui/FormField";
import { PhotoPicker } from "core/ui/PhotoPicker";
import { SwitchRow } from "core/ui/SwitchRow";
import { ReadState } from "core/ui/states";
import { Text } from "core/ui/Text";
import type { PickedFile } from "platform/files.types";
import { useState } from "react";
import { StyleSheet } from "react-native";
import { NameFields } from "../profile/NameFields";
import { PlaceFields } from "../profile/PlaceFields";
import { BirthdayField, DietField, GenderField, SpiritualFields } from "../profile/ProfileFields";
import { getProfileSaveErrorText, nameRequiredKey } from "../profile/profileFailures";
import { ownProfileQuery, profileService } from "../profile/profileService";
import {
  emptyProfile,
  hasDiet,
  isSpiritual,
  type ProfileValues,
  readProfile,
  resetHiddenFields,
  writeProfile,
} from "../profile/profileValues";
import { RoleSelectionSection } from "../roles/RoleSelectionSection";
import { tellRegistrationFailure } from "./failures";
import { RegistrationFrame } from "./RegistrationFrame";

interface Props {
  user: User;
  /** Screen that requires a complete profile, opened after this one. */
  next?: AnyScreen;
}

/** Profile form for users who have an account but no profile yet. */
export function CompleteProfile({ user, next }: Props) {
  const { t } = useTranslation();
  const { updateUserProfile } = useUser();
  const cache = useQueryClient();
  // Starts with the role that has the fewest fields; the spiritual fields and the diet appear once
  // another role is chosen.
  const [role, setRole] = useState("user");
  const [isPro, setPro] = useState(false);
  const [photo, setPhoto] = useState<PickedFile>();
  const { check, formOf } = useFault<ProfileValues>("registration.required");
  const replace = useReplace();
  const close = useClose("Portal");

  const { values, change, save, query } = useRecordForm({
    ...ownProfileQuery(user.ID),
    // The loaded record comes last, so its fields replace those of the user passed in, even where
    // they are empty.
    fill: (record) => suggestProfile({ ...user, ...record }),
    // Fields hidden from the role are sent as empty texts, whatever the form still holds for them:
    // as "user", the preselected diet "Prasad" goes out as "".
    write: (values) => ({ ...writeProfile(values, role), godModeEnabled: isPro }),
    // Doesn't look at the values: suggestions that are right as they stand can be saved without an
    // edit.
    isDue: () => true,
    save: async (profile) => {
      // Comes before the photo, so a refused profile throws here and nothing is uploaded. The
      // changed fields from the server's answer go into the session's user.
      await updateUserProfile(await profileService.updateProfile(profile));
      // A failed upload yields an empty object instead of an error, so the caches below are still
      // invalidated and the save counts as successful.
      if (photo) await updateUserProfile(await uploadPhoto(photo));
      await invalidateContactsCaches(cache);
    },
    whileOpen: true,
    onSaved: () => (next ? replace(next.name as RouteName, next.params) : close()),
    // The role matters for the text: a missing name is called a karmic one except for "user".
    onFailure: (error) => {
      const message = getProfileSaveErrorText(error, t, role, t("registration.operationFailed"));
      void tellRegistrationFailure(message, t);
    },
  });
  // Undefined until there are values; the screen shows the state of the query in place of the
  // fields until then.
  const form = values && formOf(values, change);
  const chooseRole = (chosen: string) => {
    setRole(chosen);
    // Answers given for the previous role mustn't stay behind in fields that are no longer shown.
    // After a change from "yogi" to "user", a diet of "Vegan" is "Prasad" again and the tradition
    // is empty.
    change((now) => resetHiddenFields(now, chosen));
  };
  const submit = () => {
    // A name of spaces counts as missing. It is the one field checked here before saving.
    const isNamed = values?.karmicName.trim();
    check(isNamed ? undefined : { field: "karmicName", text: nameRequiredKey(role) }, save.run);
  };

  // Skipping saves nothing, so it asks first and then closes the screen, even if another one was
  // to follow.
  const skip = useAction(close, {
    confirm: () =>
      dialog.confirm({
        title: t("registration.incompleteProfileTitle"),
        message: t("registration.incompleteProfileMessage"),
        yes: t("registration.skip"),
      }),
  });

  return (
    <RegistrationFrame
      role={role}
      title={t("registration.title")}
      home="Portal"
      actions={<Button kind="quiet" title={t("registration.skip")} onPress={skip.run} style={styles.skip} />}
    >
      {user.nickname ? (
        <Text kind="label">{`${t("registration.idLabel")}: @${user.nickname.trim().replace(/^@+/, "")}`}</Text>
      ) : null}
      <RoleSelectionSection selectedRole={role} onSelectRole={chooseRole} />
      <SwitchRow
        title={t("settings.proMode")}
        detail={t("settings.proModeDesc")}
        value={isPro}
        onChange={setPro}
      />
      <PhotoPicker photo={photo} onChange={setPhoto} />
      {form ? (
        <>
          <GenderField form={form} />
          <NameFields form={form} role={role} hasSpiritualName={isSpiritual(role)} />
          <BirthdayField form={form} />
          <PlaceFields form={form} suggestCapital />
          {isSpiritual(role) ? <SpiritualFields form={form} /> : null}
          {hasDiet(role) ? <DietField form={form} /> : null}
          <Button title={t("registration.updateProfile")} onPress={submit} busy={save.isRunning} />
        </>
      ) : (
        <ReadState query={query} />
      )}
    </RegistrationFrame>
  );
}

/** Fills the form with what is known, such as the name at Telegram. */
function suggestProfile(user: User): ProfileValues {
  // Blank values are dropped, as they would overwrite the preselected answers below: a stored
  // gender of "" leaves "Male" in place.
  const known = Object.entries(readProfile(user)).filter(([, value]) => value.trim());
  // Either part may be absent. Empty parts are filtered out before joining, so a first name alone
  // gets no trailing space.
  const telegramName = [user.telegramFirstName, user.telegramLastName]
    .map(trimText)
    .filter(Boolean)
    .join(" ");
  // Later entries win: initial answers, then known values, then the name. The name at Telegram is
  // used only if the karmic name is blank.
  return {
    ...emptyProfile,
    ...Object.fromEntries(known),
    karmicName: trimText(user.karmicName) || telegramName,
  };
}

const trimText = (value: unknown) => text(value).trim();

/** The profile is already saved, so a failed upload is only logged. */
async function uploadPhoto(photo: PickedFile): Promise<Partial<User>> {
  try {
    return { avatarUrl: await contactService.uploadAvatar(photo) };
  } catch (error) {
    // The empty object changes nothing in the user, who keeps the previous avatar.
    log.failure("Avatar upload failed:", error);
    return {};
  }
}

const styles = StyleSheet.create({ skip: { minHeight: 44, paddingHorizontal: 10 } });
