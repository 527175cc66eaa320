import { useTranslation } from "core/language/useTranslation";
import { goBackOr, open } from "core/navigation/open";
import { useUserId } from "core/session/UserProvider";
import { Header } from "core/ui/Header";
import { IconButton } from "core/ui/IconButton";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import MapPin from "lucide-react-native/icons/map-pin";
import Plus from "lucide-react-native/icons/plus";
import Settings from "lucide-react-native/icons/settings";
import Users from "lucide-react-native/icons/users";
import { StyleSheet, View } from "react-native";
import { canEditPosts, canModeratePosts } from "../channelRights";
import type { ChannelView } from "./ChannelView";

interface Props extends ChannelView {
  isPreacher: boolean;
  onFollow: () => void;
}

/** Whose channel it is, what one is in it, and what one can do there. */
export function ChannelHeader({ channel, role, isPreacher, onFollow }: Props) {
  const { t } = useTranslation();
  const isOwner = useUserId() === channel.ownerId;
  return (
    <Header
      onBack={() => goBackOr("ChannelsHub")}
      actions={
        canEditPosts(role) ? (
          <TeamButtons channelId={channel.ID} isPreacher={isPreacher} canModerate={canModeratePosts(role)} />
        ) : isOwner ? (
          <View style={styles.balance} />
        ) : (
          <FollowButton isFollowing={channel.isFollowing} onPress={onFollow} />
        )
      }
    >
      <Text kind="heading" lines={1} align="center">
        {channel.title || t("portal.channelPage.titleFallback")}
      </Text>
      <Text kind="caption" tone="secondary" lines={1} align="center">
        {t(`portal.channelDetailsSadhu.roles.${role ?? "reader"}`)}
      </Text>
    </Header>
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

function FollowButton({ isFollowing, onPress }: { isFollowing: boolean; onPress: () => void }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  return (
    <Touchable
      label={t("portal.channelDetailsSadhu.follow")}
      role="switch"
      selected={isFollowing}
      onPress={onPress}
      style={styles.follow}
    >
      <View style={[styles.pill, { borderColor: isFollowing ? colors.border : colors.accent }]}>
        <Text kind="caption" lines={1} tone={isFollowing ? "secondary" : "accent"} style={styles.followText}>
          {t(isFollowing ? "portal.channelDetailsSadhu.subscribed" : "portal.channelDetailsSadhu.follow")}
        </Text>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  balance: { width: 44 },
  buttons: { flexDirection: "row", marginLeft: -4 },
  follow: { justifyContent: "center", marginRight: 8 },
  pill: {
    height: 34,
    justifyContent: "center",
    paddingHorizontal: 12,
    borderRadius: 17,
    borderWidth: 1,
  },
  followText: { fontWeight: "600" },
});
