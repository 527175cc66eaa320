import { UserError } from "core/api/failure";
import { getTranslation } from "core/language/useTranslation";
import { resolveUserDisplayName } from "core/people/displayNames";
import { isPresent } from "core/storage/bothStores";
import { fastStoreGetString } from "core/storage/fastStore";
import type { User } from "./user";

/** The account this tab has signed in or restored. Undefined until it was restored. */
let own: { id?: number } | undefined;

function readStoredUser(): User | undefined {
  try {
    return JSON.parse(fastStoreGetString("user") ?? "null") ?? undefined;
  } catch {
    return undefined;
  }
}

/** The user record can remain after the session has ended. */
const readSignedIn = () => (isPresent(fastStoreGetString("token")) ? readStoredUser() : undefined);

/** Call after this tab itself has signed in or out. */
export function noteOwnAccount(): void {
  own = { id: readSignedIn()?.ID };
}

/** Whether another tab has signed in or out since. */
export const isChangedElsewhere = (): boolean => own !== undefined && readSignedIn()?.ID !== own.id;

/**
 * Id of the signed-in user, also before the session is restored. If another tab has changed the account, this tab keeps
 * its own.
 */
export const readStoredUserId = (): number | undefined =>
  isChangedElsewhere() ? own?.id : readStoredUser()?.ID;

/** Message for a tab whose account was replaced or signed out in another tab. */
export function describeAccountChange(): { title: string; message: string } {
  const { t } = getTranslation();
  const present = readSignedIn();
  return {
    title: present
      ? t("app.changedAccount.other", { name: resolveUserDisplayName(present) })
      : t("app.changedAccount.nobody"),
    message: t("app.changedAccount.body"),
  };
}

/** Throws if another tab has changed the account: a request would act for the new user, and spend their money. */
export function assertSameAccount(): void {
  if (!isChangedElsewhere()) return;
  const { title, message } = describeAccountChange();
  throw new UserError(`${title}. ${message}`);
}
