/*
 * Joins two readings, the user's friends and the room's members, into one searchable list. Each
 * row gets the friend's role, looked up by ID, and the user's own role. The member list is polled
 * while the sheet is mounted, and the rows' actions write to the same cached list, so both kinds
 * of change show up here.
 */
import { useTranslation } from "core/language/useTranslation";
import { usePolling } from "core/query/usePolling";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Field } from "core/ui/Field";
import { PagedList } from "core/ui/PagedList";
import { Sheet } from "core/ui/Sheet";
import { Empty } from "core/ui/states";
import { createSearch } from "core/words";
import { friendsQuery } from "features/friends";
import Search from "lucide-react-native/icons/search";
import UsersRound from "lucide-react-native/icons/users-round";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { roomMembersQuery } from "../roomQueries";
import type { RoomId } from "../roomService";
import { CopyLinkButton } from "./CopyLinkButton";
import { FriendRow } from "./FriendRow";

interface Props {
  roomId: RoomId;
  onClose: () => void;
}

/** Shows which friends are members of a room, and invites others. Mount it only while it is open. */
export function InviteFriendModal({ roomId, onClose }: Props) {
  const { t } = useTranslation();
  const userId = useUserId();
  const [search, setSearch] = useState("");
  // Both lists are reloaded on each opening, even if the cache still counts as fresh.
  const friends = useRead({ ...friendsQuery(userId), refetchOnMount: "always" });
  const members = useRead({ ...roomMembersQuery(userId, roomId), refetchOnMount: "always" });
  usePolling(members.refetch);

  // Undefined means either not a member or not loaded yet, so the rows must wait for the members.
  const findRole = (id?: number) => members.data?.find(({ user }) => user.ID === id)?.role;
  // Falls back on the role with the fewest rights.
  const myRole = findRole(userId) ?? "member";
  const isWanted = createSearch(search);
  // Stays undefined until the friends are loaded, which differs from an empty result.
  const found = friends.data?.filter(({ karmicName, spiritualName, nickname, email }) =>
    isWanted(karmicName, spiritualName, nickname, email),
  );
  // The list follows the friends' query first, then the members'. Items are passed once both have
  // data; otherwise members would briefly be offered an invitation. When nothing is found, the
  // text depends on whether there are friends at all.
  return (
    <Sheet
      tall
      height="88%"
      title={t("chat.inviteFriends")}
      action={<CopyLinkButton roomId={roomId} />}
      onClose={onClose}
    >
      <Field icon={Search} placeholder={t("common.search")} value={search} onChange={setSearch} isClearable />
      <View style={styles.list}>
        <PagedList
          query={friends.data ? members : friends}
          items={members.data && found}
          renderItem={(friend) => (
            <FriendRow roomId={roomId} friend={friend} role={findRole(friend.ID)} myRole={myRole} />
          )}
          empty={
            friends.data?.length ? (
              <Empty icon={Search} title={t("chat.rooms.members.noMatches")} />
            ) : (
              <Empty icon={UsersRound} title={t("chat.rooms.members.noFriends")} />
            )
          }
          inset={0}
          gap={4}
        />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({ list: { flex: 1 } });
