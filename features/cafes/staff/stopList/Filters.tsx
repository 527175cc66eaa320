/*
 * Offers the stop list's category chips and a switch for showing only sold-out dishes. The current
 * filter comes from the owner and each press reports a change to it, so nothing is stored here.
 */
import { useTranslation } from "core/language/useTranslation";
import { Chip } from "core/ui/Chip";
import { ChipRow } from "core/ui/ChipRow";
import CircleMinus from "lucide-react-native/icons/circle-minus";
import { StyleSheet, View } from "react-native";
import type { CafeMenuCategory } from "../../cafeRecords";
import type { DishFilter } from "./stopList";

interface Props {
  categories: CafeMenuCategory[];
  filter: DishFilter;
  /**
   * Gets only the field that was changed, so the owner has to merge it into the filter.
   */
  onChange: (changes: Partial<DishFilter>) => void;
}

/**
 * Chips work with strings, so category 7 goes out as "7" and comes back as the number 7. A result
 * of 0 becomes undefined, meaning the whole menu.
 */
export function Filters({ categories, filter: { categoryId, isStopOnly }, onChange }: Props) {
  const { t } = useTranslation();
  return (
    <View style={styles.row}>
      <View style={styles.categories}>
        <ChipRow
          solid
          inset={0}
          options={[
            { value: "", title: t("cafe.staff.stopList.all") },
            ...categories.map(({ id, name }) => ({ value: String(id), title: name })),
          ]}
          value={String(categoryId ?? "")}
          onChange={(value) => onChange({ categoryId: Number(value) || undefined })}
        />
      </View>
      <Chip
        icon={CircleMinus}
        title={t("cafe.staff.stopList.onlyStop")}
        solid="#FB7185"
        selected={isStopOnly}
        onPress={() => onChange({ isStopOnly: !isStopOnly })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  categories: { flexGrow: 1, flexShrink: 1, flexBasis: 140, overflow: "hidden" },
});
