import { createDefaultLayout, createItem } from "./defaultLayout";
import type { PortalItem, PortalLayout } from "./portalLayout";
import { renumber } from "./tiles";

// Tests write layouts as strings: "news travel[map dhama]" is a tile and a folder with two tiles.

/**
 * Creates a layout with these pages and this dock. Tiles are named by their service, folders by the part of their id
 * after "folder-".
 */
export function writeLayout(pages: string[], dock = "contacts calls services"): PortalLayout {
  const layout = createDefaultLayout();
  return {
    ...layout,
    pages: pages.map((items, order) => ({
      id: `page-${order + 1}`,
      items: readItems(items),
      widgets: [],
      order,
    })),
    quickAccess: readTiles(dock),
  };
}

const readTiles = (text: string) =>
  renumber(
    text
      .split(" ")
      .filter(Boolean)
      .map((id) => createItem(id)),
  );

function readItems(text: string): PortalItem[] {
  const parts = text.match(/[^\s[]+(\[[^\]]*\])?/g) ?? [];
  return renumber(
    parts.map((part): PortalItem => {
      const [name = "", content] = part.split(/[[\]]/);
      if (content === undefined) return createItem(name);
      return {
        id: `folder-${name}`,
        name,
        type: "folder",
        color: "#000000",
        items: readTiles(content),
        position: 0,
      };
    }),
  );
}

const describeItem = (item: PortalItem): string =>
  item.type === "service"
    ? item.serviceId
    : `${item.id.replace("folder-", "")}[${describeItems(item.items)}]`;

export const describeItems = (items: PortalItem[]): string => items.map(describeItem).join(" ");

export const describePages = ({ pages }: PortalLayout): string[] =>
  pages.map(({ items }) => describeItems(items));
