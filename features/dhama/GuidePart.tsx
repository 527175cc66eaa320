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
  /** Holds its place while it is on its way. */
  loading: ReactNode;
  /** When not only this part is read again. */
  onRetry?: () => void;
  children: ReactNode;
}

/** What is read by itself: a failure leaves the rest of the guide standing. */
export function GuidePart({ name, query, loading, onRetry, children }: Props) {
  const { data, isError, fetchStatus, refetch } = query;
  if (data !== undefined) return children;
  const isMissing = fetchStatus === "paused" || (isError && fetchStatus === "idle");
  return isMissing ? <NotLoaded name={name} onRetry={onRetry ?? (() => void refetch())} /> : loading;
}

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
