/*
 * Shows the current playback rate and offers the next one at a press.
 */
import { useTranslation } from "core/language/useTranslation";
import Gauge from "lucide-react-native/icons/gauge";
import { ToolButton } from "./ToolButton";

const speeds = [0.5, 1, 1.25, 1.5, 2];

interface Props {
  /** Playback rate, 1 is normal. */
  rate: number;
  onChange: (rate: number) => void;
}

/** Button that cycles through the playback rates. */
export function SpeedButton({ rate, onChange }: Props) {
  const { t } = useTranslation();
  // 1.25 is at index 2, so 1.5 follows; 2 wraps around to 0.5. A rate that isn't in the list has
  // index -1 and also leads to 0.5.
  const next = speeds[(speeds.indexOf(rate) + 1) % speeds.length] ?? 1;
  return (
    <ToolButton
      icon={Gauge}
      label={t("multimedia.player.speed")}
      title={`${rate}x`}
      selected={rate !== 1}
      onPress={() => onChange(next)}
    />
  );
}
