import { getTranslation, useTranslation } from "core/language/useTranslation";
import { dialog } from "core/ui/dialog";
import Moon from "lucide-react-native/icons/moon";
import { type ReactNode, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { audioPlayerService } from "../audioPlayerService";
import { ToolButton } from "../ToolButton";

const usual = 20;
/** In minutes; 0 takes the timer back. */
const choices = [10, 20, 30, 60, 0];

/** Ends the sound after a while, as long as the screen is open. The other small controls stand on its first line. */
export function SleepTimer({ children }: { children: ReactNode }) {
  const { t } = useTranslation();
  // A new object with each choice, so that the same number of minutes begins anew.
  const [timer, setTimer] = useState({ minutes: 0 });

  useEffect(() => {
    if (!timer.minutes) return;
    const running = setTimeout(() => {
      setTimer({ minutes: 0 });
      void audioPlayerService.pause();
      tell(getTranslation().t("multimedia.sleepTimer.stopped"));
    }, timer.minutes * 60_000);
    return () => clearTimeout(running);
  }, [timer]);

  const choose = (minutes: number) => {
    setTimer({ minutes });
    tell(minutes ? t("multimedia.sleepTimer.set", { count: minutes }) : t("multimedia.sleepTimer.disabled"));
  };
  return (
    <View style={styles.lines}>
      <View style={styles.line}>
        {children}
        <ToolButton
          icon={Moon}
          label={t("multimedia.sleepTimer.title")}
          title={t("multimedia.sleepTimer.minutes", { count: usual })}
          selected={timer.minutes === usual}
          onPress={() => choose(usual)}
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
            selected={minutes > 0 && minutes === timer.minutes}
            onPress={() => choose(minutes)}
          />
        ))}
      </View>
    </View>
  );
}

const tell = (message: string) =>
  void dialog.alert({ title: getTranslation().t("multimedia.sleepTimer.title"), message });

const styles = StyleSheet.create({
  lines: { gap: 8 },
  line: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
});
