import type { PortalFolder, PortalLayout } from "features/portal/layout/portalLayout";
import type { Phone } from "../world/phone";
import { server } from "../world/server";
import { advance, person, t } from "../world/story";

/** Anna with two devices, on which the portal has been loaded. The phone is in the foreground. */
export async function twoDevices() {
  const anna = await person("Anna");
  const [phone, tablet] = [anna.phone(), anna.phone("Anna's tablet")];
  await advance(3000);
  await putAway(tablet);
  return { phone, tablet };
}

export async function putAway(phone: Phone) {
  phone.toBackground();
  await advance(3000);
}

export async function takeUp(phone: Phone) {
  phone.toForeground();
  await advance(10_000);
}

/** The layout as stored on a phone. */
export const layoutOn = ({ store, userId }: Phone): PortalLayout =>
  JSON.parse(store.get(`portal_layout@${userId}`) ?? "null");

export function layoutOnServer({ userId }: Phone): PortalLayout | undefined {
  const row = server.core.db.get<{ layout: string }>(
    "SELECT layout FROM portal_layouts WHERE user = ?",
    userId,
  );
  return row && JSON.parse(row.layout);
}

export const foldersOf = (layout: PortalLayout): PortalFolder[] =>
  layout.pages.flatMap(({ items }) => items.filter((item) => item.type === "folder"));

/** All tiles in their order: "Practice (library, seva)". Empty folders are left out, as each start removes them. */
export const listTiles = ({ pages }: PortalLayout): string[] =>
  pages
    .flatMap(({ items }) => items)
    .filter((item) => item.type === "service" || item.items.length > 0)
    .map((item) =>
      item.type === "service"
        ? item.serviceId
        : `${item.name} (${item.items.map(({ serviceId }) => serviceId).join(", ")})`,
    );

/** Displayed name of a folder. The default names are translated. */
export function nameOf({ id, name }: PortalFolder): string {
  const isRenamed = /^[\w ]+$/.test(name); // default names are stored in Russian
  return isRenamed
    ? name
    : t(`portal.folderLabels.${id.replace("folder-", "")}` as "portal.folderLabels.games");
}

/** Runs `act` while the portal can be edited. */
export async function whileEditing(phone: Phone, act: () => Promise<void>) {
  const isGround = ({ type, props }: { type: unknown; props: Record<string, unknown> }) =>
    type === "Pressable" && props.accessible === false;
  phone.find(isGround)?.props.onLongPress?.({});
  await advance(20);
  await act();
  await phone.press(t("common.done"));
}

export const addFolder = (phone: Phone, name: string) =>
  whileEditing(phone, async () => {
    await phone.press(t("portal.grid.folder"));
    await phone.write(t("portal.grid.folderNamePlaceholder"), name);
    await phone.press(t("portal.grid.create"));
  });

/** Runs `act` while a folder is open. */
export async function whileOpen(phone: Phone, folder: string, act: () => Promise<void>) {
  await phone.press(folder);
  await act();
  await phone.press(t("common.close"));
  await advance(200);
}

export const rename = (phone: Phone, folder: string, name: string) =>
  whileOpen(phone, folder, async () => {
    await phone.press(`${folder}, ${t("common.edit")}`);
    await phone.write(t("portal.grid.folderNamePlaceholder"), name);
    await phone.press(t("common.save"));
  });
