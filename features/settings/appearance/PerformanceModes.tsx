/*
 * Lets the user choose a performance mode, and shows a notice below the cards while the runtime
 * state says that quality was reduced automatically. The chosen mode and that state are two
 * separate settings: the cards write only the first, and the second is only read here.
 */
import { useTranslation } from "core/language/useTranslation";
import { settingChanges } from "core/settings/changes";
import { useSetting } from "core/settings/useSetting";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import { OptionCard } from "./OptionCard";

/**
 * Pairs each stored key with the path of its texts, because the two are spelled differently:
 * high_quality belongs to highQuality. The path is completed with .title and .subtitle.
 */
const modes = [
  { key: "adaptive", texts: "settings.appScreen.performanceModes.adaptive" },
  { key: "high_quality", texts: "settings.appScreen.performanceModes.highQuality" },
  { key: "battery_saver", texts: "settings.appScreen.performanceModes.batterySaver" },
] as const;

export function PerformanceModes() {
  const { t } = useTranslation();
  const { inks } = useTheme();
  const performanceMode = useSetting("performanceMode");
  const runtimePerformanceState = useSetting("runtimePerformanceState");
  // The default applies only when the state has no reason, and it fills the placeholder in the
  // notice.
  const { isAutoDegraded, reason = "render" } = runtimePerformanceState;
  return (
    <View role="radiogroup" aria-label={t("settings.appScreen.performance.title")} style={styles.modes}>
      {modes.map(({ key, texts }) => (
        <OptionCard
          key={key}
          isTinted
          title={t(`${texts}.title`)}
          detail={t(`${texts}.subtitle`)}
          isChosen={key === performanceMode}
          onPress={() => void settingChanges.setPerformanceMode(key)}
        />
      ))}
      {isAutoDegraded ? (
        <View style={styles.notice}>
          <Text kind="caption" style={{ color: inks.warning }}>
            {t("settings.appScreen.performance.autoDegraded", { reason })}
          </Text>
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  modes: { gap: 8 },
  notice: {
    borderRadius: 14,
    borderWidth: 1,
    borderColor: "#F59E0B",
    backgroundColor: "rgba(245,158,11,0.12)",
    padding: 12,
  },
});
