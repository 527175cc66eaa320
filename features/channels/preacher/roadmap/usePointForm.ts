/*
 * Sets up the shared item form for stops of a route. The route is read under the same key as in
 * useRoadmap, so both use one cache entry. A stop's values are taken from that list, edited,
 * turned into a request by writePoint and then sent as an update or a new stop.
 */
import { useUserId } from "core/session/UserProvider";
import { showFailure } from "core/ui/showFailure";
import { channelService } from "../../channelService";
import { channelsKeys } from "../../channelsQueries";
import { useItemForm } from "../../useItemForm";
import { preacherKeys } from "../preacherQueries";
import { emptyPoint, readPoint, writePoint } from "./pointValues";

interface Options {
  /** The stop that is open at the start. */
  first?: number;
  onSaved: () => void;
}

export type PointForm = ReturnType<typeof usePointForm>;

/** Form for a new stop, or for the one being edited. */
export function usePointForm(channelId: number, { first, onSaved }: Options) {
  const userId = useUserId();
  return useItemForm({
    first,
    queryKey: preacherKeys.roadmap(userId, channelId),
    // Reads the whole route, as the stop to edit is looked up in it by id.
    queryFn: () => channelService.getRoadmap(channelId),
    fill: (points, id) => {
      // Without an id, or with one that is no longer in the route, the form starts empty.
      const point = points.find((point) => point.id === id);
      return point ? readPoint(point) : emptyPoint;
    },
    write: writePoint,
    // An id means an update of that stop, and no id creates one.
    save: (point, id) =>
      id
        ? channelService.updateRoadmapPoint(channelId, id, point)
        : channelService.createRoadmapPoint(channelId, point),
    invalidates: [channelsKeys.channel(userId, channelId)],
    onSaved,
    onFailure: (error) => showFailure(error, "portal.channelRoadmapManage.alerts.saveFailed"),
  });
}
