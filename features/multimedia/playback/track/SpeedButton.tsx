/*
 * Shows the current playback rate and, on each press, asks the player for the next one in a fixed
 * cycle.
 */
import { useTranslation } from "core/language/useTranslation";
import Gauge from "lucide-react-native/icons/gauge";
import { audioPlayerService } from "../audioPlayerService";
import { useNowPlaying } from "../nowPlaying";
import { ToolButton } from "./ToolButton";

const speeds = [0.5, 1, 1.25, 1.5, 2];

export function SpeedButton() {
  const { t } = useTranslation();
  const rate = useNowPlaying()?.rate ?? 1;
  // At 1.25 (index 2) the next is 1.5; at 2 the index wraps from 5 to 0, giving 0.5. An unlisted
  // rate has index -1 and also leads to 0.5.
  const next = speeds[(speeds.indexOf(rate) + 1) % speeds.length] ?? 1;
  return (
    <ToolButton
      icon={Gauge}
      label={t("multimedia.player.speed")}
      title={`${rate}x`}
      selected={rate !== 1}
      onPress={() => void audioPlayerService.setRate(next)}
    />
  );
}
