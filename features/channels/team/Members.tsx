import { useTranslation } from "core/language/useTranslation";
import { resolveUserNicknameLabel } from "core/people/displayNames";
import { useAction } from "core/query/useAction";
import { Avatar } from "core/ui/Avatar";
import { Button } from "core/ui/Button";
import { dialog } from "core/ui/dialog";
import { showFailure } from "core/ui/showFailure";
import { PartState } from "core/ui/states";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import { type Channel, type ChannelMember, channelRoles } from "../channelRecords";
import { channelService } from "../channelService";
import { nameMember, sortTeam } from "./teamOrder";
import type { TeamSetup } from "./teamSetup";
import { type useMembers, useMembersKey } from "./useMembers";

interface Props {
  channel: Channel;
  query: ReturnType<typeof useMembers>;
  /** True for the owner, who assigns and revokes roles. */
  canManage: boolean;
  setup: TeamSetup;
}

export function Members({ channel, query, canManage, setup }: Props) {
  const { t } = useTranslation();
  if (!query.data?.length) return <PartState query={query} empty={t(setup.words.empty)} />;
  return sortTeam(query.data).map((member) => {
    const isOwner = member.role === "owner" || member.userId === channel.ownerId;
    return (
      <Member key={member.userId} member={member}>
        {canManage && !isOwner ? (
          <MemberButtons channelId={channel.ID} member={member} setup={setup} />
        ) : null}
      </Member>
    );
  });
}

function Member({ member, children }: { member: ChannelMember; children: React.ReactNode }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const name = nameMember(member);
  const role = channelRoles.find((known) => known === member.role);
  return (
    <View role="group" aria-label={name} style={[styles.member, { borderColor: colors.border }]}>
      <View style={styles.line}>
        <Avatar name={name} url={member.userInfo.avatarUrl} size={38} />
        <View style={styles.fill}>
          <Text kind="strong" lines={1}>
            {name}
          </Text>
          <Text kind="caption" tone="secondary" lines={1}>
            {resolveUserNicknameLabel(member.userInfo) ||
              t("portal.channelTeam.idLabel", { id: member.userId })}
          </Text>
        </View>
        <View style={[styles.role, { backgroundColor: colors.accentSoft }]}>
          <Text kind="caption" tone="accent">
            {role ? t(`portal.channelTeam.roles.${role}`) : member.role}
          </Text>
        </View>
      </View>
      {children}
    </View>
  );
}

interface ButtonsProps {
  channelId: number;
  member: ChannelMember;
  setup: TeamSetup;
}

function MemberButtons({ channelId, member, setup: { words } }: ButtonsProps) {
  const { t } = useTranslation();
  const { userId, role } = member;
  const invalidates = [useMembersKey(channelId)];
  const next = role === "admin" ? "editor" : "admin";
  const change = useAction(() => channelService.updateMemberRole(channelId, userId, next), {
    invalidates,
    onFailure: (error) => showFailure(error, words.roleFailed),
  });
  const remove = useAction(() => channelService.removeMember(channelId, userId), {
    confirm: () =>
      dialog.confirm({
        title: t(words.removeTitle),
        message: `${nameMember(member)} · ${t("portal.channelTeam.idLabel", { id: userId })}`,
        yes: t("portal.channelTeam.remove"),
        danger: true,
      }),
    invalidates,
    onFailure: (error) => showFailure(error, words.removeFailed),
  });
  return (
    <View style={styles.buttons}>
      <Button
        kind="secondary"
        title={t(next === "editor" ? words.toEditor : words.toAdmin)}
        onPress={change.run}
        busy={change.isRunning}
        disabled={remove.isRunning}
        style={[styles.button, styles.fill]}
      />
      <Button
        kind="secondary"
        tone="danger"
        title={t("portal.channelTeam.remove")}
        onPress={remove.run}
        busy={remove.isRunning}
        disabled={change.isRunning}
        style={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  member: { paddingTop: 12, gap: 10, borderTopWidth: StyleSheet.hairlineWidth },
  line: { flexDirection: "row", alignItems: "center", gap: 10 },
  buttons: { flexDirection: "row", gap: 10 },
  fill: { flex: 1 },
  role: { paddingHorizontal: 10, paddingVertical: 4, borderRadius: 13 },
  button: { minHeight: 44, minWidth: 88, paddingHorizontal: 12, paddingVertical: 6 },
});
