/*
 * Shows a titled section whose body follows the state of one query. Data is checked first, so
 * content that was loaded once stays visible when a later refetch fails or pauses. Without data,
 * the body is a notice for a paused request, an error with a retry button, or otherwise a spinner.
 */
import type { UseQueryResult } from "@tanstack/react-query";
import { failureText } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import type { ReactNode } from "react";
import { ActivityIndicator, StyleSheet, View } from "react-native";

interface Props {
  title: string;
  /** Stands at the right of the title. */
  end?: ReactNode;
  query: Pick<UseQueryResult, "data" | "isError" | "error" | "fetchStatus" | "refetch">;
  /** What to say when there is nothing in it. */
  empty?: string;
  /**
   * Shown once there is data and no `empty` text. The caller creates them on each render, even
   * before that, so its expressions must cope with missing data.
   */
  children?: ReactNode;
}

/** A part of a tab that is read by itself, so that one failure leaves the others standing. */
export function Block({ title, end, query, empty, children }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  // The error needs `fetchStatus` "idle", so during a retry the spinner takes the place of the
  // button.
  const { data, isError, error, fetchStatus, refetch } = query;
  return (
    <View style={styles.block}>
      <View style={styles.head}>
        <Text kind="heading" style={styles.title}>
          {title}
        </Text>
        {end}
      </View>
      {data !== undefined ? (
        (empty && <Text tone="secondary">{empty}</Text>) || children
      ) : fetchStatus === "paused" ? (
        <Text tone="secondary">{t("app.paused.body")}</Text>
      ) : isError && fetchStatus === "idle" ? (
        <>
          <Text tone="secondary">{failureText(error, t)}</Text>
          <Button kind="secondary" title={t("common.retry")} onPress={() => void refetch()} />
        </>
      ) : (
        <ActivityIndicator
          color={colors.accent}
          accessibilityLabel={t("common.loading")}
          style={styles.wait}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 12 },
  head: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 8 },
  title: { flexGrow: 1, flexShrink: 1 },
  wait: { minHeight: 120 },
});
