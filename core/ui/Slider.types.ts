export interface SlideAreaProps {
  /** Accessible name. */
  label: string;
  /** From 0 to 1. */
  value: number;
  /** The value for screen readers: "0:15". */
  valueText?: string;
  disabled?: boolean;
  /** Called while the thumb is moving. */
  onSlide: (value: number) => void;
  /** Called when the finger or a key is released. */
  onChange: (value: number) => void;
  /** Called when it gets or loses keyboard focus; only in browsers. */
  onFocusChange?: (isFocused: boolean) => void;
}
