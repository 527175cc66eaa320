/*
 * Loads one opportunity and decides between the full page, a message that it is missing, and the
 * loading or error state. Once loaded, the inner page polls for changes, works out whether the
 * viewer may apply, and hands one shared application form state to both the footer button and the
 * join card.
 */
import { isGone } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { usePolling } from "core/query/usePolling";
import { useUser } from "core/session/UserProvider";
import { isStaff } from "core/session/user";
import { Card } from "core/ui/Card";
import { Empty, ReadState } from "core/ui/states";
import { Text } from "core/ui/Text";
import HeartHandshake from "lucide-react-native/icons/heart-handshake";
import { ConnectScreen } from "../ConnectScreen";
import { useOpportunityPage } from "../connectQueries";
import type { ConnectOpportunity, ConnectOpportunityPage } from "../connectRecords";
import { About } from "./About";
import { FeedbackCard } from "./FeedbackCard";
import { ApplyButton, JoinCard } from "./JoinCard";
import { RecentFeedback, TrustCard } from "./Trust";
import { useApplying } from "./useApplying";

export default function ConnectOpportunityDetailsScreen({ opportunityId }: { opportunityId: number }) {
  const { t } = useTranslation();
  const page = useOpportunityPage(opportunityId);
  // Checked before the error, so an opportunity that is already loaded stays visible even if the
  // query also reports a failure. Passing it separately gives the inner page a value that can't be
  // undefined.
  if (page.data?.opportunity)
    return <OpportunityPage page={page.data} opportunity={page.data.opportunity} refresh={page.refetch} />;
  // A response without an opportunity is treated like an error that isGone recognises: both show
  // the missing message. Anything else is left to ReadState.
  return (
    <ConnectScreen>
      {page.data || isGone(page.error) ? (
        <Empty icon={HeartHandshake} title={t("portal.connect.details.missing")} />
      ) : (
        <ReadState query={page} />
      )}
    </ConnectScreen>
  );
}

interface Props {
  page: ConnectOpportunityPage;
  opportunity: ConnectOpportunity;
  refresh: () => Promise<{ isSuccess: boolean }>;
}

function OpportunityPage({ page, opportunity, refresh }: Props) {
  // Shows the coordinator's answer while the screen is open.
  usePolling(refresh);
  const { user } = useUser();
  const applying = useApplying(opportunity.id);
  const { trustSummary, feedback, viewerApplication, canManageApplications } = page;
  // Staff can manage every opportunity and may still apply. A coordinator would apply to themselves.
  const isCoordinator = canManageApplications && !isStaff(user);
  // Without an application the status falls back to "", which is not in the list.
  const isOver = ["rejected", "completed"].includes(viewerApplication?.status ?? "");
  // A pending application blocks a new one, while a rejected or completed one allows it. Footer
  // and note field both depend on this value, so they appear and vanish together.
  const canApply = (!viewerApplication || isOver) && !isCoordinator;
  // A paused opportunity shows the refusal only if moderatedAt is set too; paused alone isn't
  // enough.
  return (
    <ConnectScreen
      name={opportunity.title}
      scroll
      footer={canApply ? <ApplyButton applying={applying} /> : undefined}
    >
      {opportunity.status === "paused" && opportunity.moderatedAt ? (
        <Refused note={opportunity.moderationNote} />
      ) : null}
      <About opportunity={opportunity} />
      {trustSummary ? <TrustCard trust={trustSummary} /> : null}
      {feedback.length > 0 ? <RecentFeedback feedback={feedback} /> : null}
      <JoinCard page={page} opportunity={opportunity} applying={canApply ? applying : undefined} />
      <FeedbackCard page={page} opportunityId={opportunity.id} />
    </ConnectScreen>
  );
}

/** The reason for a rejection, so that the author can fix it. */
function Refused({ note }: { note: string }) {
  // An empty note falls back to a general text, so the card never has a heading alone.
  const { t } = useTranslation();
  return (
    <Card>
      <Text kind="heading">{t("portal.connect.moderation.rejectSuccessTitle")}</Text>
      <Text selectable>{note || t("portal.connect.moderation.rejectSuccessBody")}</Text>
    </Card>
  );
}
