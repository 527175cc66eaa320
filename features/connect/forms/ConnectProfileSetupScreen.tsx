/*
 * Loads the user's volunteering profile into a form and saves it. useRecordForm joins the steps:
 * `queryFn` reads, `fill` turns the record into form values, `write` turns them back, and `save`
 * sends the result. Interests are a list in the record but one comma-separated text in the form.
 * Fields without an input are carried along in `others`, so saving sends them too.
 */
import { useTranslation } from "core/language/useTranslation";
import { CityFormField } from "core/location/CityFormField";
import { useReplace } from "core/navigation/useReplace";
import { useRecordForm } from "core/query/useRecordForm";
import { useUserId } from "core/session/UserProvider";
import { Card } from "core/ui/Card";
import { dialog } from "core/ui/dialog";
import { Field } from "core/ui/Field";
import { SwitchRow } from "core/ui/SwitchRow";
import { showFailure } from "core/ui/showFailure";
import { ReadState } from "core/ui/states";
import { StyleSheet } from "react-native";
import { ConnectScreen } from "../ConnectScreen";
import { connectKeys } from "../connectQueries";
import { connectService } from "../connectService";
import { FormPage } from "./FormPage";
import { fillProfile, readInterests } from "./profileValues";

/**
 * Switches of the form in display order. `as const` keeps each name a literal, so that it can
 * index the form values; a new name must be a boolean field of the profile.
 */
const wishes = [
  { name: "needsMentor", text: "portal.connect.profile.needsMentor" },
  { name: "wantsCompany", text: "portal.connect.profile.wantsCompany" },
  { name: "quietServicePreferred", text: "portal.connect.profile.quiet" },
  { name: "hasTransport", text: "portal.connect.profile.transport" },
] as const;

/** Form for the volunteering profile, which the server uses for suggestions. */
export default function ConnectProfileSetupScreen() {
  const { t } = useTranslation();
  const userId = useUserId();
  const replace = useReplace();
  const { values, change, save, query } = useRecordForm({
    queryKey: [...connectKeys.all(userId), "profile"],
    queryFn: connectService.getProfile,
    // For example, ["singing", "cooking"] becomes "singing, cooking". The profile can be null
    // before the first save, so `fillProfile` has to accept that.
    fill: (profile) => {
      const { interests, ...others } = fillProfile(profile);
      return { ...others, interests: interests.join(", ") };
    },
    // The opposite of `fill`: `readInterests` makes a list of the text again, and the city loses
    // the spaces around it.
    write: ({ interests, ...others }) => ({
      ...others,
      city: others.city.trim(),
      interests: readInterests(interests),
    }),
    // Null is what `getProfile` returns before the first save, so an existing profile isn't due,
    // even with blank fields.
    isDue: (profile) => profile === null,
    save: (profile) => connectService.saveProfile(profile),
    invalidates: [connectKeys.all(userId)],
    whileOpen: true,
    onSaved: () => {
      void dialog.alert({
        title: t("portal.connect.profile.savedTitle"),
        message: t("portal.connect.profile.savedBody"),
      });
      // Opens the feed for the city just entered, trimmed as in `write` so that filter and profile
      // match.
      replace("ConnectHome", { filters: { city: values?.city.trim() } });
    },
    onFailure: (error) =>
      showFailure(error, "portal.connect.profile.errorBody", "portal.connect.profile.errorTitle"),
  });
  // There are no values until the profile has been read, so the state of the read is shown instead
  // of a blank form that could overwrite a saved profile.
  if (!values)
    return (
      <ConnectScreen name={t("portal.connect.profile.title")}>
        <ReadState query={query} />
      </ConnectScreen>
    );
  return (
    <FormPage
      title={t("portal.connect.profile.title")}
      subtitle={t("portal.connect.profile.subtitle")}
      action={t(save.isRunning ? "portal.connect.profile.saving" : "portal.connect.profile.save")}
      onSubmit={save.run}
      busy={save.isRunning}
    >
      <CityFormField form={{ values, change }} label={t("portal.connect.profile.city")} />
      <Field
        value={values.interests}
        onChange={(interests) => change({ interests })}
        label={t("portal.connect.profile.interests")}
        multiline
      />
      <Card style={styles.wishes}>
        {wishes.map(({ name, text }) => (
          <SwitchRow
            key={name}
            title={t(text)}
            value={values[name]}
            onChange={(isOn) => change({ [name]: isOn })}
          />
        ))}
      </Card>
    </FormPage>
  );
}

const styles = StyleSheet.create({ wishes: { gap: 0, paddingVertical: 6 } });
