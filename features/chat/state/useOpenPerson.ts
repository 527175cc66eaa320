import { useIsFocused } from "@react-navigation/native";
import { personQuery } from "core/directory/personQuery";
import { getTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { useEffect, useEffectEvent } from "react";
import { useChat } from "./ChatProvider";

/**
 * Opens the conversation with the person whom the chat screen's route names, for as long as that screen has focus. Tells
 * whether it is open: until then nothing may be shown or written there.
 */
export function useOpenPerson(personId?: number, name = ""): boolean {
  const userId = useUserId();
  const isFocused = useIsFocused();
  const { recipientId, setChatRecipient } = useChat();
  const isSomebody = personId !== undefined && personId !== userId;
  const { data } = useRead({ ...personQuery(userId, personId ?? 0), enabled: isSomebody });

  const isOpen = !isSomebody || recipientId === personId;

  const bind = useEffectEvent(setChatRecipient);
  useEffect(() => {
    if (!isFocused || !isSomebody || (isOpen && !data)) return;
    const spiritualName = name.trim();
    bind(
      data ?? {
        ID: personId,
        karmicName: spiritualName || `${getTranslation().t("contacts.userFallback")} ${personId}`,
        spiritualName,
      },
    );
  }, [isFocused, isSomebody, isOpen, personId, name, data]);

  return isOpen;
}
