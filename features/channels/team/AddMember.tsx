import type { Contact } from "core/directory/contact";
import { contactService } from "core/directory/contactService";
import { useTranslation } from "core/language/useTranslation";
import { resolveUserNicknameLabel } from "core/people/displayNames";
import { useAction } from "core/query/useAction";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Avatar } from "core/ui/Avatar";
import { Button } from "core/ui/Button";
import { Field } from "core/ui/Field";
import { FormField, useFault } from "core/ui/FormField";
import { RadioGroup } from "core/ui/RadioGroup";
import { Row } from "core/ui/Row";
import { showFailure } from "core/ui/showFailure";
import { useDebounced } from "core/ui/useDebounced";
import Search from "lucide-react-native/icons/search";
import UserPlus from "lucide-react-native/icons/user-plus";
import { useState } from "react";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import type { ChannelMember } from "../channelRecords";
import { channelService } from "../channelService";
import { readPerson, suggestPeople } from "./people";
import type { TeamSetup } from "./teamSetup";
import { useMembersKey } from "./useMembers";

interface Props {
  channelId: number;
  members: ChannelMember[];
  setup: TeamSetup;
}

const roles = ["editor", "admin"] as const;
const shortestSearch = 2;

/** Adds a team member by user id, nickname or search. */
export function AddMember({ channelId, members, setup }: Props) {
  const { t } = useTranslation();
  const { words, hasNicknames } = setup;
  const [person, setPerson] = useState("");
  const [search, setSearch] = useState("");
  const [role, setRole] = useState<(typeof roles)[number]>("editor");
  const { people, isSearching } = useDirectory(search, setup);

  const add = useAction(
    (chosen: { userId: number } | { nickname: string }) =>
      channelService.addMember(channelId, { ...chosen, role }),
    {
      invalidates: [useMembersKey(channelId)],
      onSuccess: () => {
        setPerson("");
        setSearch("");
      },
      onFailure: (error) => showFailure(error, words.addFailed),
    },
  );
  const { showFault, formOf } = useFault<{ person: string }>();
  const submit = () => {
    const chosen = readPerson(person, hasNicknames);
    void (chosen ? add.run(chosen) : showFault({ field: "person", text: words.invalidPerson }));
  };
  const pick = (contact: Contact) => {
    const { ID, nickname, spiritualName, karmicName, nicknameDisplay, email } = contact;
    setPerson(hasNicknames && nickname ? `@${nickname}` : String(ID));
    setSearch(spiritualName || karmicName || nicknameDisplay || email || String(ID));
  };
  return (
    <View style={styles.form}>
      <FormField
        form={formOf({ person }, ({ person = "" }) => setPerson(person))}
        name="person"
        placeholder={t(words.person)}
        keyboardType={hasNicknames ? "default" : "number-pad"}
        autoCapitalize="none"
      />
      <Field
        icon={Search}
        placeholder={t(words.search)}
        autoCapitalize="none"
        isClearable
        value={search}
        onChange={setSearch}
      />
      {isSearching ? <ActivityIndicator size="small" /> : null}
      {suggestPeople(search, people, members).map((contact) => (
        <Suggestion
          key={contact.ID}
          contact={contact}
          hasNicknames={hasNicknames}
          onPress={() => pick(contact)}
        />
      ))}
      <RadioGroup
        label={t("portal.channelTeam.role")}
        options={roles}
        titleOf={(role) => t(`portal.channelTeam.shortRoles.${role}`)}
        value={role}
        onChange={setRole}
      />
      <Button
        kind={person ? "primary" : "secondary"}
        icon={UserPlus}
        title={t(words.add)}
        onPress={submit}
        busy={add.isRunning}
      />
    </View>
  );
}

interface SuggestionProps {
  contact: Contact;
  hasNicknames: boolean;
  onPress: () => void;
}

function Suggestion({ contact, hasNicknames, onPress }: SuggestionProps) {
  const { t } = useTranslation();
  const { ID, spiritualName, karmicName, avatarUrl, email } = contact;
  const name = spiritualName || karmicName || t("portal.channelTeam.userFallback", { id: ID });
  const nickname = hasNicknames && resolveUserNicknameLabel(contact);
  const address = email || t("portal.channelTeam.noEmail");
  return (
    <Row
      start={<Avatar name={name} url={avatarUrl} size={38} />}
      title={name}
      detail={`${nickname || t("portal.channelTeam.idLabel", { id: ID })} · ${address}`}
      end={<View />}
      onPress={onPress}
    />
  );
}

function useDirectory(typed: string, { search: { pause, limit } }: TeamSetup) {
  const search = useDebounced(typed.trim(), pause);
  const query = useRead({
    queryKey: [useUserId(), "channels", "people", search, limit],
    queryFn: () => contactService.getContactsPage({ q: search, limit, tab: "all" }),
    enabled: search.length >= shortestSearch,
  });
  const isLongEnough = typed.trim().length >= shortestSearch;
  return { people: isLongEnough ? (query.data?.items ?? []) : [], isSearching: query.isFetching };
}

const styles = StyleSheet.create({ form: { gap: 12 } });
