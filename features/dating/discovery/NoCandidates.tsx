/*
 * Explains an empty result by listing the filters that led to it, one per line, and offers to
 * clear them. It reads the asked filters, so it describes the list on screen and not later edits.
 */
import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import { Button } from "core/ui/Button";
import { Empty } from "core/ui/states";
import { useOptionTitle } from "features/account";
import Sparkles from "lucide-react-native/icons/sparkles";
import { noFilters, ways } from "./candidateFilters";
import type { Search } from "./useSearch";

/**
 * Lists the filters of a search without results. They include the user's own way of life, which was filled in
 * automatically.
 */
export function NoCandidates({ search: { asked, search } }: { search: Search }) {
  const { t } = useTranslation();
  const names = usePlaceNames();
  const titleOf = useOptionTitle();
  // An open end is shown as an ellipsis: a minimum of 25 without a maximum gives "25–…".
  const ages = [asked.minAge, asked.maxAge].map((age) => age || "…").join("–");
  // An unset filter leaves false or "" in the list, and the final filter drops both.
  const filters = [
    asked.isNew && t("dating.new24h"),
    asked.city && `${t("registration.city")}: ${names.city(asked.city)}`,
    (asked.minAge || asked.maxAge) && `${t("dating.age")}: ${ages}`,
    ...ways.map(({ name, title }) => asked[name] && `${t(title)}: ${titleOf(asked[name])}`),
    asked.skills && `${t("dating.skills")}: ${asked.skills}`,
    asked.industry && `${t("dating.industry")}: ${asked.industry}`,
  ].filter(Boolean);
  // With nothing to clear, a plain message without the button is enough. The mode isn't listed,
  // but the reset keeps it, because noFilters would set it to "family".
  if (filters.length === 0) return <Empty icon={Sparkles} title={t("dating.noCandidates")} />;
  return (
    <Empty icon={Sparkles} title={t("dating.nobodyFits")} body={filters.join("\n")}>
      <Button
        kind="secondary"
        title={t("dating.reset")}
        onPress={() => search({ ...noFilters, mode: asked.mode })}
      />
    </Empty>
  );
}
