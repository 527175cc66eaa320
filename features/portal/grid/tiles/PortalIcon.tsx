import { Platform, StyleSheet, View } from "react-native";
import type { PortalIconSize } from "../../layout/portalLayout";
import { getPortalSurfaceRadius, PORTAL_ICON_SIZES } from "./iconLook";
import { PortalSelvaraRings } from "./PortalSelvaraRings";
import { PortalServiceGlyph } from "./PortalServiceGlyph";
import { Tile, type TileProps } from "./Tile";
import { TileBadge } from "./TileBadge";
import { TileLabel } from "./TileLabel";
import type { NamedService } from "./useServices";
import { useTileLook } from "./useTileLook";

interface Props extends TileProps {
  service: NamedService;
  size?: PortalIconSize;
  /** How many things wait there. */
  badge?: number;
  showLabel?: boolean;
  /** The service stands out for the person's role. */
  roleHighlight?: boolean;
  labelNumberOfLines?: number;
  labelMaxWidth?: number;
}

/** The tile of a service. */
export function PortalIcon({
  service,
  size = "medium",
  badge = 0,
  showLabel = true,
  roleHighlight,
  labelNumberOfLines,
  labelMaxWidth = 70,
  ...tile
}: Props) {
  const { label } = service;
  const look = useTileLook();
  const { container, icon, fontSize } = PORTAL_ICON_SIZES[size];
  const chrome = look.getChrome(service.color, roleHighlight);
  const borderRadius = getPortalSurfaceRadius(container);
  return (
    <Tile {...tile} name={badge > 0 ? `${label}, ${badge}` : label} side={container} hasLabel={showLabel}>
      <View
        style={[styles.surface, { width: container, height: container, borderRadius }, chrome.containerStyle]}
      >
        {chrome.shouldRenderSelvaraGlow ? <PortalSelvaraRings borderRadius={borderRadius} /> : null}
        <PortalServiceGlyph
          service={service}
          iconSize={icon}
          portalIconStyle={look.portalIconStyle}
          chrome={chrome}
        />
        {badge > 0 ? <TileBadge>{badge > 99 ? "99+" : badge}</TileBadge> : null}
      </View>
      {showLabel ? (
        <TileLabel
          look={look.label}
          fontSize={fontSize}
          maxWidth={labelMaxWidth}
          lines={labelNumberOfLines}
          isBold={roleHighlight}
        >
          {label}
        </TileLabel>
      ) : null}
    </Tile>
  );
}

const styles = StyleSheet.create({
  surface: {
    alignItems: "center",
    justifyContent: "center",
    paddingTop: Platform.OS === "android" ? 3 : 0,
  },
});
