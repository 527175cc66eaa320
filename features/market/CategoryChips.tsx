import { useTranslation } from "core/language/useTranslation";
import { Chip } from "core/ui/Chip";
import type { LucideIcon } from "lucide-react-native";
import BookOpen from "lucide-react-native/icons/book-open";
import Salad from "lucide-react-native/icons/salad";
import Shirt from "lucide-react-native/icons/shirt";
import Tag from "lucide-react-native/icons/tag";
import { ScrollView, StyleSheet } from "react-native";
import type { MarketCategory } from "./marketRecords";

interface Props {
  categories: MarketCategory[];
  /** The id of the chosen one, empty for all. */
  value: string;
  onChange: (category: string) => void;
}

const icons: Partial<Record<string, LucideIcon>> = { "📚": BookOpen, "👕": Shirt, "🍲": Salad };

export function CategoryChips({ categories, value, onChange }: Props) {
  const { t, language } = useTranslation();
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.row}
      contentContainerStyle={styles.chips}
    >
      <Chip icon={Tag} title={t("market.all")} selected={value === ""} onPress={() => onChange("")} />
      {categories.map(({ id, emoji, label }) => (
        <Chip
          key={id}
          icon={icons[emoji] ?? Tag}
          title={label[language]}
          selected={id === value}
          onPress={() => onChange(id === value ? "" : id)}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  // To the edges of the screen, so that it shows that there is more.
  row: { flexGrow: 0, marginHorizontal: -16 },
  chips: { gap: 8, paddingHorizontal: 16 },
});
