/*
 * Renders one shortcut button next to the given children and a second row with all choices. A
 * press only calls `setSleepTimer`. The selection comes back through the live value
 * `sleepMinutes`, so the component holds no timer or state of its own, and unmounting it leaves a
 * running timer alone.
 */
import { useTranslation } from "core/language/useTranslation";
import { useLiveValue } from "core/liveValue";
import Moon from "lucide-react-native/icons/moon";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { ToolButton } from "../ToolButton";
import { setSleepTimer, sleepMinutes } from "./sleeping";

/**
 * Also one of the choices, so picking 20 minutes highlights both the shortcut and its button in
 * the second row.
 */
const defaultMinutes = 20;
/** In minutes; 0 switches the timer off. */
const choices = [10, 20, 30, 60, 0];

/** Buttons that stop playback after a while. `children` are shown in their first row. */
export function SleepTimer({ children }: { children: ReactNode }) {
  const { t } = useTranslation();
  // Falls back to 0 when the timer ends or the player closes, which clears the highlight. The off
  // button is never highlighted.
  const chosen = useLiveValue(sleepMinutes);
  return (
    <View style={styles.lines}>
      <View style={styles.line}>
        {children}
        <ToolButton
          icon={Moon}
          label={t("multimedia.sleepTimer.title")}
          title={t("multimedia.sleepTimer.minutes", { count: defaultMinutes })}
          selected={chosen === defaultMinutes}
          onPress={() => setSleepTimer(defaultMinutes)}
        />
      </View>
      <View style={styles.line}>
        {choices.map((minutes) => (
          <ToolButton
            key={minutes}
            title={
              minutes
                ? t("multimedia.sleepTimer.minutes", { count: minutes })
                : t("multimedia.sleepTimer.off")
            }
            selected={minutes > 0 && minutes === chosen}
            onPress={() => setSleepTimer(minutes)}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  lines: { gap: 8 },
  line: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
});
