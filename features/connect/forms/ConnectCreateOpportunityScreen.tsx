/*
 * Collects a proposal for an opportunity and sends it. The inputs write into one `values` object
 * through `change`, and the request is built from it at sending, when the category becomes a code
 * and the participation mode is worked out. Success shows a message and replaces the form with the
 * feed; failure shows an error and leaves the values as they are. While sending runs, the text
 * fields are disabled and the button is busy.
 */
import { useTranslation } from "core/language/useTranslation";
import { useReplace } from "core/navigation/useReplace";
import { useUnsavedChanges } from "core/navigation/useUnsavedChanges";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { Card } from "core/ui/Card";
import { dialog } from "core/ui/dialog";
import { Field } from "core/ui/Field";
import { SwitchRow } from "core/ui/SwitchRow";
import { showFailure } from "core/ui/showFailure";
import { useState } from "react";
import { StyleSheet } from "react-native";
import { connectKeys } from "../connectQueries";
import type { OpportunityRequest } from "../connectRecords";
import { connectService } from "../connectService";
import { getConnectEntryLevelLabel, getConnectFormatLabel, toCategoryCode } from "../labels";
import { FormPage } from "./FormPage";
import { SegmentedControl } from "./SegmentedControl";

/**
 * Starting values, also the source of the form's type. `participationModes` is left out because it
 * is derived from `newcomerFriendly`: true sends ["social"], false sends ["organizational"].
 */
const empty: Omit<OpportunityRequest, "participationModes"> = {
  title: "",
  description: "",
  city: "",
  category: "",
  entryLevel: "intro",
  participationFormat: "offline",
  newcomerFriendly: true,
  mentorAvailable: false,
};

/** Form for proposing an opportunity. The team reviews it before it is published. */
export default function ConnectCreateOpportunityScreen() {
  const { t, find } = useTranslation();
  const userId = useUserId();
  const replace = useReplace();
  const [values, setValues] = useState(empty);
  // Merges into the latest state instead of the rendered `values`, so two changes before the next
  // render both survive.
  const change = (changes: Partial<typeof empty>) => setValues((now) => ({ ...now, ...changes }));
  // Only the four texts count, and spaces alone don't. Moved switches or segments don't make the
  // form count as typed.
  const isTyped = [values.title, values.city, values.category, values.description].some((text) =>
    text.trim(),
  );
  const city = values.city.trim();
  const sending = useAction(
    () =>
      connectService.createOpportunity({
        ...values,
        city,
        category: toCategoryCode(values.category.trim(), find),
        participationModes: [values.newcomerFriendly ? "social" : "organizational"],
      }),
    {
      invalidates: [connectKeys.all(userId)],
      whileOpen: true,
      // The message isn't awaited, so the feed opens without waiting for it to be closed.
      onSuccess: () => {
        void dialog.alert({
          title: t("portal.connect.create.successTitle"),
          message: t("portal.connect.create.successBody"),
        });
        // A city typed as " Moscow " opens the feed filtered by "Moscow"; a blank one opens it
        // without filters.
        replace("ConnectHome", city ? { filters: { city } } : undefined);
      },
      onFailure: (error) =>
        showFailure(error, "portal.connect.create.errorBody", "portal.connect.create.errorTitle"),
    },
  );
  useUnsavedChanges(isTyped, sending.isRunning);
  // The two segmented controls offer only part of the declared codes: "one_time", "team_based" and
  // "hybrid" can't be chosen here.
  return (
    <FormPage
      title={t("portal.connect.create.title")}
      subtitle={t("portal.connect.create.subtitle")}
      action={t(sending.isRunning ? "portal.connect.create.saving" : "portal.connect.create.submit")}
      onSubmit={sending.run}
      busy={sending.isRunning}
    >
      {(["title", "city", "category", "description"] as const).map((name) => (
        <Field
          key={name}
          value={values[name]}
          onChange={(text) => change({ [name]: text })}
          label={t(`portal.connect.create.${name}Field`)}
          multiline={name === "description"}
          maxLength={longest[name]}
          disabled={sending.isRunning}
        />
      ))}
      <SegmentedControl
        label={t("portal.connect.filters.entryLevel")}
        value={values.entryLevel}
        options={["intro", "regular"]}
        titleOf={(level) => getConnectEntryLevelLabel(level, find)}
        onChange={(entryLevel) => change({ entryLevel })}
      />
      <SegmentedControl
        label={t("portal.connect.filters.format")}
        value={values.participationFormat}
        options={["offline", "online"]}
        titleOf={(format) => getConnectFormatLabel(format, find)}
        onChange={(participationFormat) => change({ participationFormat })}
      />
      <Card style={styles.switches}>
        {(["newcomerFriendly", "mentorAvailable"] as const).map((name) => (
          <SwitchRow
            key={name}
            title={t(`portal.connect.create.${name}`)}
            value={values[name]}
            onChange={(isOn) => change({ [name]: isOn })}
          />
        ))}
      </Card>
    </FormPage>
  );
}

/**
 * Longest input by field, in characters. Its keys must cover the names mapped to text fields
 * above.
 */
const longest = { title: 200, city: 100, category: 100, description: 5000 };

const styles = StyleSheet.create({ switches: { gap: 0, paddingVertical: 6 } });
