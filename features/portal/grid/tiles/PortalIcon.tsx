/*
 * Puts a service tile together: the pressable base, the coloured surface with glyph and badge, and
 * the name below. The service supplies name and colour, and the size picks matching measures for
 * all parts. Press, remove and edit mode props pass through to the base untouched.
 */
import type { PortalIconSize } from "../../layout/portalLayout";
import { PORTAL_ICON_SIZES } from "./iconLook";
import { PortalServiceGlyph } from "./PortalServiceGlyph";
import { Tile, type TileProps } from "./Tile";
import { nameTile, WaitingBadge } from "./TileBadge";
import { TileLabel } from "./TileLabel";
import { TileSurface } from "./TileSurface";
import type { NamedService } from "./useServices";

interface Props extends TileProps {
  service: NamedService;
  size?: PortalIconSize;
  /** Number of new items. */
  badge?: number;
  showLabel?: boolean;
  /** Highlighted for the user's role. */
  roleHighlight?: boolean;
  /**
   * Left undefined, it falls back to the label's own default of one line.
   */
  labelNumberOfLines?: number;
  labelMaxWidth?: number;
}

/** Tile of a service. */
export function PortalIcon({
  service,
  size = "medium",
  badge = 0,
  showLabel = true,
  roleHighlight,
  labelNumberOfLines,
  labelMaxWidth = 78,
  ...tile
}: Props) {
  const { label, color } = service;
  // Surface side, glyph size and font size come from one entry, so they always change together.
  const { container, icon, fontSize } = PORTAL_ICON_SIZES[size];
  // The count is also part of the spoken name, as in "Mail, 3". With a count of 0 both the badge
  // and the number are dropped.
  return (
    <Tile {...tile} name={nameTile(label, badge)} side={container} hasLabel={showLabel}>
      <TileSurface side={container} color={color} roleHighlight={roleHighlight}>
        <PortalServiceGlyph service={service} iconSize={icon} />
        <WaitingBadge count={badge} />
      </TileSurface>
      {showLabel ? (
        <TileLabel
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
