import { useTranslation } from "core/language/useTranslation";
import { ChipRow } from "core/ui/ChipRow";
import { type MadhChoice, MULTIMEDIA_MADH_OPTIONS } from "./traditions";

interface Props {
  value: MadhChoice;
  onChange: (madh: MadhChoice) => void;
  inset?: number;
}

export function TraditionChips({ value, onChange, inset }: Props) {
  const { t } = useTranslation();
  const traditions = MULTIMEDIA_MADH_OPTIONS.map((madh) => ({
    value: madh,
    title: t(`multimedia.traditions.${madh}`),
  }));
  return (
    <ChipRow<MadhChoice>
      solid
      options={[{ value: "", title: t("multimedia.allTraditions") }, ...traditions]}
      value={value}
      onChange={onChange}
      inset={inset}
    />
  );
}
