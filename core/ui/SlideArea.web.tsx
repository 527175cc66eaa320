import { heldTouch } from "core/frame/heldTouch";
import { type CSSProperties, type SyntheticEvent, useRef } from "react";
import type { SlideAreaProps } from "./Slider.types";
import { isSlip } from "./secondTap";

/** The browser's own slider, for mouse, touch and keys. It lies unseen over what `Slider` draws. */
export function SlideArea(props: SlideAreaProps) {
  const { label, value, valueText, disabled, onSlide, onChange, onFocusChange } = props;
  /** The pointer that is down came here by mistake: the browser moves its slider all the same, and React puts it back. */
  const isMistaken = useRef(false);
  const choose = ({ currentTarget }: SyntheticEvent<HTMLInputElement>) => {
    if (!isMistaken.current) onChange(Number(currentTarget.value));
  };
  return (
    <input
      type="range"
      min={0}
      max={1}
      step="any" // to the second in the longest lecture; keys still move it by a hundredth
      value={value}
      disabled={disabled}
      aria-label={label}
      aria-valuetext={valueText}
      onChange={({ currentTarget }) => {
        if (!isMistaken.current) onSlide(Number(currentTarget.value));
      }}
      onPointerDown={(event) => {
        isMistaken.current = isSlip(label, event);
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
  // Its own thumb is as wide as this overhang.
  inset: "-8px -7px",
  margin: 0,
  opacity: 0,
  cursor: "pointer",
  touchAction: "pan-y",
};
