/*
 * Shows an incoming request as a person card that opens the sender's profile when pressed and
 * carries the answer buttons.
 */
import { AnswerButtons, type FriendRequest, useAnswer } from "features/friends";
import { openProfile } from "./ContactRow";
import { PersonCard } from "./PersonCard";

/** An incoming friend request. */
export function RequestRow({ request }: { request: FriendRequest }) {
  const answer = useAnswer(request, { onFailure: () => {} }); // the row stays
  const { senderId, senderName, avatarUrl, city, country } = request;
  // The card and openProfile take a contact, so the request's sender fields are reshaped into one.
  const sender = { ID: senderId, karmicName: senderName, avatarUrl, city, country };
  return (
    <PersonCard contact={sender} onPress={() => openProfile(sender)}>
      <AnswerButtons name={senderName} answer={answer} />
    </PersonCard>
  );
}
