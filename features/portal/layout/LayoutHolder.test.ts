/*
 * Tests how one user's layout moves between the holder, the device's store and the server. Real
 * holders run against a simulated API and a fake clock: a test signs in with `arrive`, edits, lets
 * time pass, then compares what is shown, stored and sent. `server` and `line` are shared by the
 * tests and reset before each one; `line` decides when responses come. A second device is either a
 * second holder or a layout written straight into `server.copy`. A restart is `leave` followed by
 * `arrive`, so on the phone only what was stored survives.
 */
import { apiClient } from "core/api/apiClient";
import { log } from "core/log";
import { changeSession, getSession } from "core/session/session";
import * as tokens from "core/session/tokens";
import { asyncStore } from "platform/asyncStore";
import { createDefaultLayout } from "./defaultLayout";
import { addFolder, changeFolder, deleteGridItem, moveItemToQuickAccess, reorderItems } from "./editing";
import { LayoutHolder } from "./LayoutHolder";
import { createLayoutOperations } from "./layoutOperations";
import type { PortalLayout } from "./portalLayout";
import { describePages } from "./testLayouts";

// Sending waits on timers, so time stands still unless a test advances it.
jest.useFakeTimers({ now: 1_000_000 });

const vera = 17;
const arjun = 18;
const member = { role: "yogi", isProfileComplete: true };

/** Simulated server, with the layout it stores and the requests it received. */
const server = {
  copy: undefined as PortalLayout | undefined,
  isDown: false,
  sent: [] as PortalLayout[],
  // Runs during a put, after the layout is stored and before the response. A test can edit,
  // overwrite `copy` or throw here.
  whenSent: () => {},
};
/**
 * Each simulated request awaits the promise it finds here. Replacing the promise later doesn't
 * release requests that are already waiting.
 */
let line = Promise.resolve();

/** Delays all responses until the returned function is called. */
function holdAnswers(): () => Promise<void> {
  let letGo = () => {};
  line = new Promise((resolve) => {
    letGo = resolve;
  });
  return async () => {
    letGo();
    await jest.advanceTimersByTimeAsync(0);
  };
}

beforeEach(async () => {
  // Holders of the previous test may still have sends scheduled, which would otherwise reach this
  // test's server.
  jest.clearAllTimers();
  jest.spyOn(log, "info").mockReturnValue();
  jest.spyOn(log, "failure").mockReturnValue();
  jest.spyOn(tokens, "getAccessToken").mockResolvedValue("token");
  jest.spyOn(apiClient, "get").mockImplementation(async (path) => {
    // Taken before the wait, so a delayed response carries the layout as it was at the time of the
    // request.
    const data = path === "/user/portal-layout" ? { layout: server.copy } : {};
    await line;
    // Checked after the wait, so a held request also fails if the server has gone down meanwhile.
    // Puts don't look at this flag: a lost one is made by throwing in `whenSent` or by rejecting
    // the mock.
    if (server.isDown) throw new Error("Offline");
    return { data: data as never, status: 200, headers: {} };
  });
  jest.spyOn(apiClient, "put").mockImplementation(async (_, body) => {
    server.copy = JSON.parse(JSON.stringify(body)).layout;
    server.sent.push(server.copy as PortalLayout);
    server.whenSent();
    await line;
    return { data: {}, status: 200, headers: {} };
  });
  Object.assign(server, { copy: undefined, isDown: false, sent: [], whenSent: () => {} });
  line = Promise.resolve();
  await asyncStore.multiRemove(await asyncStore.getAllKeys());
});

/** Signs in. The layout is built when this resolves, unless responses are delayed. */
async function arrive(userId = vera): Promise<LayoutHolder> {
  // The session comes first, because the holder drops the result of a build whose user isn't the
  // one in the session.
  changeSession({ user: { ID: userId } });
  const holder = new LayoutHolder(userId);
  // Not awaited: with held responses the build wouldn't end, and the test would hang.
  void holder.build(member);
  await jest.advanceTimersByTimeAsync(0);
  return holder;
}

