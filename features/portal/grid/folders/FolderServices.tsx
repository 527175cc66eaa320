/*
 * Shows the services of a folder in a scrolling grid with three columns, or a hint if there are
 * none. It receives items already paired with their services, and hands presses back as items and
 * removals as item ids. A removal is reported at once, with no question first.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import type { PortalServiceItem } from "../../layout/portalLayout";
import type { TileMarks } from "../tiles/GridTile";
import { PortalIcon } from "../tiles/PortalIcon";
import type { NamedService } from "../tiles/useServices";

interface Props extends Pick<TileMarks, "serviceBadges"> {
  tiles: { item: PortalServiceItem; service: NamedService }[];
  onPress: (item: PortalServiceItem) => void;
  onRemove: (itemId: string) => void;
}

/** A press opens a service, a long press removes it from the folder. */
export function FolderServices({ tiles, serviceBadges, onPress, onRemove }: Props) {
  const { t } = useTranslation();
  // A window 740 high gets cells of at least 138 and a bottom padding of 10; from 780 on these are
  // 146 and 18.
  const isCompact = useWindowDimensions().height < 780;
  if (tiles.length === 0)
    return (
      <View style={styles.empty}>
        <Text kind="strong" align="center">
          {t("portal.folderModal.empty")}
        </Text>
        <Text kind="label" tone="secondary" align="center">
          {t("portal.folderModal.hint")}
        </Text>
      </View>
    );
  // Badges are looked up by service id, while keys and removals use the item id.
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[styles.services, { paddingBottom: isCompact ? 10 : 18 }]}
    >
      {tiles.map(({ item, service }) => (
        <View key={item.id} style={[styles.cell, { minHeight: isCompact ? 138 : 146 }]}>
          <PortalIcon
            service={service}
            badge={serviceBadges[service.id]}
            onPress={() => onPress(item)}
            onLongPress={() => onRemove(item.id)}
            labelNumberOfLines={2}
            labelMaxWidth={92}
          />
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * Three times 33.33 % is 99.99 %, just under the full width. Rounding up to 33.34 % would exceed
 * it and could push the third cell into the next row.
 */
const styles = StyleSheet.create({
  services: { flexDirection: "row", flexWrap: "wrap", paddingHorizontal: 12, paddingTop: 8 },
  cell: { width: "33.33%", alignItems: "center" },
  empty: { flexGrow: 1, minHeight: 180, justifyContent: "center", paddingHorizontal: 32, gap: 6 },
});
