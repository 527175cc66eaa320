/*
 * Shows one preacher with avatar, name, description and follower count, and offers to open the
 * page, follow, ask a question or see the seminars. Navigation goes through `preacherLinks`, and
 * following through `useFollowing`, which supplies the button's state, the count and the toggle
 * together.
 */
import { useTranslation } from "core/language/useTranslation";
import { useUserId } from "core/session/UserProvider";
import { Avatar } from "core/ui/Avatar";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { type Channel, FollowButton, useFollowing } from "features/channels";
import { StyleSheet, View } from "react-native";
import { askPreacher, openPreacher } from "./preacherLinks";

/** A preacher in the directory. The buttons sit beside the pressable area, because controls can't be nested. */
export function PreacherCard({ channel }: { channel: Channel }) {
  const { t } = useTranslation();
  // The follow button needs a signed-in user who isn't the channel's owner. With `userId` 7 and
  // `ownerId` 7 it is left out, as it is without a `userId`.
  const userId = useUserId();
  const { title, slug, description, avatarUrl, ownerId } = channel;
  // The count and the button read from this hook and not from `channel`, so the two show the same
  // state after a toggle.
  const { isFollowing, followersCount, toggleFollow } = useFollowing(channel.ID, channel, channel.askedAt);
  return (
    <Card name={title} style={styles.card}>
      <Touchable onPress={() => openPreacher(channel)} style={styles.about}>
        <View style={styles.line}>
          <Avatar name={title} url={avatarUrl} size={52} />
          <View style={styles.fill}>
            <Text kind="heading" isHeading={false} lines={1}>
              {title}
            </Text>
            <Text kind="caption" tone="secondary" lines={1}>
              {`@${slug}`}
            </Text>
          </View>
        </View>
        <Text kind="label" lines={2}>
          {description || t("portal.sadhuSangaHub.channelCard.descriptionFallback")}
        </Text>
      </Touchable>
      <View style={styles.line}>
        <Text kind="caption" tone="secondary" style={styles.fill}>
          {t("portal.sadhuSangaHub.channelCard.followers", { count: followersCount })}
        </Text>
        {userId && ownerId !== userId ? (
          <FollowButton name={title} isFollowing={isFollowing} onPress={toggleFollow} />
        ) : null}
      </View>
      <ButtonRow>
        <Button
          kind="secondary"
          title={t("portal.sadhuSangaHub.channelCard.question")}
          onPress={() => askPreacher(channel)}
          style={styles.small}
        />
        <Button
          kind="secondary"
          title={t("portal.sadhuSangaHub.channelCard.seminars")}
          onPress={() => openPreacher(channel, "seminars")}
          style={styles.small}
        />
      </ButtonRow>
    </Card>
  );
}

/**
 * `line` serves both the avatar row and the follower row. In each, `fill` takes the free width,
 * which pushes the follow button to the end and lets a long title be cut to one line instead of
 * widening the row.
 */
const styles = StyleSheet.create({
  card: { gap: 6 },
  line: { flexDirection: "row", alignItems: "center", gap: 10 },
  fill: { flex: 1 },
  about: { gap: 8 },
  small: { minHeight: 44, paddingVertical: 6, borderRadius: 14 },
});
