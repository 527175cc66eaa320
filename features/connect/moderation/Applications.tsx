/*
 * Lists the applications for one opportunity and lets a moderator move each to a next status.
 * Applications reads the list and hands its refetch to polling, so new ones can appear while the
 * panel is shown. Each row looks up the allowed steps in a table and offers a button for each. A
 * button doesn't change anything yet: it opens StatusSheet for the chosen status.
 */
import { useTranslation } from "core/language/useTranslation";
import { usePolling } from "core/query/usePolling";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { PartState } from "core/ui/states";
import { Text } from "core/ui/Text";
import { CardName } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { connectKeys } from "../connectQueries";
import type { ApplicationStatus, ConnectApplication } from "../connectRecords";
import { connectService } from "../connectService";
import { getConnectApplicationStatusLabel } from "../labels";
import { namePerson } from "./namePerson";
import { StatusSheet } from "./StatusSheet";

/** Applications for an opportunity. */
export function Applications({ opportunityId }: { opportunityId: number }) {
  const { t } = useTranslation();
  const userId = useUserId();
  // The key holds both the user and the opportunity, so lists of different users or opportunities
  // are cached apart.
  const applications = useRead({
    queryKey: connectKeys.applications(userId, opportunityId),
    queryFn: () => connectService.getApplications(opportunityId),
  });
  usePolling(applications.refetch);
  const { data } = applications;
  // Rows win whenever there are any, so a list that is already loaded stays visible if a later
  // refetch fails. PartState covers the rest: loading, failure and an empty list.
  return (
    <View style={styles.panel}>
      <Text kind="heading">{t("portal.connect.moderation.applicationsTitle")}</Text>
      {data && data.length > 0 ? (
        data.map((application) => <ApplicationRow key={application.id} application={application} />)
      ) : (
        <PartState query={applications} empty={t("portal.connect.moderation.applicationsEmpty")} />
      )}
    </View>
  );
}

/** Possible next statuses of an application. */
const ways: Record<string, ApplicationStatus[] | undefined> = {
  pending: ["approved", "rejected"],
  approved: ["attended", "completed", "rejected"],
  attended: ["completed"],
};

function ApplicationRow({ application }: { application: ConnectApplication }) {
  const { find } = useTranslation();
  const { colors } = useTheme();
  // Status chosen with a button, undefined while no sheet is open. Each row has its own, and
  // closing the sheet clears it.
  const [target, setTarget] = useState<ApplicationStatus>();
  const { id, userId, user, status, message, reviewNote } = application;
  const name = namePerson(user, userId);
  // Statuses missing from the table, such as "rejected" and "completed", are final here and get no
  // buttons. "approved" gives three: attended, completed and rejected.
  const targets = ways[status] ?? [];
  // Inside the button loop, status means the next status and hides the application's own. Only
  // "rejected" gets the danger tone.
  return (
    <View style={[styles.row, { borderColor: colors.border, backgroundColor: colors.background }]}>
      <View style={styles.top}>
        <Text kind="strong" lines={2} style={styles.fill}>
          {name}
        </Text>
        <Text kind="label" tone="accent">
          {getConnectApplicationStatusLabel(status, find)}
        </Text>
      </View>
      {message ? <Text selectable>{message}</Text> : null}
      {reviewNote ? (
        <Text kind="label" tone="secondary">
          {reviewNote}
        </Text>
      ) : null}
      {targets.length > 0 ? (
        <CardName value={name}>
          <View style={styles.targets}>
            {targets.map((status) => (
              <Button
                key={status}
                kind="secondary"
                tone={status === "rejected" ? "danger" : "success"}
                title={getConnectApplicationStatusLabel(status, find)}
                testID={`connect-moderation-application-${id}-${status}`}
                onPress={() => setTarget(status)}
                style={styles.target}
              />
            ))}
          </View>
        </CardName>
      ) : null}
      {target ? (
        <StatusSheet application={application} target={target} onClose={() => setTarget(undefined)} />
      ) : null}
    </View>
  );
}

/**
 * The name asks for 130 and can grow or shrink. If the status label doesn't fit beside it, the
 * label moves to the next line.
 */
const styles = StyleSheet.create({
  panel: { gap: 10, marginTop: 4 },
  row: { gap: 6, padding: 12, borderRadius: 14, borderWidth: 1 },
  // Wraps to two lines with a large font size.
  top: { flexDirection: "row", flexWrap: "wrap", columnGap: 12 },
  fill: { flexGrow: 1, flexShrink: 1, flexBasis: 130 },
  targets: { flexDirection: "row", flexWrap: "wrap", gap: 8, marginTop: 4 },
  target: { minHeight: 44, paddingHorizontal: 14, paddingVertical: 6 },
});
