import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { ScrollView, StyleSheet, View } from "react-native";
import { usePortalLayout } from "../layout/PortalLayoutProvider";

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
  const { find } = useTranslation();
  const { layout, currentPage } = usePortalLayout();
  return (
    <ScrollView style={styles.fill} onLayout={onInitialLayoutReady}>
      <View style={styles.tiles}>
        {layout.pages[currentPage]?.items.map((item) => (
          <Touchable
            key={item.id}
            style={styles.tile}
            onPress={() => item.type === "service" && onServicePress(item.serviceId)}
          >
            <Text kind="caption">
              {item.type === "folder" ? item.name : find(`portal.serviceLabels.${item.serviceId}`)}
            </Text>
          </Touchable>
        ))}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  tiles: { flexDirection: "row", flexWrap: "wrap" },
  tile: { width: "25%", height: 100, alignItems: "center", justifyContent: "center" },
});
