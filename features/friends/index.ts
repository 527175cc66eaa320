export { type FriendRequest, friendRequestService } from "./friendRequestService";
