import { Loading } from "core/ui/states";
import { useLateCode } from "core/ui/useLateCode";
import { loadCode } from "platform/lazyCode";
import type { ComponentProps } from "react";
import type { WidgetPageContent } from "./WidgetPageContent";

interface Props extends ComponentProps<typeof WidgetPageContent> {
  /** Whether people look at it. */
  isOpen: boolean;
}

const loadPage = async () => (await loadCode(() => import("./WidgetPageContent"))).WidgetPageContent;

/** The page beside the tiles, which must not wait for it. */
export function WidgetsPlace({ isOpen, ...page }: Props) {
  const Page = useLateCode(loadPage, isOpen);
  if (Page) return <Page {...page} />;
  return isOpen ? <Loading /> : null;
}
