/*
 * Changes a route on the server: makes a stop current, deletes it or moves it. Moving is the only
 * action that edits the cached route by hand, so that the new order shows at once, and it puts the
 * old order back on failure. The others leave the cache to the invalidation.
 */
import { useQueryClient } from "@tanstack/react-query";
import { type TextKey, useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import { showFailure } from "core/ui/showFailure";
import type { RoadmapPoint } from "../../channelRecords";
import { channelService } from "../../channelService";
import { channelsKeys } from "../../channelsQueries";
import { movePlace } from "../../movePlace";
import { preacherKeys } from "../preacherQueries";

/**
 * Binds a message to a failure handler, so each action below only names its text.
 */
const showError = (text: TextKey) => (error: unknown) => showFailure(error, text);

/** Actions for the stops of a route, one at a time. */
export function useRouteChanges(channelId: number, onDeleted: (pointId: number) => void) {
  const { t } = useTranslation();
  const userId = useUserId();
  const cache = useQueryClient();
  // The route's key begins with the channel's key, so TanStack Query's prefix matching covers the
  // route as well.
  const invalidates = [channelsKeys.channel(userId, channelId)];
  const route = preacherKeys.roadmap(userId, channelId);

  const setCurrent = useAction(
    ({ id }: RoadmapPoint) => channelService.setCurrentRoadmapPoint(channelId, id),
    { invalidates, onFailure: showError("portal.channelRoadmapManage.alerts.setCurrentFailed") },
  );
  const remove = useAction(
    async ({ id }: RoadmapPoint) => {
      await channelService.deleteRoadmapPoint(channelId, id);
      // Reached only if the deletion succeeded. A failed one throws above, and the stop stays open
      // in the form.
      onDeleted(id);
    },
    {
      confirm: ({ title }) =>
        dialog.confirm({
          title: t("portal.channelRoadmapManage.alerts.deleteTitle"),
          message: t("portal.channelRoadmapManage.alerts.deleteText", { title }),
          yes: t("common.delete"),
          danger: true,
        }),
      invalidates,
      onFailure: showError("portal.channelRoadmapManage.alerts.deleteFailed"),
    },
  );
  const move = useAction(
    async (points: RoadmapPoint[], from: number, step: 1 | -1) => {
      // For stops with ids 5, 8, 9, from 2 and step -1 give 5, 9, 8.
      const moved = movePlace(points, from, step);
      // Must come before the cache is written, or a read already under way could finish later and
      // overwrite the new order.
      await cache.cancelQueries({ queryKey: route });
      cache.setQueryData(route, moved);
      // The service gets the ids of the whole route in their new order, not just the moved one.
      const order = moved.map(({ id }) => id);
      await channelService.reorderRoadmapPoints(channelId, order).catch((error) => {
        // Restores the list the caller passed in. The error is thrown again because otherwise the
        // action would count as a success and show no message.
        cache.setQueryData(route, points);
        throw error;
      });
    },
    { invalidates, onFailure: showError("portal.channelRoadmapManage.alerts.reorderFailed") },
  );
  // One flag for the three actions, so that callers can block all of them while any is running.
  const isBusy = [setCurrent, remove, move].some(({ isRunning }) => isRunning);
  return { isBusy, setCurrent: setCurrent.run, remove: remove.run, move: move.run };
}
