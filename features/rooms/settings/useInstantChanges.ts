// biome-ignore lint/style/noRestrictedImports: `scope` sends the changes in order.
import { useMutation, useMutationState } from "@tanstack/react-query";
import { log } from "core/log";
import type { Room } from "../Room";
import { tellFailure } from "./tellFailure";
import type { SettingsStore } from "./useSettingsStore";

type InstantChange = Pick<Room, "isPublic"> | Pick<Room, "aiEnabled"> | Pick<Room, "imageUrl">;

/**
 * Settings that are sent as soon as they change. Optimistic: they show while they are being sent, and revert if the
 * server refuses.
 */
export function useInstantChanges({ queryKey, save }: SettingsStore, room?: Room) {
  const mutationKey = [...queryKey, "changes"];
  const { mutate } = useMutation({
    mutationKey,
    mutationFn: (change: InstantChange) => save(change),
    // One after another, so that the last choice arrives last.
    scope: { id: mutationKey.join() },
    onError(error) {
      log.failure("Failed to update room settings:", error);
      tellFailure("chat.settingsError")(error);
    },
  });
  const onTheirWay = useMutationState({
    filters: { mutationKey, status: "pending" },
    select: ({ state }) => state.variables as InstantChange,
  });
  const shown: Room | undefined = room && Object.assign({}, room, ...onTheirWay);
  return { shown, change: mutate, isRunning: onTheirWay.length > 0 };
}
