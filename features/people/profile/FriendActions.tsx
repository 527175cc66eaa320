/*
 * Offers two buttons for a person: the first asks for or ends the friendship, the second opens a
 * chat and is enabled only for friends. Friendship is read from the friends query, while a request
 * that was just sent is remembered in local state. Both actions report their success through
 * noteFriendship, which gets the shared query cache.
 */
import { useQueryClient } from "@tanstack/react-query";
import type { Contact } from "core/directory/contact";
import { contactService } from "core/directory/contactService";
import { useTranslation } from "core/language/useTranslation";
import { navigateToDirectChat } from "core/people/directChat";
import { useAction } from "core/query/useAction";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { Text } from "core/ui/Text";
import { friendRequestService, friendsQuery, noteFriendship } from "features/friends";
import MessageCircle from "lucide-react-native/icons/message-circle";
import UserMinus from "lucide-react-native/icons/user-minus";
import UserPlus from "lucide-react-native/icons/user-plus";
import { useState } from "react";
import { StyleSheet } from "react-native";

/** Buttons to write to a friend, or to ask a person for friendship. */
export function FriendActions({ person }: { person: Contact }) {
  const { t } = useTranslation();
  const userId = useUserId();
  const cache = useQueryClient();
  const [isAsked, setAsked] = useState(false);
  const { data: friends } = useRead(friendsQuery(userId));
  // Friends that aren't loaded yet count as no friendship here, so the add button has to check for
  // them separately.
  const isFriend = friends?.some(({ ID }) => ID === person.ID) ?? false;
  // React allows a component to set its own state while rendering, and the condition keeps this
  // from looping. Without the reset, ending the friendship later would bring back a disabled
  // button that says the request was sent.
  if (isFriend && isAsked) setAsked(false); // the request was accepted

  // The flag is set only on success, so the button can be pressed again after a failed request.
  const ask = useAction(() => friendRequestService.sendRequest(person.ID), {
    onSuccess: () => {
      setAsked(true);
      return noteFriendship(cache, userId, person, "outgoing_request");
    },
  });
  // No local flag is needed here: the buttons change back once the person is gone from the data of
  // the friends query.
  const remove = useAction(() => contactService.removeFriend(userId ?? 0, person.ID), {
    onSuccess: () => noteFriendship(cache, userId, person, "none"),
  });
  return (
    <>
      <ButtonRow>
        {isFriend ? (
          <Button
            kind="secondary"
            tone="danger"
            title={t("contacts.removeFriend")}
            icon={UserMinus}
            onPress={remove.run}
            busy={remove.isRunning}
          />
        ) : (
          <Button
            title={t(isAsked ? "contacts.requestSent" : "contacts.addFriend")}
            icon={UserPlus}
            onPress={ask.run}
            busy={ask.isRunning || !friends} // otherwise a press could hit the button that ends a friendship
            disabled={isAsked}
          />
        )}
        <Button
          kind="secondary"
          tone={isFriend ? "success" : undefined}
          title={t("contacts.sendMessage")}
          icon={MessageCircle}
          onPress={() => navigateToDirectChat(person)}
          disabled={!isFriend}
        />
      </ButtonRow>
      {isFriend ? null : (
        <Text kind="caption" tone="secondary" align="center" style={styles.note}>
          {t("contacts.friendsOnly")}
        </Text>
      )}
    </>
  );
}

/**
 * The negative margin pulls the note closer to the buttons it explains.
 */
const styles = StyleSheet.create({
  note: { marginTop: -4 },
});
