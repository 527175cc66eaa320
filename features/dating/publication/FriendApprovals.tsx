/*
 * Shows the user's friends with their answers to a request for approval, and a button that asks
 * them. Friends and approvals both come from usePublication and are matched here by the friend's
 * id. A request invalidates that query, so the statuses are read again afterwards.
 */
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { dialog } from "core/ui/dialog";
import { Section } from "core/ui/Section";
import { showFailure } from "core/ui/showFailure";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import { datingKeys } from "../datingKeys";
import { datingService } from "../datingService";
import { usePublication } from "./usePublication";

/** Friends who can vouch for the profile, with their responses. */
export function FriendApprovals({ userId }: { userId: number }) {
  const { t } = useTranslation();
  const { data } = usePublication(userId);
  const request = useAction((friends: number[]) => datingService.requestApprovals(userId, friends), {
    invalidates: [datingKeys.publication(userId)],
    whileOpen: true,
    onSuccess: () =>
      void dialog.alert({ title: t("common.success"), message: t("dating.approvalsRequested") }),
    onFailure: (error) => showFailure(error, "dating.approvalsRequestError"),
  });
  // Without data nothing is drawn, not even the heading. The hooks stand above this line because
  // they must run in the same order on every render.
  if (!data) return null;
  // The publication status asks for approvals, so this explains why nobody can be asked.
  if (data.friends.length === 0)
    return (
      <Section title={t("dating.approvalsTitle")}>
        <Text tone="secondary">{t("dating.approvalsNoFriends")}</Text>
      </Section>
    );

  const { friends, approvals } = data;
  // With an approval of approver 4 that is pending, friend 4 gets "pending" and friend 5 has no
  // entry. If an approver occurs twice, the last status counts.
  const answers = new Map(approvals.map(({ approverId, status }) => [approverId, status]));
  const askAll = () => {
    // Ids that aren't positive are left out of the request, though these friends still appear in
    // the list.
    const ids = friends.map(({ id }) => id).filter((id) => id > 0);
    // One friend without an entry is enough to send the request, which then carries all ids: with
    // friends 4 and 5 and an answer from 4 only, it sends both.
    const isAsking = ids.some((id) => !answers.has(id));
    if (isAsking) return void request.run(ids);
    // An empty list of ids also gets here, since `some` is false for it, so the length decides
    // which reason is given.
    const reason = t(ids.length > 0 ? "dating.approvalsAllAsked" : "dating.approvalsNoFriends");
    void dialog.alert({ title: t("common.info"), message: reason });
  };
  return (
    <Section title={t("dating.approvalsTitle")}>
      <Button
        kind="secondary"
        title={t("dating.requestApprovals")}
        onPress={askAll}
        busy={request.isRunning}
      />
      <Card>
        {friends.map(({ id, spiritualName, karmicName }) => {
          const status = answers.get(id) ?? "not_requested";
          return (
            <View key={id} style={styles.friend}>
              <Text kind="strong" lines={2} style={styles.name}>
                {spiritualName || karmicName}
              </Text>
              <Text kind="label" tone={tones[status]}>
                {t(`dating.approvalStatus.${status}`)}
              </Text>
            </View>
          );
        })}
      </Card>
    </Section>
  );
}

const tones = {
  not_requested: "secondary",
  pending: "accent",
  approved: "success",
  rejected: "danger",
} as const;

const styles = StyleSheet.create({
  friend: { minHeight: 44, flexDirection: "row", alignItems: "center", gap: 12 },
  name: { flex: 1 },
});
