import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import type { ReactNode } from "react";
import { ActivityIndicator, StyleSheet, View } from "react-native";

interface Props {
  title: string;
  /** Stands at the right of the title: a count, say. */
  detail?: string;
  /** What the section shows is being read. */
  busy?: boolean;
  children: ReactNode;
}

/** One of the things that stand above a channel's posts. */
export function Section({ title, detail, busy, children }: Props) {
  const { colors } = useTheme();
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <Text kind="heading" lines={2} style={styles.title}>
          {title}
        </Text>
        {busy ? (
          <ActivityIndicator size="small" color={colors.accent} />
        ) : detail ? (
          <Text kind="label" tone="secondary">
            {detail}
          </Text>
        ) : null}
      </View>
      {children}
    </Card>
  );
}

interface NothingProps {
  query: { isError: boolean; isFetching: boolean; refetch: () => Promise<unknown> };
  /** Says that there is nothing, once that is known. */
  text?: string;
}

/** In place of what a section would show. */
export function NothingYet({ query: { isError, isFetching, refetch }, text }: NothingProps) {
  const { t } = useTranslation();
  if (!isError)
    return isFetching ? null : (
      <Text kind="label" tone="secondary">
        {text}
      </Text>
    );
  return (
    <View style={styles.head}>
      <Text kind="label" tone="secondary" style={styles.title}>
        {t("app.failed")}
      </Text>
      <Button kind="quiet" title={t("common.retry")} busy={isFetching} onPress={() => void refetch()} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10 },
  head: { flexDirection: "row", alignItems: "center", gap: 10 },
  title: { flex: 1 },
});
