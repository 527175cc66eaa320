/*
 * Shows a titled block of recommended preachers, each with the reason for the recommendation, or
 * nothing at all when the list is empty. The list is used as it comes: choosing the preachers is
 * left to whoever supplies `items`. Each card opens the preacher's page or toggles following
 * through its own `useFollowing`.
 */
import { useTranslation } from "core/language/useTranslation";
import { useUserId } from "core/session/UserProvider";
import { Avatar } from "core/ui/Avatar";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { FollowButton, type SadhuSangaRecommendation, useFollowing } from "features/channels";
import { StyleSheet, View } from "react-native";
import { openPreacher } from "./preacherLinks";

/** Preachers that the user doesn't follow yet. */
export function Recommended({ items = [] }: { items?: SadhuSangaRecommendation[] }) {
  // Has to stay above the early return, because React needs the same hooks in the same order on
  // each render, also when `items` goes from empty to filled. Items that are undefined, as before
  // the first answer, count as an empty list.
  const { t } = useTranslation();
  if (items.length === 0) return null;
  return (
    <View style={styles.block}>
      <View style={styles.head}>
        <Text kind="heading" style={styles.title}>
          {t("portal.sadhuSangaHub.recommended.title")}
        </Text>
        <Text kind="caption" tone="secondary">
          {t("portal.sadhuSangaHub.recommended.subtitle")}
        </Text>
      </View>
      {items.map((item) => (
        <RecommendedCard key={item.channel.ID} {...item} />
      ))}
    </View>
  );
}

/**
 * A card of its own, because `useFollowing` is a hook and can't be called in the loop over a list
 * whose length changes.
 */
function RecommendedCard({ channel, reason }: SadhuSangaRecommendation) {
  const { t } = useTranslation();
  // Without a user, or on the user's own channel, the follow button is left out.
  const userId = useUserId();
  const { title, description, avatarUrl, ownerId } = channel;
  const { isFollowing, followersCount, toggleFollow } = useFollowing(channel.ID, channel, channel.askedAt);
  return (
    <Card name={title} style={styles.card}>
      <View style={styles.line}>
        <Avatar name={title} url={avatarUrl} size={44} />
        <View style={styles.fill}>
          <Text kind="strong" lines={1}>
            {title}
          </Text>
          <Text kind="caption" tone="accent" lines={1}>
            {reason}
          </Text>
        </View>
      </View>
      <Text kind="label" lines={2}>
        {description || t("portal.sadhuSangaHub.recommended.descriptionFallback")}
      </Text>
      <Text kind="caption" tone="secondary">
        {t("portal.sadhuSangaHub.channelCard.followers", { count: followersCount })}
      </Text>
      <View style={styles.line}>
        <Button
          kind="secondary"
          title={t("portal.sadhuSangaHub.recommended.open")}
          onPress={() => openPreacher(channel)}
          style={styles.open}
        />
        {userId && ownerId !== userId ? (
          <FollowButton name={title} isFollowing={isFollowing} onPress={toggleFollow} />
        ) : null}
      </View>
    </Card>
  );
}

/**
 * `head` lets the subtitle wrap below the title when both don't fit on one line. `open` has `flex:
 * 1`, so that button fills the whole row when there is no follow button beside it.
 */
const styles = StyleSheet.create({
  block: { gap: 12 },
  head: { flexDirection: "row", flexWrap: "wrap", alignItems: "baseline", columnGap: 10 },
  title: { flexGrow: 1 },
  card: { gap: 8 },
  line: { flexDirection: "row", alignItems: "center", gap: 10 },
  fill: { flex: 1 },
  open: { flex: 1, minHeight: 44, paddingVertical: 6, borderRadius: 14 },
});
