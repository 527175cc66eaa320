import { useRecordForm } from "core/query/useRecordForm";
import { useUserId } from "core/session/UserProvider";
import { showFailure } from "core/ui/showFailure";
import { useConfirmDiscard } from "core/ui/useConfirmDiscard";
import { useState } from "react";
import type { RoadmapPoint } from "../../channelRecords";
import { channelService } from "../../channelService";
import { channelsKeys } from "../../channelsQueries";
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
  /** Undefined for a new stop. */
  const [id, setId] = useState(first);
  const fill = (points: RoadmapPoint[]) => {
    const point = points.find((point) => point.id === id);
    return point ? readPoint(point) : emptyPoint;
  };
  const { forget, ...form } = useRecordForm({
    queryKey: preacherKeys.roadmap(userId, channelId),
    queryFn: () => channelService.getRoadmap(channelId),
    fill,
    write: (values, points) => writePoint(values, fill(points)),
    save: (point) =>
      id
        ? channelService.updateRoadmapPoint(channelId, id, point)
        : channelService.createRoadmapPoint(channelId, point),
    isNew: !id,
    invalidates: [channelsKeys.channel(userId, channelId)],
    onSaved: () => {
      show();
      onSaved();
    },
    onFailure: (error) => showFailure(error, "portal.channelRoadmapManage.alerts.saveFailed"),
  });
  const mayLoseWords = useConfirmDiscard(form.isUnsaved, form.save.isRunning);
  const show = (pointId?: number) => {
    forget();
    setId(pointId);
  };
  return {
    ...form,
    id,
    reset: () => show(),
    /** Resolves to false if the user prefers to keep the unsaved text. */
    open: async (pointId: number) => {
      const isFree = !form.isUnsaved || (await mayLoseWords());
      if (isFree) show(pointId);
      return isFree;
    },
  };
}
