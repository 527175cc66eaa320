/*
 * Chooses what the moderation route shows: one opportunity, the whole queue or a refusal. The
 * choice depends on the id first and the user's role second.
 */
import { useTranslation } from "core/language/useTranslation";
import { useUser } from "core/session/UserProvider";
import { isStaff } from "core/session/user";
import { Empty } from "core/ui/states";
import ShieldCheck from "lucide-react-native/icons/shield-check";
import { ConnectScreen } from "../ConnectScreen";
import { OneOpportunity } from "./OneOpportunity";
import { Queue } from "./Queue";

/** Applications for one opportunity, for its coordinator. Without an id: the moderation queue, for staff. */
export default function ConnectModerationScreen({ opportunityId }: { opportunityId?: number }) {
  const { t } = useTranslation();
  const { user } = useUser();
  // Zero, negative numbers and NaN count as no id. This test comes before the role check, so staff
  // who arrive with an id see that one opportunity and not the queue.
  if (typeof opportunityId === "number" && opportunityId > 0)
    return <OneOpportunity opportunityId={opportunityId} />;
  if (isStaff(user)) return <Queue />;
  return (
    <ConnectScreen name={t("portal.connect.moderation.title")}>
      <Empty
        icon={ShieldCheck}
        title={t("portal.connect.moderation.deniedTitle")}
        body={t("portal.connect.moderation.deniedBody")}
      />
    </ConnectScreen>
  );
}
