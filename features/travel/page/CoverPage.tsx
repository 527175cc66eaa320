import { goBackOr } from "core/navigation/open";
import { CoverScroll } from "core/ui/CoverScroll";
import { Screen } from "core/ui/Screen";
import type { ComponentProps, ReactNode } from "react";

interface Props extends Omit<ComponentProps<typeof CoverScroll>, "onBack"> {
  /** The one thing to do here. */
  footer: ReactNode;
}

/** A trip's or a stay's own page: its cover, all that there is to say, and a bar that stays in reach. */
export const CoverPage = ({ footer, ...page }: Props) => (
  <Screen footer={footer}>
    <CoverScroll {...page} onBack={() => goBackOr("TravelHome")} />
  </Screen>
);
