/*
 * Switches the slideshow of one place on or off and, while it is on, offers the time between two
 * pictures. Intervals are numbers of seconds in the settings and strings in RadioGroup, so they
 * are converted on the way in and out. The same function names the interval in the row's detail
 * and in the options.
 */
import { type Translate, useTranslation } from "core/language/useTranslation";
import { SLIDESHOW_INTERVALS } from "core/settings/wallpapers";
import { RadioGroup } from "core/ui/RadioGroup";
import { SwitchRow } from "core/ui/SwitchRow";
import { useTheme } from "core/ui/useTheme";
import Clock from "lucide-react-native/icons/clock";
import { StyleSheet, View } from "react-native";
import { type Place, useBackground } from "./useBackground";

interface Props {
  place: Place;
  title: string;
  intervalTitle: string;
}

/** Turns the slideshow on, and sets its interval. */
export function SlideshowChoice({ place, title, intervalTitle }: Props) {
  const { t } = useTranslation();
  const { inks } = useTheme();
  // This setInterval stores the interval, and hides the global timer function of the same name
  // within the component.
  const { isSlideshowOn, interval, switchSlideshow, setInterval } = useBackground(place);
  return (
    <View style={styles.part}>
      <SwitchRow
        title={title}
        detail={
          isSlideshowOn
            ? t("settings.appScreen.background.slideshowEnabledEvery", {
                interval: nameInterval(interval, t),
              })
            : t("settings.appScreen.background.slideshowDisabled")
        }
        value={isSlideshowOn}
        onChange={switchSlideshow}
      />
      {isSlideshowOn ? (
        <View style={styles.interval}>
          <Clock size={18} color={inks.secondary} />
          <View style={styles.fill}>
            <RadioGroup
              solid
              label={intervalTitle}
              value={String(interval)}
              options={SLIDESHOW_INTERVALS.map(String)}
              titleOf={(seconds) => nameInterval(Number(seconds), t)}
              onChange={(seconds) => void setInterval(Number(seconds))}
            />
          </View>
        </View>
      ) : null}
    </View>
  );
}

/** Formats an interval. Values that aren't offered, which earlier versions may have stored, are shown in seconds. */
function nameInterval(seconds: number, t: Translate): string {
  // Comes first so that odd values aren't turned into fractions: 90, if it isn't offered, is shown
  // as 90 seconds and not as 1.5 minutes. The comparison is strict, so the argument must be a
  // number.
  if (!SLIDESHOW_INTERVALS.includes(seconds))
    return t("settings.appScreen.intervalSeconds", { count: seconds });
  // An offered 30 stays 30 seconds, and an offered 300 becomes 5 minutes. From 60 on, offered
  // values should be multiples of 60.
  return seconds < 60
    ? t("settings.appScreen.interval.seconds", { count: seconds })
    : t("settings.appScreen.interval.minutes", { count: seconds / 60 });
}

const styles = StyleSheet.create({
  part: { gap: 8 },
  interval: { flexDirection: "row", gap: 8 },
  fill: { flex: 1 },
});
