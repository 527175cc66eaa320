/*
 * Runs one of three changes to a room's membership, described by a table of request, resulting
 * role and texts. After a success it patches the cached member list and confirms with an alert,
 * while the invalidated queries fetch the server's version. A failure leaves the cached list
 * unpatched.
 */
import { useQueryClient } from "@tanstack/react-query";
import { ApiFailure } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import { showFailure } from "core/ui/showFailure";
import type { RoomMember, RoomRole } from "../Room";
import { roomMembersQuery, roomsQuery } from "../roomQueries";
import { type RoomId, roomService } from "../roomService";

/**
 * The role is what the person has afterwards; undefined takes them off the list.
 */
const actions = {
  invite: {
    send: roomService.invite,
    role: "member",
    done: "chat.rooms.members.invited",
    failed: "chat.rooms.members.inviteFailed",
  },
  remove: {
    send: roomService.removeMember,
    role: undefined,
    done: "chat.rooms.members.removed",
    failed: "chat.rooms.members.removeFailed",
  },
  promote: {
    send: (roomId: RoomId, userId: number) => roomService.setRole(roomId, userId, "admin"),
    role: "admin",
    done: "chat.rooms.members.promoted",
    failed: "chat.rooms.members.promoteFailed",
  },
} as const;

/** Changes a person's role in a room. The list changes at once, and is then reloaded. */
export function useMemberAction(name: keyof typeof actions, roomId: RoomId, personId: number) {
  const { t } = useTranslation();
  const cache = useQueryClient();
  const userId = useUserId();
  // The same key as the member list's own reading, so the patch reaches the open sheet.
  const { queryKey } = roomMembersQuery(userId, roomId);
  const { send, role, done, failed } = actions[name];
  return useAction(() => send(roomId, personId), {
    invalidates: [queryKey, roomsQuery(userId).queryKey], // the list of rooms has their number of members
    onSuccess() {
      // If the members were never loaded, this returns undefined and the cache stays empty.
      cache.setQueryData(queryKey, (members) => members && setRole(members, personId, role));
      void dialog.alert({ title: t("common.success"), message: t(done) });
    },
    onFailure(error) {
      // Status 409 on an invitation means that the person is already in the room, so it is shown
      // as information. For the other actions it remains an error.
      const isThere = name === "invite" && error instanceof ApiFailure && error.status === 409;
      if (!isThere) return showFailure(error, failed);
      void dialog.alert({ title: t("common.info"), message: t("chat.alreadyMember") });
    },
  });
}

/**
 * Builds a new array and leaves the cached one untouched. Removing the old entry first avoids
 * duplicates: promoting 4 in [4 member, 7 owner] gives [7 owner, 4 admin]. The new entry has only
 * the ID, which is enough to look up the role.
 */
function setRole(members: RoomMember[], personId: number, role?: RoomRole): RoomMember[] {
  const others = members.filter(({ user }) => user.ID !== personId);
  return role ? [...others, { user: { ID: personId }, role }] : others;
}
