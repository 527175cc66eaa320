/*
 * Draws a folder as a tile: a coloured surface with small previews, a badge and the name. The item
 * list is resolved to known services first, and previews, sum and count all use that result. Each
 * preview is either a service in its own chrome or a neutral empty cell, depending on whether its
 * place is filled.
 */
import { useTranslation } from "core/language/useTranslation";
import { inkOn } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import { useGround } from "../../home/background/ground";
import type { PortalFolder, PortalIconSize } from "../../layout/portalLayout";
import { getPortalSurfaceRadius, PORTAL_ICON_SIZES } from "../tiles/iconLook";
import { PortalSelvaraRings } from "../tiles/PortalSelvaraRings";
import { PortalServiceGlyph } from "../tiles/PortalServiceGlyph";
import { Tile, type TileProps } from "../tiles/Tile";
import { nameTile, TileBadge, WaitingBadge } from "../tiles/TileBadge";
import { TileLabel } from "../tiles/TileLabel";
import { TileSurface } from "../tiles/TileSurface";
import { type NamedService, useServices } from "../tiles/useServices";
import { useTileLook } from "../tiles/useTileLook";
import { resolvePortalFolderName } from "./folderNames";

interface Props extends TileProps {
  folder: PortalFolder;
  size?: PortalIconSize;
  /** Number of new items per service id. */
  serviceBadges?: Readonly<Record<string, number>>;
}

/**
 * Side of a preview cell. Two medium cells and the gap take 18 + 4 + 18 = 40, plus 12 of padding,
 * so compare with the container side of the same size before enlarging them.
 */
const cellSides: Record<PortalIconSize, number> = { small: 16, medium: 18, large: 22 };

/**
 * Folder tile with previews of its first four services. The badge shows the number of new items in them, or else the
 * number of services.
 */
export function PortalFolderComponent({ folder, size = "medium", serviceBadges = {}, ...tile }: Props) {
  const { find } = useTranslation();
  const findService = useServices();
  const { container, fontSize } = PORTAL_ICON_SIZES[size];
  const { color, items } = folder;
  const name = resolvePortalFolderName(folder, find);
  // An unknown service id becomes an empty list, which flatMap drops, so later services move up in
  // the previews.
  const services = items.flatMap(({ serviceId }) => findService(serviceId) ?? []);
  // With 2 new items in one service and 3 in another, waiting is 5 and the badge shows the sum. At
  // 0 the number of services appears instead, unless the folder has none to count.
  const waiting = services.reduce((sum, { id }) => sum + (serviceBadges[id] ?? 0), 0);
  return (
    <Tile {...tile} name={nameTile(name, waiting)} side={container}>
      <TileSurface side={container} color={color}>
        <View style={styles.previews}>
          {previewPlaces.map((place) => (
            <Preview key={place} service={services[place]} side={cellSides[size]} />
          ))}
        </View>
        <WaitingBadge count={waiting} />
        {services.length > 0 && waiting === 0 ? (
          <TileBadge color={color} ink={inkOn(color)}>
            {services.length}
          </TileBadge>
        ) : null}
      </TileSurface>
      <TileLabel fontSize={fontSize} maxWidth={78} lines={3}>
        {name}
      </TileLabel>
    </Tile>
  );
}

/**
 * Fixed places rather than a slice of the services, so a folder with one service still draws four
 * cells.
 */
const previewPlaces = [0, 1, 2, 3];

/** Miniature of a service, or an empty cell. */
function Preview({ service, side }: { service?: NamedService; side: number }) {
  const { getChrome } = useTileLook();
  const { isDark } = useGround();
  const borderRadius = getPortalSurfaceRadius(side);
  const shape = { width: side, height: side, borderRadius };
  if (!service)
    return <View style={[styles.cell, shape, isDark ? styles.emptyOnDark : styles.emptyOnLight]} />;
  // The glyph is 8 smaller than its cell but at least 10: a cell of 22 gives 14, one of 18 gives
  // 10, and one of 16 would give 8 and is raised to 10.
  const chrome = getChrome(service.color);
  return (
    <View style={[styles.cell, shape, chrome.containerStyle]}>
      {chrome.shouldRenderSelvaraGlow ? <PortalSelvaraRings borderRadius={borderRadius} /> : null}
      <PortalServiceGlyph service={service} iconSize={Math.max(10, side - 8)} />
    </View>
  );
}

const styles = StyleSheet.create({
  previews: { padding: 6, flexDirection: "row", flexWrap: "wrap", justifyContent: "center", gap: 4 },
  cell: { alignItems: "center", justifyContent: "center" },
  emptyOnDark: {
    borderWidth: 1,
    opacity: 0.9,
    backgroundColor: "rgba(255,255,255,0.07)",
    borderColor: "rgba(255,255,255,0.12)",
  },
  emptyOnLight: {
    borderWidth: 1,
    opacity: 0.9,
    backgroundColor: "rgba(15,23,42,0.06)",
    borderColor: "rgba(15,23,42,0.08)",
  },
});
