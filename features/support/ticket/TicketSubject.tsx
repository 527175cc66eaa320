/*
 * Renders up to two cards: one for an abuse report and one for a question to a preacher. Their
 * conditions are independent, so both or neither can appear. `useComplaintTarget` turns the
 * report's parameters into the line that names the reported user or content.
 */
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import type { TicketParams } from "./ticketParams";

/** Shows what a complaint or question is about. */
export function TicketSubject(params: TicketParams) {
  const { t } = useTranslation();
  const { entryPoint, targetPreacherId, targetPreacherName } = params;
  // Called for any entry point, because hooks can't be called conditionally, but shown only in the
  // abuse card.
  const target = useComplaintTarget(params);
  return (
    <>
      {entryPoint === "abuse_report" ? (
        <Card>
          <Text kind="label">{t("support.ticket.moderationTitle")}</Text>
          <Text tone="secondary">{t("support.ticket.moderationText")}</Text>
          {target ? <Text kind="strong">{target}</Text> : null}
        </Card>
      ) : null}
      {targetPreacherId ? (
        <Card>
          <Text kind="label" tone="secondary">
            {t("support.ticket.preacherQuestion")}
          </Text>
          <Text kind="strong">
            {targetPreacherName ? `${targetPreacherName} (ID ${targetPreacherId})` : `ID ${targetPreacherId}`}
          </Text>
          <Text tone="secondary">{t("support.ticket.preacherQuestionIsRead")}</Text>
        </Card>
      ) : null}
    </>
  );
}

function useComplaintTarget(params: TicketParams): string | undefined {
  const { t } = useTranslation();
  const { reportType, reportedUserId, reportedUserName, reportedContentType, reportedContentId } = params;
  // The name is optional but the ID isn't: user 7 without a name gets the fallback word and ID 7.
  if (reportType === "user" && reportedUserId) {
    const name = reportedUserName || t("support.ticket.userFallback");
    return t("support.ticket.complaintTargetUser", { name, id: reportedUserId });
  }
  // A complaint about a user without an ID also ends here, and the card then shows only its
  // general text.
  if (reportType !== "content" || !reportedContentType || !reportedContentId) return undefined;
  return t("support.ticket.complaintTargetContent", { type: reportedContentType, id: reportedContentId });
}
