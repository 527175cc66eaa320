/*
 * Loads a trip by its id and shows its page, or a loading, failure or "not found" state until
 * there is data. The page polls both the trip and the user's own participation, and derives from
 * them what the user sees: managers get the management section and perhaps an edit button,
 * approved participants the group chat. Most sections receive the whole trip and pick what they
 * need. The action bar also gets the participation query, so it works from the same answer as the
 * page.
 */
import { isGone } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { goBackOr, open } from "core/navigation/open";
import { usePolling } from "core/query/usePolling";
import { Button } from "core/ui/Button";
import { Screen } from "core/ui/Screen";
import { Empty, ReadState } from "core/ui/states";
import Pencil from "lucide-react-native/icons/pencil";
import Tent from "lucide-react-native/icons/tent";
import { OrganizerBadge } from "../OrganizerBadge";
import { CoverPage } from "../page/CoverPage";
import { PersonCard } from "../page/PersonCard";
import { YatraReviewsSection } from "../reviews/YatraReviewsSection";
import { useMyParticipation, useYatra } from "../travelQueries";
import type { Yatra } from "../yatraRecords";
import { ActionBar } from "./ActionBar";
import { BillingBanner } from "./BillingBanner";
import { Description } from "./Description";
import { Facts } from "./Facts";
import { GroupChatCard } from "./GroupChatCard";
import { Management } from "./Management";
import { Requirements } from "./Requirements";
import { RouteTimeline } from "./RouteTimeline";
import { useMayManage } from "./rights";
import { TripCover } from "./TripCover";

interface Props {
  yatraId: number;
}

/** Details of a trip, for participants and its organiser. */
export default function YatraDetailScreen({ yatraId }: Props) {
  const { t } = useTranslation();
  const yatra = useYatra(yatraId);
  // Data is checked before the error, so a failed refresh doesn't replace a trip that is still
  // held. Without data, a missing or zero id counts as "not found", just like a trip that is gone,
  // and offers a way back.
  if (yatra.data) return <TripPage yatra={yatra.data} refresh={yatra.refetch} />;
  return (
    <Screen title="" name={t("services.titles.yatra")}>
      {!yatraId || isGone(yatra.error) ? (
        <Empty icon={Tent} title={t("travel.trip.notFound")}>
          <Button kind="secondary" title={t("travel.trip.toTrips")} onPress={() => goBackOr("TravelHome")} />
        </Empty>
      ) : (
        <ReadState query={yatra} failedText={t("travel.trip.failed")} />
      )}
    </Screen>
  );
}

interface PageProps {
  yatra: Yatra;
  /**
   * Reads the trip again. Polling and the page's `onRefresh` share this function.
   */
  refresh: () => Promise<{ isSuccess: boolean }>;
}

/**
 * Separate from the screen because its hooks need a loaded trip, and hooks can't be called after a
 * conditional return.
 */
function TripPage({ yatra, refresh }: PageProps) {
  const { t } = useTranslation();
  const mayManage = useMayManage(yatra);
  const participation = useMyParticipation(yatra.id);
  // Shows the organiser's answer while the screen is open.
  usePolling(refresh);
  usePolling(participation.refetch);
  const { id, title, status, organizerId, organizer } = yatra;
  // A pending or rejected request doesn't count, nor does a participation that is still loading.
  // Reviews get this flag too, while the chat card also requires that the user can't manage the
  // trip.
  const isParticipant = participation.data?.status === "approved";
  // Trips with another status, such as "completed" or "cancelled", offer no edit button even to
  // their managers.
  const isChangeable = mayManage && (status === "draft" || status === "open");
  const edit = { icon: Pencil, label: t("common.edit"), onPress: () => open("CreateYatra", { yatraId: id }) };
  return (
    <CoverPage
      title={title}
      actions={isChangeable ? [edit] : undefined}
      cover={<TripCover yatra={yatra} />}
      footer={<ActionBar yatra={yatra} mayManage={mayManage} participation={participation} />}
      onRefresh={refresh}
    >
      <PersonCard
        title={t("travel.trip.organizer")}
        fallbackName={t("travel.trip.organizer")}
        userId={organizerId}
        person={organizer}
      >
        <OrganizerBadge userId={organizerId} />
      </PersonCard>
      <BillingBanner yatra={yatra} />
      {mayManage ? <Management yatra={yatra} /> : null}
      {isParticipant && !mayManage ? <GroupChatCard yatra={yatra} /> : null}
      <Facts yatra={yatra} />
      <Description yatra={yatra} />
      <RouteTimeline route={yatra.routePoints} />
      <Requirements text={yatra.requirements} />
      {status === "cancelled" ? null : (
        <YatraReviewsSection yatraId={id} yatraStatus={status} isParticipant={isParticipant} />
      )}
    </CoverPage>
  );
}
