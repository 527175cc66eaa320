import { writeDay } from "core/language/formats";
import { useFormat, useNow } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { ChipRow } from "core/ui/ChipRow";

interface Props {
  /** A date such as "2027-01-05", or "" for all days. */
  value: string;
  onChange: (day: string) => void;
}

/** Today and the next three days. Pressing the selected one again shows all days. */
export function DayChips({ value, onChange }: Props) {
  const { t } = useTranslation();
  const { paddedDay } = useFormat();
  const today = new Date(useNow());
  const names = [t("portal.sadhuSangaSchedule.chips.today"), t("portal.sadhuSangaSchedule.chips.tomorrow")];
  const options = [0, 1, 2, 3].map((ahead) => {
    const date = new Date(today.getFullYear(), today.getMonth(), today.getDate() + ahead);
    return { value: writeDay(date), title: names[ahead] ?? paddedDay(date) };
  });
  return (
    <ChipRow
      options={options}
      value={value}
      onChange={(day) => onChange(day === value ? "" : day)}
      solid="#FFAA00"
    />
  );
}
