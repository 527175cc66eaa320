/*
 * Edits the personal part of a preacher's profile: biography, birth, departure and organisation.
 * Plain texts are bound by field name through FormField, while the other inputs send partial
 * changes through form.change. Whether a departure date can be entered depends on a flag kept in
 * the form beside the date itself. Both dates are limited to the span from earliestDay to today.
 */
import { writeDay } from "core/language/formats";
import { useNow } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { DateField } from "core/ui/DateField";
import { type Form, FormField } from "core/ui/FormField";
import { RadioGroup } from "core/ui/RadioGroup";
import { Select } from "core/ui/Select";
import { useOptionTitle } from "features/account";
import { type BioValues, earliestDay } from "./bioValues";
import { useOrganizations } from "./useOrganizations";

interface Props {
  /** True until a profile exists. */
  isNew: boolean;
  form: Form<BioValues>;
}

export function PersonFields({ isNew, form }: Props) {
  const { t } = useTranslation();
  const { values, change } = form;
  // Upper limit for both dates, as neither birth nor departure can lie in the future. It is worked
  // out on each render, not once when the module loads.
  const today = writeDay(new Date(useNow()));
  const titleOf = useOptionTitle();
  // The current name is passed along so that, for an existing profile, it stays among the options
  // even if no tradition or other profile has it.
  const organizations = useOrganizations(values.organizationName, isNew);
  // hasDeparted is separate because the date is still empty right after choosing "specify";
  // testing the date alone would hide the picker before a day could be picked. Choosing
  // "notSpecify" resets the flag and empties the date in one change, so no hidden date is kept.
  const { birthDate, hasDeparted, departureDate, organizationName } = values;
  return (
    <Card style={{ gap: 14 }}>
      <FormField
        form={form}
        name="bio"
        label={t("portal.channelPreacherBioManage.fields.bio")}
        placeholder={t("portal.channelPreacherBioManage.placeholders.bio")}
        multiline
      />
      <DateField
        label={t("portal.channelPreacherBioManage.fields.birthDate")}
        placeholder={t("portal.channelPreacherBioManage.placeholders.selectDate")}
        earliest={earliestDay}
        latest={today}
        value={birthDate}
        onChange={(birthDate) => change({ birthDate })}
      />
      <FormField
        form={form}
        name="birthPlace"
        label={t("portal.channelPreacherBioManage.fields.birthPlace")}
        placeholder={t("portal.channelPreacherBioManage.placeholders.birthPlace")}
      />
      <RadioGroup
        label={t("portal.channelPreacherBioManage.fields.departureDate")}
        options={["specify", "notSpecify"]}
        titleOf={(choice) => t(`portal.channelPreacherBioManage.toggle.${choice}`)}
        value={hasDeparted ? "specify" : "notSpecify"}
        onChange={(choice) =>
          change(choice === "specify" ? { hasDeparted: true } : { hasDeparted: false, departureDate: "" })
        }
      />
      {hasDeparted ? (
        <DateField
          label={t("portal.channelPreacherBioManage.fields.departureDate")}
          placeholder={t("portal.channelPreacherBioManage.placeholders.selectDate")}
          earliest={earliestDay}
          latest={today}
          value={departureDate}
          onChange={(departureDate) => change({ departureDate })}
        />
      ) : null}
      <Select
        label={t("portal.channelPreacherBioManage.fields.organizationMath")}
        placeholder={t("portal.channelPreacherBioManage.placeholders.selectFromList")}
        none={t("portal.channelPreacherBioManage.modal.notSelected")}
        options={organizations}
        titleOf={titleOf}
        value={organizationName}
        onChange={(organizationName) => change({ organizationName })}
      />
    </Card>
  );
}
