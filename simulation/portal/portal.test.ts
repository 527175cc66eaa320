import { days } from "../world/days";
import type { Phone } from "../world/phone";
import { advance, minute, story, t, until } from "../world/story";
import {
  addFolder,
  foldersOf,
  layoutOn,
  layoutOnServer,
  listTiles,
  putAway,
  rename,
  takeUp,
  twoDevices,
  whileEditing,
  whileOpen,
} from "./arranging";
import { portal } from "./day";

const foldersOn = (phone: Phone) => foldersOf(layoutOn(phone)).map(({ name }) => name);
function expectEachTileOnce(...devices: Phone[]) {
  for (const device of devices) {
    const tiles = listTiles(layoutOn(device))
      .join()
      .match(/[a-z_]+/g);
    expect(tiles).toEqual([...new Set(tiles)]);
  }
}

story("usual: a folder is renamed on one device, and later another one on the other", async () => {
  const { phone, tablet } = await twoDevices();
  await rename(phone, "Practice", "One");
  await advance(10_000);
  await putAway(phone);
  await takeUp(tablet);
  await rename(tablet, "Services", "Two");
  await advance(10_000);
  await putAway(tablet);
  await takeUp(phone);
  for (const device of [phone, tablet])
    expect(foldersOn(device)).toEqual(expect.arrayContaining(["One", "Two"]));
  expect(listTiles(layoutOn(phone))).toEqual(listTiles(layoutOn(tablet)));
});

/** Renames a folder on the offline tablet, and another one on the phone, before or after that. */
async function renameInTunnel(isPhoneFirst: boolean) {
  const { phone, tablet } = await twoDevices();
  tablet.close();
  const renameOnPhone = async () => {
    phone.toForeground();
    await rename(phone, "Services", "Home");
    await advance(10_000);
    await putAway(phone);
  };
  if (isPhoneFirst) await renameOnPhone();
  tablet.setConnection("dead");
  tablet.start();
  await advance(4000);
  await rename(tablet, "Practice", "Tunnel");
  await advance(3000);
  await putAway(tablet);
  tablet.close();
  tablet.setConnection("online");
  if (!isPhoneFirst) await renameOnPhone();
  await advance(minute);
  tablet.start();
  await advance(20_000);
  await takeUp(phone);
  for (const device of [phone, tablet])
    expect(foldersOn(device)).toEqual(expect.arrayContaining(["Tunnel", "Home"]));
}

story("1: a folder is renamed in a tunnel, and the app closed; then another one on the phone", () =>
  renameInTunnel(false),
);
story("1b: the same, but the phone comes first", () => renameInTunnel(true));

story("2: a folder is renamed offline, and deleted on the other device", async () => {
  const { phone, tablet } = await twoDevices();
  tablet.setConnection("offline");
  tablet.toForeground();
  await rename(tablet, "Communication", "Mine");
  await advance(3000);
  tablet.close();
  await whileEditing(phone, () => phone.press(`${t("common.remove")}: Communication`));
  await advance(10_000);
  tablet.recover();
  await advance(20_000);
  await putAway(phone);
  await takeUp(phone);
  expectEachTileOnce(phone, tablet);
});

story("3: the response to a new folder is lost; the other device changes something", async () => {
  const { phone, tablet } = await twoDevices();
  await whileOpen(phone, "Communication", () => phone.pressLong("Chat"));
  await advance(10_000);
  phone.loseAnswers(/PUT .*portal-layout/);
  await addFolder(phone, "New");
  await whileEditing(phone, () => phone.drag("Chat", "New"));
  await until(() => foldersOf(layoutOnServer(phone) ?? layoutOn(phone)).some(({ name }) => name === "New"));
  phone.setConnection("offline");
  await takeUp(tablet);
  await rename(tablet, "Travel", "Trips");
  await advance(9000);
  await putAway(tablet);
  phone.setConnection("online");
  await takeUp(phone);
  expect(foldersOn(phone).filter((name) => name === "New")).toHaveLength(1);
  expectEachTileOnce(phone);
});

story("portalBefore: a tile is moved into a new folder while the other device is closed", async () => {
  const { phone, tablet } = await twoDevices();
  await whileOpen(phone, "Communication", () => phone.pressLong("Connect"));
  await advance(8000);
  tablet.toForeground();
  await whileEditing(tablet, () => tablet.drag("Practice", "Services"));
  await advance(1500);
  tablet.close();
  await addFolder(phone, "New");
  await whileEditing(phone, () => phone.drag("Connect", "New"));
  await advance(8000);
  tablet.start();
  await advance(20_000);
  await putAway(phone);
  await takeUp(phone);
  for (const device of [phone, tablet]) expect(listTiles(layoutOn(device))).toContain("New (connect)");
  expectEachTileOnce(phone, tablet);
});

story(
  "8: the phone, on a slow network, is put away, and the tablet a second later; then each is used again",
  async () => {
    const { phone, tablet } = await twoDevices();
    tablet.toForeground();
    await rename(phone, "Practice", "Phone");
    for (const device of [phone, tablet]) device.setConnection("offline");
    await rename(tablet, "Services", "Tablet");
    await advance(7000);
    for (const device of [phone, tablet]) device.setConnection("online");
    await advance(200);
    await rename(phone, "Travel", "Phone 2");
    await rename(tablet, "Profile", "Tablet 2");
    phone.network.slowdown = 20;
    phone.toBackground();
    await advance(1000);
    await putAway(tablet);
    phone.network.repair();
    for (const device of [phone, tablet, phone, tablet]) {
      await takeUp(device);
      await advance(10 * minute);
      await putAway(device);
      await advance(minute);
    }
    for (const device of [phone, tablet])
      expect(foldersOn(device)).toEqual(expect.arrayContaining(["Phone", "Phone 2", "Tablet", "Tablet 2"]));
  },
);

days(portal, [1, 2]);
