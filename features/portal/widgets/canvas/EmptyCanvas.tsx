/*
 * Fills the page when there are no widgets: a touch layer lies at the back and a card with the
 * invitation and a button on top. The card takes its colours from the widget look, so it resembles
 * the widgets that will replace it. Both the button and a long press beside the card lead to
 * `onAdd`.
 */
import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { column } from "core/ui/column";
import { Text } from "core/ui/Text";
import Plus from "lucide-react-native/icons/plus";
import { StyleSheet, View } from "react-native";
import { useWidgetLook } from "../frame/widgetLook";
import { CanvasGround } from "./CanvasGround";

interface Props {
  onAdd: () => void;
  /**
   * A short press on the ground, including one that passes through the card's texts.
   */
  onPress: () => void;
}

/** Empty state of the canvas, with a button to add the first widget. */
export function EmptyCanvas({ onAdd, onPress }: Props) {
  const { t } = useTranslation();
  const { box, ink, faintInk, textShadow } = useWidgetLook();
  return (
    <View testID="widget-canvas-empty-zone" style={styles.zone}>
      <CanvasGround onPress={onPress} onLongPress={onAdd} />
      <View style={[styles.card, box]}>
        <Text kind="heading" align="center" style={[{ color: ink }, textShadow, styles.text]}>
          {t("portal.widgets.empty.title")}
        </Text>
        <Text kind="label" align="center" style={[{ color: faintInk }, textShadow, styles.text]}>
          {t("portal.widgets.empty.subtitle")}
        </Text>
        <View testID="widget-canvas-empty-add-button" style={styles.button}>
          <Button icon={Plus} title={t("portal.widgets.addWidget")} onPress={onAdd} />
        </View>
      </View>
    </View>
  );
}

/**
 * The large bottom padding raises the centred card: with 240 below and 12 above, it sits (240 -
 * 12) / 2 = 114 points higher than the middle. The card and its texts let touches through, which
 * leaves the button as the part that reacts itself.
 */
const styles = StyleSheet.create({
  zone: { flex: 1, padding: 12, paddingBottom: 240, justifyContent: "center" },
  // Touches pass through to the canvas.
  card: { ...column, borderWidth: 1, borderRadius: 24, padding: 20, gap: 8, pointerEvents: "box-none" },
  text: { pointerEvents: "none" },
  button: { marginTop: 8 },
});
