/*
 * Shows ad categories as a row of chips with icons and translated titles, and offers the same
 * translations to other components through `useCategoryName`. The parent holds the selection and
 * learns of a new one through `onSelect`.
 */
import { useTranslation } from "core/language/useTranslation";
import { ChipRow } from "core/ui/ChipRow";
import type { LucideIcon } from "lucide-react-native";
import Armchair from "lucide-react-native/icons/armchair";
import BookOpen from "lucide-react-native/icons/book-open";
import Flame from "lucide-react-native/icons/flame";
import HandHelping from "lucide-react-native/icons/hand-helping";
import House from "lucide-react-native/icons/house";
import Leaf from "lucide-react-native/icons/leaf";
import Package from "lucide-react-native/icons/package";
import Sun from "lucide-react-native/icons/sun";
import Tickets from "lucide-react-native/icons/tickets";
import Wind from "lucide-react-native/icons/wind";
import Wrench from "lucide-react-native/icons/wrench";
import type { AdCategory } from "./adCategories";

/**
 * "all" is no category of an ad, but the choice not to filter by one.
 */
type Category = AdCategory | "all";

interface Props {
  categories: readonly Category[];
  /** One of the categories, or an unknown one that another app has set. */
  selected: string;
  onSelect: (category: Category) => void;
}

/**
 * The `Record` type makes the compiler demand an icon for every category, so a new one in
 * `adCategories` has to be added here too.
 */
const icons: Record<Category, LucideIcon> = {
  all: Flame,
  yoga_wellness: Wind,
  ayurveda: Leaf,
  goods: Package,
  services: Wrench,
  housing: House,
  furniture: Armchair,
  spiritual: Sun,
  education: BookOpen,
  events: Tickets,
  charity: HandHelping,
};

/**
 * The cast of `selected` checks nothing at run time. An unknown category simply equals none of the
 * options' values.
 */
export function CategoryPills({ categories, selected, onSelect }: Props) {
  const { t } = useTranslation();
  return (
    <ChipRow
      solid
      options={categories.map((value) => ({
        value,
        icon: icons[value],
        title: t(`ads.categories.${value}`),
      }))}
      value={selected as Category}
      onChange={onSelect}
    />
  );
}

/** The translated name of a category. An unknown one is shown as it is. */
export function useCategoryName(category: string): string {
  // `??` falls back to the raw category only when `find` returns null or undefined.
  const { find } = useTranslation();
  return find(`ads.categories.${category}`) ?? category;
}