function leave(holder: LayoutHolder): void {
  changeSession({ user: undefined, roleDescriptor: undefined });
  holder.leave();
}

/**
 * The first item of the first page, as the text before the first bracket: "travel" for
 * `arranged()`, "communication" for the default layout.
 */
const shown = (holder: LayoutHolder) => describePages(holder.get().layout)[0]?.split("[")[0];
const moveToFront = (holder: LayoutHolder, from: number) =>
  createLayoutOperations(holder).reorderGridItems(from, 0);
const pass = (time: number) => jest.advanceTimersByTimeAsync(time);

/** An old layout with the travel folder first. */
const arranged = (): PortalLayout => ({
  ...reorderItems(createDefaultLayout(), 0, 6, 0),
  lastModified: 500,
  syncedWithServer: true,
});

const keepOnDevice = (layout: PortalLayout, userId = vera) =>
  asyncStore.setItem(`portal_layout@${userId}`, JSON.stringify(layout));
async function readDevice(): Promise<PortalLayout> {
  // The merge base is stored beside the layout, so it is left out of comparisons with what is
  // shown or sent.
  const { mergeBase, ...layout } = JSON.parse((await asyncStore.getItem(`portal_layout@${vera}`)) ?? "{}");
  return layout;
}

test("the device's copy is shown before the server responds", async () => {
  await keepOnDevice(arranged());
  const answer = holdAnswers();
  const holder = await arrive();
  expect(shown(holder)).toBe("travel");
  expect(holder.get().isLoading).toBe(false);
  await answer();
  expect(shown(holder)).toBe("travel");
});

test("a new phone uses the server's layout, and sends nothing before", async () => {
  server.copy = arranged();
  const answer = holdAnswers();
  const holder = await arrive();
  // The edit is made before the server's layout is known. Sending it now would replace that
  // layout, so it waits. The merge then puts the edited item first and the server's travel folder
  // second.
  moveToFront(holder, 2);
  const edited = shown(holder);
  await pass(10_000);
  expect(server.sent).toEqual([]);
  await answer();
  expect(shown(holder)).toBe(edited);
  expect(holder.get().layout.pages[0]?.items[1]?.id).toBe("folder-travel");
  await pass(5000);
  expect(server.sent).toMatchObject([{ pages: holder.get().layout.pages }]);
});

test("several changes are sent in one request, and the device remembers that they are synced", async () => {
  const holder = await arrive();
  // The edits come 4, 8 and 12 seconds after the start. At 12 nothing has been sent, although the
  // first edit is 8 seconds old, so each edit starts the wait of up to 5 seconds anew.
  for (const from of [1, 2, 3]) {
    await pass(4000);
    moveToFront(holder, from);
  }
  expect(server.sent).toEqual([]);
  await pass(5000);
  expect(server.sent).toMatchObject([{ pages: holder.get().layout.pages }]);
  expect(await readDevice()).toEqual({ ...server.copy, syncedWithServer: true });
});

test("a change made while an earlier one is being sent is sent after it", async () => {
  const holder = await arrive();
  moveToFront(holder, 1);
  server.whenSent = () => {
    // Cleared first, so that the second request doesn't cause a third edit.
    server.whenSent = () => {};
    moveToFront(holder, 2);
  };
  await pass(5000);
  expect(server.sent).toHaveLength(1);
  // The device must already hold the second edit, although the request that has just ended carried
  // the first. The detour through JSON removes undefined properties, which a stored copy can't
  // have.
  expect(await readDevice()).toEqual(JSON.parse(JSON.stringify(holder.get().layout)));
  await pass(5000);
  expect(server.sent).toMatchObject([{}, { pages: holder.get().layout.pages }]);
});

