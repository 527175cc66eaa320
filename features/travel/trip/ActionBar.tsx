/*
 * Shows a share button beside one main element, chosen by the viewer's rights, the trip and the
 * user's own request. The order of choice matters: the organiser's note comes first, then the
 * answer from describeRequest, then the join button, and last the unknown state. Joining is
 * offered only when the participation query has returned null, which means that no request exists;
 * undefined means that this is not known yet.
 */
import { share } from "core/files/shareAndSave";
import { useNow } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { dialog } from "core/ui/dialog";
import { IconButton } from "core/ui/IconButton";
import { showFailure } from "core/ui/showFailure";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import Share2 from "lucide-react-native/icons/share-2";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { travelKeys, type useMyParticipation } from "../travelQueries";
import { formatDateRange } from "../tripDates";
import { useRouteName } from "../useRouteName";
import type { Yatra } from "../yatraRecords";
import { yatraService } from "../yatraService";
import { joinMessage } from "./joinMessage";
import { describeRequest } from "./requests";

interface Props {
  yatra: Yatra;
  /**
   * Has no effect on a cancelled trip, where the viewer gets the same states as everyone else.
   */
  mayManage: boolean;
  /**
   * The whole query result is needed, because isFetching tells waiting from having no answer.
   */
  participation: ReturnType<typeof useMyParticipation>;
}

/** The button to join, or the state of the trip or request. */
export function ActionBar({ yatra, mayManage, participation }: Props) {
  const { t, language } = useTranslation();
  const { title, startDate, endDate } = yatra;
  const days = formatDateRange(startDate, endDate, language);
  // Missing parts are dropped before joining, so the shared text has no blank lines.
  const words = [title, useRouteName(yatra), days].filter(Boolean).join("\n");
  // Unknown is passed as null here, so the trip's own state can be described before the request is
  // loaded. The check for null in the markup uses the raw data and keeps the two cases apart.
  const answer = describeRequest(yatra, participation.data ?? null, useNow());
  const sharing = useAction(() => share({ message: words }));
  return (
    <View style={styles.bar}>
      <IconButton icon={Share2} label={t("chat.share")} filled onPress={sharing.run} />
      <View style={styles.main}>
        {mayManage && yatra.status !== "cancelled" ? (
          <State text={t("travel.trip.youOrganize")} />
        ) : answer ? (
          <State text={t(answer.text)} tone={answer.tone} />
        ) : participation.data === null ? (
          <JoinButton yatraId={yatra.id} />
        ) : (
          <Unknown isWaiting={participation.isFetching} />
        )}
      </View>
    </View>
  );
}

function State({ text, tone = "secondary" }: { text: string; tone?: "secondary" | "success" | "danger" }) {
  const { colors } = useTheme();
  // Appends a two-digit alpha to the theme colour, so a colour such as #AA0000 becomes #AA000022,
  // a faint tint. This needs theme colours in six-digit hex form.
  const ground = tone === "secondary" ? colors.surface : `${colors[tone]}22`;
  return (
    <View style={[styles.state, { backgroundColor: ground }]}>
      <Text kind="strong" tone={tone} align="center">
        {text}
      </Text>
    </View>
  );
}

/** Shown while it is unknown whether the user has already sent a request. Refetches once the connection is back. */
function Unknown({ isWaiting }: { isWaiting: boolean }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  // No data and no fetch running, so a spinner would never end.
  if (!isWaiting) return <State text={t("travel.trip.unknown")} />;
  return (
    <View style={styles.state}>
      <ActivityIndicator color={colors.accent} accessibilityLabel={t("common.loading")} />
    </View>
  );
}

function JoinButton({ yatraId }: { yatraId: number }) {
  const { t } = useTranslation();
  const userId = useUserId();
  // The invalidated trip key is also the start of the participation key, so a refresh by prefix
  // covers the request that was just sent and the bar can leave the join state.
  const join = useAction(() => yatraService.joinYatra(yatraId, joinMessage), {
    invalidates: [travelKeys.yatra(userId, yatraId)],
    whileOpen: true,
    onSuccess: () =>
      void dialog.alert({ title: t("travel.trip.requestSent"), message: t("travel.trip.willReview") }),
    onFailure: (error) => showFailure(error, "travel.trip.joinFailed"),
  });
  return <Button title={t("travel.trip.join")} onPress={join.run} busy={join.isRunning} />;
}

const styles = StyleSheet.create({
  bar: { flexDirection: "row", alignItems: "center", gap: 12 },
  main: { flex: 1 },
  state: { minHeight: 52, justifyContent: "center", paddingHorizontal: 16, borderRadius: 16 },
});
