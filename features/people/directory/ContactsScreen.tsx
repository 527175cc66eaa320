/*
 * Holds the directory's tab, search text and chosen cities, and passes all three to
 * `useDirectory`, which returns the lists, friend ids, places and counts to draw. The tabs, the
 * city filter and the search field only report changes back to this state. Requests have a list of
 * their own because their items aren't contacts; the other views share one list and differ in the
 * row they use.
 */
import { useVisualPolicy } from "core/frame/useVisualPolicy";
import { useTranslation } from "core/language/useTranslation";
import { goBackOr } from "core/navigation/open";
import { ProtectedScreen } from "core/session/ProtectedScreen";
import { useDarkMode } from "core/settings/SettingsProvider";
import { useBackground } from "core/settings/useSetting";
import { ChatBackground } from "core/talk/ChatBackground";
import { column } from "core/ui/column";
import { Header } from "core/ui/Header";
import { PagedList } from "core/ui/PagedList";
import { Screen } from "core/ui/Screen";
import { SearchField } from "core/ui/SearchField";
import { Text } from "core/ui/Text";
import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { BlockedRow } from "./BlockedRow";
import { CityFilter } from "./CityFilter";
import { ContactRow } from "./ContactRow";
import { NobodyFound } from "./NobodyFound";
import { RequestRow } from "./RequestRow";
import { RequestsButton } from "./RequestsButton";
import { type DirectoryView, useDirectory } from "./useDirectory";
import { ViewTabs } from "./ViewTabs";

/**
 * The directory is a component of its own so that its hooks, and the queries behind them, start
 * only when `ProtectedScreen` renders its content.
 */
export default function ContactsScreen() {
  return (
    <ProtectedScreen>
      <Directory />
    </ProtectedScreen>
  );
}

/** Directory of the whole community. */
function Directory() {
  const { t } = useTranslation();
  const [view, setView] = useState<DirectoryView>("all");
  const [search, setSearch] = useState("");
  // Kept here and not in `CityFilter`, which is removed on other tabs, so the choice is still
  // there on returning to "all".
  const [cities, setCities] = useState<string[]>([]);
  // `counts` feeds both the tabs and the requests button in the header.
  const { query, contacts, requests, friendIds, places, counts } = useDirectory({ view, search, cities });
  const glass = useGlassGround();
  // Used by both lists. Outside "all" the city filter is hidden, so an empty list there is not put
  // down to the chosen cities.
  const nobody = (
    <NobodyFound search={search} cities={view === "all" ? cities : []} onClearCities={() => setCities([])} />
  );
  // Each list is keyed by the view, so changing tabs mounts a new one and no scroll position
  // carries over. In the blocked view, the note above the rows appears only if there are rows.
  return (
    <Screen
      variant="chat"
      backdrop={glass}
      header={
        <Header
          title={t("contacts.title")}
          actions={<RequestsButton count={counts.requests} />}
          onBack={() => goBackOr("Portal")}
        />
      }
    >
      <View style={column}>
        <ViewTabs view={view} counts={counts} onChange={setView} />
        {view === "all" ? <CityFilter chosen={cities} places={places} onChange={setCities} /> : null}
        <View style={styles.search}>
          <SearchField
            value={search}
            onSearch={setSearch}
            placeholder={
              cities.length > 0 ? t("contacts.searchingIn", { count: cities.length }) : t("contacts.searchBy")
            }
          />
        </View>
      </View>
      {view === "requests" ? (
        <PagedList
          key={view}
          query={requests}
          items={requests.data}
          renderItem={(request) => <RequestRow request={request} />}
          empty={nobody}
          gap={8}
          inset={12}
        />
      ) : (
        <PagedList
          key={view}
          query={query}
          items={contacts}
          renderItem={(contact) =>
            view === "blocked" ? (
              <BlockedRow contact={contact} />
            ) : (
              <ContactRow contact={contact} isFriend={friendIds.has(contact.ID)} />
            )
          }
          header={
            view === "blocked" && contacts.length > 0 ? (
              <Text kind="caption" tone="secondary" style={styles.note}>
                {t("contacts.blockConfirmMsg")}
              </Text>
            ) : undefined
          }
          empty={nobody}
          gap={8}
          inset={12}
        />
      )}
    </Screen>
  );
}

/** In dark mode, the picture behind the portal is also shown here, if the device is fast enough. */
function useGlassGround(): ReactNode {
  const { type, value } = useBackground("portal");
  const isDarkMode = useDarkMode();
  const { enableBlur } = useVisualPolicy();
  // All three conditions must hold; otherwise there is no backdrop. The check follows the hooks
  // because they have to run on every render.
  if (!isDarkMode || type !== "image" || !enableBlur) return undefined;
  // `value` can be used as an address here because other background types have already returned.
  return <ChatBackground ground={{ kind: "picture", address: value }} />;
}

const styles = StyleSheet.create({
  search: { paddingHorizontal: 12, paddingTop: 8 },
  note: { paddingHorizontal: 4 },
});
