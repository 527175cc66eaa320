/*
 * Sets up the shared broadcast list for radio. Stations come from the multimedia service, and
 * pressing one opens the player with the whole station record as a parameter, so the player gets
 * more than an id.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import Radio from "lucide-react-native/icons/radio";
import { multimediaService } from "../catalogue/multimediaService";
import { BroadcastList } from "./BroadcastList";
import { StationCard } from "./StationCard";

export default function RadioScreen() {
  const { t } = useTranslation();
  return (
    <BroadcastList
      name="radio"
      title={t("multimedia.onlineRadio")}
      read={multimediaService.getRadioStations}
      icon={Radio}
      emptyText={t("multimedia.broadcasts.noStations")}
      renderItem={(station) => (
        <StationCard station={station} onPress={() => open("RadioPlayer", { station })} />
      )}
    />
  );
}