test("two devices at the same time keep each other's changes", async () => {
  const phone = await arrive();
  await pass(5000);
  const laptop = new LayoutHolder(vera);
  await laptop.build(member);
  const add = (holder: LayoutHolder, name: string) =>
    createLayoutOperations(holder).createNewFolder(name, "#3B82F6");
  add(phone, "Phone");
  await pass(5000);
  jest.setSystemTime(Date.now() - 3_600_000); // the laptop's clock is slow
  add(laptop, "Laptop");
  await pass(5000);
  phone.sync();
  await pass(0);
  const [onPhone, onLaptop] = [phone, laptop].map((holder) =>
    holder.get().layout.pages[0]?.items.map((item) => item.type === "folder" && item.name),
  );
  expect(onPhone).toEqual(onLaptop);
  // Which folder comes first isn't fixed, hence the sorting. That both devices have the same order
  // is checked above.
  expect(onPhone?.slice(-2).sort()).toEqual(["Laptop", "Phone"]);
  expect(server.sent).toHaveLength(3);
});

test("a change that another device overwrites at the same time is restored", async () => {
  server.copy = arranged();
  const phone = await arrive();
  createLayoutOperations(phone).renameFolder("folder-practice", "Phone");
  server.whenSent = () => {
    server.whenSent = () => {};
    const laptop = changeFolder(arranged(), 0, "folder-travel", { name: "Laptop" });
    // The phone's request was stored and is answered normally, yet its rename is gone, because
    // this layout was made from the one before. The phone has to find that out by reading again,
    // and then send a second, merged layout.
    server.copy = { ...laptop, lastModified: Date.now() + 100 };
  };
  await pass(60_000);
  for (const name of ["Phone", "Laptop"]) expect(JSON.stringify(server.copy)).toContain(`"${name}"`);
  expect(server.sent).toHaveLength(2);
});

test.each(["a restart", "another edit"])(
  "a change that another device overwrites without having read it is restored after %s",
  async (next) => {
    server.copy = arranged();
    const phone = await arrive();
    const laptop = changeFolder(arranged(), 0, "folder-travel", { name: "Laptop" });
    const lastModified = Date.now();
    await pass(1000);
    createLayoutOperations(phone).renameFolder("folder-practice", "Phone");
    await pass(5000);
    // The laptop's date was taken a second before the phone's edit. A server copy older than what
    // the phone has sent means that the laptop hadn't read it, so the rename is restored rather
    // than taken as undone.
    server.copy = { ...laptop, lastModified };
    if (next === "another edit") createLayoutOperations(phone).setGridColumns(3);
    else {
      leave(phone);
      await arrive();
    }
    await pass(5000);
    for (const name of ["Phone", "Laptop"]) expect(JSON.stringify(server.copy)).toContain(`"${name}"`);
    await pass(300_000);
    expect(server.sent).toHaveLength(2); // no further requests
  },
);

test("a change that another device has reverted later isn't restored", async () => {
  server.copy = arranged();
  const phone = await arrive();
  createLayoutOperations(phone).renameFolder("folder-travel", "Phone");
  await pass(5000);
  leave(phone);
  await pass(60_000);
  // Unlike in the tests above, this layout is dated about a minute after the phone's change was
  // sent, so the old name counts as a choice.
  server.copy = { ...arranged(), lastModified: Date.now() };
  expect(shown(await arrive())).toBe("travel");
  await pass(60_000);
  expect(server.sent).toHaveLength(1);
});

test("the name of a new folder survives a crossing request and a restart", async () => {
  server.copy = arranged();
  const phone = await arrive();
  const { createNewFolder, moveItemToFolder, removeItemFromFolder, renameFolder } =
    createLayoutOperations(phone);
  // New folders get generated ids, so an id is read from the end of the page, where moved-out
  // tiles and new folders land.
  const lastId = () => phone.get().layout.pages[0]?.items.at(-1)?.id ?? "";
  removeItemFromFolder("folder-services", "item-dating");
  const tile = lastId();
  createNewFolder("One");
  const id = lastId();
  moveItemToFolder(tile, id);
  await pass(5000);
  const laptop = server.copy;
  renameFolder(id, "Two");
  await pass(5000);
  leave(phone);
  // This copy still says "One". After the restart, "Two" exists only in the phone's store and has
  // to be restored from there.
  server.copy = { ...laptop, lastModified: laptop.lastModified + 1 }; // the laptop had read the first name
  await arrive();
  await pass(5000);
  expect(JSON.stringify(server.copy)).toContain('"Two"');
});

