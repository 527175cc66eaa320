import { type Caller, caller } from "../world/caller";
import { days } from "../world/days";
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

story("again: a member is removed by mistake, and invited again", async () => {
  const [anna, boris] = [await person("Anna"), await person("Boris")];
  befriend(anna, boris); // only friends can be invited
  const phone = boris.phone();
  await advance(3000);
  const people = { owner: anna.id, members: [boris.id] };
  const roomId = server.core.rooms.create({ ...people, name: "Circle" }).ID;
  const say = (content: string) => callAs(anna.id, "POST", "/messages", { roomId, content, type: "text" });
  const ask = (action: string) => callAs(anna.id, "POST", `/rooms/${action}`, { roomId, userId: boris.id });
  await phone.open("RoomChat", { roomId, roomName: "Circle" });
  await advance(2000);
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

describe("rooms", () => days(rooms, [1]));
describe("the quiz", () => days(quiz, [1]));
