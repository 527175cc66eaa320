/*
 * Finds out who is calling from a push or an offer. The caller's id and a provisional name come
 * from the notice itself; the profile then replaces that name if it arrives in time. A missing,
 * failed or slow profile leads to the same fallback, so ringing goes on without it.
 */
import type { Json } from "core/api/records";
import { personQuery } from "core/directory/personQuery";
import { getTranslation } from "core/language/useTranslation";
import { readLeadingNumber } from "core/leadingNumber";
import { resolveUserCallDisplayName, resolveUserCallHandle } from "core/people/displayNames";
import { queryClient } from "core/query/queryClient";

interface Caller {
  targetId?: number;
  callerName: string;
  /** Shown below the name on the system's call screen. */
  handle: string;
}

/** Ringing must not wait longer for the profile. The name in the push or offer is shown then. */
const timeout = 500;

export async function identifyCaller(notice: Json, userId: number): Promise<Caller> {
  const { t } = getTranslation();
  const targetId = findCallerId(notice);
  const fallbackLabel = t("contacts.userFallback");
  const given = [notice.callerName, notice.name, notice.title].map((name) => String(name ?? "").trim());
  // The first name that isn't blank wins. Without one, id 42 gives the fallback label with "#42",
  // and no id gives the general text for an incoming call.
  const name = given.find(Boolean) ?? (targetId ? `${fallbackLabel} #${targetId}` : t("calls.incomingCall"));

  const person = targetId && (await lookUp(userId, targetId));
  if (!person) return { targetId, callerName: name, handle: targetId ? String(targetId) : name };
  return {
    targetId,
    callerName: resolveUserCallDisplayName(person, { fallbackLabel }),
    handle: resolveUserCallHandle(person, { fallbackLabel }),
  };
}

export const findCallerId = (notice: Json): number | undefined =>
  findId(notice) || findId(notice.params) || undefined;

function findId(record: Json | undefined): number {
  if (typeof record !== "object" || record === null) return 0;
  const { senderId, targetId, userId, callerId } = record;
  // Zero and unreadable ids are passed over: senderId 0 with targetId "7" gives 7.
  return [senderId, targetId, userId, callerId].map(readLeadingNumber).find((id) => id > 0) ?? 0;
}

/** Requests each person only once. */
function lookUp(userId: number, personId: number) {
  const lasting = { staleTime: Number.POSITIVE_INFINITY, gcTime: Number.POSITIVE_INFINITY };
  // A failure becomes null, like a timeout. A profile that arrives after the timeout still enters
  // the cache and serves the next call.
  const person = queryClient.fetchQuery({ ...personQuery(userId, personId), ...lasting }).catch(() => null);
  return Promise.race([person, new Promise<null>((resolve) => setTimeout(resolve, timeout, null))]);
}
