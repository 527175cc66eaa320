/*
 * Sums up the preacher's page in four cards: broadcast, seminars, questions and route. The parent
 * passes in the first three, while the route is read here by the channel's ID. For the lists,
 * undefined means not loaded and shows an ellipsis, an empty list shows a text saying so, and
 * otherwise the first entry supplies the value. Presses go back to the parent, which owns the
 * chosen section.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import type { PreacherQuestion } from "core/support/supportRecords";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import type { UpcomingSeminar } from "features/services";
import { StyleSheet, View } from "react-native";
import type { ChannelLiveSession } from "../channelRecords";
import type { PreacherSection } from "./PreacherPage";
import { useRoadmap } from "./preacherQueries";

interface Props {
  channelId: number;
  /**
   * Null gives the "inactive" text, as does a session that is neither live nor scheduled.
   */
  live: ChannelLiveSession | null;
  /** Undefined until loaded, like the questions. */
  seminars?: UpcomingSeminar[];
  /**
   * The first question supplies the number of votes on its card; a negative count such as -2 is
   * shown as 0.
   */
  questions?: PreacherQuestion[];
  /**
   * The parent decides whether a press joins the broadcast or only opens its section.
   */
  onLive: () => void;
  onSeminars: () => void;
  /**
   * Serves the questions and the route, which are opened by name; the broadcast and the seminars
   * have callbacks of their own.
   */
  onSection: (section: PreacherSection) => void;
}

/** Shown until the content has loaded. */
const unread = "…";

/** Summary of the preacher's page: broadcast, route, seminars and questions. */
export function Overview({ channelId, live, seminars, questions, onLive, onSeminars, onSection }: Props) {
  const { t } = useTranslation();
  const names = usePlaceNames();
  const { paddedDay } = useFormat();
  // The Roadmap section uses the same hook with the same ID. Here only its data matters, not its
  // fetching state.
  const route = useRoadmap(channelId).data;
  // The cards rely on the order of the lists, as only the first entry is used. An entry is
  // undefined both before loading and for an empty list, so the values below go on to check the
  // list itself. For example, undefined seminars give "…", while an empty list gives the text for
  // no dates, and so does a first seminar without `nextAt`.
  const [seminar, topQuestion, place] = [seminars?.[0], questions?.[0], route?.[0]];
  // Changes both the value and the hint of the first card; a scheduled session changes only the
  // value.
  const isLive = live?.status === "live";
  const openSection = t("portal.channelDetailsSadhu.overview.openSection");
  return (
    <View style={styles.overview}>
      <Text kind="heading">{t("portal.channelDetailsSadhu.overview.title")}</Text>
      <View style={styles.grid}>
        <QuickCard
          title={t("portal.channelDetailsSadhu.overview.liveTitle")}
          value={t(
            isLive
              ? "portal.channelDetailsSadhu.overview.liveNow"
              : live?.status === "scheduled"
                ? "portal.channelDetailsSadhu.live.status.scheduled"
                : "portal.channelDetailsSadhu.overview.inactive",
          )}
          hint={isLive ? t("portal.channelDetailsSadhu.overview.openStream") : openSection}
          onPress={onLive}
        />
        <QuickCard
          title={t("portal.channelDetailsSadhu.overview.seminarsTitle")}
          value={
            seminar?.nextAt === undefined
              ? seminars
                ? t("portal.channelDetailsSadhu.overview.noDatesYet")
                : unread
              : paddedDay(seminar.nextAt, seminar.service.timezone)
          }
          hint={t("portal.channelDetailsSadhu.overview.openList")}
          onPress={onSeminars}
        />
        <QuickCard
          title={t("portal.channelDetailsSadhu.overview.questionsTitle")}
          value={
            topQuestion
              ? t("portal.channelDetailsSadhu.overview.votes", { count: Math.max(0, topQuestion.voteCount) })
              : questions
                ? t("portal.channelDetailsSadhu.overview.noQuestionsYet")
                : unread
          }
          hint={topQuestion ? openSection : t("portal.channelDetailsSadhu.overview.askQuestion")}
          onPress={() => onSection("questions")}
        />
        <QuickCard
          title={t("portal.channelDetailsSadhu.overview.routeTitle")}
          value={
            place
              ? names.street(place) || t("portal.channelDetailsSadhu.overview.locationAvailable")
              : route
                ? t("portal.channelDetailsSadhu.overview.notFilledYet")
                : unread
          }
          hint={t("portal.channelDetailsSadhu.overview.openMap")}
          onPress={() => onSection("roadmap")}
        />
      </View>
    </View>
  );
}

interface CardProps {
  title: string;
  value: string;
  hint: string;
  onPress: () => void;
}

/**
 * The value grows into the free height, which keeps the hints at the bottom when cards in one row
 * are stretched to the same height.
 */
function QuickCard({ title, value, hint, onPress }: CardProps) {
  return (
    <Card onPress={onPress} style={styles.card}>
      <Text kind="caption" tone="secondary" lines={1} style={styles.title}>
        {title}
      </Text>
      <Text kind="strong" lines={2} style={styles.value}>
        {value}
      </Text>
      <Text kind="caption" tone="accent" lines={1}>
        {hint}
      </Text>
    </Card>
  );
}

/**
 * Two cards of 48.5% leave 3% of the width, which `space-between` puts between them. A third would
 * need 145.5%, so it wraps, and the four cards form two rows.
 */
const styles = StyleSheet.create({
  overview: { gap: 12 },
  grid: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between", rowGap: 10 },
  card: { width: "48.5%", minHeight: 92, padding: 12, gap: 4 },
  title: { textTransform: "uppercase", letterSpacing: 0.4 },
  value: { flexGrow: 1 },
});
