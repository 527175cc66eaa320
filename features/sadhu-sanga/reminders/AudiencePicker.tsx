/*
 * Shows a sheet with a search field and the options of one filter. The options come from the
 * facets query, are narrowed by the search and, for topics, sorted with the chosen ones first.
 * Each choice goes to the parent at once as a partial change. There is no draft to confirm or
 * discard, so the button for topics merely closes the sheet.
 */
import { useTranslation } from "core/language/useTranslation";
import { useUser } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { Field } from "core/ui/Field";
import { Sheet } from "core/ui/Sheet";
import { createSearch } from "core/words";
import Search from "lucide-react-native/icons/search";
import { useState } from "react";
import { FacetOptions } from "../facets/FacetOptions";
import { type FacetKind, listOptions } from "../facets/facets";
import { useFacetLabel } from "../facets/useFacetLabel";
import { useFacets } from "../sangaQueries";
import type { FieldsProps } from "./fields";
import { toggle } from "./preferenceValues";

interface Props extends Omit<FieldsProps, "disabled"> {
  kind: FacetKind;
  onClose: () => void;
}

/**
 * One title for each kind of filter, so a new kind needs an entry here.
 */
const titles = {
  city: "portal.sadhuSangaSmartPush.facetPicker.selectCity",
  language: "portal.sadhuSangaSmartPush.facetPicker.selectLanguage",
  topic: "portal.sadhuSangaSmartPush.facetPicker.selectTopics",
} as const;

/** Picker for one city, one language or several topics. */
export function AudiencePicker({ kind, values, onChange, onClose }: Props) {
  const { t, language } = useTranslation();
  const { user } = useUser();
  const label = useFacetLabel();
  const facets = useFacets();
  const [search, setSearch] = useState("");
  const isTopic = kind === "topic";
  // An unset city or language is an empty string, which the filter removes, so that nothing counts
  // as chosen.
  const chosen = isTopic ? values.topics : [values[kind]].filter(Boolean);

  const isWanted = createSearch(search);
  // The search sees both the stored value and its label, so either spelling finds an option.
  // `filter` returns a new array, which the sort below can reorder in place without touching the
  // list it came from.
  const found = listOptions(facets.data, kind, user?.city).filter(({ value }) =>
    isWanted(value, label(value, kind)),
  );
  // Selected topics are on top. The order only changes when the picker is reopened, so that rows don't move under the
  // finger.
  const [chosenBefore] = useState(chosen);
  // Gives 0 for a topic chosen on opening and 1 for others. Comparing a chosen "yoga" with an
  // unchosen "art" gives 0 - 1 = -1, so "yoga" comes first. Within each group the stored values
  // are in alphabetical order.
  const isBehind = (value: string) => Number(!chosenBefore.includes(value));
  const options = isTopic
    ? found.sort(
        (one, other) =>
          isBehind(one.value) - isBehind(other.value) || one.value.localeCompare(other.value, language),
      )
    : found;

  // An empty value clears the filter. Topics are toggled one by one and the sheet stays open for
  // more, whereas a city or language replaces the previous one and closes the sheet.
  const choose = (value: string) => {
    if (isTopic) return onChange({ topics: value ? toggle(values.topics, value) : [] });
    onClose();
    onChange({ [kind]: value });
  };
  return (
    <Sheet
      title={t(titles[kind])}
      onClose={onClose}
      footer={isTopic ? <Button title={t("common.done")} onPress={onClose} /> : undefined}
    >
      <Field
        icon={Search}
        value={search}
        onChange={setSearch}
        placeholder={t("portal.sadhuSangaSmartPush.facetPicker.search")}
        autoCapitalize="none"
        isClearable
      />
      <FacetOptions
        kind={kind}
        options={options}
        chosen={chosen}
        areMany={isTopic}
        all={t(`portal.sadhuSangaSmartPush.facetPicker.${isTopic ? "allTopics" : "all"}`)}
        onChoose={choose}
      />
    </Sheet>
  );
}
