import { Screen } from "core/ui/Screen";
import { Look } from "core/ui/useTheme";
import type { ComponentProps } from "react";

/** Screen of the guide, which always uses the colours of devotees. */
export const GuideScreen = (props: ComponentProps<typeof Screen>) => (
  <Look value={{ role: "devotee" }}>
    <Screen {...props} />
  </Look>
);
