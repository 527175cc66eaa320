import { Screen } from "core/ui/Screen";
import { Look } from "core/ui/useTheme";
import type { ComponentProps } from "react";

/** The screen of ads and festivals: always in the saffron theme, whatever the user's role. */
export const SaffronScreen = (props: ComponentProps<typeof Screen>) => (
  <Look value={{ role: "devotee" }}>
    <Screen {...props} />
  </Look>
);
