import { heldTouch } from "core/frame/heldTouch";
import { type CSSProperties, createElement, type SyntheticEvent } from "react";
import type { SlideAreaProps } from "./Slider.types";

/** The browser's own slider, for mouse, touch and keys. It lies unseen over what `Slider` draws. */
export function SlideArea({ label, value, valueText, disabled, onSlide, onChange }: SlideAreaProps) {
  const read = ({ currentTarget }: SyntheticEvent<HTMLInputElement>) => Number(currentTarget.value);
  return createElement("input", {
    type: "range",
    min: 0,
    max: 1,
    step: "any", // to the second in the longest lecture; keys still move it by a hundredth
    value,
    disabled,
    "aria-label": label,
    "aria-valuetext": valueText,
    onChange: (event: SyntheticEvent<HTMLInputElement>) => onSlide(read(event)),
    onPointerDown: () => heldTouch.set(true),
    onPointerUp: (event: SyntheticEvent<HTMLInputElement>) => onChange(read(event)),
    onKeyUp: (event: SyntheticEvent<HTMLInputElement>) => onChange(read(event)),
    style: unseen,
  });
}

const unseen: CSSProperties = {
  position: "absolute",
  // Its own thumb is as wide as this overhang.
  inset: "-8px -7px",
  margin: 0,
  opacity: 0,
  cursor: "pointer",
  touchAction: "pan-y",
};
