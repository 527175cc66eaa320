import { queryClient } from "core/query/queryClient";
import type { Talk } from "./drafts";

/** Permanent facts about messages, by their id. A page that was requested earlier may contradict them. */
interface MessageFacts {
  deleted: Set<string>;
  /** Seen by the recipient. */
  seen: Set<string>;
  /** Messages that a response has matched with a local item, and its id. They can't match another one. */
  answered: Map<string, string>;
}

queryClient.setQueryDefaults(["messageFacts"], { gcTime: Number.POSITIVE_INFINITY });

/** Messages in rooms may have their own sequence of ids: id 5 can exist both in a room and between two users. */
export const seriesOf = ({ place }: Talk) => (place?.startsWith("room:") ? "rooms" : "people");

/** Stored in the query cache, which is cleared when the account changes. */
export function getFacts(talk: Talk): MessageFacts {
  const queryKey = ["messageFacts", seriesOf(talk)];
  const known = queryClient.getQueryData<MessageFacts>(queryKey);
  if (known) return known;
  const facts: MessageFacts = { deleted: new Set(), seen: new Set(), answered: new Map() };
  queryClient.setQueryData(queryKey, facts);
  return facts;
}
