import { useTranslation } from "core/language/useTranslation";
import { StyleSheet, View } from "react-native";
import type { ZevoTone } from "./kit/colors";
import { ZevoPill } from "./kit/ZevoPill";
import { ZevoText } from "./kit/ZevoText";
import type { ZevoSiddhi } from "./modes";

/** A power, and what it does. */
export function SiddhiLine({ siddhi, tone }: { siddhi: ZevoSiddhi; tone?: ZevoTone }) {
  const { t } = useTranslation();
  return (
    <View style={styles.line}>
      <View style={styles.name}>
        <ZevoPill tone={tone} label={t(`portal.zevo.siddhis.${siddhi}`)} />
      </View>
      <ZevoText kind="caption" quiet style={styles.effect}>
        {t(`portal.zevo.siddhiEffects.${siddhi}`)}
      </ZevoText>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 10 },
  name: { width: 112 },
  effect: { flex: 1 },
});
