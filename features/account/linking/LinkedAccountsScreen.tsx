/*
 * Shows the sign-in providers and lets the user link or unlink each one. The data and the link
 * functions come from useLinkedAccounts, and each ProviderCard runs its own unlinking. Both ways
 * end in accept, which puts the server's answer into the cache, and the cards are drawn again from
 * there. The introduction stays visible while the accounts are loading or can't be read.
 */
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { column } from "core/ui/column";
import { PullToRefresh } from "core/ui/PullToRefresh";
import { Screen } from "core/ui/Screen";
import { ReadState } from "core/ui/states";
import { Text } from "core/ui/Text";
import { Look, useTheme } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import KeyRound from "lucide-react-native/icons/key-round";
import ShieldCheck from "lucide-react-native/icons/shield-check";
import { ScrollView, StyleSheet, View } from "react-native";
import { offeredProviders } from "../social/offeredProviders";
import { ProviderCard } from "./ProviderCard";
import { useLinkedAccounts } from "./useLinkedAccounts";

/** Providers in display order, with their colours. */
const LINKED_ACCOUNT_PROVIDERS = [
  { provider: "google", color: "#DB4437" },
  { provider: "vk", color: "#0077FF" },
  { provider: "telegram", color: "#229ED9" },
] as const;

/** Accounts at other providers with which the user can sign in. */
export default function LinkedAccountsScreen() {
  const { t } = useTranslation();
  return (
    <Look value="dark">
      <Screen title={t("settings.linkedAccounts.title")} variant="settings">
        <LinkedAccounts />
      </Screen>
    </Look>
  );
}

function LinkedAccounts() {
  const { t } = useTranslation();
  const { query, link, isLinking, accept } = useLinkedAccounts();
  // Undefined until a read has succeeded; until then ReadState takes the place of the cards.
  const { data } = query;
  return (
    <PullToRefresh onRefresh={query.refetch}>
      {(scrolling) => (
        <ScrollView {...scrolling} contentContainerStyle={styles.content}>
          <Introduction
            icon={ShieldCheck}
            title={t("settings.linkedAccounts.heroTitle")}
            body={t("settings.linkedAccounts.heroSubtitle")}
          />
          {data?.hasPassword ? (
            <Introduction
              icon={KeyRound}
              title={t("settings.linkedAccounts.passwordTitle")}
              body={t("settings.linkedAccounts.passwordDescription")}
            />
          ) : null}
          {data ? (
            LINKED_ACCOUNT_PROVIDERS.map(({ provider, color }) => {
              // Undefined if the server's list lacks the provider, which the card treats as not
              // linked.
              const account = data.providers.find((known) => known.provider === provider);
              // A provider that isn't offered is hidden unless it is linked, because the user must
              // still be able to unlink it. With Telegram not offered, for example, its card shows
              // for a user who has linked it and for nobody else.
              if (!account?.linked && !offeredProviders.includes(provider)) return null;
              // The card gets its link function and busy state by provider name, so an entry in
              // the list above needs a matching key in link and isLinking. The success message for
              // unlinking is fixed here, while those for linking are set in the hook.
              return (
                <ProviderCard
                  key={provider}
                  provider={provider}
                  color={color}
                  account={account}
                  isLinking={isLinking[provider]}
                  onLink={link[provider]}
                  onUnlinked={accept(t("settings.linkedAccounts.alerts.unlinked"))}
                />
              );
            })
          ) : (
            <ReadState query={query} />
          )}
        </ScrollView>
      )}
    </PullToRefresh>
  );
}

/**
 * The icon is renamed because JSX takes a tag in lower case for a built-in element, not for a
 * variable.
 */
function Introduction({ icon: Icon, title, body }: { icon: LucideIcon; title: string; body: string }) {
  const { colors } = useTheme();
  return (
    <Card style={styles.introduction}>
      <Icon size={26} color={colors.focusRing} />
      <View style={styles.words}>
        <Text kind="heading">{title}</Text>
        <Text kind="caption" tone="secondary">
          {body}
        </Text>
      </View>
    </Card>
  );
}

/**
 * The shared column values are spread last and so win over the values before them. In the
 * introduction, flex gives the words the width that the icon leaves, so long texts wrap.
 */
const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    padding: 16,
    gap: 14,
    ...column,
  },
  introduction: { flexDirection: "row", gap: 14 },
  words: { flex: 1, gap: 4 },
});
