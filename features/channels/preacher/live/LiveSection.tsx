/*
 * Shows a channel's broadcast and picks the controls by the viewer's role and the broadcast's
 * status. The session and the join action come from the parent, while the team's actions come from
 * useLiveChanges. AboutLive describes the session, and Participants lists its people for the team.
 * While a broadcast is shown, joining and team actions share one busy state, so that one can't be
 * started during the other.
 */
import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import CalendarPlus from "lucide-react-native/icons/calendar-plus";
import Radio from "lucide-react-native/icons/radio";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import type { Channel, ChannelLiveSession, ChannelRole } from "../../channelRecords";
import { canEditPosts } from "../../channelRights";
import { AboutLive } from "./AboutLive";
import { Participants } from "./Participants";
import { useLiveChanges } from "./useLiveChanges";

interface Props {
  channel: Channel;
  /**
   * Left out for a viewer without a role in the channel, who gets a hint to follow instead of the
   * join button.
   */
  role?: ChannelRole;
  /**
   * Null leads to the empty state, where the team can schedule a broadcast and others read about
   * coming announcements.
   */
  live: ChannelLiveSession | null;
  isJoining: boolean;
  onJoin: () => void;
}

/** The channel's broadcast, with controls for the team. */
export function LiveSection({ channel, role, live, isJoining, onJoin }: Props) {
  const { t } = useTranslation();
  // Called without a broadcast, too: scheduling the first one needs it, and hooks must run on each
  // render.
  const changes = useLiveChanges(channel, live);
  // Team here means a role that may edit posts. With status "live" it sees join, end and the
  // participants; with "scheduled", cancel and start. Any other status leaves it the description
  // with the language chip. A role without this right gets the join button, and only while the
  // broadcast is live.
  const isTeam = canEditPosts(role);
  // Ending a broadcast is blocked while a join is pending, and the reverse. The join button's own
  // busy mark follows isJoining alone, so it doesn't light up for team actions.
  const isBusy = changes.isBusy || isJoining;
  const isLive = live?.status === "live";
  return (
    <Card style={styles.card}>
      <View style={styles.line}>
        <Text kind="heading" style={styles.fill}>
          {t("portal.channelDetailsSadhu.live.title")}
        </Text>
        {isBusy ? <ActivityIndicator size="small" /> : null}
      </View>
      {live ? (
        <>
          <AboutLive live={live} onLanguage={isTeam ? changes.chooseLanguage : undefined} isBusy={isBusy} />
          {isLive && role ? (
            <Button
              icon={Radio}
              title={t("portal.channelDetailsSadhu.live.join")}
              onPress={onJoin}
              busy={isJoining}
              disabled={isBusy}
            />
          ) : null}
          {isTeam && isLive ? (
            <Button
              kind="secondary"
              title={t("portal.channelDetailsSadhu.live.end")}
              onPress={changes.end}
              disabled={isBusy}
            />
          ) : null}
          {isTeam && live.status === "scheduled" ? (
            <ButtonRow>
              <Button
                kind="secondary"
                title={t("portal.channelDetailsSadhu.live.cancel")}
                onPress={changes.cancel}
                disabled={isBusy}
              />
              <Button
                title={t("portal.channelDetailsSadhu.live.start")}
                onPress={changes.start}
                disabled={isBusy}
              />
            </ButtonRow>
          ) : null}
          {role ? null : (
            <Text kind="label" tone="accent">
              {t("portal.channelDetailsSadhu.live.followToWatch")}
            </Text>
          )}
          {isTeam && isLive ? <Participants channelId={channel.ID} liveId={live.id} /> : null}
        </>
      ) : (
        <>
          <Text tone="secondary">{t("portal.channelDetailsSadhu.live.noActive")}</Text>
          {isTeam ? (
            <Button
              icon={CalendarPlus}
              title={t("portal.channelDetailsSadhu.live.schedule")}
              onPress={changes.schedule}
              busy={changes.isBusy}
            />
          ) : (
            <Text kind="label" tone="secondary">
              {t("portal.channelDetailsSadhu.live.announcementsSoon")}
            </Text>
          )}
        </>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  line: { flexDirection: "row", alignItems: "center", gap: 10 },
  fill: { flex: 1 },
});
