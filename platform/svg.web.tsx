import { type ComponentProps, createElement, type JSX } from "react";
// @ts-expect-error React Native's types lack this function of react-native-web.
import { unstable_createElement } from "react-native";

/**
 * Replaces react-native-svg in browsers (see metro.config.js), as they render SVG natively. Only the outermost element
 * accepts the app's styles. It is hidden from screen readers, which would announce every icon as an image.
 */
export const Svg = (props: object) => unstable_createElement("svg", { ...props, "aria-hidden": true });
export default Svg;

const shape =
  <Tag extends keyof JSX.IntrinsicElements>(tag: Tag) =>
  (props: ComponentProps<Tag>) =>
    createElement(tag, props);

export const Circle = shape("circle");
export const ClipPath = shape("clipPath");
export const Defs = shape("defs");
export const Ellipse = shape("ellipse");
export const G = shape("g");
export const Image = shape("image");
export const Line = shape("line");
export const LinearGradient = shape("linearGradient");
export const Mask = shape("mask");
export const Path = shape("path");
export const Pattern = shape("pattern");
export const Polygon = shape("polygon");
export const Polyline = shape("polyline");
export const RadialGradient = shape("radialGradient");
export const Rect = shape("rect");
export const Stop = shape("stop");
export const Text = shape("text");
export const TSpan = shape("tspan");
export const Use = shape("use");
