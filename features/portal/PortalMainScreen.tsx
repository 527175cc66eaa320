/*
 * Shows the people who are online and a chip for each route of the navigator, under a title bar
 * with the assistant, call history, notifications and logout. PeopleOnline polls the contacts
 * itself and filters them by their last visit, and each of its rows can start a call. The title,
 * the rows and the call all take their names from nameOf, so a person is called the same
 * everywhere here.
 */
import { useNavigationState } from "@react-navigation/native";
import { contactService } from "core/directory/contactService";
import { useNow } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useAction } from "core/query/useAction";
import { useRead } from "core/query/useRead";
import { useUser } from "core/session/UserProvider";
import { Avatar } from "core/ui/Avatar";
import { Card } from "core/ui/Card";
import { Chip } from "core/ui/Chip";
import { IconButton } from "core/ui/IconButton";
import { Row } from "core/ui/Row";
import { Screen } from "core/ui/Screen";
import { Empty, ReadState } from "core/ui/states";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { AssistantChatButton } from "features/chat";
import { BellButton } from "features/notifications";
import LogOut from "lucide-react-native/icons/log-out";
import Phone from "lucide-react-native/icons/phone";
import PhoneCall from "lucide-react-native/icons/phone-call";
import { StyleSheet, View } from "react-native";

/**
 * In milliseconds: 5 times 60,000 is 300,000, or five minutes.
 */
const onlineFor = 5 * 60_000;

/** Until the portal stands here: who is online, and every screen that can be opened. */
export default function PortalMainScreen() {
  const { t } = useTranslation();
  const { user, logout } = useUser();
  // Wrapping logout in an action gives the button a running state to show as busy.
  const leave = useAction(logout);
  const { textPrimary } = useTheme().colors;
  const actions = (
    <>
      <AssistantChatButton size={36} />
      <IconButton icon={PhoneCall} label={t("calls.history")} onPress={() => open("CallsHome")} />
      <BellButton size={22} color={textPrimary} />
      <IconButton icon={LogOut} label={t("auth.logout")} onPress={leave.run} busy={leave.isRunning} />
    </>
  );
  // The names come from the navigator's own state, so a newly registered screen gets a chip
  // without a change here.
  const names = useNavigationState(({ routeNames }) => routeNames);
  return (
    <Screen variant="portal" title={nameOf(user)} actions={actions} scroll>
      <PeopleOnline />
      <View style={styles.screens}>
        {names.map((name) => (
          <Chip key={name} title={name} onPress={() => open(name as "Wallet")} />
        ))}
      </View>
    </Screen>
  );
}

function PeopleOnline() {
  const { t } = useTranslation();
  const { user } = useUser();
  const now = useNow();
  // The user's ID is part of the key, so the cached contacts of one account aren't shown to
  // another. The list is requested again every 10 seconds.
  const people = useRead({
    queryKey: ["contacts", user?.ID, "online"],
    queryFn: () => contactService.getContacts(),
    refetchInterval: 10_000,
  });
  // The test is for data, not for an error: react-query keeps the last result when a later poll
  // fails, so the list stays on screen.
  if (!people.data) return <ReadState query={people} />;
  // Leaves out the user and people without a last visit. A visit 299,999 ms ago still counts, one
  // 300,000 ms ago doesn't. An unreadable date gives NaN, for which the comparison is false, so
  // that person is left out too.
  const online = people.data.filter(
    ({ ID, lastSeen }) => ID !== user?.ID && lastSeen && now - Date.parse(lastSeen) < onlineFor,
  );
  if (online.length === 0) return <Empty title={t("app.empty")} />;
  return (
    <Card>
      <Text kind="heading">{t("app.online")}</Text>
      {online.map((person) => (
        <Row
          key={person.ID}
          title={nameOf(person)}
          detail={person.city}
          start={<Avatar name={nameOf(person)} url={person.avatarUrl} online />}
          end={
            <IconButton
              icon={Phone}
              label={`${t("calls.call")}: ${nameOf(person)}`}
              onPress={() =>
                open("CallScreen", { targetId: person.ID, isIncoming: false, callerName: nameOf(person) })
              }
              filled
            />
          }
        />
      ))}
    </Card>
  );
}

/**
 * An empty spiritual name falls through to the karmic one, as does a missing one. Without a person
 * or any name the result is an empty string, so callers needn't check for null.
 */
function nameOf(person?: { spiritualName?: string; karmicName?: string } | null): string {
  return person?.spiritualName || person?.karmicName || "";
}

const styles = StyleSheet.create({ screens: { flexDirection: "row", flexWrap: "wrap", gap: 8 } });