test("a name that was changed again after its request was lost isn't reverted by another device", async () => {
  server.copy = arranged();
  const phone = await arrive();
  const lost = new Error("Offline");
  // The rejections take the place of the simulated put for two calls, so the server stores neither
  // request.
  jest.mocked(apiClient.put).mockRejectedValueOnce(lost).mockRejectedValueOnce(lost);
  for (const name of ["One", "Two"]) {
    createLayoutOperations(phone).renameFolder("folder-travel", name);
    await pass(5000);
  }
  const laptop = changeFolder(arranged(), 0, "folder-practice", { name: "Laptop" });
  // The laptop's layout still has the travel folder's first name. Only the phone changed that
  // name, so its last choice wins, and the laptop's rename of the other folder stays beside it.
  server.copy = { ...laptop, lastModified: Date.now() };
  await pass(60_000);
  for (const name of ["Two", "Laptop"]) expect(JSON.stringify(server.copy)).toContain(`"${name}"`);
});

test("after an edit with a clock that is an hour fast, later ones of both devices count", async () => {
  server.copy = arranged();
  const phone = await arrive();
  const laptop = new LayoutHolder(vera);
  await laptop.build(member);
  const rename = (holder: LayoutHolder, id: string, name: string) =>
    createLayoutOperations(holder).renameFolder(id, name);
  const read = async () => {
    // The phone syncs, then the laptop, then the phone again to receive what the laptop may have
    // sent. `sync` doesn't wait the usual seconds, so one second per turn is enough.
    for (const holder of [phone, laptop, phone]) {
      holder.sync();
      await pass(1000);
    }
    return JSON.stringify([server.copy, phone.get().layout, laptop.get().layout]);
  };
  jest.setSystemTime(Date.now() + 3_600_000);
  rename(phone, "folder-travel", "Fast");
  // The clock is right again, but the phone's edit was made an hour ahead. With a plain current
  // date the laptop's next edit would look older, which is why `edit` takes its date from
  // `findNextDate` and passes it the current layout.
  jest.setSystemTime(Date.now() - 3_600_000);
  expect((await read()).match(/"Fast"/g)).toHaveLength(3);
  rename(laptop, "folder-travel", "Путешествия");
  expect(await read()).not.toContain("Fast");

  // Both at the same time
  jest.spyOn(Math, "random").mockReturnValueOnce(0.2).mockReturnValueOnce(0.8);
  // Neither device has seen the other's rename. The two random values are fixed and differ, so the
  // result doesn't depend on chance.
  rename(phone, "folder-practice", "Phone");
  rename(laptop, "folder-content", "Laptop");
  const all = await read();
  for (const name of [/"Phone"/g, /"Laptop"/g]) expect(all.match(name)).toHaveLength(3);
});

test("closing the app doesn't overwrite what another device has changed while this one was offline", async () => {
  server.copy = arranged();
  const phone = await arrive();
  createLayoutOperations(phone).renameFolder("folder-practice", "Phone");
  await pass(100);
  server.isDown = true;
  await pass(3_600_000);
  const laptop = changeFolder(arranged(), 0, "folder-travel", { name: "Laptop" });
  Object.assign(server, { isDown: false, copy: { ...laptop, lastModified: Date.now() } });
  // What the phone knows of the server is an hour old by now, so the closing app mustn't put its
  // whole layout over the laptop's.
  phone.sendNow();
  await pass(0);
  expect(JSON.stringify(server.copy)).toContain('"Laptop"');
});

