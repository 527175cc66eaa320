import { type Caller, caller } from "../world/caller";
import { days } from "../world/days";
import type { Phone } from "../world/phone";
import { callAs, server } from "../world/server";
import { advance, befriend, hour, minute, person, story, t } from "../world/story";
import { rooms } from "./day";
import { answer, joinDuel, matchOf, players } from "./playing";
import { quiz } from "./quizDay";

/** Two people play a duel for some seconds. Anna answers whenever her phone allows it, as Boris does. */
async function playDuel(seconds: number, clockAhead = 0) {
  const [anna, boris] = await players("Anna", "Boris");
  if (!anna || !boris) throw new Error("players() returned no phones");
  anna.clockAhead = clockAhead;
  for (const phone of [anna, boris]) await joinDuel(phone);
  for (const phone of [anna, boris]) await phone.press(t("portal.zevo.actions.ready"));
  for (let second = 0; second < seconds; second++) {
    for (const phone of [anna, boris]) await answer(phone);
    await advance(1000);
  }
  const rounds = matchOf(anna.userId)?.rounds ?? [];
  return { answered: rounds.filter(({ answers }) => answers[anna.userId]).length };
}

story("usual: two play a duel", async () => {
  expect((await playDuel(20)).answered).toBeGreaterThan(0);
});

story("clock: a duel with a phone whose clock is 30 s ahead", async () => {
  expect((await playDuel(20, 30_000)).answered).toBeGreaterThan(0);
});

const join = async ({ post }: Caller) =>
  (await post("/games/zevo/queue/join", { mode: "dharma_duel", location: "vrindavan" })).body.match;
const openGame = ({ get }: Caller) => get("/games/zevo/bootstrap?locale=en");

story("stale: she waited for a duel yesterday, and only looks at the game today", async () => {
  const [anna, boris] = [await caller("Anna"), await caller("Boris")];
  await join(anna);
  await advance(20 * hour);
  await join(boris);
  await openGame(anna);
  await advance(5000);
  await openGame(boris);
  await openGame(anna);
  await advance(minute / 2);
  expect(matchOf(boris.ID)?.players.map(({ id }) => id) ?? []).not.toContain(anna.ID);
});

story("thirds: two players who were away return while a third wants to play", async () => {
  const [anna, boris, clara] = [await caller("Anna"), await caller("Boris"), await caller("Clara")];
  for (const player of [anna, boris]) {
    await join(player);
    await advance(minute);
  }
  for (const player of [anna, boris]) await openGame(player);
  expect(await join(clara)).toBeNull(); // it is the match of the other two
});

/** Anna's room, of which her friend Boris is a member. */
async function openCircle() {
  const [anna, boris] = [await person("Anna"), await person("Boris")];
  befriend(anna, boris); // only friends can be invited
  const people = { owner: anna.id, members: [boris.id] };
  const roomId = server.core.rooms.create({ ...people, name: "Circle" }).ID;
  const ask = (action: string) => callAs(anna.id, "POST", `/rooms/${action}`, { roomId, userId: boris.id });
  const enter = async (phone: Phone) => {
    await advance(3000);
    await phone.open("RoomChat", { roomId, roomName: "Circle" });
    await advance(2000);
  };
  return { anna, boris, roomId, ask, enter };
}

story("again: a member is removed by mistake, and invited again", async () => {
  const { anna, boris, roomId, ask, enter } = await openCircle();
  const phone = boris.phone();
  const say = (content: string) => callAs(anna.id, "POST", "/messages", { roomId, content, type: "text" });
  await enter(phone);
  await say("one");
  await advance(1000);
  await ask("remove");
  await advance(minute);
  await say("two");
  await advance(5000);
  await ask("invite");
  await advance(minute);
  await say("three");
  await advance(10 * minute);
  for (const text of ["one", "two", "three"]) expect(phone.text).toContain(text);
});

story(
  "closedDoor: the room of a removed member shows neither its card nor a request for donations",
  async () => {
    const { boris, ask, enter } = await openCircle();
    const phone = boris.phone();
    await enter(phone);
    const countNames = () => phone.text.match(/Circle/g)?.length;
    expect([countNames(), phone.text.includes(t("chat.roomsSupportTitle"))]).toEqual([2, true]);
    await ask("remove");
    await advance(minute);
    expect([countNames(), phone.text.includes(t("chat.roomsSupportTitle"))]).toEqual([1, false]);
  },
);

story("guestList: a member is removed on another device while the list of members is open", async () => {
  const { anna, ask, enter } = await openCircle();
  const phone = anna.phone();
  await enter(phone);
  await phone.press(t("chat.inviteFriends"));
  await advance(2000);
  expect(phone.shows(`${t("common.remove")}: Boris`)).toBe(true);
  await ask("remove");
  await advance(minute);
  expect(phone.shows(`${t("chat.invite")}: Boris`)).toBe(true);
});

describe("rooms", () => days(rooms, [1]));
describe("the quiz", () => days(quiz, [1]));
