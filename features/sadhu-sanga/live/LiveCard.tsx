/*
 * Shows one preacher's broadcast with its language, title and beginning, and a button to watch it.
 * The session's status decides the look and whether the button can be pressed. Joining is handled
 * outside: the list passes in `joining` and `watch` from one `useWatchLive`, and the card adds
 * whether the user owns or follows the channel.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { useUserId } from "core/session/UserProvider";
import { Avatar } from "core/ui/Avatar";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { useFollowing } from "features/channels";
import Radio from "lucide-react-native/icons/radio";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { beginningOf, type Live } from "./findLives";
import type { Watching } from "./useWatchLive";

/**
 * `joining` is compared with the channel's ID, so the spinner appears just on the card whose
 * broadcast is being joined.
 */
interface Props extends Watching {
  live: Live;
}

/** A preacher's broadcast. Followers can join directly. */
export function LiveCard({ live, joining, watch }: Props) {
  const { t } = useTranslation();
  const { dayAndTime } = useFormat();
  const { colors } = useTheme();
  const userId = useUserId();
  // Ownership or following is passed to `watch` as its second argument. The owner counts like a
  // follower, since one's own channel needs no following.
  const { isFollowing } = useFollowing(live.ID, live, live.askedAt);
  const { ID, title, avatarUrl, ownerId, currentLiveSession: session } = live;
  // Any other status is shown as scheduled, with a neutral badge and a disabled button.
  const isLive = session.status === "live";
  // When there is no beginning the time stays an empty text. The element remains, because its
  // `flexGrow` keeps the button at the end of the row.
  const beginning = beginningOf(session);
  // Normalised for the badge: " en " becomes "EN".
  const code = session.broadcastLanguage.trim().toUpperCase();
  return (
    <Card style={[styles.card, isLive && { borderColor: colors.accent, borderWidth: 1 }]}>
      <View style={styles.line}>
        <Avatar name={title} url={avatarUrl} size={44} />
        <View style={styles.fill}>
          <Text kind="strong" lines={1}>
            {title}
          </Text>
          <View style={[styles.badge, { backgroundColor: isLive ? colors.accentSoft : colors.surface }]}>
            <Text kind="caption" lines={1} tone={isLive ? "accent" : "secondary"} style={styles.badgeText}>
              {t(`portal.sadhuSangaHub.live.badges.${isLive ? "live" : "scheduled"}`, { code })}
            </Text>
          </View>
        </View>
      </View>
      <Text lines={1}>{session.title || t("portal.sadhuSangaHub.live.fallback")}</Text>
      <View style={[styles.line, styles.foot]}>
        <Text kind="label" tone="secondary" style={styles.time}>
          {beginning ? dayAndTime(beginning) : ""}
        </Text>
        <WatchButton
          label={`${t("portal.sadhuSangaHub.live.watch")}, ${title}`}
          isBusy={joining === ID}
          isLive={isLive}
          onPress={() => watch(live, ownerId === userId || isFollowing)}
        />
      </View>
    </Card>
  );
}

/**
 * `isLive` and `isBusy` are separate, as a live broadcast can be idle or in the middle of being
 * joined.
 */
interface WatchProps {
  label: string;
  isBusy: boolean;
  isLive: boolean;
  onPress: () => void;
}

/**
 * The label includes the preacher's name, because the visible text is the same on each card. While
 * busy, the spinner replaces both icon and text, and `minWidth` in the style stops the button from
 * shrinking below 120.
 */
function WatchButton({ label, isBusy, isLive, onPress }: WatchProps) {
  const { t } = useTranslation();
  const { colors, onAccent } = useTheme();
  // The ink has to match the background chosen below: `onAccent` on the full accent colour, the
  // normal text colour on the soft one.
  const ink = isLive ? onAccent : colors.textPrimary;
  return (
    <Touchable
      label={label}
      disabled={!isLive}
      busy={isBusy}
      onPress={onPress}
      style={[styles.watch, { backgroundColor: isLive ? colors.accent : colors.accentSoft }]}
    >
      {isBusy ? (
        <ActivityIndicator size="small" color={onAccent} />
      ) : (
        <>
          <Radio size={18} color={ink} />
          <Text kind="label" lines={1} style={{ color: ink }}>
            {t("portal.sadhuSangaHub.live.watch")}
          </Text>
        </>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8, padding: 14 },
  line: { flexDirection: "row", alignItems: "center", gap: 12 },
  fill: { flex: 1 },
  // The button wraps below the time with a large font size.
  foot: { flexWrap: "wrap", rowGap: 8 },
  time: { flexGrow: 1 },
  badge: {
    alignSelf: "flex-start",
    borderRadius: 10,
    paddingHorizontal: 8,
    paddingVertical: 2,
    marginTop: 2,
  },
  badgeText: { fontWeight: "700", fontSize: 12, lineHeight: 16 },
  watch: {
    minWidth: 120,
    paddingHorizontal: 14,
    borderRadius: 22,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 7,
  },
});
