import type { LucideIcon } from "lucide-react-native";
import type { FieldFrameProps } from "./FieldFrame";

export interface DateFieldProps extends FieldFrameProps {
  label: string;
  /**
   * A calendar day ("1990-01-05"), `withTime` a moment ("1990-01-05T10:00:00.000Z"), `isTime` a time of the day ("07:05"),
   * or "" while none is chosen.
   */
  value: string;
  onChange: (value: string) => void;
  /** Asks for the time of the day too. */
  withTime?: boolean;
  /** By whose clock that time is meant: "Europe/Moscow". The device's own unless given. */
  zone?: string;
  /** Asks for the time of the day alone. */
  isTime?: boolean;
  /** No later day can be chosen: "2027-01-05". */
  latest?: string;
  /** Offers to take the choice back. */
  isClearable?: boolean;
  icon?: LucideIcon;
  placeholder?: string;
}
