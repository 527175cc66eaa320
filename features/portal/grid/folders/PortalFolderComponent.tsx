import { useTranslation } from "core/language/useTranslation";
import { inkOnBright } from "core/ui/useTheme";
import { isGradientLight } from "features/chat";
import { Platform, StyleSheet, View } from "react-native";
import { useGround } from "../../home/background/ground";
import type { PortalFolder, PortalIconSize } from "../../layout/portalLayout";
import { getPortalSurfaceRadius, PORTAL_ICON_SIZES } from "../tiles/iconLook";
import { PortalSelvaraRings } from "../tiles/PortalSelvaraRings";
import { PortalServiceGlyph } from "../tiles/PortalServiceGlyph";
import { Tile, type TileProps } from "../tiles/Tile";
import { TileBadge } from "../tiles/TileBadge";
import { TileLabel } from "../tiles/TileLabel";
import { type NamedService, useServices } from "../tiles/useServices";
import { useTileLook } from "../tiles/useTileLook";
import { resolvePortalFolderName } from "./folderNames";

interface Props extends TileProps {
  folder: PortalFolder;
  size?: PortalIconSize;
}

const cellSides: Record<PortalIconSize, number> = { small: 16, medium: 18, large: 22 };

/** The tile of a folder shows the first four services in it. */
export function PortalFolderComponent({ folder, size = "medium", ...tile }: Props) {
  const { find } = useTranslation();
  const findService = useServices();
  const look = useTileLook();
  const { container, fontSize } = PORTAL_ICON_SIZES[size];
  const borderRadius = getPortalSurfaceRadius(container);
  const chrome = look.getChrome(folder.color);
  const name = resolvePortalFolderName(folder, find);
  const services = folder.items.flatMap(({ serviceId }) => findService(serviceId) ?? []);
  const previews = Array.from({ length: 4 }, (_, index) => services[index]);
  return (
    <Tile {...tile} name={name} side={container}>
      <View
        style={[styles.surface, { width: container, height: container, borderRadius }, chrome.containerStyle]}
      >
        {chrome.shouldRenderSelvaraGlow ? <PortalSelvaraRings borderRadius={borderRadius} /> : null}
        <View style={styles.previews}>
          {previews.map((service, index) => (
            <Preview key={service?.id ?? index} service={service} side={cellSides[size]} />
          ))}
        </View>
        {services.length > 0 ? (
          <TileBadge
            color={folder.color}
            ink={isGradientLight(folder.color, lightestForWhite) ? inkOnBright : undefined}
          >
            {services.length}
          </TileBadge>
        ) : null}
      </View>
      <TileLabel look={look.label} fontSize={fontSize} maxWidth={74} pillStyle={styles.pill}>
        {name}
      </TileLabel>
    </Tile>
  );
}

/** How much light a colour may give before white digits can't be read on it. */
const lightestForWhite = 0.3;

/** A service in the size of a stamp, or the place for one. */
function Preview({ service, side }: { service?: NamedService; side: number }) {
  const look = useTileLook();
  const { isDark } = useGround();
  const borderRadius = getPortalSurfaceRadius(side);
  const shape = { width: side, height: side, borderRadius };
  if (!service)
    return <View style={[styles.cell, shape, isDark ? styles.emptyOnDark : styles.emptyOnLight]} />;
  const chrome = look.getChrome(service.color);
  return (
    <View style={[styles.cell, shape, chrome.containerStyle]}>
      {chrome.shouldRenderSelvaraGlow ? <PortalSelvaraRings borderRadius={borderRadius} /> : null}
      <PortalServiceGlyph
        service={service}
        iconSize={Math.max(10, side - 8)}
        portalIconStyle={look.portalIconStyle}
        chrome={chrome}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  surface: {
    alignItems: "center",
    justifyContent: "center",
    padding: 6,
    paddingTop: Platform.OS === "android" ? 9 : 6,
  },
  previews: { flexDirection: "row", flexWrap: "wrap", justifyContent: "center", gap: 4 },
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
  pill: { marginTop: 1, paddingHorizontal: 6, paddingVertical: 2 },
});
