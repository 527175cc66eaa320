import { Screen } from "core/ui/Screen";
import { Look } from "core/ui/useTheme";
import type { ComponentProps } from "react";

/** The ground of ads and festivals: they shine in saffron, whoever looks at them. */
export const SaffronScreen = (props: ComponentProps<typeof Screen>) => (
  <Look value={{ role: "devotee" }}>
    <Screen {...props} />
  </Look>
);
