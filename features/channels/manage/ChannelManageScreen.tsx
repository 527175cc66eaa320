import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { scrollToPiece } from "core/ui/scrollToPiece";
import { Empty, ReadState } from "core/ui/states";
import { Text } from "core/ui/Text";
import ShieldOff from "lucide-react-native/icons/shield-off";
import { useRef } from "react";
import { type ScrollView, View } from "react-native";
import { ChannelScreen } from "../ChannelScreen";
import type { Channel } from "../channelRecords";
import { canModeratePosts } from "../channelRights";
import { AddMember } from "../team/AddMember";
import { Members } from "../team/Members";
import { manageScreen } from "../team/teamSetup";
import { useMembers } from "../team/useMembers";
import { Access, useAccessForm } from "./Access";
import { Branding, useBrandingForm } from "./Branding";
import { ShowcaseBuilder } from "./showcases/ShowcaseBuilder";

/** Settings of a channel: appearance, access, team and showcases. */
export default function ChannelManageScreen({ channelId }: { channelId: number }) {
  const { t } = useTranslation();
  const branding = useBrandingForm(channelId);
  const access = useAccessForm(channelId);
  const scroller = useRef<ScrollView>(null);
  const showcases = useRef<View>(null);
  const { channel, viewerRole } = branding.query.data ?? {};
  const title = t("portal.channelManage.headerTitle");
  if (!channel || !branding.values || !access.values)
    return (
      <ChannelScreen title={title}>
        <ReadState query={branding.query} failedText={t("portal.channelManage.alerts.loadFailed")} />
      </ChannelScreen>
    );
  return (
    <ChannelScreen title={title} scroll scroller={scroller}>
      {canModeratePosts(viewerRole) ? (
        <>
          <Branding channel={channel} form={branding} />
          {viewerRole === "owner" ? <Access channel={channel} form={access} /> : null}
          <Team channel={channel} isOwner={viewerRole === "owner"} />
          <View ref={showcases}>
            <ShowcaseBuilder
              channelId={channelId}
              onOpen={() => scrollToPiece(scroller.current, showcases.current)}
            />
          </View>
        </>
      ) : (
        <Empty
          icon={ShieldOff}
          title={t("portal.channelTeam.alerts.accessDeniedTitle")}
          body={t("portal.channelManage.readOnly")}
        />
      )}
    </ChannelScreen>
  );
}

function Team({ channel, isOwner }: { channel: Channel; isOwner: boolean }) {
  const { t } = useTranslation();
  const members = useMembers(channel.ID, isOwner ? "owner" : "admin");
  return (
    <Card style={{ gap: 12 }}>
      <Text kind="heading">{t("portal.channelManage.sections.members")}</Text>
      {isOwner ? (
        <AddMember channelId={channel.ID} members={members.data ?? []} setup={manageScreen} />
      ) : null}
      <Members channel={channel} query={members} canManage={isOwner} setup={manageScreen} />
    </Card>
  );
}
