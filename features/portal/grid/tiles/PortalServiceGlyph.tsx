// biome-ignore lint/style/noRestrictedImports: the emoji's size depends on the tile, not on the font size setting
import { Platform, Text } from "react-native";
import type { NamedService } from "./useServices";
import { useTileLook } from "./useTileLook";

/** Symbol of a service: an icon or an emoji, depending on the icon style. */
export function PortalServiceGlyph({ service, iconSize }: { service: NamedService; iconSize: number }) {
  const { portalIconStyle, getChrome } = useTileLook();
  if (portalIconStyle === "premium3d") {
    const size = { fontSize: iconSize + 4, lineHeight: iconSize + 8, top: iconSize * drop };
    return (
      <Text allowFontScaling={false} style={size}>
        {service.emoji}
      </Text>
    );
  }
  const Glyph = service.icon;
  const { glyphColor, glyphSize, glyphStrokeWidth } = getChrome(service.color);
  return (
    <Glyph size={Math.max(12, iconSize + glyphSize)} color={glyphColor} strokeWidth={glyphStrokeWidth} />
  );
}

/** Phones render emoji above the middle of their line. */
const drop = Platform.OS === "web" ? 0 : 1 / 7;
