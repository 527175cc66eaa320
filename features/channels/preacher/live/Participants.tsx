/*
 * Lists the people in a broadcast and lets the viewer moderate one by pressing a row. The press
 * opens a choice of actions, the chosen one is sent to the server, and the reply replaces the
 * cached list, which redraws the rows without another read. While that request runs the rows are
 * disabled, so actions don't overlap.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { dialog } from "core/ui/dialog";
import { Row } from "core/ui/Row";
import { showFailure } from "core/ui/showFailure";
import { Text } from "core/ui/Text";
import { useState } from "react";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import type { LiveParticipant } from "../../channelRecords";
import { channelService } from "../../channelService";
import { preacherKeys } from "../preacherQueries";

/**
 * Most rows drawn at once: of 35 participants, the first 20 appear.
 */
const shown = 20;

/**
 * Taken from the service's signature, so the actions here can't drift from those the request
 * accepts.
 */
type Moderation = Parameters<typeof channelService.moderateChannelLiveParticipant>[2]["action"];

/** Participants of a running broadcast. The team can mute or remove them. */
export function Participants({ channelId, liveId }: { channelId: number; liveId: number }) {
  const { t } = useTranslation();
  const cache = useQueryClient();
  // User whose row shows the spinner. The value stays after the request ends, so it only counts
  // together with moderate.isRunning.
  const [moderated, setModerated] = useState(0);
  // Includes the broadcast, so that lists of two broadcasts don't mix. The write after moderation
  // must use this same key to reach the list on screen.
  const queryKey = [...preacherKeys.live(useUserId(), channelId), liveId, "participants"];
  const { data, isFetching, isError, refetch } = useRead({
    queryKey,
    queryFn: () => channelService.listChannelLiveParticipants(channelId, liveId),
  });
  const moderate = useAction(
    async (targetUserId: number, action: Moderation) => {
      setModerated(targetUserId);
      const order = { targetUserId, action, reason: "" };
      // The reply is awaited before the cache is written, so a failed request leaves the old list
      // in place.
      cache.setQueryData(
        queryKey,
        await channelService.moderateChannelLiveParticipant(channelId, liveId, order),
      );
    },
    { onFailure: (error) => showFailure(error, "portal.channelDetailsSadhu.alerts.moderationFailed") },
  );
  const ask = async (person: LiveParticipant) => {
    const action = await askHowToModerate(person, nameOf(person));
    if (action) await moderate.run(person.userId, action);
  };
  // Offers the opposite of the person's present state: someone muted but not blocked gets unmute,
  // block and kick.
  const askHowToModerate = (person: LiveParticipant, name: string) => {
    const choose = (value: Moderation) => ({
      value,
      title: t(`portal.channelDetailsSadhu.live.moderation.${value}`),
      danger: value === "kick",
    });
    return dialog.choose({
      title: t("portal.channelDetailsSadhu.live.moderationTitle"),
      message: name,
      choices: [
        choose(person.isMuted ? "unmute" : "mute"),
        choose(person.isBlocked ? "unblock" : "block"),
        choose("kick"),
      ],
    });
  };
  // Leaves out what doesn't apply. An active, muted person with two joins reads as online, muted
  // and the text for 2; a negative count is shown as 0.
  const describe = ({ isActive, isMuted, isBlocked, joinCount }: LiveParticipant) =>
    [
      t(`portal.channelDetailsSadhu.live.${isActive ? "online" : "offline"}`),
      isMuted ? t("portal.channelDetailsSadhu.live.muted") : "",
      isBlocked ? t("portal.channelDetailsSadhu.live.blocked") : "",
      t("portal.channelDetailsSadhu.live.joins", { count: Math.max(0, joinCount) }),
    ]
      .filter(Boolean)
      .join(" · ");

  // Rows already loaded stay when a refresh fails. The failure text needs an empty list or no data
  // at all.
  return (
    <View>
      <View style={styles.line}>
        <Text kind="strong" style={styles.fill}>
          {t("portal.channelDetailsSadhu.live.participantsTitle")}
        </Text>
        <Button
          kind="quiet"
          title={t("portal.channelDetailsSadhu.live.refresh")}
          onPress={refetch}
          busy={isFetching}
        />
      </View>
      {data?.slice(0, shown).map((person) => (
        <Row
          key={person.userId}
          title={nameOf(person)}
          detail={describe(person)}
          disabled={moderate.isRunning}
          end={
            moderate.isRunning && moderated === person.userId ? <ActivityIndicator size="small" /> : undefined
          }
          onPress={() => ask(person)}
        />
      ))}
      {data?.length === 0 || (!data && isError) ? (
        <Text tone="secondary">
          {t(isError ? "app.failed" : "portal.channelDetailsSadhu.live.noParticipants")}
        </Text>
      ) : null}
    </View>
  );
}

/**
 * Empty names count as missing, hence || and not ??. User 7 with neither name is listed as "ID 7".
 */
const nameOf = ({ spiritualName, karmicName, userId }: LiveParticipant) =>
  spiritualName || karmicName || `ID ${userId}`;

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 10 },
  fill: { flex: 1 },
});
