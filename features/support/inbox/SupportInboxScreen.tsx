/*
 * Lists the user's tickets and leads to the form for a new one. The list is reloaded on support
 * news and by polling, and a failed reload leaves the loaded tickets visible with a notice above
 * them. An expired session gets its own notice with a button, whether or not there are tickets to
 * show.
 */
import { failureText } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { usePolling } from "core/query/usePolling";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { supportService } from "core/support/supportService";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { PagedList } from "core/ui/PagedList";
import { Screen } from "core/ui/Screen";
import { Empty } from "core/ui/states";
import { Text } from "core/ui/Text";
import Inbox from "lucide-react-native/icons/inbox";
import Plus from "lucide-react-native/icons/plus";
import { isAboutSignIn, useSignInAgain } from "../signInAgain";
import { supportKeys } from "../supportKeys";
import { useSupportNews } from "../useSupportNews";
import { TicketCard } from "./TicketCard";

/** The user's support tickets, with unread replies marked. */
export default function SupportInboxScreen() {
  const { t } = useTranslation();
  // This is the key that reading a conversation invalidates, so the unread marks here are renewed
  // after a ticket has been opened. A staleTime of 0 also lets the list reload when the screen is
  // mounted again.
  const query = useRead({
    queryKey: supportKeys.inbox(useUserId()),
    queryFn: readTickets,
    staleTime: 0,
  });
  useSupportNews(query.refetch);
  usePolling(query.refetch);
  // The notice goes in as the list's header, so it can appear together with tickets from an
  // earlier load. An empty list counts as shown too, since an empty array is truthy.
  return (
    <Screen
      title={t("support.home.myTickets")}
      actions={
        <Button
          kind="quiet"
          icon={Plus}
          title={t("support.inbox.create")}
          onPress={() => open("SupportTicketForm", { entryPoint: "inbox" })}
        />
      }
    >
      <PagedList
        query={query}
        items={query.data}
        renderItem={(ticket) => <TicketCard ticket={ticket} />}
        header={query.isError ? <Trouble error={query.error} isListShown={!!query.data} /> : undefined}
        failedText={t("support.inbox.loadFailed")}
        empty={
          <Empty icon={Inbox} title={t("support.inbox.emptyTitle")} body={t("support.inbox.emptyText")} />
        }
      />
    </Screen>
  );
}

/** Shows that the list couldn't be reloaded. If the session has expired, a button leads to the log-in. */
function Trouble({ error, isListShown }: { error: unknown; isListShown: boolean }) {
  const { t } = useTranslation();
  // Called before the early return below, as hooks must run in the same order on each render.
  const signInAgain = useSignInAgain();
  const needsSignIn = isAboutSignIn(error);
  // With no list and no sign-in problem, the notice is left out, because PagedList has already
  // been given the same message as failedText. A sign-in problem is shown even without a list,
  // since only this card has the button for it.
  if (!needsSignIn && !isListShown) return null;
  return (
    <Card>
      <Text tone="danger">{failureText(error, t, t("support.inbox.loadFailed"))}</Text>
      {needsSignIn ? (
        <Button kind="secondary" title={t("support.inbox.signInAgain")} onPress={signInAgain} />
      ) : null}
    </Card>
  );
}

/**
 * Unwraps the tickets so that the query's data is the plain array PagedList takes as items. Only
 * the first page is requested.
 */
const readTickets = async () => (await supportService.listMyTickets(1, 50)).tickets;
