/*
 * Draws the comment and share buttons beside a playing circle and opens the comment sheet over it.
 * The comment count comes from useComments, while the open state of the sheet is kept here, so the
 * sheet is mounted just while someone is commenting. Sharing runs through useAction, which sends a
 * failure to showFailure with a text of its own.
 */
import { share } from "core/files/shareAndSave";
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { shades } from "core/theme/shades";
import { showFailure } from "core/ui/showFailure";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import type { LucideIcon } from "lucide-react-native";
import MessageCircle from "lucide-react-native/icons/message-circle";
import Share2 from "lucide-react-native/icons/share-2";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { CommentSheet } from "../../circles/card/CommentSheet";
import { useComments } from "../../circles/card/useReactions";
import type { VideoPlayerParams } from "../../routes";

/**
 * Required strips the optional mark from circle, so a caller has to check that there is one before
 * rendering this.
 */
interface Props extends Required<Pick<VideoPlayerParams, "circle">> {
  title: string;
  address: string;
}

export function CircleActions({ circle, title, address }: Props) {
  const { t } = useTranslation();
  const format = useFormat();
  // Authors see the number of comments on their own circle, but the button is disabled for them.
  const isOwn = useUserId() === circle.authorId;
  const { count } = useComments(circle);
  // A press sets this to circle.id > 0, so a circle with id 0 or a negative one never opens the
  // sheet, though its button still reacts to touch.
  const [isCommenting, setCommenting] = useState(false);
  // The address is passed both as message and as url.
  const sharing = useAction(() => share({ title, message: address, url: address }), {
    onFailure: (error) => showFailure(error, "multimedia.circle.shareFailed"),
  });
  return (
    <View style={styles.column}>
      <Action
        testID="video-player-circles-comment-btn"
        icon={MessageCircle}
        label={`${t("videoCircles.comment")}, ${format.number(count)}`}
        title={format.number(count)}
        isOff={isOwn}
        onPress={() => setCommenting(circle.id > 0)}
      />
      <Action
        testID="video-player-circles-share-btn"
        icon={Share2}
        title={t("multimedia.circle.share")}
        onPress={sharing.run}
      />
      {isCommenting ? (
        <CommentSheet
          circle={circle}
          failedText="multimedia.circle.commentFailed"
          onClose={() => setCommenting(false)}
        />
      ) : null}
    </View>
  );
}

interface ActionProps {
  testID: string;
  icon: LucideIcon;
  title: string;
  /** Accessible label if the title is only a number. */
  label?: string;
  isOff?: boolean;
  onPress: () => void;
}

/**
 * Icon button with a caption. The label falls back to the title; the comment button passes its
 * own, because a bare "12" would tell a screen reader user nothing, while "Comment, 12" does.
 */
function Action({ testID, icon: Icon, title, label = title, isOff, onPress }: ActionProps) {
  return (
    <Touchable testID={testID} label={label} disabled={isOff} onPress={onPress} style={styles.action}>
      <View style={styles.disc}>
        <Icon size={24} color="#FFFFFF" />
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
    backgroundColor: shades.sign,
  },
});
