import { send } from "../chats/talking";
import { changeOwner } from "../sessions/signing";
import type { Area, Pick } from "../world/days";
import type { Phone } from "../world/phone";
import { server } from "../world/server";
import { advance, hour, minute, person, t } from "../world/story";
import { rest, visit } from "../world/visits";

interface Question {
  text: string;
  owner: number;
  phone: Phone;
  app: Phone["app"];
  /** Whether it was deleted with its conversation. */
  isDeleted: boolean;
  /** Whether nobody has cancelled the request. */
  isAwaited: boolean;
}

/** Two people and two phones, on which either may sign in. */
async function begin() {
  const people = [await person("Anna"), await person("Boris")];
  const phones = people.map((owner, place) => owner.phone(`phone ${place + 1}`));
  await advance(3000);
  return { phones, people, asked: [] as Question[], count: 0 };
}
type Day = Awaited<ReturnType<typeof begin>>;

interface Chat {
  id: string;
  messages: { text: string; sender: string }[];
}

/** An account's conversations with the assistant, as stored on a phone. */
const chatsOf = ({ store }: Phone, owner?: number): Chat[] =>
  [...store].flatMap(([key, value]) => (key.startsWith(`chat_history:${owner}:`) ? JSON.parse(value) : []));
const questionsIn = (chats: Chat[]) =>
  chats.flatMap(({ messages }) => messages.filter(({ sender }) => sender === "user").map(({ text }) => text));

async function openDrawer(phone: Phone, pick: Pick) {
  await visit(phone, pick, "Chat");
  await phone.tap(t("common.menu"));
  await advance(pick([50, 700]));
}

export const assistant: Area<Day> = {
  begin,
  actions: {
    asks: [
      25,
      async (day, phone, pick) => {
        const { owner, app } = phone;
        const isOpen = phone.text.includes(t("chat.aiAssistant")) && pick([true, true, false]);
        if (!isOpen) await visit(phone, pick, "Chat");
        if (!owner || !phone.buttons.includes(t("contacts.sendMessage"))) return;
        const text = `${pick(["What is Ekadashi?", "Japa"])} ${day.count++}.`;
        await send(phone, text);
        const isTaken = !phone.values.includes(text); // unless an earlier question is still being answered
        if (isTaken) day.asked.push({ text, owner, phone, app, isDeleted: false, isAwaited: true });
      },
    ],
    "writes to a person, or asks within that conversation": [
      8,
      async (day, phone, pick) => {
        await visit(phone, pick, "Chat", { userId: day.people.find(({ id }) => id !== phone.owner)?.id });
        if (!phone.hasField(t("chat.placeholder"))) return;
        await phone.write(t("chat.placeholder"), `${pick(["/Secret", "Hello"])}${day.count++}.`);
        await advance(pick([0, 50, 2000]));
        await phone.tap(t("contacts.sendMessage"));
      },
    ],
    "answers are late or get lost": [
      3,
      (_, phone, pick) => {
        const requests = pick([/completions/, /query-hybrid/]);
        const stop = pick([true, false]) ? phone.loseAnswers(requests) : phone.holdAnswers(requests, 15_000);
        setTimeout(stop, minute);
      },
    ],
    "begins a new conversation": [
      6,
      async (_, phone, pick) => {
        await openDrawer(phone, pick);
        await phone.tap(t("chat.newChatBtn"));
      },
    ],
    "opens an earlier conversation": [
      8,
      async (_, phone, pick) => {
        await openDrawer(phone, pick);
        const names = phone.buttons.filter((name) => phone.shows(`${t("common.delete")}: ${name}`));
        if (names.length > 0) await phone.press(pick(names));
      },
    ],
    "deletes a conversation": [
      3,
      async ({ asked }, phone, pick) => {
        await openDrawer(phone, pick);
        await advance(2000); // until everything is stored
        const before = questionsIn(chatsOf(phone, phone.owner));
        if (await phone.tap(`${t("common.delete")}: `, pick)) await phone.tap(t("common.delete"));
        await advance(2000);
        const left = questionsIn(chatsOf(phone, phone.owner));
        for (const one of asked)
          one.isDeleted ||= one.phone === phone && before.includes(one.text) && !left.includes(one.text);
      },
    ],
    "cancels the request": [
      4,
      async ({ asked }, phone) => {
        if (await phone.tap(t("chat.stopRequest")))
          for (const one of asked) if (one.phone === phone) one.isAwaited = false;
      },
    ],
    "goes elsewhere": [6, (_, phone, pick) => visit(phone, pick, pick(["Portal", "ChatInbox"]))],
    "somebody else signs in": [
      3,
      async ({ asked, people }, phone, pick) => {
        await changeOwner(phone, people, pick);
        for (const one of asked) if (one.phone === phone) one.isAwaited = false;
      },
    ],
    "time passes": [4, ({ phones }, _, pick) => rest(phones, pick([minute, hour, 16 * hour]))],
  },
  rules: {
    "each question is kept once, in the history of the person who asked it": async (day) => {
      for (const phone of day.phones)
        for (const { id } of day.people) {
          const own = day.asked.filter((one) => one.phone === phone && one.owner === id && !one.isDeleted);
          const kept = questionsIn(chatsOf(phone, id));
          expect([phone.name, ...kept.sort()]).toEqual([phone.name, ...own.map(({ text }) => text).sort()]);
        }
    },
    "each question has its answer, or an error": async ({ asked }) => {
      for (const { text, owner, phone, app, isDeleted, isAwaited } of asked) {
        if (isDeleted || !isAwaited || phone.app !== app) continue;
        const { messages = [] } =
          chatsOf(phone, owner).find((chat) => questionsIn([chat]).includes(text)) ?? {};
        const next = messages[messages.findIndex((one) => one.text === text) + 1];
        expect([text, next?.sender]).toEqual([text, "bot"]);
      }
    },
    "a question within a conversation isn't sent to the person": async () => {
      const sent = server.core.db.all<{ content: string }>("SELECT content FROM messages");
      expect(sent.filter(({ content }) => content.includes("Secret"))).toEqual([]);
    },
    "a restart changes nothing": async ({ phones }) => {
      for (const phone of phones) {
        const before = chatsOf(phone, phone.owner);
        phone.close();
        phone.start();
        await advance(5000);
        expect(chatsOf(phone, phone.owner)).toEqual(before);
      }
    },
  },
};
