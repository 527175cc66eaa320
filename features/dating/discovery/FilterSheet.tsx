/*
 * Edits the search filters in a sheet. Each field writes straight into the shared search through
 * change, so input survives closing the sheet, while the list waits for search. The footer has the
 * two ways to run one: apply uses the edited filters, and reset replaces them with noFilters. City
 * names come from the server, the other choices from fixed lists.
 */
import { isUnclearNumber } from "core/language/readWholeNumber";
import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { Field } from "core/ui/Field";
import { FieldPair } from "core/ui/FieldPair";
import { Select } from "core/ui/Select";
import { Sheet } from "core/ui/Sheet";
import { Text } from "core/ui/Text";
import { DATING_TRADITIONS, GUNAS, IDENTITY_OPTIONS, useOptionTitle, YOGA_STYLES } from "features/account";
import { StyleSheet, View } from "react-native";
import { citiesQuery } from "../datingQueries";
import { noFilters, ways } from "./candidateFilters";
import type { Search } from "./useSearch";

/**
 * The keys have to match the names in ways, because the selects below look up their choices with
 * options[name]. A new entry in ways needs a list here.
 */
const options = { madh: DATING_TRADITIONS, yogaStyle: YOGA_STYLES, guna: GUNAS, identity: IDENTITY_OPTIONS };

interface Props {
  search: Search;
  onClose: () => void;
}

/** Search filters. Changes are kept, and apply from the next search. */
export function FilterSheet({ search: { filters, change, search }, onClose }: Props) {
  const { t } = useTranslation();
  // Cities are stored under the value the server gave and only shown through names.city, so the
  // filter keeps the server's spelling.
  const names = usePlaceNames();
  const titleOf = useOptionTitle();
  // Until the cities have arrived the select gets an empty list and is marked busy.
  const cities = useRead(citiesQuery(useUserId()));
  // Reset has to put the mode back, because noFilters carries "family" and would otherwise move a
  // business search to another mode.
  const { mode } = filters;
  // Calling search without changes makes the edited filters the asked ones. Only this button
  // closes the sheet; reset runs its search and leaves the sheet open with the fields cleared.
  const apply = () => {
    onClose();
    search();
  };
  // The check that disables the apply button also puts the error under the age field, so the
  // reason is visible. A minimum above the maximum doesn't block the button, since
  // normalizeCandidateFilters swaps the two. Skills and industry are shown for business only, but
  // their values stay in the filters when the mode changes.
  return (
    <Sheet
      title={t("dating.filters")}
      onClose={onClose}
      footer={
        <ButtonRow>
          <Button kind="secondary" title={t("dating.reset")} onPress={() => search({ ...noFilters, mode })} />
          <Button
            title={t("dating.apply")}
            onPress={apply}
            disabled={isUnclearNumber(filters.minAge) || isUnclearNumber(filters.maxAge)}
          />
        </ButtonRow>
      }
    >
      {mode === "business" ? (
        <>
          <Field
            label={t("dating.skills")}
            value={filters.skills}
            placeholder={t("dating.skillsPlaceholder")}
            onChange={(skills) => change({ skills })}
          />
          <Field
            label={t("dating.industry")}
            value={filters.industry}
            placeholder={t("dating.industryPlaceholder")}
            onChange={(industry) => change({ industry })}
          />
        </>
      ) : null}
      <Select
        label={t("registration.city")}
        value={filters.city}
        options={names.inOrder(cities.data ?? [])}
        titleOf={names.city}
        placeholder={t("dating.selectCity")}
        none={t("dating.allCities")}
        busy={cities.isLoading}
        onChange={(city) => change({ city })}
      />
      <View style={styles.ages}>
        <Text kind="label">{t("dating.age")}</Text>
        <FieldPair>
          {(["minAge", "maxAge"] as const).map((name) => (
            <Field
              key={name}
              value={filters[name]}
              placeholder={t(`dating.${name}`)}
              keyboardType="number-pad"
              maxLength={3}
              error={isUnclearNumber(filters[name]) ? t("common.wholeNumber") : undefined}
              onChange={(age) => change({ [name]: age })}
            />
          ))}
        </FieldPair>
      </View>
      {ways.map(({ name, title }) => (
        <Select<string>
          key={name}
          label={t(title)}
          value={filters[name]}
          options={options[name]}
          titleOf={titleOf}
          placeholder={t("dating.any")}
          none={t("dating.showAll")}
          onChange={(value) => change({ [name]: value })}
        />
      ))}
    </Sheet>
  );
}

/**
 * Keeps the age label close to its pair of fields, which have no label of their own.
 */
const styles = StyleSheet.create({ ages: { gap: 6 } });
