/*
 * Chooses what a part of a screen shows from the state of its query: the content, a placeholder or
 * a card with a retry button.
 */
import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import type { ReadQuery } from "core/ui/states";
import { Text } from "core/ui/Text";
import type { ReactNode } from "react";
import { StyleSheet } from "react-native";

type PartName = "home" | "collections" | "filters" | "collection" | "map";

interface Props {
  name: PartName;
  query: ReadQuery;
  /** Placeholder while the part is loading. */
  loading: ReactNode;
  /** Replaces the retry of this query only. */
  onRetry?: () => void;
  children: ReactNode;
}

/** A part of a screen with its own query, so that a failure doesn't affect the rest. */
export function GuidePart({ name, query, loading, onRetry, children }: Props) {
  const { data, isError, fetchStatus, refetch } = query;
  // Data is checked first, so content that has been loaded stays visible when a later refresh
  // fails.
  if (data !== undefined) return children;
  // A paused fetch is waiting for the network, so its placeholder could stay indefinitely. After
  // an error the card shows only while nothing is being fetched: pressing retry brings the
  // placeholder back.
  const isMissing = fetchStatus === "paused" || (isError && fetchStatus === "idle");
  return isMissing ? <NotLoaded name={name} onRetry={onRetry ?? (() => void refetch())} /> : loading;
}

/**
 * The name is part of the translation keys: "map" gives `dhama.mapErrorTitle` and
 * `dhama.mapErrorBody`, so a new part needs both texts.
 */
export function NotLoaded({ name, onRetry }: { name: PartName; onRetry: () => void }) {
  const { t } = useTranslation();
  return (
    <Card style={styles.card}>
      <Text kind="heading" align="center">
        {t(`dhama.${name}ErrorTitle`)}
      </Text>
      <Text tone="secondary" align="center">
        {t(`dhama.${name}ErrorBody`)}
      </Text>
      <Button kind="secondary" title={t("common.retry")} onPress={onRetry} style={styles.retry} />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { padding: 24, width: "100%", maxWidth: 420, alignSelf: "center" },
  retry: { marginTop: 8 },
});
