/*
 * Offers the filter values as rows of chips, one row for each group that has options. The
 * selection belongs to the parent: a press passes a complete new set of values to `onChange`, with
 * the other groups unchanged. Labels are made for display only, while the value sent to the API
 * stays as it was received.
 */
import { useTranslation } from "core/language/useTranslation";
import { ChipRow } from "core/ui/ChipRow";
import { Section } from "core/ui/Section";
import type { ReadQuery } from "core/ui/states";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { StyleSheet, View } from "react-native";
import type { DhamaFilterOptions } from "../dhamaRecords";
import { getQuickFilterLabel } from "../filterLabels";
import { GuidePart } from "../GuidePart";
import { FiltersSkeleton } from "./skeletons";

/** Query parameters of the places API. */
export interface QuickFilterValues {
  state?: string;
  tradition?: string;
  /**
   * Set from the chips of place types, whichever of the two lists supplied them.
   */
  type?: string;
}

interface Props {
  query: ReadQuery & { data?: DhamaFilterOptions };
  values: QuickFilterValues;
  onChange: (values: QuickFilterValues) => void;
  onRetry: () => void;
}

/** Filters by region, tradition and place type. Each allows one value; pressing it again clears it. */
export function QuickFilters({ query, values, onChange, onRetry }: Props) {
  const { t, find } = useTranslation();
  const { states = [], traditions = [], placeTypes = [], types = [] } = query.data ?? {};
  // Also covers an empty `placeTypes` list, which `readFilters` leaves empty.
  const kinds = placeTypes.length > 0 ? placeTypes : types;
  // Each `name` is used as a key of `QuickFilterValues` for reading and changing the selection, so
  // it has to match a property there. `as const` keeps the names as literal types, which lets the
  // compiler check this.
  const groups = [
    { name: "state", title: t("dhama.filterLabels.region"), options: states, read: (value: string) => value },
    {
      name: "tradition",
      title: t("dhama.filterLabels.tradition"),
      options: traditions,
      read: (value: string) => getQuickFilterLabel("tradition", value, find),
    },
    {
      name: "type",
      title: t("dhama.filterLabels.placeType"),
      options: kinds,
      read: (value: string) => getQuickFilterLabel("placeType", value, find),
    },
  ] as const;
  // A cleared group stays as a key with the value undefined, so { state: undefined } shows no
  // button.
  const clear = Object.values(values).some(Boolean) ? (
    <Touchable onPress={() => onChange({})} style={styles.clear}>
      <Text kind="label" tone="accent">
        {t("dhama.clearAllFilters")}
      </Text>
    </Touchable>
  ) : null;
  // A row shows at most the first 8 options. Pressing the selected chip sets its group to
  // undefined: { state: "Goa", type: "temple" } becomes { state: undefined, type: "temple" }.
  return (
    <Section title={t("dhama.quickFilters")} end={clear}>
      <GuidePart name="filters" query={query} loading={<FiltersSkeleton />} onRetry={onRetry}>
        {groups.map(({ name, title, options, read }) =>
          options.length > 0 ? (
            <View key={name} style={styles.group}>
              <Text kind="caption" tone="secondary">
                {title}
              </Text>
              <ChipRow
                options={options.slice(0, 8).map((value) => ({ value, title: read(value) }))}
                value={values[name] ?? ""}
                onChange={(value) =>
                  onChange({ ...values, [name]: value === values[name] ? undefined : value })
                }
              />
            </View>
          ) : null,
        )}
      </GuidePart>
    </Section>
  );
}

/**
 * The negative margin keeps the touchable area from making the section's heading row 22 higher.
 */
const styles = StyleSheet.create({
  clear: { justifyContent: "center", marginVertical: -11 },
  group: { gap: 6 },
});
