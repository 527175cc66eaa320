/*
 * Connects the shared portal layout with the canvas on which the user arranges widgets. The
 * widgets and the edit mode come from the layout provider, while the parent owns the open state of
 * the picker. Changes go to the provider's functions, and the new layout then decides between the
 * grid and the empty state. The bar for leaving edit mode and the picker are rendered after the
 * canvas, independently of which of the two is shown.
 */
import { useNavigation } from "@react-navigation/native";
import { useTranslation } from "core/language/useTranslation";
import { dialog } from "core/ui/dialog";
import { StyleSheet, View } from "react-native";
import { usePortalLayout } from "../layout/PortalLayoutProvider";
import type { PortalWidgetKind } from "../layout/portalLayout";
import { DoneBar } from "./canvas/DoneBar";
import { EmptyCanvas } from "./canvas/EmptyCanvas";
import { WidgetCanvasGrid } from "./canvas/WidgetCanvasGrid";
import { WidgetPickerSheet } from "./WidgetPickerSheet";

interface Props {
  /** Whether the sheet for adding widgets is open. */
  isPickerOpen: boolean;
  /**
   * Asks the parent to change `isPickerOpen`; the sheet appears or goes when the new value comes
   * back as a prop.
   */
  onSetPickerOpen: (isOpen: boolean) => void;
  /** Lets the screen disable scrolling while a widget is dragged. */
  onDraggingChange?: (isDragging: boolean) => void;
  /** Called after the page's layout. */
  onPageReady?: () => void;
}

/** The portal's page of widgets, arranged by the user. */
export function WidgetPageContent({ isPickerOpen, onSetPickerOpen, onDraggingChange, onPageReady }: Props) {
  const { t } = useTranslation();
  const { layout, isEditMode, setEditMode, addWidget, removeWidget, reorderWidgets } = usePortalLayout();
  const { widgets } = layout.widgetCanvas;
  const screen = useNavigation();

  // Closing the sheet leaves edit mode on, so the user can go on to move or remove widgets until
  // they leave it separately.
  const openMenu = () => {
    setEditMode(true);
    onSetPickerOpen(true);
  };
  // A successful addition leaves the sheet open for more. The sheet disables the cards of widgets
  // it knows to be present, so the alert covers a request that still gets through, such as a
  // second press before the next render.
  const add = (kind: PortalWidgetKind) => {
    if (addWidget(kind).ok) return;
    const message = t("portal.widgets.duplicateMessage");
    void dialog.alert({ title: t("portal.widgets.duplicateTitle"), message });
  };
  // `widgets` is still this render's list, from before the removal. A length of 1 therefore means
  // that the canvas is now empty, and the picker opens.
  const remove = (widgetId: string) => {
    removeWidget(widgetId);
    if (widgets.length === 1) openMenu();
  };
  return (
    <View style={styles.page} onLayout={onPageReady}>
      {widgets.length > 0 ? (
        <WidgetCanvasGrid
          widgets={widgets}
          isEditMode={isEditMode}
          // A long press can still fire on a widget that has just opened another screen.
          onSetEditMode={(isOn) => screen.isFocused() && setEditMode(isOn)}
          onRequestWidgetMenu={openMenu}
          onRemoveWidget={remove}
          onReorderWidgets={reorderWidgets}
          onDragStateChange={onDraggingChange}
        />
      ) : (
        <EmptyCanvas onAdd={openMenu} onPress={() => setEditMode(false)} />
      )}
      {isEditMode ? <DoneBar onPress={() => setEditMode(false)} /> : null}
      {isPickerOpen ? (
        <WidgetPickerSheet widgets={widgets} onClose={() => onSetPickerOpen(false)} onAddWidget={add} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
