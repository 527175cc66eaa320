import { isGone } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { goBackOr } from "core/navigation/open";
import { useKeptFresh } from "core/query/useKeptFresh";
import { Button } from "core/ui/Button";
import { CoverBar } from "core/ui/CoverBar";
import { PullToRefresh } from "core/ui/PullToRefresh";
import { Screen } from "core/ui/Screen";
import { Empty, ReadState } from "core/ui/states";
import Tent from "lucide-react-native/icons/tent";
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { YatraReviewsSection } from "../reviews/YatraReviewsSection";
import { useMyParticipation, useYatra } from "../travelQueries";
import type { Yatra } from "../yatraRecords";
import { ActionBar } from "./ActionBar";
import { BillingBanner } from "./BillingBanner";
import { Cover, coverHeight } from "./Cover";
import { Description } from "./Description";
import { Facts } from "./Facts";
import { GroupChatCard } from "./GroupChatCard";
import { Management } from "./Management";
import { OrganizerCard } from "./OrganizerCard";
import { Requirements } from "./Requirements";
import { RouteTimeline } from "./RouteTimeline";
import { useMayManage } from "./rights";

interface Props {
  yatraId: number;
}

/** A trip for those who might come along, and for those who look after it. */
export default function YatraDetailScreen({ yatraId }: Props) {
  const { t } = useTranslation();
  const yatra = useYatra(yatraId);
  if (yatra.data) return <TripPage yatra={yatra.data} refresh={yatra.refetch} />;
  return (
    <Screen title="">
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
  refresh: () => Promise<{ isSuccess: boolean }>;
}

function TripPage({ yatra, refresh }: PageProps) {
  const [isCoverGone, setCoverGone] = useState(false);
  const mayManage = useMayManage(yatra);
  const participation = useMyParticipation(yatra.id);
  // The organiser's answer arrives while somebody waits for it here.
  useKeptFresh(refresh);
  useKeptFresh(participation.refetch);
  const isParticipant = participation.data?.status === "approved";
  return (
    <Screen footer={<ActionBar yatra={yatra} mayManage={mayManage} participation={participation} />}>
      <PullToRefresh onRefresh={refresh}>
        {(scrolling) => (
          <ScrollView
            scrollEventThrottle={64}
            {...scrolling}
            onScroll={(event) => {
              setCoverGone(event.nativeEvent.contentOffset.y > coverHeight - 80);
              scrolling.onScroll?.(event);
            }}
          >
            <Cover yatra={yatra} />
            <View style={styles.content}>
              <OrganizerCard yatra={yatra} />
              <BillingBanner yatra={yatra} />
              {mayManage ? <Management yatra={yatra} /> : null}
              {isParticipant && !mayManage ? <GroupChatCard yatra={yatra} /> : null}
              <Facts yatra={yatra} />
              <Description yatra={yatra} />
              <RouteTimeline points={yatra.routePoints} />
              <Requirements text={yatra.requirements} />
              <YatraReviewsSection
                yatraId={yatra.id}
                yatraStatus={yatra.status}
                isParticipant={isParticipant}
              />
            </View>
          </ScrollView>
        )}
      </PullToRefresh>
      <CoverBar title={yatra.title} isOverText={isCoverGone} onBack={() => goBackOr("TravelHome")} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: { padding: 16, gap: 24, width: "100%", maxWidth: 640, alignSelf: "center" },
});
