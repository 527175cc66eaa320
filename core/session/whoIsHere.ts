import { UserError } from "core/api/failure";
import { getTranslation } from "core/language/useTranslation";
import { resolveUserDisplayName } from "core/people/displayNames";
import { isPresent } from "core/storage/bothStores";
import { fastStoreGetString } from "core/storage/fastStore";
import type { User } from "./user";

/** Whom this page has signed in, or found signed in. None before it has looked. */
let own: { id?: number } | undefined;

function readStoredUser(): User | undefined {
  try {
    return JSON.parse(fastStoreGetString("user") ?? "null") ?? undefined;
  } catch {
    return undefined;
  }
}

/** The record alone can outlast a session. */
const readSignedIn = () => (isPresent(fastStoreGetString("token")) ? readStoredUser() : undefined);

/** To be called whenever this page itself has changed who is signed in. */
export function noteOwnAccount(): void {
  own = { id: readSignedIn()?.ID };
}

/** Whether another tab has signed this browser in or out since. */
export const isChangedElsewhere = (): boolean => own !== undefined && readSignedIn()?.ID !== own.id;

/** Who is signed in, also before the session has been read. A tab that sleeps through a change goes on as it was. */
export const readStoredUserId = (): number | undefined =>
  isChangedElsewhere() ? own?.id : readStoredUser()?.ID;

/** What a tab says that still shows somebody else, or somebody who has signed out. */
export function describeChange(): { title: string; message: string } {
  const { t } = getTranslation();
  const present = readSignedIn();
  return {
    title: present
      ? t("app.changedAccount.other", { name: resolveUserDisplayName(present) })
      : t("app.changedAccount.nobody"),
    message: t("app.changedAccount.body"),
  };
}

/** Nothing goes out from such a tab: it would be done in the name, and with the money, of whoever is here by now. */
export function refuseIfChanged(): void {
  if (!isChangedElsewhere()) return;
  const { title, message } = describeChange();
  throw new UserError(`${title}. ${message}`);
}
