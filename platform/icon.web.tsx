// @ts-expect-error React Native's types leave out what only browsers know.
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
 * The kit draws each line of an icon as a component of its own, and lists are full of icons. Here the browser reads all
 * lines at once. metro.config.js puts this in the kit's place.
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
