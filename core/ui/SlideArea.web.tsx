import { heldTouch } from "core/frame/heldTouch";
import { type CSSProperties, type SyntheticEvent, useRef } from "react";
import type { SlideAreaProps } from "./Slider.types";
import { isStrayTap } from "./strayTap";

/** Native range input for mouse, touch and keyboard, transparent above the drawing of `Slider`. */
export function SlideArea(props: SlideAreaProps) {
  const { label, value, valueText, disabled, onSlide, onChange, onFocusChange } = props;
  /**
   * The pointer event was the second half of a double tap. The browser moves its slider anyway, and React resets it.
   */
  const isMistaken = useRef(false);
  const choose = ({ currentTarget }: SyntheticEvent<HTMLInputElement>) => {
    if (!isMistaken.current) onChange(Number(currentTarget.value));
  };
  return (
    <input
      type="range"
      min={0}
      max={1}
      step="any" // allows an exact position in long recordings; keys still move it by a hundredth
      value={value}
      disabled={disabled}
      aria-label={label}
      aria-valuetext={valueText}
      onChange={({ currentTarget }) => {
        if (!isMistaken.current) onSlide(Number(currentTarget.value));
      }}
      onPointerDown={(event) => {
        isMistaken.current = isStrayTap(label, event);
        heldTouch.set(true);
      }}
      onPointerUp={choose}
      onKeyDown={() => {
        isMistaken.current = false;
      }}
      onKeyUp={choose}
      onFocus={({ currentTarget }) => onFocusChange?.(currentTarget.matches(":focus-visible"))}
      onBlur={() => onFocusChange?.(false)}
      style={unseen}
    />
  );
}

const unseen: CSSProperties = {
  position: "absolute",
  // The browser's thumb is as wide as this overhang.
  inset: "-8px -7px",
  margin: 0,
  opacity: 0,
  cursor: "pointer",
  touchAction: "pan-y",
};
