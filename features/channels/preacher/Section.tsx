/*
 * Frames a part of a page that has its own query: heading, optional subtitle, a message about the
 * query's state, then the contents. The spinner beside the heading turns during any fetch, also
 * when older data is on the screen.
 */
import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { Text } from "core/ui/Text";
import type { ReactNode } from "react";
import { ActivityIndicator, StyleSheet, View } from "react-native";

interface Props {
  title: string;
  subtitle?: string;
  query: {
    data?: unknown;
    isFetching: boolean;
    isError: boolean;
    refetch: () => Promise<unknown>;
  };
  /** What to say when there is nothing in it. */
  empty?: string;
  /**
   * Drawn in every state, so the caller has to deal with missing data itself.
   */
  children?: ReactNode;
}

/** A part of a preacher's page that is read by itself. */
export function Section({ title, subtitle, query, empty, children }: Props) {
  const { t } = useTranslation();
  const { data, isFetching, isError, refetch } = query;
  // Failure and retry appear only without data; an error after a successful reading leaves the
  // contents as they are. The empty text is held back while a first reading runs or has failed.
  const isUnread = data === undefined;
  return (
    <View style={styles.section}>
      <View style={styles.line}>
        <Text kind="heading" style={styles.fill}>
          {title}
        </Text>
        {isFetching ? <ActivityIndicator size="small" /> : null}
      </View>
      {subtitle ? (
        <Text kind="label" tone="secondary">
          {subtitle}
        </Text>
      ) : null}
      {isUnread && isError && !isFetching ? (
        <>
          <Text tone="secondary">{t("app.failed")}</Text>
          <Button kind="secondary" title={t("common.retry")} onPress={refetch} />
        </>
      ) : null}
      {empty && !(isUnread && (isFetching || isError)) ? <Text tone="secondary">{empty}</Text> : null}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 12 },
  line: { flexDirection: "row", alignItems: "center", gap: 10 },
  fill: { flex: 1 },
});
