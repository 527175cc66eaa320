/*
 * Shows the empty state of a people list: the title quotes the search text if there is one, and a
 * quiet button offers to drop the city filter only while cities are chosen.
 */
import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { Empty } from "core/ui/states";
import UsersRound from "lucide-react-native/icons/users-round";

interface Props {
  search: string;
  cities: string[];
  onClearCities: () => void;
}

export function NobodyFound({ search, cities, onClearCities }: Props) {
  const { t } = useTranslation();
  const title = search ? t("contacts.noResults", { search }) : t("contacts.noContacts");
  return (
    <Empty icon={UsersRound} title={title}>
      {cities.length > 0 ? (
        <Button
          kind="quiet"
          title={t("contacts.clearCityFilter", { count: cities.length })}
          onPress={onClearCities}
        />
      ) : null}
    </Empty>
  );
}
