import { useQueryClient } from "@tanstack/react-query";
import { failureText, isClosed } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { goBackOr } from "core/navigation/open";
import { useIsSeen } from "core/navigation/useIsSeen";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { Empty, ReadState } from "core/ui/states";
import Radio from "lucide-react-native/icons/radio";
import { useEffect } from "react";
import { ChannelScreen } from "../ChannelScreen";
import type { ChannelAnswer } from "../channelRecords";
import { channelsKeys } from "../channelsQueries";
import { PreacherPage } from "../preacher/PreacherPage";
import type { ChannelDetailsParams } from "../routes";
import { ChannelHeader } from "./ChannelHeader";
import { ChannelPage } from "./ChannelPage";
import { useChannel, useChannelView } from "./useChannelView";

/** A channel's page, or the preacher's page if it was opened from the preachers' section. */
export default function ChannelDetailsScreen({ channelId, ...params }: ChannelDetailsParams) {
  const { t } = useTranslation();
  const channel = useChannel(channelId);
  useFreshReturn(channelId);
  if (channel.data) return <Page {...params} answer={channel.data} />;
  return (
    <ChannelScreen title={t("portal.channelPage.titleFallback")}>
      {isClosed(channel.error) ? (
        <Empty icon={Radio} title={failureText(channel.error, t)}>
          <Button kind="secondary" title={t("common.back")} onPress={() => goBackOr("ChannelsHub")} />
        </Empty>
      ) : (
        <ReadState query={channel} failedText={t("portal.channelPage.loadFailed")} />
      )}
    </ChannelScreen>
  );
}

/** Marks the channel's data as stale on leaving the screen, so that changes made elsewhere show on return. */
function useFreshReturn(channelId: number) {
  const cache = useQueryClient();
  const userId = useUserId();
  const isSeen = useIsSeen();
  useEffect(() => {
    if (!isSeen) return;
    const queryKey = channelsKeys.channel(userId, channelId);
    return () => void cache.invalidateQueries({ queryKey, refetchType: "none" });
  }, [cache, userId, channelId, isSeen]);
}

type PageProps = Omit<ChannelDetailsParams, "channelId"> & { answer: ChannelAnswer };

function Page({ answer, source, focusSection }: PageProps) {
  const { view, toggleFollow } = useChannelView(answer);
  const isPreacher = source === "sadhu_sanga";
  return (
    <ChannelScreen header={<ChannelHeader {...view} isPreacher={isPreacher} onFollow={toggleFollow} />}>
      {isPreacher ? <PreacherPage {...view} focusSection={focusSection} /> : <ChannelPage {...view} />}
    </ChannelScreen>
  );
}