test("after an edit that was sent as the app closed, a later change on another device counts", async () => {
  server.copy = arranged();
  const phone = await arrive();
  createLayoutOperations(phone).renameFolder("folder-travel", "Phone");
  createLayoutOperations(phone).renameFolder("folder-practice", "Phone 2");
  await pass(100);
  phone.sendNow();
  // The holder leaves before the response can be handled. The next start must still accept the
  // laptop's later name instead of restoring "Phone".
  leave(phone);
  await pass(3_600_000);
  const laptop = changeFolder(server.copy, 0, "folder-travel", { name: "Laptop" });
  server.copy = { ...laptop, lastModified: Date.now() };
  await arrive();
  await pass(60_000);
  for (const name of ["Laptop", "Phone 2"]) expect(JSON.stringify(server.copy)).toContain(`"${name}"`);
});

test("a late response with an older layout doesn't revert another device's change", async () => {
  server.copy = arranged();
  const phone = await arrive();
  createLayoutOperations(phone).renameFolder("folder-practice", "Phone");
  const answer = holdAnswers();
  phone.sync();
  await pass(0);
  // Later requests are answered at once, while the first stays held with the layout from before
  // the laptop's change.
  line = Promise.resolve();
  server.copy = { ...changeFolder(arranged(), 0, "folder-travel", { name: "Laptop" }), lastModified: 900 };
  phone.sync();
  await pass(0);
  await answer();
  for (const name of ["Phone", "Laptop"]) expect(JSON.stringify(server.copy)).toContain(`"${name}"`);
});

test("a change that is sent and then reverted stays reverted", async () => {
  server.copy = arranged();
  const phone = await arrive();
  const { renameFolder } = createLayoutOperations(phone);
  const readName = () =>
    phone
      .get()
      .layout.pages[0]?.items.flatMap((item) =>
        item.id === "folder-practice" && "name" in item ? item.name : [],
      )[0];
  const first = readName() ?? "";
  renameFolder("folder-practice", "Phone");
  await pass(5000);
  // The phone's own earlier request had another name. It mustn't be mistaken for a lost change and
  // restored.
  renameFolder("folder-practice", first);
  await pass(5000);
  expect(readName()).toBe(first);
});

test("the dock is reset at the next start, and stays so", async () => {
  server.copy = arranged();
  const phone = await arrive();
  const dock = phone.get().layout.quickAccess;
  phone.edit((layout) => moveItemToQuickAccess(layout, 0, "qa-calls", 0));
  expect(phone.get().layout.quickAccess).not.toEqual(dock);
  await pass(5000);
  leave(phone);
  let again = await arrive();
  const expectDock = () => expect(again.get().layout.quickAccess).toEqual(dock);
  expectDock();
  await pass(5000);
  expectDock();
  await pass(60_000);
  server.isDown = true;
  // This rename stays unsent across the restart. When it is finally sent, the layout that goes
  // with it must have the reset dock, not the moved one.
  createLayoutOperations(again).renameFolder("folder-travel", "Trips");
  await pass(5000);
  expectDock();
  leave(again);
  again = await arrive();
  server.isDown = false;
  await pass(5000);
  expectDock();
  expect(server.copy.quickAccess).toEqual(dock);
});

test("the same if the answer to that change was lost, and the app starts offline", async () => {
  server.copy = arranged();
  const phone = await arrive();
  const dock = phone.get().layout.quickAccess;
  server.whenSent = () => {
    server.isDown = true;
    // By now the server has stored the moved dock, but the phone sees a failed request and can't
    // tell which dock the server has.
    throw new Error("Offline");
  };
  phone.edit((layout) => moveItemToQuickAccess(layout, 0, "qa-calls", 0));
  await pass(5000);
  leave(phone);
  const again = await arrive();
  Object.assign(server, { isDown: false, whenSent: () => {} });
  await pass(60_000);
  expect(again.get().layout.quickAccess).toEqual(dock);
});

test("resetting the dock isn't an edit: another device may change it", async () => {
  server.copy = arranged();
  const phone = await arrive();
  phone.edit((layout) => moveItemToQuickAccess(layout, 0, "qa-calls", 0));
  await pass(5000);
  leave(phone);
  const again = await arrive();
  const laptop = moveItemToQuickAccess(server.copy, 0, "qa-services", 0);
  server.copy = { ...laptop, lastModified: Date.now() + 100 };
  again.sync();
  await pass(5000);
  expect(again.get().layout.quickAccess).toEqual(laptop.quickAccess);
  // The one request is the phone's own move of the dock. The reset at the start keeps the layout's
  // date, so it is neither sent nor treated as newer than the laptop's dock.
  expect(server.sent).toHaveLength(1);
});

