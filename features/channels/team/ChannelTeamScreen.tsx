import { useTranslation } from "core/language/useTranslation";
import { useUserId } from "core/session/UserProvider";
import { Card } from "core/ui/Card";
import { Header } from "core/ui/Header";
import { Empty, ReadState } from "core/ui/states";
import { Text } from "core/ui/Text";
import ShieldOff from "lucide-react-native/icons/shield-off";
import { ChannelScreen } from "../ChannelScreen";
import type { ChannelMember } from "../channelRecords";
import { canEditPosts } from "../channelRights";
import { useChannel } from "../page/useChannelView";
import { AddMember } from "./AddMember";
import { Members } from "./Members";
import { teamScreen } from "./teamSetup";
import { useMembers } from "./useMembers";

/** The channel's team. Only the owner can change it. */
export default function ChannelTeamScreen({ channelId }: { channelId: number }) {
  const { t } = useTranslation();
  const userId = useUserId();
  const query = useChannel(channelId, "always");
  const { channel, viewerRole } = query.data ?? {};
  const role = viewerRole ?? (channel && channel.ownerId === userId ? "owner" : undefined);
  const members = useMembers(channelId, role);
  const isOwner = role === "owner";
  const frame = {
    isAlwaysDark: true,
    header: (
      <Header
        title={t("portal.channelTeam.headerTitle")}
        detail={channel?.title || t("portal.channelTeam.channelFallback")}
      />
    ),
  };
  if (!channel || (canEditPosts(role) && members.isPending))
    return (
      <ChannelScreen {...frame}>
        <ReadState query={channel ? members : query} failedText={t("portal.channelTeam.alerts.loadFailed")} />
      </ChannelScreen>
    );
  if (!canEditPosts(role))
    return (
      <ChannelScreen {...frame}>
        <Empty
          icon={ShieldOff}
          title={t("portal.channelTeam.alerts.accessDeniedTitle")}
          body={t("portal.channelTeam.denied")}
        />
      </ChannelScreen>
    );
  return (
    <ChannelScreen {...frame} scroll>
      <Summary members={members.data ?? []} isOwner={isOwner} />
      {isOwner ? (
        <Card>
          <Text kind="heading">{t("portal.channelTeam.addMember")}</Text>
          <AddMember channelId={channelId} members={members.data ?? []} setup={teamScreen} />
        </Card>
      ) : null}
      <Card style={{ gap: 12 }}>
        <Text kind="heading">{t("portal.channelTeam.teamComposition")}</Text>
        <Members channel={channel} query={members} canManage={isOwner} setup={teamScreen} />
      </Card>
    </ChannelScreen>
  );
}

function Summary({ members, isOwner }: { members: ChannelMember[]; isOwner: boolean }) {
  const { t } = useTranslation();
  const count = (role: string) => members.filter((member) => member.role === role).length;
  const counts = { owner: count("owner"), admin: count("admin"), editor: count("editor") };
  return (
    <Card>
      <Text kind="heading">{t("portal.channelTeam.membersCount", { count: members.length })}</Text>
      <Text kind="label" tone="secondary">
        {t("portal.channelTeam.counts", counts)}
      </Text>
      <Text kind="caption" tone="secondary">
        {t(`portal.channelTeam.info.${isOwner ? "manageHint" : "viewOnlyHint"}`)}
      </Text>
    </Card>
  );
}
