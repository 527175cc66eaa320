import { personQuery } from "core/directory/personQuery";
import { useTranslation } from "core/language/useTranslation";
import { goBackOr } from "core/navigation/open";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Header } from "core/ui/Header";
import { Loading, Paused } from "core/ui/states";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import type { PeopleRoutes } from "../routes";
import { BackgroundWrapper } from "./BackgroundWrapper";
import { FriendActions } from "./FriendActions";
import { PersonDetails } from "./PersonDetails";

/** Another person, as everybody sees them. */
export default function ContactProfileScreen({ userId: personId }: PeopleRoutes["ContactProfile"]) {
  const { t } = useTranslation();
  const query = useRead({ ...personQuery(useUserId(), personId), staleTime: 0 });
  const person = query.data;
  if (!person) return <BackgroundWrapper>{nobodyYet(query)}</BackgroundWrapper>;
  return (
    <BackgroundWrapper
      header={
        <Header
          title={t("contacts.profile")}
          onBack={() => goBackOr("Portal", { initialTab: "contacts" })}
          isCentered
        />
      }
      footer={<FriendActions person={person} />}
      scroll
    >
      <PersonDetails person={person} />
    </BackgroundWrapper>
  );
}

function nobodyYet({ fetchStatus }: { fetchStatus: "fetching" | "paused" | "idle" }) {
  if (fetchStatus === "paused") return <Paused />;
  if (fetchStatus === "fetching") return <Loading />;
  return (
    <View style={styles.nobody}>
      <Text>User not found</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  nobody: { flex: 1, alignItems: "center", justifyContent: "center", padding: 32 },
});
