import type { TextKey } from "core/language/useTranslation";

/** The team is managed on two screens, with different texts. */
export interface TeamSetup {
  /** Members can be added by nickname, not just by user id. */
  hasNicknames: boolean;
  search: { pause: number; limit: number };
  words: Record<
    | "person"
    | "search"
    | "add"
    | "empty"
    | "toEditor"
    | "toAdmin"
    | "removeTitle"
    | "invalidPerson"
    | "addFailed"
    | "roleFailed"
    | "removeFailed",
    TextKey
  >;
}

export const teamScreen: TeamSetup = {
  hasNicknames: true,
  search: { pause: 220, limit: 20 },
  words: {
    person: "portal.channelTeam.placeholders.userIdOrNickname",
    search: "portal.channelTeam.placeholders.search",
    add: "portal.channelTeam.addToTeam",
    empty: "portal.channelTeam.empty",
    toEditor: "portal.channelTeam.makeEditor",
    toAdmin: "portal.channelTeam.makeAdmin",
    removeTitle: "portal.channelTeam.alerts.removeMemberTitle",
    invalidPerson: "portal.channelTeam.alerts.invalidUserInput",
    addFailed: "portal.channelTeam.alerts.addFailed",
    roleFailed: "portal.channelTeam.alerts.updateRoleFailed",
    removeFailed: "portal.channelTeam.alerts.removeFailed",
  },
};

export const manageScreen: TeamSetup = {
  hasNicknames: false,
  search: { pause: 250, limit: 50 },
  words: {
    person: "portal.channelManage.placeholders.memberUserId",
    search: "portal.channelManage.placeholders.memberSearch",
    add: "portal.channelManage.actions.addMember",
    empty: "portal.channelManage.member.empty",
    toEditor: "portal.channelManage.actions.toEditor",
    toAdmin: "portal.channelManage.actions.toAdmin",
    removeTitle: "portal.channelManage.alerts.deleteMemberTitle",
    invalidPerson: "portal.channelManage.alerts.memberInvalidUserId",
    addFailed: "portal.channelManage.alerts.memberAddFailed",
    roleFailed: "portal.channelManage.alerts.memberRoleUpdateFailed",
    removeFailed: "portal.channelManage.alerts.memberDeleteFailed",
  },
};
