/*
 * Shows the fields of one stop and sends them. Every field reports a partial change to the form,
 * and the new values come back as props. Fields that depend on each other go through helpers: a
 * new city or address clears the coordinates, and a new timezone shifts the event time. The id
 * decides between the texts for editing and for adding, and whether there is a cancel button.
 */
import { useTranslation } from "core/language/useTranslation";
import { detectDeviceTimezone } from "core/language/wallTime";
import { usePlaceText } from "core/location/usePlaceText";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { DateField } from "core/ui/DateField";
import { Field } from "core/ui/Field";
import { FormField, useFault } from "core/ui/FormField";
import { RadioGroup } from "core/ui/RadioGroup";
import { Text } from "core/ui/Text";
import { ZoneField } from "core/ui/ZoneField";
import Save from "lucide-react-native/icons/save";
import { AddressField } from "./AddressField";
import { findFault, moveHour, type PointValues, typePlace } from "./pointValues";
import type { PointForm } from "./usePointForm";

/**
 * The radio buttons appear in this order, and each value is also the end of its translation key.
 */
const statuses = ["past", "current", "future"] as const;

interface Props {
  form: PointForm;
  /**
   * Passed apart from the form, whose own values can be undefined while the route loads. The
   * screen has ruled that out by now.
   */
  values: PointValues;
}

export function PointFields({ form: { id, change, save, close }, values }: Props) {
  const { t } = useTranslation();
  // Changes of the city take the same way as those of the address, through typePlace, so old
  // coordinates don't stay with a new city.
  const city = usePlaceText(values.city, (city) => change(typePlace({ city })));
  const { check, formOf } = useFault<PointValues>();
  // Bundles values, change and the sending flag into the one object that FormField and
  // AddressField take.
  const form = formOf(values, change, save.isRunning);
  // findFault wants at least two characters in the trimmed title: " a " is a fault, "Om" is not.
  const submit = () => check(findFault(values), save.run);
  // The key on AddressField remounts it when another stop is opened. Otherwise its typing flag
  // would outlive the switch and the new stop's address would be searched for. The timezone is
  // offered only along with an event time, since writePoint leaves it out without one. Changing it
  // keeps the clock reading: 18:00 in the old zone becomes 18:00 in the new one, which is a
  // different instant.
  return (
    <Card style={{ gap: 14 }}>
      <Text kind="heading">
        {t(id ? "portal.channelRoadmapManage.editPointTitle" : "portal.channelRoadmapManage.newPointTitle")}
      </Text>
      <FormField form={form} name="title" label={t("portal.channelRoadmapManage.placeholders.title")} />
      <RadioGroup
        label={t("portal.channelRoadmapManage.statusLabel")}
        value={values.status}
        options={statuses}
        titleOf={(status) => t(`portal.channelRoadmapManage.status.${status}`)}
        onChange={(status) => change({ status })}
      />
      <Field
        label={t("portal.channelRoadmapManage.placeholders.city")}
        value={city.text}
        disabled={save.isRunning}
        onChange={city.type}
      />
      <AddressField key={id} form={form} />
      <DateField
        withTime
        zone={values.timezone}
        isClearable
        label={t("portal.channelRoadmapManage.eventTime")}
        placeholder={t("portal.channelPreacherBioManage.placeholders.selectDate")}
        value={values.eventAt}
        disabled={save.isRunning}
        onChange={(eventAt) => change({ eventAt })}
      />
      {values.eventAt ? (
        <ZoneField
          label={t("portal.channelManage.fields.timezone")}
          value={values.timezone || detectDeviceTimezone()}
          disabled={save.isRunning}
          onChange={(zone) => change(moveHour(values, zone))}
        />
      ) : null}
      <FormField
        form={form}
        name="note"
        label={t("portal.channelRoadmapManage.placeholders.note")}
        multiline
        isLow
      />
      <Button
        icon={Save}
        title={t(id ? "portal.channelRoadmapManage.saveChanges" : "portal.channelRoadmapManage.addPoint")}
        onPress={submit}
        busy={save.isRunning}
      />
      {id ? (
        <Button
          kind="quiet"
          title={t("portal.channelRoadmapManage.cancelEdit")}
          onPress={() => close(id)}
          disabled={save.isRunning}
        />
      ) : null}
    </Card>
  );
}
