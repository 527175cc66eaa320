/*
 * Sets up the shared broadcast list for television, with channels from the multimedia service.
 * Pressing a channel opens the TV player and hands it the complete channel record.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import Tv from "lucide-react-native/icons/tv";
import { multimediaService } from "../catalogue/multimediaService";
import { BroadcastList } from "./BroadcastList";
import { ChannelCard } from "./ChannelCard";

export default function TVScreen() {
  const { t } = useTranslation();
  return (
    <BroadcastList
      name="tv"
      title={t("multimedia.spiritualTV")}
      read={multimediaService.getTVChannels}
      icon={Tv}
      emptyText={t("multimedia.broadcasts.noChannels")}
      renderItem={(channel) => (
        <ChannelCard channel={channel} onPress={() => open("TVPlayer", { channel })} />
      )}
    />
  );
}
