import type { FieldFrameProps } from "./FieldFrame";

export interface DateFieldProps extends FieldFrameProps {
  label: string;
  /** A calendar day ("1990-01-05"), or "" while none is chosen. */
  value: string;
  onChange: (day: string) => void;
  placeholder?: string;
}
