import { Loading } from "core/ui/states";
import { useLazyComponent } from "core/ui/useLazyComponent";
import { loadCode } from "platform/lazyCode";
import type { ComponentProps } from "react";
import type { WidgetPageContent } from "./WidgetPageContent";

interface Props extends ComponentProps<typeof WidgetPageContent> {
  /** Whether the page is visible. */
  isOpen: boolean;
}

const loadPage = async () => (await loadCode(() => import("./WidgetPageContent"))).WidgetPageContent;

/** Loads the page of widgets later than the grid, which shouldn't wait for its code. */
export function LazyWidgets({ isOpen, ...page }: Props) {
  const Page = useLazyComponent(loadPage, isOpen);
  if (Page) return <Page {...page} />;
  return isOpen ? <Loading /> : null;
}
