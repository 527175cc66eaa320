/*
 * Shows the name of a siddhi as a pill and its effect as quiet text, both translated by keys built
 * from the siddhi's id. A new siddhi therefore needs a text under both `siddhis` and
 * `siddhiEffects`.
 */
import { useTranslation } from "core/language/useTranslation";
import { useLargeFont } from "core/ui/useLargeFont";
import { StyleSheet, View } from "react-native";
import type { ZevoTone } from "./kit/colors";
import { ZevoPill } from "./kit/ZevoPill";
import { ZevoText } from "./kit/ZevoText";
import type { ZevoSiddhi } from "./modes";

/** A siddhi (special power) with its effect. */
export function SiddhiLine({ siddhi, tone }: { siddhi: ZevoSiddhi; tone?: ZevoTone }) {
  const { t } = useTranslation();
  // With a large font the name goes above the effect, as it might not fit the fixed width.
  const isAbove = useLargeFont();
  return (
    <View style={isAbove ? styles.lines : styles.line}>
      <View style={!isAbove && styles.name}>
        <ZevoPill tone={tone} label={t(`portal.zevo.siddhis.${siddhi}`)} />
      </View>
      <ZevoText kind="caption" quiet style={!isAbove && styles.effect}>
        {t(`portal.zevo.siddhiEffects.${siddhi}`)}
      </ZevoText>
    </View>
  );
}

/**
 * The fixed width of `name` makes the effects of successive lines start at the same position.
 */
const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 10 },
  lines: { gap: 4 },
  name: { width: 112 },
  effect: { flex: 1 },
});
