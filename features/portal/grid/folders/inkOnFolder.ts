import { isColorLight } from "core/theme/lightness";
import { inkOnBright } from "core/ui/useTheme";

/** What can be read on a folder's colour, whichever the person has chosen. */
export const inkOnFolder = (color: string): string => (isColorLight(color, 0.3) ? inkOnBright : "#FFFFFF");
