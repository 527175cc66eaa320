/*
 * Offers the traditions as a row of chips, led by one with the value "" that stands for all of
 * them. The parent holds the choice: it comes in as `value` and changes go out through `onChange`.
 */
import { useTranslation } from "core/language/useTranslation";
import { ChipRow } from "core/ui/ChipRow";
import { MULTIMEDIA_MADH_OPTIONS, type TraditionChoice } from "./traditions";

interface Props {
  value: TraditionChoice;
  onChange: (tradition: TraditionChoice) => void;
  inset?: number;
}

export function TraditionChips({ value, onChange, inset }: Props) {
  const { t } = useTranslation();
  // The text key is built from the option itself, so a new option also needs a text under that
  // key.
  const traditions = MULTIMEDIA_MADH_OPTIONS.map((tradition) => ({
    value: tradition,
    title: t(`multimedia.traditions.${tradition}`),
  }));
  return (
    <ChipRow<TraditionChoice>
      solid
      options={[{ value: "", title: t("multimedia.allTraditions") }, ...traditions]}
      value={value}
      onChange={onChange}
      inset={inset}
    />
  );
}
