import type { Area, Pick } from "../world/days";
import type { Phone } from "../world/phone";
import { server } from "../world/server";
import { advance, befriend, person, t } from "../world/story";
import { messagesOn, send, sendFile, stored, takeBack } from "./talking";

interface Written {
  text: string;
  phone: Phone;
  isTakenBack: boolean;
  /** Sent before the earlier messages had loaded. If its response is lost, it isn't recognised on the server. */
  isEarly: boolean;
}

/** Three friends with four devices. `written` lists what they write, each time a different word. */
async function begin() {
  const [anna, boris, clara] = [await person("Anna"), await person("Boris"), await person("Clara")];
  befriend(anna, boris);
  befriend(anna, clara);
  befriend(boris, clara);
  const phones = [anna.phone(), anna.phone("Anna's tablet"), boris.phone(), clara.phone()];
  await advance(3000);
  return { phones, people: [anna.id, boris.id, clara.id], written: [] as Written[] };
}
type Day = Awaited<ReturnType<typeof begin>>;

const othersOf = ({ people }: Day, { userId }: Phone) => people.filter((id) => id !== userId);
const draftOn = (phone: Phone): string => phone.find(({ type }) => type === "TextInput")?.props.value ?? "";
const canWrite = (phone: Phone) => phone.shows(t("chat.menuTitle"));
const isLoaded = (phone: Phone) =>
  phone.text.includes(t("chat.firstWords")) || messagesOn(phone).some(({ id }) => Number(id));

/** Opens a conversation, unless one is open. */
async function enterTalk(day: Day, phone: Phone, pick: Pick) {
  phone.toForeground();
  if (canWrite(phone)) return;
  await phone.open("Chat", { userId: pick(othersOf(day, phone)) });
  await advance(pick([20, 400]));
}

/** Sends a new word or file, together with any text in the composer. */
async function write(day: Day, phone: Phone, pick: Pick, how: (text: string) => Promise<void>) {
  await enterTalk(day, phone, pick);
  if (!canWrite(phone)) return;
  const text = `word${day.written.length}.`;
  day.written.push({ text, phone, isTakenBack: false, isEarly: !isLoaded(phone) });
  await how(text);
}

export const chats: Area<Day> = {
  begin,
  actions: {
    "opens a conversation": [
      12,
      (day, phone, pick) => phone.open("Chat", { userId: pick(othersOf(day, phone)) }),
    ],
    "opens the inbox": [3, (_, phone) => phone.open("ChatInbox")],
    "goes to the portal": [3, (_, phone) => phone.open("Portal")],
    writes: [
      25,
      (day, phone, pick) =>
        write(day, phone, pick, (text) => send(phone, `${draftOn(phone)} ${text}`.trim())),
    ],
    "sends a file": [5, (day, phone, pick) => write(day, phone, pick, (name) => sendFile(phone, name))],
    "deletes a message": [
      6,
      async ({ written }, phone, pick) => {
        const isInSight = ({ text }: { text: string }) => phone.shows(`${t("chat.inbox.you")}: ${text}`);
        const own = messagesOn(phone).filter(
          (one) => one.sender === "user" && one.type === "text" && isInSight(one),
        );
        const message = own.length > 0 && pick([...own, ...own.slice(-1)]);
        if (!message) return;
        await takeBack(phone, message.text);
        for (const one of written) one.isTakenBack ||= message.text.includes(one.text);
      },
    ],
  },
  rules: {
    "every phone shows what the server has": async (day) => {
      for (const place of [0, 1]) {
        for (const phone of day.phones) await phone.open("Chat", { userId: othersOf(day, phone)[place] });
        await advance(5000);
        for (const phone of day.phones) {
          const rows = stored(phone.userId, othersOf(day, phone)[place] ?? 0);
          const shown = messagesOn(phone).filter(({ id }) => Number(id));
          expect([phone.name, ...shown.map(({ id }) => Number(id))]).toEqual([
            phone.name,
            ...rows.map(({ id }) => id),
          ]);
        }
      }
    },
    "each message is stored once, or waits on its device": async ({ written }) => {
      const there = server.core.db.all<{ content: string; fileName?: string }>(
        "SELECT content, fileName FROM messages",
      );
      const words = there.map(({ content, fileName }) => fileName || content);
      const counts = written
        .filter(({ isTakenBack }) => !isTakenBack)
        .map(({ text, phone, isEarly }) => {
          const waiting = [...phone.store].some(
            ([key, value]) => /draft|unsent|waiting/.test(key) && value.includes(text),
          );
          const count = words.filter((word) => word.includes(text)).length + (waiting ? 1 : 0);
          return [text, isEarly ? Math.min(count, 1) : count];
        });
      expect(counts).toEqual(counts.map(([text]) => [text, 1]));
    },
  },
};
