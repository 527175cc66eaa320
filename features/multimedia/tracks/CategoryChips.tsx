/*
 * Offers the audio categories as chips, with one for all in front.
 */
import { useTranslation } from "core/language/useTranslation";
import { ChipRow } from "core/ui/ChipRow";
import { useCatalogue } from "../catalogue/mediaQueries";
import { multimediaService } from "../catalogue/multimediaService";

interface Props {
  /** Id of the selected category, 0 for all. */
  value: number;
  onChange: (categoryId: number) => void;
}

export function CategoryChips({ value, onChange }: Props) {
  const { t } = useTranslation();
  // While the categories load, or if they can't be loaded, the empty default leaves just the chip
  // for all.
  const { data: categories = [] } = useCatalogue({
    name: "audioCategories",
    read: () => multimediaService.getCategories("audio"),
  });
  // Chips work with strings, so category 12 becomes "12" and is turned back by Number. "0" becomes
  // 0 in the same way, which clears the choice.
  const options = categories.map(({ ID, name }) => ({ value: String(ID), title: name }));
  return (
    <ChipRow
      options={[{ value: "0", title: t("multimedia.tracks.allCategories") }, ...options]}
      value={String(value)}
      onChange={(category) => onChange(Number(category))}
    />
  );
}
