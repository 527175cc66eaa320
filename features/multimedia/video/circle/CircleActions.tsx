import { share } from "core/files/handOut";
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { showFailure } from "core/ui/showFailure";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import type { LucideIcon } from "lucide-react-native";
import MessageCircle from "lucide-react-native/icons/message-circle";
import Share2 from "lucide-react-native/icons/share-2";
import { useState } from "react";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { circlesKeys } from "../../circles/circlesQueries";
import { videoCirclesService } from "../../circles/videoCirclesService";
import type { VideoPlayerParams } from "../../routes";

interface Props extends Required<Pick<VideoPlayerParams, "circle">> {
  title: string;
  address: string;
}

export function CircleActions({ circle, title, address }: Props) {
  const { t } = useTranslation();
  const format = useFormat();
  const userId = useUserId();
  const [comments, setComments] = useState(circle.commentCount ?? 0);
  const comment = useAction(() => videoCirclesService.interact(circle.id, "comment", "add"), {
    invalidates: [circlesKeys.feeds(userId)],
    onSuccess: ({ commentCount }) => setComments((last) => commentCount ?? last + 1),
    onFailure: (error) => showFailure(error, "multimedia.circle.commentFailed"),
  });
  const sharing = useAction(() => share({ title, message: address, url: address }), {
    onFailure: (error) => showFailure(error, "multimedia.circle.shareFailed"),
  });
  return (
    <View style={styles.column}>
      <Action
        testID="video-player-circles-comment-btn"
        icon={MessageCircle}
        label={`${t("videoCircles.comment")}, ${format.number(comments)}`}
        title={format.number(comments)}
        busy={comment.isRunning}
        onPress={() => circle.id && comment.run()}
      />
      <Action
        testID="video-player-circles-share-btn"
        icon={Share2}
        title={t("multimedia.circle.share")}
        onPress={sharing.run}
      />
    </View>
  );
}

interface ActionProps {
  testID: string;
  icon: LucideIcon;
  title: string;
  /** Says what it does, where the title is only a number. */
  label?: string;
  busy?: boolean;
  onPress: () => void;
}

function Action({ testID, icon: Icon, title, label = title, busy, onPress }: ActionProps) {
  return (
    <Touchable testID={testID} label={label} busy={busy} onPress={onPress} style={styles.action}>
      <View style={styles.disc}>
        {busy ? <ActivityIndicator color="#FFFFFF" /> : <Icon size={24} color="#FFFFFF" />}
      </View>
      <Text kind="caption" lines={1} align="center">
        {title}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  column: { gap: 14 },
  action: { width: 84, alignItems: "center", gap: 4 },
  disc: {
    width: 50,
    height: 50,
    borderRadius: 25,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "rgba(10, 10, 20, 0.45)",
  },
});
