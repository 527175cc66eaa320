import type { PortalFolder, PortalItem } from "features/portal/layout/portalLayout";
import type { Action, Area } from "../world/days";
import type { Phone } from "../world/phone";
import { advance, minute, person, t } from "../world/story";
import {
  addFolder,
  foldersOf,
  layoutOn,
  listTiles,
  nameOf,
  putAway,
  rename,
  takeUp,
  whileEditing,
  whileOpen,
} from "./arranging";

/** Anna arranges one portal on two devices. `names` has the last name that each device gave to a folder. */
async function begin() {
  const anna = await person("Anna");
  const phones = [anna.phone(), anna.phone("Anna's tablet")];
  await advance(5000);
  return { anna, phones, names: new Map<string, Map<Phone, string>>(), count: 0 };
}
type Day = Awaited<ReturnType<typeof begin>>;

/** An action on the portal, with the folders and services that the phone shows. */
const onPortal =
  (
    act: (day: Day, phone: Phone, shown: PortalItem[], pick: Parameters<Action<Day>>[2]) => unknown,
  ): Action<Day> =>
  async (day, phone, pick) => {
    phone.toForeground();
    const items = layoutOn(phone)?.pages[0]?.items.filter(({ id }) => !filledByApp.test(id)) ?? [];
    const labels = items.map(labelOf);
    const isUnique = (label: string) => labels.indexOf(label) === labels.lastIndexOf(label); // "Travel" is also a service
    const shown = items.filter((item) => phone.shows(labelOf(item)) && isUnique(labelOf(item)));
    if (shown.some(isFolder)) await act(day, phone, shown, pick);
  };

/** Opens edit mode, and acts unless another device has changed one of the tiles meanwhile. */
const edit = (phone: Phone, tiles: string[], act: () => Promise<void>) =>
  whileEditing(phone, async () => {
    if (tiles.every(phone.shows)) await act();
  });

/** Each start of the app puts their services back into these folders. */
const filledByApp = /games|zevo|calendar/;
const isFolder = (item: PortalItem): item is PortalFolder => item.type === "folder";
const labelOf = (item: PortalItem) => (isFolder(item) ? nameOf(item) : labelOfService(item.serviceId));
const labelOfService = (id: string) => t(`portal.serviceLabels.${id}` as "portal.serviceLabels.chat");

function keepName({ names }: Day, phone: Phone, id: string, name: string) {
  names.set(id, (names.get(id) ?? new Map()).set(phone, name));
}

export const portal: Area<Day> = {
  begin,
  actions: {
    "makes a folder": [
      6,
      onPortal(async (day, phone, shown, pick) => {
        const name = `New ${++day.count}`;
        await addFolder(phone, name);
        const folder = foldersOf(layoutOn(phone)).find((one) => one.name === name);
        if (folder) keepName(day, phone, folder.id, name);
        const tiles = shown.filter((item) => !isFolder(item));
        if (tiles.length === 0) return;
        const tile = labelOf(pick(tiles));
        await edit(phone, [tile, name], () => phone.drag(tile, name));
      }),
    ],
    "renames a folder": [
      10,
      onPortal(async (day, phone, shown, pick) => {
        const folder = pick(shown.filter(isFolder));
        const name = `Name ${++day.count}`;
        await rename(phone, nameOf(folder), name);
        keepName(day, phone, folder.id, name);
      }),
    ],
    "drags a tile": [
      15,
      onPortal(async (_, phone, shown, pick) => {
        const [tile, target] = [pick(shown), pick(shown)].map(labelOf);
        if (tile && target && tile !== target)
          await edit(phone, [tile, target], () => phone.drag(tile, target));
      }),
    ],
    "takes a tile out of a folder": [
      10,
      onPortal(async (_, phone, shown, pick) => {
        const folder = pick(shown.filter(isFolder));
        const tile = folder.items.length > 0 && pick(folder.items);
        if (tile)
          await whileOpen(phone, nameOf(folder), () => phone.pressLong(labelOfService(tile.serviceId)));
      }),
    ],
    "removes a folder": [
      2,
      onPortal(async (_, phone, shown, pick) => {
        const name = nameOf(pick(shown.filter(isFolder)));
        await edit(phone, [name], () => phone.press(`${t("common.remove")}: ${name}`));
      }),
    ],
  },
  rules: {
    "both devices show the same portal, and so does a new one": async ({ anna, phones }) => {
      for (const phone of phones) {
        await putAway(phone);
        phone.close(); // a start normalises the layout
        phone.start();
        await advance(minute);
      }
      for (const phone of phones) {
        await putAway(phone);
        await takeUp(phone);
      }
      const newPhone = anna.phone("Anna's new phone");
      await advance(5000);
      // Each start distributes the tiles among the folders by the user's role.
      const [first, ...others] = [...phones, newPhone].map((phone) => listTiles(layoutOn(phone)).sort());
      for (const other of others) expect(other).toEqual(first);
    },
    "each service has one tile": async ({ phones }) => {
      for (const phone of phones) {
        const tiles = layoutOn(phone).pages.flatMap(({ items }) =>
          items.flatMap((item) => (isFolder(item) ? item.items : item)).map(({ serviceId }) => serviceId),
        );
        expect(tiles).toEqual([...new Set(tiles)]);
      }
    },
    "a folder has the last name that one of the devices gave it": async ({ phones: [phone], names }) => {
      for (const folder of phone ? foldersOf(layoutOn(phone)) : []) {
        const given = names.get(folder.id);
        const isLasting = folder.items.length > 0; // each start removes empty folders
        if (given && isLasting) expect([...given.values()]).toContain(folder.name);
      }
    },
  },
};
