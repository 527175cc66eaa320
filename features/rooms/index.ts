export { PENDING_ROOM_INVITE_TOKEN_KEY } from "./invites";
