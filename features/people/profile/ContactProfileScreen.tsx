import { personQuery } from "core/directory/personQuery";
import { useTranslation } from "core/language/useTranslation";
import { goBackOr } from "core/navigation/open";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Header } from "core/ui/Header";
import { ReadState } from "core/ui/states";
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
  if (!person && query.fetchStatus === "idle")
    return (
      <BackgroundWrapper>
        <View style={styles.nobody}>
          <Text>User not found</Text>
        </View>
      </BackgroundWrapper>
    );
  return (
    <BackgroundWrapper
      header={
        <Header
          title={t("contacts.profile")}
          onBack={() => goBackOr("Portal", { initialTab: "contacts" })}
          isCentered
        />
      }
      footer={person ? <FriendActions person={person} /> : undefined}
      scroll={!!person}
    >
      {person ? <PersonDetails person={person} /> : <ReadState query={query} />}
    </BackgroundWrapper>
  );
}

const styles = StyleSheet.create({
  nobody: { flex: 1, alignItems: "center", justifyContent: "center", padding: 32 },
});
