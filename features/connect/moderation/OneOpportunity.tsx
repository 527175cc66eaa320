/*
 * Shows a single opportunity in the same review list that the queue uses.
 */
import { useTranslation } from "core/language/useTranslation";
import { useState } from "react";
import { useOpportunityPage } from "../connectQueries";
import { ReviewList } from "./ReviewList";

export function OneOpportunity({ opportunityId }: { opportunityId: number }) {
  const { t } = useTranslation();
  const page = useOpportunityPage(opportunityId);
  // Starts with this opportunity's id, so its applications are open at once.
  const [openId, setOpenId] = useState<number | undefined>(opportunityId);
  const opportunity = page.data?.opportunity;
  // The list is undefined before loading and empty if the loaded page has no opportunity, which
  // lets ReviewList tell the two apart.
  return (
    <ReviewList
      title={t("portal.connect.moderation.scopedTitle")}
      subtitle={opportunity?.title || t("portal.connect.moderation.scopedSubtitle")}
      failedText={t("portal.connect.moderation.scopedLoadError")}
      query={page}
      opportunities={page.data && (opportunity ? [opportunity] : [])}
      openId={openId}
      onOpen={setOpenId}
    />
  );
}
