import { Screen } from "core/ui/Screen";
import { Look } from "core/ui/useTheme";
import type { ComponentProps } from "react";

/** A screen of the guide, in saffron for everybody. */
export const GuideScreen = (props: ComponentProps<typeof Screen>) => (
  <Look value={{ role: "devotee" }}>
    <Screen {...props} />
  </Look>
);
