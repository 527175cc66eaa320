/*
 * Edits a copy of the feed's filters and hands it over by replacing this screen with the feed.
 * Inputs change only the `chosen` state; nothing is applied before the button calls `apply`. The
 * category is held as a code and translated to a label for display, while the city passes through
 * usePlaceText, which supplies both the shown text and the handler for typing.
 */
import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import { usePlaceText } from "core/location/usePlaceText";
import { useReplace } from "core/navigation/useReplace";
import { Card } from "core/ui/Card";
import { CheckGroup } from "core/ui/CheckGroup";
import { Chip } from "core/ui/Chip";
import { Field } from "core/ui/Field";
import { SwitchRow } from "core/ui/SwitchRow";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { CONNECT_ENTRY_LEVEL_OPTIONS, CONNECT_FORMAT_OPTIONS } from "../connectRecords";
import {
  defaultCategories,
  getConnectCategoryLabel,
  getConnectEntryLevelLabel,
  getConnectFormatLabel,
  toCategoryCode,
} from "../labels";
import type { ConnectFeedFilters } from "../routes";
import { FormPage } from "./FormPage";

/** Filters are only kept in the feed that this screen opens. */
export default function ConnectFiltersScreen({ filters }: { filters?: ConnectFeedFilters }) {
  const { t, find } = useTranslation();
  const names = usePlaceNames();
  const replace = useReplace();
  // Starts from the filters passed in, or from none. React uses this value only for the first
  // render, so later changes of the `filters` prop don't overwrite the user's choices.
  const [chosen, setChosen] = useState<ConnectFeedFilters>(filters ?? {});
  // Merging keeps the other filters. A change to undefined, such as { entryLevel: undefined },
  // leaves the key in place but clears its value.
  const change = (changes: ConnectFeedFilters) => setChosen((now) => ({ ...now, ...changes }));
  const city = usePlaceText(chosen.city ?? "", (city) => change({ city }));
  // The city is trimmed here and not in `change`, where trimming could swallow the space in a name
  // of two words while it is being typed. An unset city stays undefined.
  const apply = () => replace("ConnectHome", { filters: { ...chosen, city: chosen.city?.trim() } });
  // Level and format are single choices built on a group that reports a list: the last entry wins,
  // so ["intro", "regular"] leaves "regular", and an empty list clears the filter.
  return (
    <FormPage
      title={t("portal.connect.filters.title")}
      subtitle={t("portal.connect.filters.subtitle")}
      action={t("portal.connect.filters.apply")}
      onSubmit={apply}
    >
      <Field
        label={t("portal.connect.filters.city")}
        value={city.text}
        onChange={city.type}
        placeholder={names.city("Moscow")}
      />
      <View style={styles.group}>
        <Field
          label={t("portal.connect.filters.category")}
          value={getConnectCategoryLabel(chosen.category ?? "", find)}
          onChange={(typed) => change({ category: toCategoryCode(typed, find) })}
          placeholder={getConnectCategoryLabel("prasadam", find)}
        />
        <View style={styles.chips}>
          {defaultCategories.map((category) => (
            <Chip
              key={category}
              title={getConnectCategoryLabel(category, find)}
              onPress={() => change({ category })}
            />
          ))}
        </View>
      </View>
      <CheckGroup
        label={t("portal.connect.filters.entryLevel")}
        options={CONNECT_ENTRY_LEVEL_OPTIONS}
        values={[chosen.entryLevel ?? ""]}
        onChange={(levels) => change({ entryLevel: levels.at(-1) || undefined })}
        titleOf={(level) => getConnectEntryLevelLabel(level, find)}
        solid
      />
      <CheckGroup
        label={t("portal.connect.filters.format")}
        options={CONNECT_FORMAT_OPTIONS}
        values={[chosen.participationFormat ?? ""]}
        onChange={(formats) => change({ participationFormat: formats.at(-1) || undefined })}
        titleOf={(format) => getConnectFormatLabel(format, find)}
        solid
      />
      {(["newcomerOnly", "nearbyOnly"] as const).map((name) => (
        <Card key={name} style={styles.card}>
          <SwitchRow
            title={t(`portal.connect.filters.${name}`)}
            detail={t(`portal.connect.filters.${name}Hint`)}
            value={chosen[name] === true}
            onChange={(isOn) => change({ [name]: isOn })}
          />
        </Card>
      ))}
    </FormPage>
  );
}

const styles = StyleSheet.create({
  group: { gap: 10 },
  chips: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  card: { paddingVertical: 8 },
});
