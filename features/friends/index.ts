export { AnswerButtons } from "./AnswerButtons";
export { type FriendRequest, friendRequestService } from "./friendRequestService";
export { friendRequestsQuery, friendsQuery, noteFriendship } from "./friendships";
export { useAnswer } from "./useAnswer";