test("offline changes survive a restart, and are merged with those of another device", async () => {
  await keepOnDevice(arranged());
  server.copy = arranged();
  const phone = await arrive();
  server.isDown = true;
  createLayoutOperations(phone).renameFolder("folder-practice", "Phone");
  await pass(10_000);
  leave(phone);
  const laptop = changeFolder(arranged(), 0, "folder-travel", { name: "Laptop" });
  Object.assign(server, { isDown: false, copy: { ...laptop, lastModified: 900 } });

  const again = await arrive();
  await pass(5000);
  const names = again.get().layout.pages[0]?.items.map((item) => item.type === "folder" && item.name);
  expect(names).toEqual(expect.arrayContaining(["Phone", "Laptop"]));
  expect(server.sent).toMatchObject([{ pages: again.get().layout.pages }]);
});

test("a start sends nothing and keeps the timestamp, and the last edit is sent when the app closes", async () => {
  server.copy = arranged();
  const holder = await arrive();
  await pass(10_000);
  expect(server.sent).toEqual([]);
  // A build may rearrange the layout but keeps its date, here 500. Otherwise merely opening the
  // app would make this device look newer than the others.
  expect(await readDevice()).toMatchObject({ lastModified: arranged().lastModified });
  moveToFront(holder, 3);
  await pass(100);
  holder.sendNow();
  await pass(0);
  expect(server.sent).toMatchObject([{ pages: holder.get().layout.pages }]);
});

test("an invalid layout on the server is ignored", async () => {
  // `widgets` is a string here, which makes the layout invalid. Loading still has to finish, and
  // the next edit has to reach the server in its place.
  server.copy = { ...arranged(), widgetCanvas: { widgets: "none" } } as never;
  const holder = await arrive();
  expect(holder.get().isLoading).toBe(false);
  moveToFront(holder, 3);
  await pass(5000);
  expect(server.sent).toMatchObject([{ pages: holder.get().layout.pages }]);
});

test("a copy that couldn't be compared with the server's doesn't count as newer", async () => {
  await keepOnDevice({ ...createDefaultLayout(), lastModified: 400 });
  server.isDown = true;
  const holder = await arrive();
  await pass(10_000);
  leave(holder);
  expect(await readDevice()).toMatchObject({ lastModified: 400 });

  Object.assign(server, { isDown: false, copy: arranged() });
  // The server's 500 beats the device's 400. Had the offline start given the copy a new date, the
  // default layout could have won.
  expect(shown(await arrive())).toBe("travel");
  expect(server.sent).toEqual([]);
});

test("an offline edit is merged into the server's layout if this device had no copy", async () => {
  Object.assign(server, { isDown: true, copy: arranged() });
  const holder = await arrive();
  moveToFront(holder, 3);
  server.isDown = false;
  const edited = shown(holder);
  await pass(5000);
  expect(server.sent).toHaveLength(1);
  expect(shown(holder)).toBe(edited);
  // Only the moved item is the user's edit, so it goes to the front and the server's first folder
  // follows it.
  expect(holder.get().layout.pages[0]?.items[1]?.id).toBe("folder-travel");
});

test("an unsent layout without a merge base, as saved by earlier versions, wins if it is newer", async () => {
  await keepOnDevice({ ...createDefaultLayout(), lastModified: 600 });
  server.copy = arranged();
  // Without a base the dates decide: 600 on the device against 500 on the server keeps the default
  // layout, which starts with "communication".
  expect(shown(await arrive())).toBe("communication");
  await pass(300_000);
  expect(server.sent).toHaveLength(1);
});

