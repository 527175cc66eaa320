/*
 * Shows one opportunity for review: its details, its moderation history, the decision buttons and,
 * on demand, its applications. The parent owns the open state and changes it through onToggle,
 * while the decision being made is kept inside the card. Facts only displays data. Verdicts opens
 * DecisionSheet, which sends the decision.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useUser } from "core/session/UserProvider";
import { isStaff } from "core/session/user";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { ConnectOpportunity } from "../connectRecords";
import { describeKind, getConnectStatusLabel } from "../labels";
import { PlaceLine } from "../PlaceLine";
import { Applications } from "./Applications";
import { DecisionSheet } from "./DecisionSheet";
import { namePerson } from "./namePerson";
import { type Verdict, VerdictButton } from "./VerdictButton";

interface Props {
  opportunity: ConnectOpportunity;
  /** Whether the applications are shown. */
  isOpen: boolean;
  /**
   * Should flip isOpen in the parent; the card keeps no copy, so without that the button has no
   * effect.
   */
  onToggle: () => void;
}

/** An opportunity as its coordinator and moderators see it. */
export function ReviewCard({ opportunity, isOpen, onToggle }: Props) {
  const { t, find } = useTranslation();
  const { id, title, status, locationLabel, description } = opportunity;
  // Applications is mounted only while the card is open, so closed cards don't read their
  // applications. The toggle's text key is built from the state: "hideApplications" when open,
  // "showApplications" when closed.
  return (
    <Card name={title} style={styles.card}>
      <View style={styles.top}>
        <Text kind="heading" isHeading={false} lines={3} style={styles.fill}>
          {title}
        </Text>
        <Text kind="label" tone="accent">
          {getConnectStatusLabel(status, find)}
        </Text>
      </View>
      <Text kind="caption" tone="secondary">
        {describeKind(opportunity, find)}
      </Text>
      <PlaceLine place={locationLabel} />
      {description ? <Text selectable>{description}</Text> : null}
      <Facts opportunity={opportunity} />
      <Verdicts opportunity={opportunity} />
      <ButtonRow>
        <Button
          kind="secondary"
          title={t("portal.connect.actions.open")}
          onPress={() => open("ConnectOpportunityDetails", { opportunityId: id })}
        />
        <Button
          kind="secondary"
          title={t(`portal.connect.moderation.${isOpen ? "hide" : "show"}Applications`)}
          testID={`connect-moderation-applications-toggle-${id}`}
          onPress={onToggle}
        />
      </ButtonRow>
      {isOpen ? <Applications opportunityId={id} /> : null}
    </Card>
  );
}

/** The author and earlier moderation notes. */
function Facts({ opportunity }: { opportunity: ConnectOpportunity }) {
  const { t, find } = useTranslation();
  const { dayAndTime } = useFormat();
  const { colors } = useTheme();
  const { id, createdByUser, createdAt, startsAt, moderationNote, moderatedAt, moderatedByUserId, status } =
    opportunity;
  // Pairs of a label and a value. The value may be empty, for example when the author is unknown
  // or there is no note.
  const lines = [
    [t("portal.connect.moderation.createdBy"), createdByUser && namePerson(createdByUser, id)],
    [t("portal.connect.moderation.createdAt"), dayAndTime(createdAt)],
    [t("portal.connect.moderation.startsAt"), dayAndTime(startsAt)],
    [t("portal.connect.moderation.note"), moderationNote],
  ];
  // A pair without a value gives no line, so an empty note doesn't leave a bare "label:" behind.
  // The history block depends on moderatedAt alone; the status in it is the current one, not one
  // saved with that decision.
  return (
    <>
      <View>
        {lines.map(([name, value]) =>
          value ? <Text key={name} kind="label" tone="secondary">{`${name}: ${value}`}</Text> : null,
        )}
      </View>
      {moderatedAt ? (
        <View style={[styles.history, { backgroundColor: colors.background }]}>
          <Text kind="strong">{t("portal.connect.moderation.historyTitle")}</Text>
          <Text kind="label">
            {t("portal.connect.moderation.historyStatus", { status: getConnectStatusLabel(status, find) })}
          </Text>
          <Text kind="label">
            {t("portal.connect.moderation.historyDate", { date: dayAndTime(moderatedAt) })}
          </Text>
          {moderatedByUserId ? (
            <Text kind="label">
              {t("portal.connect.moderation.historyReviewer", { id: moderatedByUserId })}
            </Text>
          ) : null}
        </View>
      ) : null}
    </>
  );
}

/** Approve and reject buttons. An approved opportunity can still be rejected later. */
function Verdicts({ opportunity }: { opportunity: ConnectOpportunity }) {
  const { user } = useUser();
  // Decision whose sheet is open, or undefined. Clearing it unmounts DecisionSheet, so the next
  // one starts again from the stored note.
  const [verdict, setVerdict] = useState<Verdict>();
  // Must stay below the hooks, which have to run in the same order on each render. Coordinators
  // who aren't staff get no buttons, and neither does a paused opportunity.
  if (!isStaff(user) || opportunity.status === "paused") return null;
  // In "moderation" both buttons appear. In "active" only reject does, since there is nothing left
  // to approve.
  return (
    <>
      <ButtonRow>
        <VerdictButton verdict="reject" onPress={() => setVerdict("reject")} />
        {opportunity.status === "moderation" ? (
          <VerdictButton verdict="approve" onPress={() => setVerdict("approve")} />
        ) : null}
      </ButtonRow>
      {verdict ? (
        <DecisionSheet opportunity={opportunity} verdict={verdict} onClose={() => setVerdict(undefined)} />
      ) : null}
    </>
  );
}

/**
 * The title asks for 150 and takes the spare width; a status label that doesn't fit beside it
 * wraps below. The gap applies between columns only, so a wrapped label sits right under the
 * title.
 */
const styles = StyleSheet.create({
  card: { gap: 10 },
  // Wraps to two lines with a large font size.
  top: { flexDirection: "row", flexWrap: "wrap", columnGap: 12 },
  fill: { flexGrow: 1, flexShrink: 1, flexBasis: 150 },
  history: { gap: 2, padding: 12, borderRadius: 14 },
});
