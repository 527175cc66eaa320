import { failureText, isGone } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { goBack } from "core/navigation/open";
import type { LucideIcon } from "lucide-react-native";
import CloudOff from "lucide-react-native/icons/cloud-off";
import Flower from "lucide-react-native/icons/flower-2";
import SearchX from "lucide-react-native/icons/search-x";
import WifiOff from "lucide-react-native/icons/wifi-off";
import type { ReactNode } from "react";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { Button } from "./Button";
import { Text } from "./Text";
import { useAnnouncement } from "./useAnnouncement";
import { useTheme } from "./useTheme";

export function Loading() {
  const { t } = useTranslation();
  const { colors } = useTheme();
  return (
    <View style={styles.state}>
      <ActivityIndicator size="large" color={colors.accent} accessibilityLabel={t("common.loading")} />
    </View>
  );
}

interface EmptyProps {
  icon?: LucideIcon;
  title: string;
  body?: string;
  /** Actions, such as a button. */
  children?: ReactNode;
}

/** Empty state: says that there is nothing here, and what the user can do. */
export function Empty({ icon: Icon = Flower, title, body, children }: EmptyProps) {
  const { colors } = useTheme();
  return (
    <View style={styles.state}>
      <View style={[styles.disc, { backgroundColor: colors.accentSoft }]}>
        <Icon size={34} color={colors.accent} strokeWidth={1.6} />
      </View>
      <Text kind="heading" align="center">
        {title}
      </Text>
      {body ? (
        <Text tone="secondary" align="center" style={styles.body}>
          {body}
        </Text>
      ) : null}
      {children}
    </View>
  );
}

interface FailedProps {
  /** What could not be loaded, if it can be named. */
  title?: string;
  error: unknown;
  onRetry: () => void;
}

/** Error state with the reason and a retry button. */
export function Failed({ title, error, onRetry }: FailedProps) {
  const { t } = useTranslation();
  const [what, reason] = [title ?? t("app.failed"), failureText(error, t)];
  useAnnouncement(what, reason);
  return (
    <Empty icon={CloudOff} title={what} body={reason}>
      <Button kind="secondary" title={t("common.retry")} onPress={onRetry} />
    </Empty>
  );
}

/** For deleted records, where a retry is pointless. */
function Gone({ error, failedText }: { error: unknown; failedText?: string }) {
  const { t } = useTranslation();
  const reason = failureText(error, t, failedText);
  useAnnouncement(reason);
  return (
    <Empty icon={SearchX} title={reason}>
      <Button kind="secondary" title={t("common.back")} onPress={goBack} />
    </Empty>
  );
}

/** Shown while the first read is waiting for a connection. */
function Paused() {
  const { t } = useTranslation();
  const [title, body] = [t("app.paused.title"), t("app.paused.body")];
  useAnnouncement(title, body);
  return <Empty icon={WifiOff} title={title} body={body} />;
}

export interface ReadQuery {
  data?: unknown;
  isError: boolean;
  error: unknown;
  fetchStatus: "fetching" | "paused" | "idle";
  refetch: () => Promise<unknown>;
}

interface ReadStateProps {
  query: ReadQuery;
  /** Replaces the spinner. */
  loading?: ReactNode;
  failedText?: string;
}

/** Loading, error or offline state of a query without data: `if (!shop.data) return <ReadState query={shop} />`. */
export function ReadState({ query, loading, failedText }: ReadStateProps) {
  const { isError, error, fetchStatus, refetch } = query;
  if (fetchStatus === "paused") return <Paused />;
  if (!isError || fetchStatus !== "idle") return loading ?? <Loading />;
  if (isGone(error)) return <Gone error={error} failedText={failedText} />;
  return <Failed title={failedText} error={error} onRetry={refetch} />;
}

interface PartStateProps {
  query: ReadQuery;
  /** Text for the empty state. */
  empty?: string;
}

/** Compact version for a section of a screen. Renders nothing once there is data. */
export function PartState({ query, empty }: PartStateProps) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const { data, isError, error, fetchStatus, refetch } = query;
  if (data !== undefined) return empty ? <Text tone="secondary">{empty}</Text> : null;
  if (fetchStatus === "paused") return <Text tone="secondary">{t("app.paused.body")}</Text>;
  if (!isError || fetchStatus !== "idle")
    return (
      <ActivityIndicator
        color={colors.accent}
        accessibilityLabel={t("common.loading")}
        style={styles.partLoading}
      />
    );
  return (
    <>
      <Text tone="secondary">{failureText(error, t)}</Text>
      <Button kind="secondary" title={t("common.retry")} onPress={() => void refetch()} />
    </>
  );
}

const styles = StyleSheet.create({
  state: { flexGrow: 1, alignItems: "center", justifyContent: "center", padding: 32, gap: 12 },
  partLoading: { minHeight: 80 },
  disc: { width: 76, height: 76, borderRadius: 38, alignItems: "center", justifyContent: "center" },
  body: { maxWidth: 320 },
});
