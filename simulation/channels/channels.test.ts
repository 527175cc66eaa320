import { type Caller, caller } from "../world/caller";
import { days } from "../world/days";
import { advance, hour, minute, story } from "../world/story";
import { weeks } from "./day";
import { block, day, inDays, inHours, offerTrip, trip } from "./running";

/** Anna's channel, in which Boris may write and which Clara follows. */
async function openChannel() {
  const [anna, boris, clara] = [await caller("Anna"), await caller("Boris"), await caller("Clara")];
  const channel = `/channels/${(await anna.post("/channels", { title: "Temple", isPublic: true })).body.ID}`;
  await anna.post(`${channel}/members`, { userId: boris.ID, role: "editor" });
  await clara.post(`${channel}/follow`);
  await anna.patch(channel, { isPublic: false });
  const write = async (author: Caller, content: string) => {
    const post = { type: "text", content, ctaType: "none", deliverPersonally: true };
    return `${channel}/posts/${(await author.post(`${channel}/posts`, post)).body.ID}`;
  };
  return { anna, boris, clara, channel, write };
}

/** Anna's trip, which Boris has asked to join. */
async function openTrip() {
  const [anna, boris] = [await caller("Anna"), await caller("Boris")];
  const page = await offerTrip(anna);
  await boris.post(`${page}/join`, { message: "May I come?" });
  return { anna, boris, page };
}

story("usual: a post reaches those who follow the channel", async () => {
  const { boris, clara, write } = await openChannel();
  await boris.post(`${await write(boris, "hello")}/publish`);
  await advance(1000);
  expect(clara.heard.join()).toContain("hello");
});

story("askedAndBlocked: he has asked to join her trip, and is blocked; the trip's dates change", async () => {
  const { anna, boris, page } = await openTrip();
  await block(anna, boris);
  const before = boris.heard;
  await anna.put(page, { ...trip, startDate: inDays(7), endDate: inDays(11) });
  await advance(1000);
  expect(boris.heard).toEqual(before);
  expect((await boris.get(page)).status).toBe(404);
});

story("rejectedAndBlocked: the same after she has rejected him", async () => {
  const { anna, boris, page } = await openTrip();
  const [{ id }] = (await anna.get(`${page}/participants/pending`)).body;
  await anna.post(`${page}/participants/${id}/reject`);
  await block(anna, boris);
  expect((await boris.get(page)).status).toBe(404);
});

story("liveAndBlock: Clara is blocked, and Boris removed, while a broadcast runs", async () => {
  const { anna, boris, clara, channel } = await openChannel();
  const live = `${channel}/live/${(await anna.post(`${channel}/live`, { title: "Lecture" })).body.id}`;
  await anna.post(`${live}/start`);
  const { roomId } = (await clara.post(`${live}/join`)).body;
  await boris.post(`${live}/join`);
  await block(anna, clara);
  await anna.remove(`${channel}/members/${boris.ID}`);
  await anna.post("/messages", { roomId, type: "text", content: "My address is ..." });
  for (const { get } of [clara, boris])
    expect(JSON.stringify((await get(`/messages/history?roomId=${roomId}`)).body)).not.toContain(
      "My address",
    );
  expect((await boris.post("/messages", { roomId, type: "text", content: "Hm" })).status).toBe(403);
});

story("removedEditor: an editor plans a post, and is removed", async () => {
  const { anna, boris, clara, channel, write } = await openChannel();
  await boris.post(`${await write(boris, "Anna is a thief")}/schedule`, { scheduledAt: inHours(3) });
  await anna.remove(`${channel}/members/${boris.ID}`);
  await advance(4 * hour);
  expect(clara.heard.join()).not.toContain("thief");
});

story("leftEditor: an editor plans a farewell, and deletes the account", async () => {
  const { boris, clara, write } = await openChannel();
  await boris.post(`${await write(boris, "I, Boris, say goodbye")}/schedule`, { scheduledAt: inHours(3) });
  await boris.remove("/account");
  await advance(4 * hour);
  expect(clara.heard.join()).not.toContain("goodbye"); // it would arrive as a message from Anna
});

story("blockedEditor: Clara has blocked an editor of a channel that she follows", async () => {
  const { boris, clara, channel, write } = await openChannel();
  await block(clara, boris);
  for (const content of ["I know where you live", ""])
    await boris.post(`${await write(boris, content)}/publish`);
  await advance(minute);
  expect(clara.heard).toEqual([]);
  const { id } = (await boris.post(`${channel}/live`, { title: "I know where you live" })).body;
  await boris.post(`${channel}/live/${id}/start`);
  expect(clara.heard).toEqual(["Temple: Temple has begun"]);
});

story("farewell: Boris has asked to join Anna's trip; she deletes her account", async () => {
  const { anna, boris, page } = await openTrip();
  await anna.remove("/account");
  await advance(1000);
  expect(boris.heard).toHaveLength(1);
  expect((await boris.get(page)).status).toBe(200); // the notification leads there
});

story("askAgain: a friendship ends, and is requested again two days later", async () => {
  const [anna, boris] = [await caller("Anna"), await caller("Boris")];
  const ask = async () => (await anna.post("/friends/request", { receiverId: boris.ID })).body.id;
  await boris.post("/friends/request/accept", { requestId: await ask() });
  await boris.post("/friends/remove", { friendId: anna.ID });
  await advance(2 * day);
  const before = boris.heard.length;
  await ask();
  expect(boris.heard).toHaveLength(before + 1);
});

days(weeks, [1, 2, 3]);
