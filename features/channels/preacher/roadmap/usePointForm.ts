import { useUnsavedWords } from "core/navigation/useUnsavedWords";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { showFailure } from "core/ui/showFailure";
import { useMayLoseWords } from "core/ui/useMayLoseWords";
import { useState } from "react";
import type { RoadmapPoint } from "../../channelRecords";
import { channelService } from "../../channelService";
import { channelsKeys } from "../../channelsQueries";
import { emptyPoint, type PointValues, readPoint, writePoint } from "./pointValues";

interface Opened {
  /** None for a new stop. */
  id?: number;
  stored: PointValues;
  values: PointValues;
}

interface Options {
  /** The stop that is open at the beginning. */
  first?: RoadmapPoint;
  onSaved: () => void;
}

const openPoint = (point?: RoadmapPoint): Opened => {
  const stored = point ? readPoint(point) : emptyPoint;
  return { id: point?.id, stored, values: stored };
};

export type PointForm = ReturnType<typeof usePointForm>;

/** The one form of the route: for a new stop, or for the one that is being changed. */
export function usePointForm(channelId: number, { first, onSaved }: Options) {
  const userId = useUserId();
  const [{ id, stored, values }, setOpened] = useState(() => openPoint(first));
  const isUnsaved = values !== stored;

  const reset = () => setOpened(openPoint());
  const save = useAction(
    async () => {
      const point = writePoint(values);
      await (id
        ? channelService.updateRoadmapPoint(channelId, id, point)
        : channelService.createRoadmapPoint(channelId, point));
    },
    {
      invalidates: [channelsKeys.channel(userId, channelId)],
      onSuccess: () => {
        reset();
        onSaved();
      },
      onFailure: (error) => showFailure(error, "portal.channelRoadmapManage.alerts.saveFailed"),
    },
  );
  useUnsavedWords(isUnsaved, save.isRunning);
  const mayLoseWords = useMayLoseWords(isUnsaved, save.isRunning);
  return {
    id,
    values,
    save,
    reset,
    change: (changes: Partial<PointValues>) =>
      setOpened((now) => ({ ...now, values: { ...now.values, ...changes } })),
    /** Tells whether it was opened: words that were typed may be worth more. */
    open: async (point: RoadmapPoint) => {
      const isFree = !isUnsaved || (await mayLoseWords());
      if (isFree) setOpened(openPoint(point));
      return isFree;
    },
  };
}
