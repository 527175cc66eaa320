export { AnswerButtons } from "./AnswerButtons";
export { type FriendRequest, friendRequestService } from "./friendRequestService";
export { type Friendship, friendRequestsQuery, friendsQuery, noteFriendship } from "./friendships";
export { useAnswer } from "./useAnswer";
