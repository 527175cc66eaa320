import { queryOptions } from "@tanstack/react-query";
import { contactService } from "./contactService";

/** What the directory says of somebody. Null when it says nothing, which is remembered as well. */
export const personQuery = (userId: number | undefined, personId: number) =>
  queryOptions({
    queryKey: [userId, "person", personId],
    queryFn: async () => (await contactService.getUserById(personId)) ?? null,
    staleTime: 300_000,
  });
