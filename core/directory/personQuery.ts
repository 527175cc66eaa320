import { queryOptions } from "@tanstack/react-query";
import { queryClient } from "core/query/queryClient";
import { getSession } from "core/session/session";
import type { Contact } from "./contact";
import { contactService } from "./contactService";

/** A user's directory entry, or null if there is none (also cached). An entry that was cached before is kept. */
export const personQuery = (userId: number | undefined, personId: number) =>
  queryOptions({
    queryKey: [userId, "person", personId],
    queryFn: async ({ client, queryKey }) =>
      (await contactService.getUserById(personId)) ?? client.getQueryData<Contact>(queryKey) ?? null,
    staleTime: 300_000,
  });

/** Seeds the cache with a user from a list: a screen that opens from there shows at once, and fetches the rest. */
export function introducePerson(person: Contact): void {
  const { queryKey } = personQuery(getSession().user?.ID, person.ID);
  queryClient.setQueryData(queryKey, (known) => (person.isDeleted ? person : (known ?? person)), {
    updatedAt: 0,
  });
}
