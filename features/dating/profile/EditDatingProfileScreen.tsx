/*
 * Edits a dating profile in one long form, together with its publication, posts and friends'
 * approvals. The stored profile is read and turned into form values, the field groups change those
 * values, and the header's save button checks them and writes them back. Publication, posts and
 * approvals are separate from the form: they get the user's ID and act on their own. Until the
 * values exist, the screen shows the state of the read in place of the fields.
 */
import { useTranslation } from "core/language/useTranslation";
import { useClose } from "core/navigation/useClose";
import { useRecordForm } from "core/query/useRecordForm";
import { useUser } from "core/session/UserProvider";
import { Card } from "core/ui/Card";
import { dialog } from "core/ui/dialog";
import { useFault } from "core/ui/FormField";
import { FormHeader } from "core/ui/FormHeader";
import { Screen } from "core/ui/Screen";
import { showFailure } from "core/ui/showFailure";
import { ReadState } from "core/ui/states";
import { AboutFields, GoalFields, PathFields, PhotoTip } from "features/account";
import { useState } from "react";
import { datingKeys } from "../datingKeys";
import { datingService } from "../datingService";
import { FriendApprovals } from "../publication/FriendApprovals";
import { ProfilePosts } from "../publication/ProfilePosts";
import { PublicationPanel } from "../publication/PublicationPanel";
import { PlaceField } from "./PlaceField";
import { BirthFields, BusinessWish, EnableCard, IdentityField, PersonFields } from "./ProfileFields";
import { findMissing, type ProfileValues, readProfileValues, writeProfileValues } from "./profileValues";
import { SocialLinks } from "./SocialLinks";

/** Editor of a dating profile, with its publication. */
export default function EditDatingProfileScreen({ userId }: { userId: number }) {
  const { t } = useTranslation();
  const { user, updateUserProfile } = useUser();
  const close = useClose();
  const { check, formOf } = useFault<ProfileValues>();
  // The post's draft lives here and not in ProfilePosts, because saving the profile has to know
  // whether there is unsent text.
  const [post, setPost] = useState("");

  // Ties the record to the form: fill makes the values from the loaded profile, write prepares
  // them for the save. The raw query is needed too, for the posts and for the loading state.
  // isUnsaved goes to the publication panel, which sits beside fields that may not be stored yet.
  const { values, change, save, query, isUnsaved } = useRecordForm({
    queryKey: datingKeys.profile(user?.ID, userId),
    queryFn: () => datingService.getProfile(userId),
    fill: readProfileValues,
    write: writeProfileValues,
    // The updated record returned by the service is passed on to the session, so the rest of the
    // app sees the new details without a new sign-in. That happens inside the save, so a failure
    // there counts as a failed save.
    save: async (profile) => updateUserProfile(await datingService.updateProfile(userId, profile)),
    invalidates: [datingKeys.all(user?.ID), [user?.ID, "profile"]],
    whileOpen: true,
    // The draft is trimmed for this test, so one of only spaces doesn't keep the screen open.
    onSaved: () => {
      void dialog.alert({ title: t("common.success"), message: t("profile.updateSuccess") });
      // Closing the screen would discard an unsent post.
      if (!post.trim()) close();
    },
    onFailure: (error) => showFailure(error, "common.errorUpdate"),
  });
  // Undefined until the profile has loaded. The same test decides between fields and loading
  // state, so the field groups can rely on having values.
  const form = values && formOf(values, change);
  // The save is handed to check along with the result of findMissing, instead of being called
  // here, so that incomplete values can be shown at their fields first. The button is disabled
  // while there are no values.
  const submit = () => check(values && findMissing(values), save.run);
  return (
    <Screen
      header={
        <FormHeader
          title={t("dating.profile")}
          leave={t("common.cancel")}
          action={{ title: t("common.save"), onPress: submit, busy: save.isRunning, disabled: !values }}
        />
      }
      scroll
    >
      {form ? (
        <>
          <EnableCard form={form} />
          <PublicationPanel userId={userId} isUnsaved={isUnsaved} />
          <Card>
            <PhotoTip userId={userId} />
          </Card>
          <PlaceField
            label={t("registration.city")}
            place={form.values.city}
            onChange={(city) => form.change({ city })}
            title={t("dating.searchCity")}
          />
          <AboutFields form={form} />
          <PersonFields form={form} />
          <GoalFields form={form}>
            <BusinessWish form={form} />
          </GoalFields>
          <PathFields form={form} />
          <IdentityField form={form} />
          <SocialLinks form={form} />
          <BirthFields form={form} />
          <ProfilePosts
            userId={userId}
            posts={query.data?.datingPosts ?? []}
            text={post}
            onChangeText={setPost}
          />
          <FriendApprovals userId={userId} />
        </>
      ) : (
        <ReadState query={query} />
      )}
    </Screen>
  );
}
