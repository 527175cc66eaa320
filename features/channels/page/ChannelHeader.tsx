import { useTranslation } from "core/language/useTranslation";
import { goBackOr, open } from "core/navigation/open";
import { useUserId } from "core/session/UserProvider";
import { Header } from "core/ui/Header";
import { IconButton } from "core/ui/IconButton";
import MapPin from "lucide-react-native/icons/map-pin";
import Plus from "lucide-react-native/icons/plus";
import Settings from "lucide-react-native/icons/settings";
import Users from "lucide-react-native/icons/users";
import { StyleSheet, View } from "react-native";
import { canEditPosts, canModeratePosts } from "../channelRights";
import { FollowButton } from "../FollowButton";
import type { ChannelView } from "./ChannelView";

interface Props extends ChannelView {
  isPreacher: boolean;
  onFollow: () => void;
}

/** Title bar with the channel's name, the user's role and the actions. */
export function ChannelHeader({ channel, role, isPreacher, onFollow }: Props) {
  const { t } = useTranslation();
  const isOwner = useUserId() === channel.ownerId;
  return (
    <Header
      title={channel.title || t("portal.channelPage.titleFallback")}
      detail={t(`portal.channelDetailsSadhu.roles.${role ?? "reader"}`)}
      onBack={() => goBackOr("ChannelsHub")}
      actions={
        canEditPosts(role) ? (
          <TeamButtons channelId={channel.ID} isPreacher={isPreacher} canModerate={canModeratePosts(role)} />
        ) : isOwner ? null : (
          <View style={styles.follow}>
            <FollowButton
              name={channel.title}
              isFollowing={channel.isFollowing}
              onPress={onFollow}
              title={t("portal.channelDetailsSadhu.follow")}
            />
          </View>
        )
      }
    />
  );
}

interface TeamProps {
  channelId: number;
  isPreacher: boolean;
  canModerate: boolean;
}

function TeamButtons({ channelId, isPreacher, canModerate }: TeamProps) {
  const { t } = useTranslation();
  return (
    <View style={styles.buttons}>
      {canModerate ? (
        <>
          <IconButton
            icon={Users}
            label={t("portal.channelTeam.headerTitle")}
            onPress={() => open("ChannelTeam", { channelId })}
          />
          <IconButton
            icon={Settings}
            label={t("portal.channelPage.manage")}
            onPress={() => open("ChannelManage", { channelId })}
          />
        </>
      ) : null}
      {isPreacher ? (
        <IconButton
          icon={MapPin}
          label={t("portal.channelPage.roadmap")}
          onPress={() => open("ChannelRoadmapManage", { channelId })}
        />
      ) : null}
      <IconButton
        icon={Plus}
        label={t("portal.channelPage.newPost")}
        onPress={() => open("ChannelPostComposer", { channelId })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: "row", marginLeft: -4 },
  follow: { marginRight: 8 },
});
