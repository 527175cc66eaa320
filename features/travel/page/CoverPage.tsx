import { goBackOr } from "core/navigation/open";
import { CoverScroll } from "core/ui/CoverScroll";
import { Screen } from "core/ui/Screen";
import type { ComponentProps, ReactNode } from "react";

interface Props extends Omit<ComponentProps<typeof CoverScroll>, "onBack"> {
  /** Bar with the main action. */
  footer: ReactNode;
}

/** Details screen of a trip or a stay: cover, content and a fixed footer. */
export const CoverPage = ({ footer, ...page }: Props) => (
  <Screen footer={footer}>
    <CoverScroll {...page} onBack={() => goBackOr("TravelHome")} />
  </Screen>
);
