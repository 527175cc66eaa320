/*
 * Offers the market categories as a row of chips with one choice. The parent keeps the selected id
 * and passes it back in as `value`.
 */
import { useTranslation } from "core/language/useTranslation";
import { ChipRow } from "core/ui/ChipRow";
import type { LucideIcon } from "lucide-react-native";
import BookOpen from "lucide-react-native/icons/book-open";
import Salad from "lucide-react-native/icons/salad";
import Shirt from "lucide-react-native/icons/shirt";
import Tag from "lucide-react-native/icons/tag";
import type { MarketCategory } from "./marketRecords";

interface Props {
  categories: MarketCategory[];
  /** Id of the selected category. Empty for all. */
  value: string;
  onChange: (category: string) => void;
  /** Without an "all" chip, for forms that need exactly one category. */
  isRequired?: boolean;
}

/**
 * Looked up by the emoji of a category. One that isn't listed gets the `Tag` icon.
 */
const icons: Partial<Record<string, LucideIcon>> = { "📚": BookOpen, "👕": Shirt, "🍲": Salad };

/**
 * Pressing the selected chip again clears the choice: with the value "a", a press on "a" reports
 * "". With `isRequired` it reports "a" once more, so a form can't lose its category.
 */
export function CategoryChips({ categories, value, onChange, isRequired }: Props) {
  const { t, language } = useTranslation();
  const options = categories.map(({ id, emoji, label }) => ({
    value: id,
    title: label[language],
    icon: icons[emoji] ?? Tag,
  }));
  return (
    <ChipRow
      options={isRequired ? options : [{ value: "", title: t("market.all"), icon: Tag }, ...options]}
      value={value}
      onChange={(category) => onChange(category === value && !isRequired ? "" : category)}
    />
  );
}
