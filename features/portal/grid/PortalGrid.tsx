import { ScrollView, StyleSheet, View } from "react-native";
import { usePortalLayout } from "../layout/PortalLayoutProvider";
import { DraggablePortalItem } from "./drag/DraggablePortalItem";
import { useGridReorderDnd } from "./drag/useGridReorderDnd";
import { PortalFolderComponent } from "./folders/PortalFolderComponent";
import { PortalIcon } from "./tiles/PortalIcon";
import { useServices } from "./tiles/useServices";

export interface PortalGridProps {
  /** Launches a service. */
  onServicePress: (serviceId: string) => void;
  /** Shows the widgets beside the grid. */
  onOpenWidgets?: () => void;
  /** Services that stand out for the person's role. */
  roleHighlights?: readonly string[];
  /** How many things wait in a service, by its id. */
  serviceBadges?: Readonly<Record<string, number>>;
  /** Called once, when the grid has been laid out for the first time. */
  onInitialLayoutReady?: () => void;
  /** Leaves the dock to the screen, except while the layout is edited. */
  hideQuickAccessDock?: boolean;
  /** While a tile is dragged, the page around the grid must hold still. */
  onDraggingStateChange?: (isDragging: boolean) => void;
  /** The same while a folder is open. */
  onBlockingOverlayChange?: (isOpen: boolean) => void;
}

export function PortalGrid({ onServicePress, onInitialLayoutReady }: PortalGridProps) {
  const { layout, currentPage, isEditMode, ...portal } = usePortalLayout();
  const findService = useServices();
  const items = layout.pages[currentPage]?.items ?? [];
  const dnd = useGridReorderDnd({ items, onReorder: portal.reorderGridItems });
  return (
    <ScrollView style={styles.fill} onLayout={onInitialLayoutReady}>
      <View style={styles.tiles}>
        {items.map((item) => {
          const service = item.type === "service" ? findService(item.serviceId) : undefined;
          return (
            <DraggablePortalItem
              key={item.id}
              id={item.id}
              isEditMode={isEditMode}
              onDragStart={dnd.onDragStart}
              onDragEnd={dnd.onDragEnd}
              onSecondaryLongPress={() => portal.setEditMode(true)}
              ref={dnd.register(item.id)}
              style={styles.tile}
            >
              {item.type === "folder" ? (
                <PortalFolderComponent
                  folder={item}
                  isEditMode={isEditMode}
                  size={layout.iconSize}
                  onPress={() => {}}
                  onRemove={() => portal.deleteFolder(item.id)}
                />
              ) : (
                service && (
                  <PortalIcon
                    service={service}
                    isEditMode={isEditMode}
                    size={layout.iconSize}
                    onRemove={() => portal.deleteGridItem(item.id)}
                    onPress={() => onServicePress(service.id)}
                  />
                )
              )}
            </DraggablePortalItem>
          );
        })}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  tiles: { flexDirection: "row", flexWrap: "wrap", paddingHorizontal: 4 },
  tile: { width: "25%", alignItems: "center" },
});
