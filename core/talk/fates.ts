import { queryClient } from "core/query/queryClient";
import type { Talk } from "./drafts";

/** Numbers of messages. What is heard of one holds for good: a page that comes later may have left the server before. */
interface Fates {
  deleted: Set<string>;
  /** By the person to whom it was sent. */
  seen: Set<string>;
  /** An answer has told which item from here became this message, so no other one has. */
  answered: Set<string>;
}

queryClient.setQueryDefaults(["messageFates"], { gcTime: Number.POSITIVE_INFINITY });

/** Servers may count the messages of rooms by themselves: there 5 is another one than between two people. */
export const seriesOf = ({ place }: Talk) => (place?.startsWith("room:") ? "rooms" : "people");

/** They go with the messages when the account changes. */
export function getFates(talk: Talk): Fates {
  const queryKey = ["messageFates", seriesOf(talk)];
  const known = queryClient.getQueryData<Fates>(queryKey);
  if (known) return known;
  const fates: Fates = { deleted: new Set(), seen: new Set(), answered: new Set() };
  queryClient.setQueryData(queryKey, fates);
  return fates;
}
