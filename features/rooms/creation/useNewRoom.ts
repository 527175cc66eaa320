/*
 * Holds the draft of a new room and creates the room from it. Creation takes two steps, first the
 * room and then its picture, because the picture needs the room's id. A failure of the first step
 * keeps the draft for another try, while a failure of the second is only reported, since the room
 * exists by then.
 */
import { log } from "core/log";
import { useUnsavedChanges } from "core/navigation/useUnsavedChanges";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { showFailure } from "core/ui/showFailure";
import { useState } from "react";
import { roomsQuery } from "../roomQueries";
import { roomService } from "../roomService";
import { clearDraft, firstDraft, type RoomDraft, writeRoom } from "./roomDraft";

export type NewRoomForm = ReturnType<typeof useNewRoom>;

/** Form for a new room. It outlives the sheet, which can be closed and reopened. */
export function useNewRoom(onCreated: () => void) {
  const userId = useUserId();
  const [draft, setDraft] = useState(firstDraft);

  const creation = useAction(() => createRoom(draft, userId), {
    invalidates: [roomsQuery(userId).queryKey],
    onSuccess({ pictureFailure }) {
      onCreated();
      // Passed as an updater, so it gets the current draft and can keep its switches.
      setDraft(clearDraft);
      if (pictureFailure) showFailure(pictureFailure, "chat.uploadError");
    },
    onFailure: (error) => showFailure(error, "chat.rooms.createFailed"),
  });
  // Only typed text counts as unsaved, not a picture or a switch.
  useUnsavedChanges(`${draft.name}${draft.description}`.trim() !== "", creation.isRunning);
  // Merges into the latest draft, so changes in quick succession don't undo each other.
  const change = (changes: Partial<RoomDraft>) => setDraft((now) => ({ ...now, ...changes }));
  return { draft, change, create: creation.run, isCreating: creation.isRunning };
}

/** Creates the room even if its picture fails: another try would create a second room. */
async function createRoom(draft: RoomDraft, ownerId?: number): Promise<{ pictureFailure?: unknown }> {
  const roomId = await roomService.createRoom(writeRoom(draft, ownerId));
  // Without an id there is no room to set a picture on.
  if (!roomId) return {};
  try {
    await setPicture(roomId, draft.picture);
    return {};
  } catch (pictureFailure) {
    log.failure("Failed to set the picture of a new room:", pictureFailure);
    return { pictureFailure };
  }
}

async function setPicture(roomId: number, picture: RoomDraft["picture"]): Promise<void> {
  // A preset is saved by name; a photo has to be uploaded.
  if (typeof picture === "string") await roomService.updateRoom(roomId, { imageUrl: picture });
  else
    await roomService.uploadImage(roomId, { uri: picture.uri, name: "room_image.jpg", type: "image/jpeg" });
}
