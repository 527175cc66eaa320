/*
 * Draws the top of a preacher's page: one line of news and three buttons, for broadcasts, seminars
 * and a question. useNews picks the line from the live session, the next seminar and the role. A
 * running broadcast also recolours the line and fills the first button. What the first two buttons
 * do is left to the parent's callbacks, while the question button opens the support form from
 * here.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import type { UpcomingSeminar } from "features/services";
import type { LucideIcon } from "lucide-react-native";
import CalendarDays from "lucide-react-native/icons/calendar-days";
import MessageCircleQuestion from "lucide-react-native/icons/message-circle-question-mark";
import Radio from "lucide-react-native/icons/radio";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import type { Channel, ChannelLiveSession, ChannelRole } from "../channelRecords";
import { useLanguageName } from "./live/useLanguageName";

interface Props {
  channel: Channel;
  /** Undefined for readers who don't follow. */
  role?: ChannelRole;
  live: ChannelLiveSession | null;
  nextSeminar?: UpcomingSeminar;
  /**
   * Puts the broadcast button into its busy state while joining runs.
   */
  isJoining: boolean;
  onLive: () => void;
  onSeminars: () => void;
}

/** The preacher's next event, and the three main actions. */
export function Hero({ channel, role, live, nextSeminar, isJoining, onLive, onSeminars }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const isLive = live?.status === "live";
  // The form gets the owner's ID together with the channel's title as the name. The button is
  // disabled for an owner ID of 0 or below, so the form isn't opened from here with such a target.
  const ask = () =>
    open("SupportTicketForm", {
      entryPoint: "sadhu_sanga_question",
      targetPreacherId: channel.ownerId,
      targetPreacherName: channel.title,
    });
  // `useNews` is a hook called inside the returned tree, so no early return may be added above:
  // hooks must run in the same order on every render.
  return (
    <View style={[styles.hero, { backgroundColor: colors.accentSoft }]}>
      <Text kind="strong" tone={isLive ? "accent" : "primary"}>
        {useNews(role, live, nextSeminar)}
      </Text>
      <View style={styles.buttons}>
        <HeroButton
          icon={Radio}
          title={t(
            isLive ? "portal.channelDetailsSadhu.hero.watchLive" : "portal.channelDetailsSadhu.tabs.live",
          )}
          isBusy={isJoining}
          isFilled={isLive}
          onPress={onLive}
        />
        <HeroButton
          icon={CalendarDays}
          title={t("portal.channelDetailsSadhu.tabs.seminars")}
          onPress={onSeminars}
        />
        <HeroButton
          icon={MessageCircleQuestion}
          title={t("portal.channelDetailsSadhu.hero.question")}
          isDisabled={channel.ownerId <= 0}
          onPress={ask}
        />
      </View>
    </View>
  );
}

/**
 * The first match wins: a running broadcast, a scheduled one with a time, a seminar with a time,
 * and at last a hint. All hooks stand before the first return, since they have to run whichever
 * case applies.
 */
function useNews(
  role: ChannelRole | undefined,
  live: ChannelLiveSession | null,
  nextSeminar?: UpcomingSeminar,
): string {
  const { t } = useTranslation();
  const { dayAndTime, placeTime } = useFormat();
  const nameLanguage = useLanguageName();
  if (live?.status === "live")
    return `${t("portal.channelDetailsSadhu.hero.liveNow")} • ${nameLanguage(live.broadcastLanguage)}`;
  // A scheduled session without a time is passed over, which leaves the line to the next seminar.
  if (live?.status === "scheduled" && live.scheduledAt)
    return `${t("portal.channelDetailsSadhu.hero.liveScheduled")}: ${dayAndTime(live.scheduledAt)}`;
  // Covers both a missing seminar and one without a time. The comparison is with undefined, so a
  // time of 0 would still count.
  if (nextSeminar?.nextAt !== undefined) {
    // The seminar's own time zone goes along with its time, unlike the broadcast's time above,
    // which is formatted without one.
    const when = placeTime(nextSeminar.nextAt, nextSeminar.service.timezone, dayAndTime);
    return `${t("portal.channelDetailsSadhu.hero.nextSeminar")}: ${when}`;
  }
  // Followers, who have a role, read that announcements are coming; the others get the hint to
  // subscribe.
  return t(`portal.channelDetailsSadhu.${role ? "live.announcementsSoon" : "hero.subscribeHint"}`);
}

interface ButtonProps {
  icon: LucideIcon;
  title: string;
  /**
   * Shows a spinner in the icon's place; the title stays.
   */
  isBusy?: boolean;
  isFilled?: boolean;
  isDisabled?: boolean;
  onPress: () => void;
}

function HeroButton({ icon: Icon, title, isBusy, isFilled, isDisabled, onPress }: ButtonProps) {
  const { colors, inks, onAccent } = useTheme();
  // Shared by the icon and the spinner, and matched to the background: `onAccent` on the filled
  // button, the accent ink on the plain surface.
  const ink = isFilled ? onAccent : inks.accent;
  return (
    <Touchable
      label={title}
      onPress={onPress}
      busy={isBusy}
      disabled={isDisabled}
      style={[styles.button, { backgroundColor: isFilled ? colors.accent : colors.surface }]}
    >
      {isBusy ? <ActivityIndicator size="small" color={ink} /> : <Icon size={22} color={ink} />}
      <Text kind="caption" lines={2} align="center" style={isFilled && { color: onAccent }}>
        {title}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  hero: { borderRadius: 16, padding: 12, gap: 12 },
  buttons: { flexDirection: "row", gap: 8 },
  button: {
    flex: 1,
    minHeight: 68,
    padding: 8,
    gap: 4,
    borderRadius: 14,
    alignItems: "center",
    justifyContent: "center",
  },
});
