import { useRef } from "react";
import { ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import { DraggablePortalItem } from "../../grid/drag/DraggablePortalItem";
import { measureInWindow, type Point } from "../../grid/drag/measure";
import { useGridReorderDnd } from "../../grid/drag/useGridReorderDnd";
import type { PortalWidget } from "../../layout/portalLayout";
import { CanvasGround } from "./CanvasGround";
import { findLoneSlot, getLoneOffset } from "./lonePlace";
import { PortalWidgetWrapper } from "./PortalWidgetWrapper";

interface Props {
  widgets: PortalWidget[];
  isEditMode: boolean;
  onSetEditMode: (isEditMode: boolean) => void;
  /** Asks for the widgets that can be added. */
  onRequestWidgetMenu: () => void;
  onRemoveWidget: (widgetId: string) => void;
  onReorderWidgets: (from: number, to: number) => void;
  onDragStateChange?: (isDragging: boolean) => void;
}

/** The widgets, which flow over the canvas from the top left. */
export function WidgetCanvasGrid({
  widgets,
  isEditMode,
  onSetEditMode,
  onReorderWidgets,
  ...actions
}: Props) {
  const window = useWindowDimensions();
  const height = Math.max(320, window.height - 330);
  const canvas = useRef<View>(null);
  const drawn = widgets.toSorted((one, other) => one.position - other.position);
  const dnd = useGridReorderDnd({ items: drawn, onReorder: onReorderWidgets });
  const lone = drawn.length === 1 ? drawn[0] : undefined;

  const dropLone = async ({ size, position }: PortalWidget, point: Point) => {
    const place = await measureInWindow(canvas.current);
    const slot = place && findLoneSlot(size, point, place, height);
    if (slot !== undefined && slot !== position) onReorderWidgets(0, slot);
  };
  const start = () => {
    dnd.onDragStart();
    actions.onDragStateChange?.(true);
  };
  const end = (id: string, point?: Point) => {
    dnd.onDragEnd(id, point);
    actions.onDragStateChange?.(false);
    if (lone && point) void dropLone(lone, point);
  };
  return (
    <ScrollView scrollEnabled={!dnd.isDragging} showsVerticalScrollIndicator={false}>
      <View ref={canvas} collapsable={false} style={[styles.canvas, { minHeight: height }]}>
        <CanvasGround onPress={() => onSetEditMode(false)} onLongPress={actions.onRequestWidgetMenu} />
        <View style={[styles.widgets, { width: fitColumns(window.width) }]}>
          {drawn.map((widget) => (
            <DraggablePortalItem
              key={widget.id}
              id={widget.id}
              isEditMode={isEditMode}
              onDragStart={start}
              onDragEnd={end}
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

/** As wide as whole columns are: four on every phone, so that two large widgets stand side by side. */
const fitColumns = (width: number) => Math.floor((width - 8) / 88) * 88;

const styles = StyleSheet.create({
  canvas: { paddingTop: 12, paddingBottom: 240 },
  widgets: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "flex-start",
    alignSelf: "center",
    pointerEvents: "box-none",
  },
});
