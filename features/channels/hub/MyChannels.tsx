import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { PagedList } from "core/ui/PagedList";
import { Empty } from "core/ui/states";
import Radio from "lucide-react-native/icons/radio";
import { channelService } from "../channelService";
import { channelsKeys } from "../channelsQueries";
import { OwnChannelCard } from "./OwnChannelCard";

/** Channels where the user is in the team. */
export function MyChannels() {
  const { t } = useTranslation();
  const channels = useRead({
    queryKey: channelsKeys.mine(useUserId()),
    queryFn: () => channelService.getMyChannels({ page: 1, limit: 50 }),
    refetchOnMount: "always",
  });
  return (
    <PagedList
      query={channels}
      items={channels.data}
      renderItem={(channel) => <OwnChannelCard channel={channel} />}
      gap={12}
      empty={
        <Empty
          icon={Radio}
          title={t("portal.channelsHub.empty.myTitle")}
          body={t("portal.channelsHub.empty.mySubtitle")}
        >
          <Button title={t("portal.createChannel.cta")} onPress={() => open("CreateChannel")} />
        </Empty>
      }
    />
  );
}
