// @ts-expect-error React Native's types lack this function of react-native-web.
import { unstable_createElement } from "react-native";
import type { SvgProps } from "react-native-svg";

interface Drawing {
  size: number;
  node: [tag: string, attributes: Record<string, string>][];
}

interface IconProps extends SvgProps {
  size?: number;
}

/**
 * Replaces the icon component of lucide in browsers (see metro.config.js). That renders each line of an icon as a
 * component; here the browser parses all lines at once, which makes lists with many icons faster.
 */
export default function createIcon({ size: room, node }: Drawing) {
  const lines = node.map(([tag, { key, ...attributes }]) => {
    const words = Object.entries(attributes).map(([name, value]) => `${name}="${value}"`);
    return `<${tag} ${words.join(" ")}/>`;
  });
  const dangerouslySetInnerHTML = { __html: lines.join("") };
  return ({ size = 24, color = "currentColor", ...rest }: IconProps) =>
    unstable_createElement("svg", {
      viewBox: `0 0 ${room} ${room}`,
      width: size,
      height: size,
      fill: "none",
      stroke: color,
      strokeWidth: 2,
      strokeLinecap: "round",
      strokeLinejoin: "round",
      dangerouslySetInnerHTML,
      ...rest,
      "aria-hidden": true,
    });
}
