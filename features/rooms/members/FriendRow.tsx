/*
 * Shows one friend and works out which actions the user may take from two roles: the friend's and
 * the user's own. Each action is a separate hook call, and its success updates the cached member
 * list. The parent then passes a new role, which swaps the invite button for the remove button or
 * back.
 */
import type { Contact } from "core/directory/contact";
import { useTranslation } from "core/language/useTranslation";
import { resolveUserDisplayName } from "core/people/displayNames";
import { Avatar } from "core/ui/Avatar";
import { IconButton } from "core/ui/IconButton";
import { Text } from "core/ui/Text";
import ShieldCheck from "lucide-react-native/icons/shield-check";
import UserRoundMinus from "lucide-react-native/icons/user-round-minus";
import UserRoundPlus from "lucide-react-native/icons/user-round-plus";
import { StyleSheet, View } from "react-native";
import type { RoomRole } from "../Room";
import type { RoomId } from "../roomService";
import { MemberButton } from "./MemberButton";
import { useMemberAction } from "./useMemberAction";

interface Props {
  roomId: RoomId;
  friend: Contact;
  /** Undefined for non-members. */
  role?: RoomRole;
  myRole: RoomRole;
}

/** A friend, with the actions that the user has for them in this room. */
export function FriendRow({ roomId, friend, role, myRole }: Props) {
  const { t } = useTranslation();
  // All three hooks run whatever the roles are, since hooks can't be called conditionally. The
  // roles only decide which buttons appear.
  const invite = useMemberAction("invite", roomId, friend.ID);
  const remove = useMemberAction("remove", roomId, friend.ID);
  const promote = useMemberAction("promote", roomId, friend.ID);
  // One running action blocks the others, so that two changes to the same person don't overlap.
  const isBusy = invite.isRunning || remove.isRunning || promote.isRunning;

  // An empty karmic name also falls through to the resolved display name.
  const name = friend.karmicName || resolveUserDisplayName(friend);
  const isLeading = role === "owner" || role === "admin";
  // An owner may remove anyone but an owner, and an admin only plain members. For example, admin
  // against admin gives false. The result is used only if the friend has a role.
  const mayRemove = myRole === "owner" ? role !== "owner" : myRole === "admin" && !isLeading;
  // With a role, the last button removes, or is disabled and merely states membership. Without one
  // it invites, whatever the user's own role.
  return (
    <View style={styles.row}>
      <Avatar name={name} url={friend.avatarUrl} size={44} />
      <View style={styles.texts}>
        <Text kind="strong" lines={2}>
          {isLeading ? `${name} 👑` : name}
        </Text>
        {friend.email ? (
          <Text kind="caption" tone="secondary" lines={1}>
            {friend.email}
          </Text>
        ) : null}
      </View>
      {role === "member" && myRole === "owner" ? (
        <View style={styles.shield}>
          <IconButton
            icon={ShieldCheck}
            label={`${t("chat.rooms.members.makeAdmin")}: ${name}`}
            onPress={promote.run}
            disabled={isBusy}
          />
        </View>
      ) : null}
      {role ? (
        <MemberButton
          icon={UserRoundMinus}
          title={t(mayRemove ? "common.remove" : "chat.rooms.members.member")}
          name={name}
          onPress={remove.run}
          busy={isBusy}
          disabled={!mayRemove}
        />
      ) : (
        <MemberButton
          isMain
          icon={UserRoundPlus}
          title={t("chat.invite")}
          name={name}
          onPress={invite.run}
          busy={isBusy}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 60, paddingVertical: 6, flexDirection: "row", alignItems: "center", gap: 10 },
  texts: { flex: 1 },
  // Leaves more room for the name.
  shield: { marginHorizontal: -8 },
});
