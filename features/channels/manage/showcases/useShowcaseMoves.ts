import { useQueryClient } from "@tanstack/react-query";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { showFailure } from "core/ui/showFailure";
import type { ChannelShowcase } from "../../channelRecords";
import { channelService } from "../../channelService";
import { channelsKeys } from "../../channelsQueries";
import { moveShowcase } from "./showcaseValues";

/** Reorders optimistically, and reloads the order if the request fails. */
export function useShowcaseMoves(channelId: number) {
  const cache = useQueryClient();
  const queryKey = channelsKeys.showcases(useUserId(), channelId);
  return useAction(
    async (showcases: ChannelShowcase[], place: number, step: 1 | -1) => {
      const moved = moveShowcase(showcases, place, step);
      await cache.cancelQueries({ queryKey });
      cache.setQueryData(queryKey, moved);
      const before = new Map(showcases.map(({ ID, position }) => [ID, position]));
      const changed = moved.filter(({ ID, position }) => before.get(ID) !== position);
      await Promise.all(
        changed.map(({ ID, position }) => channelService.updateShowcase(channelId, ID, { position })),
      );
    },
    {
      invalidates: [queryKey],
      onFailure: (error) => showFailure(error, "portal.channelManage.alerts.showcaseReorderFailed"),
    },
  );
}