test("a new phone that first started offline takes the server's layout", async () => {
  Object.assign(server, { isDown: true, copy: arranged() });
  // The default layout shown offline contains no edit by the user, so it mustn't win against the
  // server's at the next start.
  leave(await arrive());
  server.isDown = false;
  expect(shown(await arrive())).toBe("travel");
  await pass(300_000);
  expect(server.sent).toEqual([]);
});

test("a change made while the server can't be reached is sent later", async () => {
  await keepOnDevice(arranged());
  server.isDown = true;
  const answer = holdAnswers();
  const holder = await arrive();
  moveToFront(holder, 3);
  await answer();
  await pass(10_000);
  server.isDown = false;
  await pass(60_000);
  expect(server.sent).toMatchObject([{ pages: holder.get().layout.pages }]);
});

test("a late response doesn't overwrite changes made after the next sign-in", async () => {
  const first = await arrive();
  moveToFront(first, 1);
  let answer = async () => {};
  server.whenSent = () => {
    // Replaces `line` before the put begins to wait, so it is this request's response that is
    // held.
    answer = holdAnswers();
  };
  await pass(5000);
  leave(first);
  line = Promise.resolve();
  const second = await arrive();
  moveToFront(second, 3);
  await answer();
  // Both holders write under the same key. If the first one handled its late response by saving,
  // the second one's edit would be lost.
  expect(await readDevice()).toEqual(JSON.parse(JSON.stringify(second.get().layout)));
});

test("a user's last change is kept for the next sign-in, and isn't shown to another user", async () => {
  const first = await arrive();
  moveToFront(first, 3);
  const edited = shown(first);
  leave(first);
  const second = await arrive(arjun);
  await pass(10_000);
  expect(server.sent).toHaveLength(1);
  expect(shown(second)).not.toBe(edited);
  leave(second);

  server.sent = [];
  // The edit comes back from the device's store, where each user has a separate key.
  expect(shown(await arrive())).toBe(edited);
  await pass(5000);
  expect(describePages(server.sent.at(-1) as PortalLayout)[0]).toContain(edited);
});

test("responses after the sign-out are dropped", async () => {
  const answer = holdAnswers();
  const holder = await arrive();
  leave(holder);
  await answer();
  await pass(5000);
  // Leaving clears the holder's user, so the build ends before it would put a role into the
  // session.
  expect(getSession().roleDescriptor).toBeUndefined();
  expect(server.sent).toEqual([]);
});

test("a change during a build is kept, and only the latest build counts", async () => {
  await keepOnDevice(arranged());
  const answerFirst = holdAnswers();
  const holder = await arrive();
  // Each build waits on a promise of its own, which lets the second be answered before the first.
  const answerSecond = holdAnswers();
  void holder.build({ role: "devotee" });
  // Lets the second build note the layout it starts from. Only edits made after that count as the
  // user's work and keep the build from rearranging the layout.
  await pass(100);
  holder.edit((layout) => moveItemToQuickAccess(layout, 0, "qa-calls", -1));
  holder.edit((layout) => deleteGridItem(layout, 0, "folder-travel"));
  holder.edit((layout) => addFolder(layout, 0, "Mine", "#3B82F6"));
  const edited = describePages(holder.get().layout);
  await answerSecond();
  // The older build is answered last. It is no longer the newest, so its role and layout are
  // dropped.
  await answerFirst();
  expect(describePages(holder.get().layout)).toEqual(edited);
  expect(getSession().roleDescriptor?.role).toBe("devotee");
});

test("the current page always exists", async () => {
  const [page] = createDefaultLayout().pages;
  await keepOnDevice({ ...arranged(), pages: [page, page, page] as PortalLayout["pages"] });
  server.copy = { ...arranged(), lastModified: 900 };
  const answer = holdAnswers();
  const holder = await arrive();
  holder.change({ currentPage: 2 });
  expect(holder.get().currentPage).toBe(2);
  // The server's layout is newer, 900 against 500, and has fewer pages. `change` limits the page
  // to the last index, here min(2, 0) = 0.
  await answer();
  expect(holder.get().currentPage).toBe(0);
});
