/*
 * Offers the ways to reach the support: a chat link, a new ticket and, after logging in, the
 * user's tickets. The configuration from the server is laid over defaults, so the screen also
 * works when the request fails. When opened with a conversationId by a logged-in user, it goes on
 * to that conversation and stays beneath it.
 */
import { useTranslation } from "core/language/useTranslation";
import { goBackOr, open } from "core/navigation/open";
import { openAddress } from "core/openAddress";
import { useRead } from "core/query/useRead";
import { useUser } from "core/session/UserProvider";
import { supportService } from "core/support/supportService";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { dialog } from "core/ui/dialog";
import { Header } from "core/ui/Header";
import { IconTile } from "core/ui/IconTile";
import { Screen } from "core/ui/Screen";
import { Loading } from "core/ui/states";
import { Text } from "core/ui/Text";
import type { LucideIcon } from "lucide-react-native";
import Clock from "lucide-react-native/icons/clock-3";
import Inbox from "lucide-react-native/icons/inbox";
import MessageSquarePlus from "lucide-react-native/icons/message-square-plus";
import RefreshCw from "lucide-react-native/icons/refresh-cw";
import Send from "lucide-react-native/icons/send";
import ShieldCheck from "lucide-react-native/icons/shield-check";
import { useEffect, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { completeConfig, getChatLink, getReplyTime, takesTickets } from "./supportConfig";

interface Props {
  entryPoint?: string;
  conversationId?: number;
}

/** Ways to contact the support, also for guests. */
export default function SupportHomeScreen({ entryPoint, conversationId }: Props) {
  const { t, language } = useTranslation();
  const { user, isLoggedIn } = useUser();
  // Guests aren't forwarded. If the user logs in while the screen is mounted, the id is passed
  // then and the ticket opens.
  useForwarding(isLoggedIn ? conversationId : undefined);
  // The user's ID is part of the key, so accounts don't share a cached answer; for guests it is
  // undefined. One failed attempt is enough, as the defaults can be shown right away.
  const query = useRead({
    queryKey: [user?.ID, "support", "config"],
    queryFn: supportService.getConfig,
    retry: false,
  });
  const config = completeConfig(query.data);
  // Pending alone doesn't suffice: a query that is paused for lack of a network is pending too,
  // and would show the loading state instead of the buttons. After a failure the buttons appear as
  // well, filled from the defaults.
  const isFirstLoad = query.isPending && query.fetchStatus === "fetching";
  // An empty link hides the chat button. The ticket button then takes its place as the main one,
  // with another kind and title.
  const chatLink = getChatLink(config);
  // Guests go back to where they came from, or to the log-in if there is nothing to go back to.
  const leave = () => (isLoggedIn ? open("Portal") : goBackOr("Login"));
  // The reply time is outside the loading branch, so its default text is visible at once and may
  // change when the answer arrives. The ticket button stays visible but disabled if the
  // configuration takes no tickets. An empty entryPoint counts as "portal".
  return (
    <Screen scroll header={<Header title={t("support.home.title")} onBack={leave} />}>
      <Text tone="secondary">{t("support.home.subtitle")}</Text>
      <Note
        icon={ShieldCheck}
        title={t("support.home.moderationTitle")}
        body={t("support.home.moderationText")}
      />
      <Note icon={Clock} title={t("support.home.slaTitle")} body={getReplyTime(config, language)} />
      {isFirstLoad ? (
        <View>
          <Loading />
          <Text tone="secondary" align="center">
            {t("support.home.loading")}
          </Text>
        </View>
      ) : (
        <View style={styles.ways}>
          {chatLink ? (
            <Button
              icon={Send}
              title={t("support.home.openTelegram")}
              onPress={() => void openChat(chatLink, t("support.title"), t("support.home.cantOpenLink"))}
            />
          ) : null}
          <Button
            kind={chatLink ? "secondary" : undefined}
            icon={MessageSquarePlus}
            title={t(chatLink ? "support.home.createTicket" : "support.ticket.title")}
            disabled={!takesTickets(config)}
            onPress={() => open("SupportTicketForm", { entryPoint: entryPoint || "portal" })}
          />
          {isLoggedIn ? (
            <Button
              kind="secondary"
              icon={Inbox}
              title={t("support.home.myTickets")}
              onPress={() => open("SupportInbox")}
            />
          ) : null}
          <Button
            kind="quiet"
            icon={RefreshCw}
            title={t(query.isFetching ? "support.home.refreshing" : "support.home.refresh")}
            disabled={query.isFetching}
            onPress={() => void query.refetch()}
          />
        </View>
      )}
    </Screen>
  );
}

function Note({ icon, title, body }: { icon: LucideIcon; title: string; body: string }) {
  return (
    <Card style={styles.note}>
      <IconTile icon={icon} />
      <View style={styles.words}>
        <Text kind="label" style={styles.title}>
          {title}
        </Text>
        <Text tone="secondary">{body}</Text>
      </View>
    </Card>
  );
}

/** Opens the ticket of a push, but only once: going back leads here. */
function useForwarding(conversationId?: number): void {
  // A ref and not state, because remembering the id must not cause another render.
  const forwarded = useRef<number>(undefined);
  useEffect(() => {
    // With id 7 the first run opens ticket 7 and later runs do nothing, even if the id was
    // undefined in between, as after logging out and in again. A different id such as 9 is
    // forwarded again. Neither undefined nor 0 opens anything.
    if (!conversationId || forwarded.current === conversationId) return;
    // Set before navigating, so a repeated run of the effect finds the id already handled.
    forwarded.current = conversationId;
    open("SupportConversation", { conversationId });
  }, [conversationId]);
}

/**
 * The texts arrive translated, since a plain function can't call the translation hook. The alert
 * appears only if openAddress reports that the link wasn't opened.
 */
async function openChat(link: string, title: string, message: string): Promise<void> {
  if (!(await openAddress(link))) await dialog.alert({ title, message });
}

/**
 * The words take the remaining width of the row, so that long texts wrap beside the icon.
 */
const styles = StyleSheet.create({
  ways: { gap: 12 },
  note: { flexDirection: "row", gap: 14 },
  words: { flex: 1, gap: 4 },
  title: { textTransform: "uppercase", letterSpacing: 0.6 },
});
