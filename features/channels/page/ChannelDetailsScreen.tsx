import { useTranslation } from "core/language/useTranslation";
import { ReadState } from "core/ui/states";
import { ChannelScreen } from "../ChannelScreen";
import type { ChannelAnswer } from "../channelRecords";
import { PreacherPage } from "../preacher/PreacherPage";
import type { ChannelDetailsParams } from "../routes";
import { ChannelHeader } from "./ChannelHeader";
import { ChannelPage } from "./ChannelPage";
import { useChannel, useChannelView } from "./useChannelView";

/** One channel. From the preachers' section it opens as its preacher's page. */
export default function ChannelDetailsScreen({ channelId, ...params }: ChannelDetailsParams) {
  const { t } = useTranslation();
  const channel = useChannel(channelId);
  if (channel.data) return <Page {...params} answer={channel.data} />;
  return (
    <ChannelScreen title={t("portal.channelPage.titleFallback")}>
      <ReadState query={channel} failedText={t("portal.channelPage.loadFailed")} />
    </ChannelScreen>
  );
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
