export { forgetInvite, isInviteOfThisVisit, PENDING_ROOM_INVITE_TOKEN_KEY } from "./invitation/invites";
export type { ListedRoom, Room, RoomMember, RoomRole } from "./Room";
export type { RoomChatParams } from "./routes";
