import type { Contact } from "core/directory/contact";
import { personQuery } from "core/directory/personQuery";
import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";

/** Returns the person in the chat screen's route, as far as they are known. Undefined for the assistant. */
export function usePerson(personId?: number, name = ""): Contact | undefined {
  const { t } = useTranslation();
  const userId = useUserId();
  const isSomebody = personId !== undefined && personId !== userId;
  const { data } = useRead({ ...personQuery(userId, personId ?? 0), enabled: isSomebody });
  if (!isSomebody) return undefined;
  const spiritualName = name.trim();
  const karmicName = spiritualName || `${t("contacts.userFallback")} ${personId}`;
  return data ?? { ID: personId, karmicName, spiritualName };
}
