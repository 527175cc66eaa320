import { queryOptions } from "@tanstack/react-query";
import { queryClient } from "core/query/queryClient";
import { getSession } from "core/session/session";
import type { Contact } from "./contact";
import { contactService } from "./contactService";

/**
 * What the directory says of somebody. Null when it says nothing, which is remembered as well; who is known already stays
 * known then.
 */
export const personQuery = (userId: number | undefined, personId: number) =>
  queryOptions({
    queryKey: [userId, "person", personId],
    queryFn: async ({ client, queryKey }) =>
      (await contactService.getUserById(personId)) ?? client.getQueryData<Contact>(queryKey) ?? null,
    staleTime: 300_000,
  });

/** What a list knows of somebody: a screen that opens from it draws at once, and reads the rest. */
export function introducePerson(person: Contact): void {
  const { queryKey } = personQuery(getSession().user?.ID, person.ID);
  queryClient.setQueryData(queryKey, (known) => (person.isDeleted ? person : (known ?? person)), {
    updatedAt: 0,
  });
}
