/*
 * Requests a compatibility reading when it mounts and shows it in a dialog, with buttons to save
 * it, invite the person or get in touch. The query result drives both the Reading part and the
 * buttons, which stay disabled during a request. The three actions come from hooks in useMeeting,
 * each with its own progress. Connecting also receives onClose, because it closes the dialog
 * itself.
 */
import type { UseQueryResult } from "@tanstack/react-query";
import { failureText, isGone } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { DialogCard } from "core/ui/DialogCard";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { Image } from "expo-image";
import { ActivityIndicator, ScrollView, StyleSheet, View } from "react-native";
import { datingKeys } from "../datingKeys";
import type { DatingCandidate } from "../datingRecords";
import { datingService } from "../datingService";
import { useConnecting, useInviting, useSaving } from "./useMeeting";

interface Props {
  /**
   * Enough for the reading, saving, inviting and a friend request. Opening a chat also needs the
   * card below.
   */
  candidateId: number;
  /** The person's card, if the current list contains it. */
  candidate?: DatingCandidate;
  onClose: () => void;
}

/** Compatibility reading for two people, with buttons for the next steps. Mount it only while it is open. */
export function CompatibilityModal({ candidateId, candidate, onClose }: Props) {
  const { t } = useTranslation();
  const userId = useUserId();
  // Each opening requests a new reading.
  const reading = useRead({
    queryKey: [...datingKeys.all(userId), "compatibility", candidateId],
    // The cast only satisfies the compiler and checks nothing at run time, so the dialog expects a
    // signed-in user.
    queryFn: () => datingService.checkCompatibility(userId as number, candidateId),
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: 0,
  });
  const saving = useSaving(candidateId);
  const inviting = useInviting(candidateId);
  const connecting = useConnecting(candidateId, candidate, onClose);
  // Covers a retry as well as the first request. After a failed reading the buttons for inviting
  // and connecting work again, since they don't depend on its text, while saving needs data.
  const isReading = reading.isFetching;
  return (
    <DialogCard title={t("dating.compatibilityAnalysis")} onClose={onClose}>
      <ScrollView style={styles.reading} contentContainerStyle={styles.lines}>
        <Reading query={reading} />
      </ScrollView>
      <ButtonRow>
        <Button
          kind="secondary"
          title={t("dating.save")}
          busy={saving.isRunning}
          // An error message can't be saved as a reading.
          disabled={isReading || !reading.data}
          onPress={() => saving.run(reading.data ?? "")}
        />
        <Button
          kind="secondary"
          title={t("dating.inviteToMeet")}
          busy={inviting.isRunning}
          disabled={isReading}
          onPress={inviting.run}
        />
      </ButtonRow>
      <Button
        title={t(connecting.isFriend ? "dating.chat" : "dating.connect")}
        busy={connecting.isRunning}
        disabled={isReading}
        onPress={connecting.run}
      />
      <Button kind="quiet" title={t("dating.close")} onPress={onClose} />
    </DialogCard>
  );
}

/**
 * Chooses between three views of the query: waiting, the text, or a reason with a retry button.
 * The picture stays in place between waiting and the text, so only the part below it changes.
 */
function Reading({ query }: { query: UseQueryResult<string> }) {
  const { t } = useTranslation();
  const { data, error, isFetching, isPaused, refetch } = query;
  // Compares data with undefined, so an empty reading counts as an answer and doesn't lead to the
  // error view. Saving still stays disabled for it, as that button tests for non-empty text.
  if (isFetching || data !== undefined)
    return (
      <>
        <Astrologer />
        {isFetching ? <Exploring /> : <Text selectable>{data}</Text>}
      </>
    );
  // Reached with no data and no running request. That is either a failure or a query paused for
  // lack of a connection, which has no error to describe and so gets its own text. When isGone
  // holds for the error, no retry is offered.
  return (
    <>
      <Text>{isPaused ? t("app.paused.body") : failureText(error, t, t("dating.analysisFailed"))}</Text>
      {isGone(error) ? null : (
        <Button kind="secondary" title={t("common.retry")} onPress={() => void refetch()} />
      )}
    </>
  );
}

function Astrologer() {
  return (
    <View style={styles.ring}>
      <Image
        source={datingService.getMediaUrl("/uploads/ludovan_astrologer.png")}
        style={styles.astrologer}
        alt=""
      />
    </View>
  );
}

function Exploring() {
  const { t } = useTranslation();
  const { colors } = useTheme();
  return (
    <View style={styles.exploring}>
      <ActivityIndicator color={colors.accent} />
      <Text tone="secondary">{t("dating.exploringStars")}</Text>
    </View>
  );
}

/**
 * The radii follow from the picture's size. The picture is 120 wide, so 60 makes it round; the
 * border adds 4 on both sides, giving 128, so the ring needs 64. Change them together.
 */
const styles = StyleSheet.create({
  ring: {
    alignSelf: "center",
    borderRadius: 64,
    borderWidth: 4,
    borderColor: "rgba(245, 158, 11, 0.45)",
  },
  astrologer: { width: 120, height: 120, borderRadius: 60 },
  // The picture shrinks on small phones, to leave room for the text.
  reading: { maxHeight: 440, flexGrow: 0, flexShrink: 1 },
  lines: { gap: 14 },
  exploring: { alignItems: "center", gap: 10, paddingVertical: 24 },
});
