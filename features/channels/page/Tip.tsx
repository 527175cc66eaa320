import { useTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { useInstantValue, withRequestTime } from "core/query/useInstantValue";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { Text } from "core/ui/Text";
import { useLargeFont } from "core/ui/useLargeFont";
import { useTheme } from "core/ui/useTheme";
import Lightbulb from "lucide-react-native/icons/lightbulb";
import { StyleSheet, View } from "react-native";
import { channelService } from "../channelService";
import { channelsKeys } from "../channelsQueries";

const key = "channels_channel_details_tip_v1";

/** A tip for owners and admins, which can be dismissed for good. */
export function Tip({ channelId }: { channelId: number }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const isRow = !useLargeFont();
  const [isShown, dismissTip] = useTip(channelId);
  if (!isShown) return null;
  return (
    <View
      style={[
        styles.tip,
        isRow && styles.row,
        { backgroundColor: colors.accentSoft, borderColor: colors.accent },
      ]}
    >
      <Lightbulb size={20} color={colors.accent} />
      <Text kind="label" style={isRow && styles.text}>
        {t("portal.channelPage.tip.text")}
      </Text>
      <Button
        kind="quiet"
        title={t("portal.channelPage.tip.hide")}
        onPress={dismissTip}
        style={styles.hide}
      />
    </View>
  );
}

function useTip(channelId: number) {
  const { data, isError } = useRead({
    queryKey: [...channelsKeys.channel(useUserId(), channelId), "tip"],
    queryFn: () =>
      withRequestTime(
        () => channelService.getPromptStatus([key]),
        (status, askedAt) => ({ isDismissed: status[key] === true, askedAt }),
      ),
  });
  const report = () =>
    channelService.dismissPrompt(key).catch((error) => log.failure("Failed to dismiss a tip:", error));
  const known = data?.isDismissed ?? !isError;
  const [isDismissed, change] = useInstantValue(key, known, data?.askedAt ?? 0, report);
  return [!isDismissed, () => void change(true)] as const;
}

const styles = StyleSheet.create({
  tip: { gap: 10, padding: 14, borderRadius: 16, borderWidth: 1 },
  row: { flexDirection: "row", alignItems: "center", paddingRight: 4, paddingVertical: 6 },
  text: { flex: 1 },
  hide: { minHeight: 44, paddingHorizontal: 12 },
});
