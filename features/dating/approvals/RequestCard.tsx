/*
 * Shows a request for approval with the person's name, city and status, and lets the viewer answer
 * it. The card takes the status from its request, and an answer is sent to the service, after
 * which the cached requests are invalidated. No local copy of the status is kept, so the card
 * changes when its parent passes the updated request. An optional glow draws attention to the card
 * for a moment.
 */
import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { Avatar } from "core/ui/Avatar";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { Card } from "core/ui/Card";
import { dialog } from "core/ui/dialog";
import { showFailure } from "core/ui/showFailure";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { datingKeys } from "../datingKeys";
import type { UnionApprovalRequest } from "../datingRecords";
import { datingService } from "../datingService";

interface Props {
  request: UnionApprovalRequest;
  /** Highlights the card. A new value repeats the animation. */
  glow?: number;
}

export function RequestCard({ request, glow }: Props) {
  const { t } = useTranslation();
  const { city: nameCity } = usePlaceNames();
  const { userId, user, status, note } = request;
  // Empty names are skipped as well as missing ones. If both are empty, user 42 gets the numbered
  // label with 42.
  const name = user.spiritualName || user.karmicName || t("dating.userNumber", { number: userId });
  // The glow value is used as a key, so a change from 1 to 2 mounts a new Glow with a fresh timer.
  // The test is against undefined, so 0 still glows. Approved requests get no buttons.
  return (
    <View>
      {glow === undefined ? null : <Glow key={glow} />}
      <Card name={name} style={styles.card}>
        <View style={styles.person}>
          <Avatar name={name} url={user.avatarUrl} size={56} />
          <View style={styles.facts}>
            <Text kind="heading" isHeading={false} lines={2}>
              {name}
            </Text>
            {user.city ? (
              <Text tone="secondary" lines={2}>
                {nameCity(user.city)}
              </Text>
            ) : null}
            <Text kind="label" tone="accent">
              {t(`dating.approvalStatus.${status}`)}
            </Text>
          </View>
        </View>
        {note ? <Text tone="secondary">{note}</Text> : null}
        {status === "approved" ? null : <Answer request={request} />}
      </Card>
    </View>
  );
}

/** Buttons to approve or reject. A rejection can be changed later. */
function Answer({ request }: { request: UnionApprovalRequest }) {
  const { t } = useTranslation();
  // One action serves both buttons, so while either answer is on its way neither should start
  // another. useUserId is a hook and runs here during rendering; moving it into a callback would
  // break the rules of hooks.
  const answer = useAction(
    (status: "approved" | "rejected") => datingService.respondApproval(request.userId, request.id, status),
    {
      invalidates: [datingKeys.requests(useUserId())],
      onSuccess: () =>
        void dialog.alert({ title: t("common.success"), message: t("dating.approvalRespondSuccess") }),
      onFailure: (error) => showFailure(error, "dating.approvalRespondError"),
    },
  );
  // A pending request offers both answers. A rejected one offers only approval, which is how a
  // rejection can be changed.
  return (
    <ButtonRow style={styles.buttons}>
      <Button
        title={t("dating.approvalApprove")}
        onPress={() => answer.run("approved")}
        busy={answer.isRunning}
      />
      {request.status === "pending" ? (
        <Button
          kind="danger"
          title={t("dating.approvalReject")}
          onPress={() => answer.run("rejected")}
          disabled={answer.isRunning}
          style={styles.reject}
        />
      ) : null}
    </ButtonRow>
  );
}

/** Highlights a card for a moment. */
function Glow() {
  const { colors } = useTheme();
  const [isOver, setOver] = useState(false);
  // The empty dependency list starts the timer once per mount, which is why a repeat needs a new
  // key.
  useEffect(() => {
    // The third argument is handed to the callback, so this calls setOver(true) after 2.5 seconds.
    const timer = setTimeout(setOver, 2500, true);
    // Stops the timer if the card disappears or a new glow replaces this one before the time is
    // up.
    return () => clearTimeout(timer);
  }, []);
  // Must stay below the hooks, which have to run in the same order on each render.
  if (isOver) return null;
  const shadow = `0 0 18px 2px ${colors.accent}`;
  return <View style={[styles.glow, { borderColor: colors.accent, boxShadow: shadow }]} />;
}

const styles = StyleSheet.create({
  card: { borderRadius: 16 },
  person: { flexDirection: "row", alignItems: "center", gap: 14 },
  facts: { flex: 1, gap: 2 },
  buttons: { marginTop: 10 },
  reject: { backgroundColor: "#B6465F" },
  // Around the card, whose own edge stays as it is.
  glow: { position: "absolute", inset: -2, borderRadius: 18, borderWidth: 2 },
});
