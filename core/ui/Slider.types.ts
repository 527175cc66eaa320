export interface SlideAreaProps {
  /** Says what is chosen here, for those who can't see it. */
  label: string;
  /** From 0 to 1. */
  value: number;
  /** The value as people would say it: "0:15". */
  valueText?: string;
  disabled?: boolean;
  /** Told on the way. */
  onSlide: (value: number) => void;
  /** Told when the finger is lifted, or a key released. */
  onChange: (value: number) => void;
  /** Told in browsers whether keys move it now. */
  onFocusChange?: (isFocused: boolean) => void;
}
