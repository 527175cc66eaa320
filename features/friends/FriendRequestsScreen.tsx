/*
 * Lists the incoming friend requests of the signed-in user, one `RequestRow` for each. The data
 * comes from the shared query in friendships, so a change noted there in the cache also removes a
 * row here.
 */
import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Header } from "core/ui/Header";
import { PagedList } from "core/ui/PagedList";
import { Screen } from "core/ui/Screen";
import { Empty } from "core/ui/states";
import { Look, useTheme } from "core/ui/useTheme";
import UserRoundPlus from "lucide-react-native/icons/user-round-plus";
import { StyleSheet, View } from "react-native";
import { friendRequestsQuery } from "./friendships";
import { RequestRow } from "./RequestRow";

/** Incoming friend requests. Always in dark mode. */
export default function FriendRequestsScreen() {
  const { t } = useTranslation();
  // This component stands outside the `Look` that it renders, so it has to ask for the dark colors
  // by name.
  const { colors } = useTheme("dark");
  // The query waits while there is no user id. Its data is stale at once, so opening the screen
  // again reloads the list.
  const requests = useRead(friendRequestsQuery(useUserId()));
  // Rows bring their own padding and dividing line, hence the list's inset and gap of 0.
  return (
    <Look value="dark">
      <Screen
        header={
          <View style={{ backgroundColor: colors.surfaceElevated }}>
            <Header title={t("friendRequests.title")} />
          </View>
        }
        backdrop={<View style={[styles.ground, { backgroundColor: colors.background }]} />}
      >
        <PagedList
          query={requests}
          items={requests.data}
          renderItem={(request) => <RequestRow request={request} />}
          empty={<Empty icon={UserRoundPlus} title={t("friendRequests.empty")} />}
          inset={0}
          gap={0}
        />
      </Screen>
    </Look>
  );
}

const styles = StyleSheet.create({ ground: { flex: 1 } });
