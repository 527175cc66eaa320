/*
 * Offers the catalogue of widgets as cards, each with a preview and a button to add it. The sheet
 * keeps no record of what was added: it compares each entry with the `widgets` it is given, so a
 * card changes to its added state once the parent passes the updated list. A press hands the kind
 * to the parent, which does the adding and decides when the sheet closes.
 */
import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { Sheet } from "core/ui/Sheet";
import { Text } from "core/ui/Text";
import { Look, useTheme } from "core/ui/useTheme";
import { ScrollView, StyleSheet, View } from "react-native";
import { useGround } from "../home/background/ground";
import type { PortalWidget, PortalWidgetKind } from "../layout/portalLayout";
import { hasWidgetDuplicate } from "../layout/widgetCanvas";
import { WIDGET_CATALOG, type WidgetMeta } from "./catalogue";

interface Props {
  /**
   * The widgets now on the canvas, which decide which cards are marked as added.
   */
  widgets: PortalWidget[];
  onClose: () => void;
  /**
   * Gets the type and size alone; `addWidgetToCanvas` gives a new widget its id and position.
   */
  onAddWidget: (kind: PortalWidgetKind) => void;
}

/** Sheet with a preview of every widget. */
export function WidgetPickerSheet({ widgets, onClose, onAddWidget }: Props) {
  const { t } = useTranslation();
  // An image background takes precedence over `isDark`: with an image the sheet gets the "night"
  // look even if `isDark` is false.
  const { type, isDark } = useGround();
  return (
    // The widgets' colours depend on the portal's background, so the sheet has to match it.
    <Look value={type === "image" ? "night" : isDark ? "dark" : "light"}>
      <Sheet tall height="82%" title={t("portal.widgets.addWidget")} onClose={onClose}>
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.cards}>
          {WIDGET_CATALOG.map((meta) => (
            <WidgetCard
              key={meta.titleKey}
              meta={meta}
              isAdded={hasWidgetDuplicate(widgets, meta)}
              onAdd={() => onAddWidget({ type: meta.type, size: meta.size })}
            />
          ))}
        </ScrollView>
      </Sheet>
    </Look>
  );
}

interface CardProps {
  meta: WidgetMeta;
  /**
   * Compares type and size together, so a 1x1 clock on the canvas leaves the 2x1 clock available.
   */
  isAdded: boolean;
  onAdd: () => void;
}

/**
 * `widget` is the same element that the canvas shows, not a picture of it, so the preview runs the
 * widget's own hooks and shows its real content.
 */
function WidgetCard({ meta: { size, titleKey, descriptionKey, widget }, isAdded, onAdd }: CardProps) {
  const { t } = useTranslation();
  const { brand, colors, dark } = useTheme();
  // Ground behind the preview, chosen by the theme that the surrounding `Look` sets.
  const stage = { backgroundColor: dark ? colors.surface : brand.colors.accentSoft };
  return (
    <View style={[styles.card, { borderColor: colors.border }]}>
      <View style={styles.top}>
        <View style={styles.words}>
          <Text kind="strong">{t(titleKey)}</Text>
          <Text kind="caption" tone="secondary">
            {size} · {t(descriptionKey)}
          </Text>
        </View>
        <Button
          kind={isAdded ? "secondary" : "primary"}
          title={t(isAdded ? "portal.widgets.added" : "portal.widgets.add")}
          disabled={isAdded}
          onPress={onAdd}
          style={styles.button}
        />
      </View>
      <View style={[styles.preview, stage]}>{widget}</View>
    </View>
  );
}

/**
 * Without `pointerEvents: "none"` on the preview, a tap there would work the real widget, for
 * instance open the screen for recording a circle. `flex: 1` gives the words the width that the
 * button leaves, so a long title can't push it off the card.
 */
const styles = StyleSheet.create({
  cards: { gap: 12, paddingBottom: 20 },
  card: { borderRadius: 20, borderWidth: 1, padding: 12, gap: 12 },
  top: { flexDirection: "row", alignItems: "center", gap: 12 },
  words: { flex: 1 },
  button: { minHeight: 44, paddingHorizontal: 14 },
  preview: {
    minHeight: 120,
    paddingVertical: 16,
    borderRadius: 12,
    alignItems: "center",
    justifyContent: "center",
    pointerEvents: "none",
  },
});
