import type { TestInstance } from "test-renderer";
import { messagesOn, send } from "../chats/talking";
import type { Action, Area } from "../world/days";
import type { Phone } from "../world/phone";
import { callAs, server } from "../world/server";
import { advance, befriend, minute, person, t } from "../world/story";

/** Anna's room with Boris and Clara. She removes them, and invites them again. */
async function begin() {
  const [anna, boris, clara] = [await person("Anna"), await person("Boris"), await person("Clara")];
  for (const friend of [boris, clara]) befriend(anna, friend); // only friends can be invited
  const members = [boris.id, clara.id];
  const roomId = server.core.rooms.create({ owner: anna.id, members, name: "Circle" }).ID;
  const phones = [anna.phone(), anna.phone("Anna's tablet"), boris.phone(), clara.phone()];
  await advance(3000);
  const askAsOwner = (what: "remove" | "invite", userId: number) =>
    callAs(anna.id, "POST", `/rooms/${what}`, { roomId, userId });
  return { phones, roomId, members, askAsOwner, words: [] as string[] };
}
type Day = Awaited<ReturnType<typeof begin>>;

const enter = ({ roomId }: Day, phone: Phone) => phone.open("RoomChat", { roomId, roomName: "Circle" });
const isComposer = ({ type, props }: TestInstance) =>
  type === "TextInput" && props.placeholder === t("chat.placeholder");

const write: Action<Day> = async (day, phone, pick) => {
  phone.toForeground();
  await enter(day, phone);
  await advance(pick([20, 400, 3000]));
  const composer = phone.find(isComposer);
  if (!composer || !phone.shows(t("contacts.sendMessage"))) return; // the user was removed
  const word = `word${day.words.length}.`;
  day.words.push(word);
  await send(phone, `${composer.props.value} ${word}`.trim());
};

export const rooms: Area<Day> = {
  begin,
  actions: {
    "opens the room": [8, enter],
    "opens the portal": [3, (_, phone) => phone.open("Portal")],
    writes: [25, write],
    "Anna removes a member": [3, ({ members, askAsOwner }, _, pick) => askAsOwner("remove", pick(members))],
    "Anna invites a person": [6, ({ members, askAsOwner }, _, pick) => askAsOwner("invite", pick(members))],
  },
  rules: {
    "members see all messages, also those from before they returned": async (day) => {
      for (const userId of day.members) await day.askAsOwner("invite", userId);
      await advance(minute);
      for (const phone of day.phones) await enter(day, phone);
      await advance(5000);
      const rows = server.core.db.all<{ id: number }>(
        "SELECT id FROM room_messages WHERE room = ?",
        day.roomId,
      );
      const ids = rows.map(({ id }) => id).slice(-10);
      for (const phone of day.phones) {
        const shown = messagesOn(phone).map(({ id }) => Number(id));
        expect([phone.name, ...shown.filter((id) => ids.includes(id))]).toEqual([phone.name, ...ids]);
      }
    },
    "each message is stored once, or waits on its device": async ({ words, phones }) => {
      const said = server.core.db.all<{ content: string }>("SELECT content FROM room_messages");
      const countOf = (word: string) =>
        said.filter(({ content }) => content.includes(word)).length ||
        Number(phones.some(({ store }) => [...store.values()].some((value) => value.includes(word))));
      expect(words.map((word) => [word, countOf(word)])).toEqual(words.map((word) => [word, 1]));
    },
  },
};
