import { type ComponentProps, createElement, type JSX } from "react";
// @ts-expect-error React Native's types leave out what only browsers know.
import { unstable_createElement } from "react-native";

/**
 * Browsers draw SVG themselves. This stands in for the phones' kit: metro.config.js puts it in its place. Only the
 * outermost element takes the app's styles. Screen readers would call each drawing a picture.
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
