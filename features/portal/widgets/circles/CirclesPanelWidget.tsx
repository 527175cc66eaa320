/*
 * Shows a switchable list of video circles behind a button for recording. The chosen scope is
 * state of the panel: the header changes it, and the hook returns the circles and loading state
 * for it. The record button comes first in each state, followed by the circles, then a spinner
 * while loading or a note if the finished list is empty. Presses open the circles screen, either
 * ready to publish or at the chosen circle.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import type { CircleScope } from "features/multimedia";
import ChevronLeft from "lucide-react-native/icons/chevron-left";
import ChevronRight from "lucide-react-native/icons/chevron-right";
import { useState } from "react";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { WidgetBox } from "../frame/WidgetBox";
import { useWidgetLook } from "../frame/widgetLook";
import { CirclePicture, RecordButton } from "./CircleSlots";
import { type CircleOptions, useCircles } from "./useCircles";

/** The latest video circles of all users or of friends, and a button to record one. */
export function CirclesPanelWidget({ isVisible = true, cacheTtlMs = 90_000 }: Partial<CircleOptions>) {
  const { t } = useTranslation();
  const { accent, faintInk, textShadow } = useWidgetLook();
  // Belongs to this mounted panel and isn't stored, so it starts with "all" again after a remount.
  // The preview in the picker and the widget on the canvas switch independently.
  const [scope, setScope] = useState<CircleScope>("all");
  // The catalogue's element passes no props, so there the defaults apply: visible, with a cache
  // time of 90 seconds.
  const { circles, isLoading } = useCircles(scope, { isVisible, cacheTtlMs });
  return (
    <WidgetBox size="2x2" style={styles.panel}>
      <ScopeSwitch scope={scope} onChange={setScope} />
      <View style={styles.slots}>
        <RecordButton onPress={() => open("VideoCirclesScreen", { openPublish: true })} />
        {circles.map((circle) => (
          <CirclePicture
            key={circle.id}
            circle={circle}
            onPress={() => open("VideoCirclesScreen", { initialCircleId: circle.id })}
          />
        ))}
        {isLoading ? <ActivityIndicator color={accent} style={styles.rest} /> : null}
        {!isLoading && circles.length === 0 ? (
          <View style={styles.rest}>
            <Text kind="caption" align="center" style={[styles.empty, { color: faintInk }, textShadow]}>
              {t("portal.widgets.circles.empty")}
            </Text>
          </View>
        ) : null}
      </View>
    </WidgetBox>
  );
}

/** Both arrows switch to the other list, because there are only two. */
function ScopeSwitch({ scope, onChange }: { scope: CircleScope; onChange: (scope: CircleScope) => void }) {
  const { t } = useTranslation();
  const { name, ink, faintInk, accent, textShadow } = useWidgetLook();
  const other = scope === "all" ? "friends" : "all";
  // The arrows take the accent colour on gold and over images, and the fainter ink on the plain
  // looks.
  const color = name === "gold" || name === "overImage" ? accent : faintInk;
  // Names the list to which a press leads, not the one on display: while "all" is shown, both
  // arrows carry the label for friends. Sharing the object keeps the two arrows identical.
  const turn = { label: t(`portal.widgets.circles.${other}`), onPress: () => onChange(other) };
  return (
    <View style={styles.header}>
      <Touchable {...turn} style={styles.arrow}>
        <ChevronLeft size={16} color={color} />
      </Touchable>
      <Text kind="label" align="center" lines={1} style={[styles.title, { color: ink }, textShadow]}>
        {t(`portal.widgets.circles.${scope}`)}
      </Text>
      <Touchable {...turn} style={styles.arrow}>
        <ChevronRight size={16} color={color} />
      </Touchable>
    </View>
  );
}

/**
 * The header's margin of -8 cancels the panel's padding. The title's negative margins let it reach
 * 14 points under each arrow, which leaves more room for long words; `zIndex` keeps the arrows on
 * top, so they still get the touches there. `rest` is as wide as two slots of 33.3%, so with no
 * circles it fills the row beside the record button.
 */
const styles = StyleSheet.create({
  panel: { padding: 8 },
  // The arrows extend to the edges, to be large enough as touch targets.
  header: { flexDirection: "row", alignItems: "center", margin: -8, marginBottom: -4 },
  arrow: { alignItems: "center", justifyContent: "center", zIndex: 1 },
  title: { flex: 1, fontSize: 11, lineHeight: 15, marginHorizontal: -14 },
  slots: { flexDirection: "row", flexWrap: "wrap", rowGap: 8 },
  rest: { width: "66.6%", height: 50, alignItems: "center", justifyContent: "center" },
  empty: { fontSize: 11, lineHeight: 14, fontStyle: "italic" },
});
