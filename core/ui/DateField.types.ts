import type { LucideIcon } from "lucide-react-native";
import type { FieldFrameProps } from "./FieldFrame";

export interface DateFieldProps extends FieldFrameProps {
  label: string;
  /**
   * A calendar day ("1990-01-05"), with `withTime` a date and time ("1990-01-05T10:00:00.000Z"), with `isTime` a time
   * ("07:05"), or "" if empty.
   */
  value: string;
  onChange: (value: string) => void;
  /** Also asks for the time. */
  withTime?: boolean;
  /** Time zone of the value: "Europe/Moscow". Defaults to the device's own. */
  zone?: string;
  /** Asks only for the time. */
  isTime?: boolean;
  /** Earliest day that can be chosen. Defaults to "1900-01-01". */
  earliest?: string;
  /** Latest day that can be chosen: "2027-01-05". */
  latest?: string;
  /** Shows a button that clears the field. */
  isClearable?: boolean;
  icon?: LucideIcon;
  placeholder?: string;
}
