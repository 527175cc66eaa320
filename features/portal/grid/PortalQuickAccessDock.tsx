import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { StyleSheet, View } from "react-native";
import { usePortalLayout } from "../layout/PortalLayoutProvider";
import { WORKSPACE_DOCK_BOTTOM } from "./dockPlace";

interface Props {
  onServicePress: (serviceId: string) => void;
  hidden?: boolean;
  /** Services that stand out for the person's role. */
  roleHighlights?: readonly string[];
  /** How many things wait in a service, by its id. */
  serviceBadges?: Readonly<Record<string, number>>;
  /** The icons never look as if they could be moved. */
  forceReadOnly?: boolean;
}

/** The person's three favourite services, at the bottom of the portal. It lies over the pages: mount it after them. */
export function PortalQuickAccessDock({ onServicePress, hidden }: Props) {
  const { layout } = usePortalLayout();
  if (hidden) return null;
  return (
    <View style={styles.bar}>
      {layout.quickAccess.map(({ id, serviceId }) => (
        <Touchable key={id} onPress={() => onServicePress(serviceId)}>
          <Text kind="caption">{serviceId}</Text>
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: "absolute",
    left: 20,
    right: 20,
    bottom: WORKSPACE_DOCK_BOTTOM,
    height: 76,
    flexDirection: "row",
    justifyContent: "space-around",
    alignItems: "center",
  },
});
