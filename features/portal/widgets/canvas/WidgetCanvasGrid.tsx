/*
 * Shows the widgets as draggable items over a touch layer and turns drops into changes of order.
 * With several widgets, the drag hook works out the new index and the layout wraps them into rows.
 * A single widget has nothing to trade places with, so its drop point is converted into a slot and
 * its stored position becomes an offset on the canvas. Both cases report through
 * `onReorderWidgets`, and the new arrangement returns as props.
 */
import { column } from "core/ui/column";
import { useRef } from "react";
import { ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import { barHeight, WORKSPACE_DOCK_BOTTOM } from "../../grid/dockPlace";
import { DraggablePortalItem } from "../../grid/drag/DraggablePortalItem";
import { measureInWindow, type Point } from "../../grid/drag/measure";
import { useGridReorderDnd } from "../../grid/drag/useGridReorderDnd";
import { useReport } from "../../grid/useReport";
import type { PortalWidget } from "../../layout/portalLayout";
import { CanvasGround } from "./CanvasGround";
import { findLoneSlot, getLoneOffset } from "./lonePlace";
import { PortalWidgetWrapper } from "./PortalWidgetWrapper";

interface Props {
  /** In display order. */
  widgets: PortalWidget[];
  isEditMode: boolean;
  onSetEditMode: (isEditMode: boolean) => void;
  /** Opens the sheet for adding widgets. */
  onRequestWidgetMenu: () => void;
  onRemoveWidget: (widgetId: string) => void;
  /**
   * Both are indices in `widgets`, except for a single widget, where `to` is a slot and may exceed
   * the list.
   */
  onReorderWidgets: (from: number, to: number) => void;
  onDragStateChange?: (isDragging: boolean) => void;
}

/** Lays out the widgets in rows from the top left. They can be reordered in edit mode. */
export function WidgetCanvasGrid({
  widgets,
  isEditMode,
  onSetEditMode,
  onReorderWidgets,
  ...actions
}: Props) {
  // The width sets the number of columns: 360 points give (360 - 8) / 88 = 4 whole columns, so 352
  // points, unless `column.maxWidth` is smaller. The height limits how far down a single widget
  // can go.
  const { width, height } = useWindowDimensions();
  // Measured on a drop. The view needs `collapsable={false}`, because Android may otherwise
  // flatten it away and leave nothing to measure.
  const canvas = useRef<View>(null);
  const dnd = useGridReorderDnd({ items: widgets, onReorder: onReorderWidgets });
  useReport(dnd.isDragging, actions.onDragStateChange);
  // Its presence switches both the drop handling and the item's style from list order to slots.
  const lone = widgets.length === 1 ? widgets[0] : undefined;

  // The point and the measured canvas are both in window coordinates. For a canvas at y = 100 and
  // 360 wide, a 1x1 widget dropped at x = 250, y = 300 in a window 800 high lands in row 2 on the
  // right, so slot 5. Slot 0 is valid, hence the comparison with undefined, which stands for a
  // failed measurement. A drop on the current slot changes nothing.
  const dropLone = async ({ size, position }: PortalWidget, point: Point) => {
    const place = await measureInWindow(canvas.current);
    const slot = place && findLoneSlot(size, point, place, height);
    if (slot !== undefined && slot !== position) onReorderWidgets(0, slot);
  };
  // The hook has to end its own drag first, whatever the number of widgets. Without a point there
  // is no place to derive, and a single widget stays where it was.
  const end = async (id: string, point?: Point) => {
    await dnd.onDragEnd(id, point);
    if (lone && point) await dropLone(lone, point);
  };
  return (
    <ScrollView
      scrollEnabled={!dnd.isDragging}
      showsVerticalScrollIndicator={false}
      style={styles.page}
      contentContainerStyle={styles.content}
    >
      <View ref={canvas} collapsable={false} style={styles.canvas}>
        <CanvasGround onPress={() => onSetEditMode(false)} onLongPress={actions.onRequestWidgetMenu} />
        <View style={[styles.widgets, { width: fitColumns(width) }]}>
          {widgets.map((widget) => (
            <DraggablePortalItem
              key={widget.id}
              id={widget.id}
              isEditMode={isEditMode}
              onDragStart={dnd.onDragStart}
              onDragEnd={end}
              onMenuKey={() => onSetEditMode(true)}
              onSecondaryLongPress={() => onSetEditMode(true)}
              ref={dnd.register(widget.id)}
              style={widget === lone && getLoneOffset(lone)}
            >
              <PortalWidgetWrapper
                widget={widget}
                isEditMode={isEditMode}
                onRemove={() => actions.onRemoveWidget(widget.id)}
              />
            </DraggablePortalItem>
          ))}
        </View>
      </View>
    </ScrollView>
  );
}

/** Rounds down to whole columns: four on every phone, so that two large widgets fit side by side. */
const fitColumns = (width: number) => Math.floor((Math.min(width, column.maxWidth) - 8) / 88) * 88;

/**
 * `flexGrow` stretches the canvas over the visible height, so the ground can be pressed below a
 * short list too. `box-none` lets presses between the widgets reach that ground.
 */
const styles = StyleSheet.create({
  // Ends at the middle of the dock, like the page of tiles.
  page: { marginBottom: WORKSPACE_DOCK_BOTTOM + barHeight / 2 },
  content: { flexGrow: 1 },
  canvas: { flexGrow: 1, paddingTop: 12, paddingBottom: 150 },
  widgets: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "flex-start",
    alignSelf: "center",
    pointerEvents: "box-none",
  },
});
