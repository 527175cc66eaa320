import { StyleSheet, Text } from "react-native";
import type { PortalIconChrome, PortalIconStyle } from "./iconLook";
import { PORTAL_SERVICE_EMOJI, PORTAL_SERVICE_GLYPHS } from "./serviceGlyphs";
import type { NamedService } from "./useServices";

interface Props {
  service: NamedService;
  iconSize: number;
  portalIconStyle: PortalIconStyle;
  chrome: PortalIconChrome;
}

/** What stands for a service on a surface: a drawn glyph, or an emoji. */
export function PortalServiceGlyph({ service, iconSize, portalIconStyle, chrome }: Props) {
  if (portalIconStyle === "premium3d") {
    const size = { fontSize: iconSize + 4, lineHeight: iconSize + 8 };
    return (
      <Text allowFontScaling={false} style={[styles.emoji, size]}>
        {PORTAL_SERVICE_EMOJI[service.id]}
      </Text>
    );
  }
  const Glyph = PORTAL_SERVICE_GLYPHS[service.icon];
  const { glyphColor, glyphSize, glyphStrokeWidth } = chrome;
  return (
    <Glyph size={Math.max(12, iconSize + glyphSize)} color={glyphColor} strokeWidth={glyphStrokeWidth} />
  );
}

const styles = StyleSheet.create({ emoji: { top: 4 } });
