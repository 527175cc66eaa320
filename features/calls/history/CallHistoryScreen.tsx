/*
 * Shows the user's past calls and prepares what their rows need. Reading the history also starts
 * two side tasks that the list doesn't wait for: prefetching the people in it and marking their
 * call notices as read. The rows then pick up the people from the shared query cache as they
 * arrive.
 */
import { type QueryClient, skipToken, useQueryClient } from "@tanstack/react-query";
import { personQuery } from "core/directory/personQuery";
import { useTranslation } from "core/language/useTranslation";
import { goBackOr, open } from "core/navigation/open";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Header } from "core/ui/Header";
import { IconButton } from "core/ui/IconButton";
import { PagedList } from "core/ui/PagedList";
import { Screen } from "core/ui/Screen";
import { Empty } from "core/ui/states";
import { markNoticesRead } from "features/notifications";
import BookUser from "lucide-react-native/icons/book-user";
import PhoneOff from "lucide-react-native/icons/phone-off";
import { CallRow } from "./CallRow";
import { type CallHistoryEntry, callHistoryService } from "./callHistoryService";

export default function CallHistoryScreen() {
  const { t } = useTranslation();
  const userId = useUserId();
  const cache = useQueryClient();
  // Without a user id the query is skipped. A stale time of 0 reloads the history whenever the
  // screen is opened, and the network mode lets the read run even when the device seems offline.
  const calls = useRead({
    queryKey: [userId, "calls"],
    queryFn: userId === undefined ? skipToken : () => readCalls(userId, cache),
    networkMode: "always",
    staleTime: 0,
  });
  const contacts = (
    <IconButton icon={BookUser} label={t("contacts.title")} onPress={() => open("ContactsHome")} />
  );
  return (
    <Screen header={<Header title={t("calls.history")} onBack={leave} actions={contacts} />}>
      <PagedList
        query={calls}
        items={calls.data}
        renderItem={(call) => <CallRow call={call} />}
        empty={<Empty icon={PhoneOff} title={t("calls.empty")} />}
      />
    </Screen>
  );
}

const leave = () => goBackOr("Portal", { resetToGridAt: Date.now() });

async function readCalls(userId: number, cache: QueryClient): Promise<CallHistoryEntry[]> {
  const calls = await callHistoryService.getHistory(userId);
  // Drops calls without a user id and keeps each person once, at the first position: 7, none, 9, 7
  // gives 7 and 9.
  const people = [...new Set(calls.flatMap((call) => call.userId ?? []))];
  // Only the look-up is limited to the first 50 people; the notices are marked for all of them.
  void lookUpPeople(userId, people.slice(0, maxPeople), cache);
  void markNoticesRead(userId, "CallScreen", people);
  return calls;
}

const maxPeople = 50;
const atOnce = 4;
const timeout = 8000;

/** Prefetches the people of the rows in small batches, the latest callers first. */
async function lookUpPeople(userId: number, people: number[], cache: QueryClient): Promise<void> {
  // Starts four requests at a time. Fifty people take 13 rounds, the last with two people.
  for (let first = 0; first < people.length; first += atOnce) {
    const few = people.slice(first, first + atOnce);
    const answers = few.map((person) => cache.prefetchQuery(personQuery(userId, person)));
    // Goes on when the whole batch has answered or after 8 seconds. Slow requests aren't
    // cancelled, so their answers still reach the cache. `prefetchQuery` doesn't reject, so one
    // failed person doesn't end the loop.
    await Promise.race([Promise.all(answers), new Promise((resolve) => setTimeout(resolve, timeout))]);
  }
}
