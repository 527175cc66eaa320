import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Header } from "core/ui/Header";
import { ReadState } from "core/ui/states";
import { useRef } from "react";
import { type ScrollView, View } from "react-native";
import { ChannelScreen } from "../../ChannelScreen";
import type { Channel, RoadmapPoint } from "../../channelRecords";
import { channelService } from "../../channelService";
import { preacherKeys } from "../preacherQueries";
import { useTeamOnly } from "../useTeamOnly";
import { PointFields } from "./PointFields";
import { RoutePoints } from "./RoutePoints";
import { usePointForm } from "./usePointForm";

interface Props {
  channelId: number;
  /** The stop that somebody came to change. */
  pointId?: number;
}

/** Where a preacher was, is and will be, as the channel's team keeps it. */
export default function ChannelRoadmapManageScreen({ channelId, pointId }: Props) {
  const { t } = useTranslation();
  const team = useTeamOnly(channelId, "portal.channelRoadmapManage.alerts.accessDeniedText");
  const route = useRead({
    queryKey: preacherKeys.roadmap(useUserId(), channelId),
    queryFn: () => channelService.getRoadmap(channelId),
    refetchOnMount: "always",
  });
  // Whole stops are sent, so an old one would undo what others changed.
  const points = route.isFetchedAfterMount ? route.data : undefined;
  if (team.channel && points)
    return <Roadmap channel={team.channel} points={points} first={points.find(({ id }) => id === pointId)} />;
  return (
    <ChannelScreen title={t("portal.channelRoadmapManage.headerTitle")}>
      <ReadState
        query={team.query.isError ? team.query : route}
        failedText={t("portal.channelRoadmapManage.alerts.loadFailed")}
      />
    </ChannelScreen>
  );
}

interface RoadmapProps {
  channel: Channel;
  points: RoadmapPoint[];
  first?: RoadmapPoint;
}

function Roadmap({ channel, points, first }: RoadmapProps) {
  const { t } = useTranslation();
  const scroller = useRef<ScrollView>(null);
  const formTop = useRef(0);
  const isFormAwaited = useRef(first !== undefined);
  const showForm = () => scroller.current?.scrollTo({ y: formTop.current, animated: true });
  const showRoute = () => scroller.current?.scrollTo({ y: 0, animated: true });
  const form = usePointForm(channel.ID, { first, onSaved: showRoute });
  return (
    <ChannelScreen
      scroll
      scroller={scroller}
      header={
        <Header
          title={t("portal.channelRoadmapManage.headerTitle")}
          detail={channel.title || t("portal.channelRoadmapManage.channelFallback")}
        />
      }
    >
      <RoutePoints
        channelId={channel.ID}
        points={points}
        onEdit={async (point) => {
          if (await form.open(point)) showForm();
        }}
        onDeleted={(pointId) => pointId === form.id && form.reset()}
      />
      <View
        onLayout={({ nativeEvent }) => {
          formTop.current = nativeEvent.layout.y;
          if (isFormAwaited.current) showForm();
          isFormAwaited.current = false;
        }}
      >
        <PointFields form={form} />
      </View>
    </ChannelScreen>
  );
}
