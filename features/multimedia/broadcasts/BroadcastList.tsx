/*
 * Provides the common screen for radio stations and TV channels: a tradition filter above a list
 * with its own skeleton and empty state. The caller supplies what differs, namely the loader,
 * texts, icon and row. The chosen tradition is held here and passed to `useCatalogue`, whose
 * result fills the list.
 */
import { GodModeStatusBanner } from "core/godMode/GodModeStatusBanner";
import { Header } from "core/ui/Header";
import { PagedList } from "core/ui/PagedList";
import { Screen } from "core/ui/Screen";
import { Empty } from "core/ui/states";
import type { LucideIcon } from "lucide-react-native";
import { type ReactElement, useState } from "react";
import { ListSkeleton } from "../catalogue/ListSkeleton";
import { useCatalogue } from "../catalogue/mediaQueries";
import type { BroadcastFilter } from "../catalogue/multimediaService";
import { TraditionChips } from "../catalogue/TraditionChips";
import type { TraditionChoice } from "../catalogue/traditions";

interface Props<Item> {
  name: "radio" | "tv";
  title: string;
  /**
   * Called as a plain function, separated from any object it belongs to, so it must not rely on
   * `this`.
   */
  read: (filter: BroadcastFilter) => Promise<Item[]>;
  icon: LucideIcon;
  emptyText: string;
  renderItem: (item: Item) => ReactElement;
}

/** List of radio stations or TV channels, with a filter by tradition. */
export function BroadcastList<Item extends { ID: number }>(props: Props<Item>) {
  const { name, title, read, icon, emptyText, renderItem } = props;
  const [tradition, setTradition] = useState<TraditionChoice>("");
  const broadcasts = useCatalogue({
    name,
    filter: { tradition },
    // `math` comes from `useCatalogue`, `madh` from the chips. The choice is also given in
    // `filter` above; keep both in step, so that the filter describes what is really requested.
    read: ({ math }) => read({ math, madh: tradition }),
  });
  return (
    <Screen header={<Header title={title} />} variant="media">
      <PagedList
        query={broadcasts}
        items={broadcasts.data}
        renderItem={renderItem}
        header={
          <>
            <GodModeStatusBanner />
            <TraditionChips value={tradition} onChange={setTradition} />
          </>
        }
        loading={<ListSkeleton height={104} />}
        empty={<Empty icon={icon} title={emptyText} />}
      />
    </Screen>
  );
}
