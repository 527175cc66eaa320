import { queryClient } from "core/query/queryClient";
import type { Talk } from "./drafts";

/** Ids of messages. What is known of one holds for good: a page that comes later may have left the server before. */
interface MessageFacts {
  deleted: Set<string>;
  /** By the person to whom it was sent. */
  seen: Set<string>;
  /** An answer has told which item from here became this message, so no other one has. */
  answered: Set<string>;
}

queryClient.setQueryDefaults(["messageFacts"], { gcTime: Number.POSITIVE_INFINITY });

/** Servers may count the messages of rooms by themselves: there 5 is another one than between two people. */
export const seriesOf = ({ place }: Talk) => (place?.startsWith("room:") ? "rooms" : "people");

/** They go with the messages when the account changes. */
export function getFacts(talk: Talk): MessageFacts {
  const queryKey = ["messageFacts", seriesOf(talk)];
  const known = queryClient.getQueryData<MessageFacts>(queryKey);
  if (known) return known;
  const facts: MessageFacts = { deleted: new Set(), seen: new Set(), answered: new Set() };
  queryClient.setQueryData(queryKey, facts);
  return facts;
}
