import type { Conversation } from "features/chat/inbox/Conversation";
import type { Area, Pick } from "../world/days";
import type { Phone } from "../world/phone";
import { callAs, server } from "../world/server";
import { advance, befriend, minute, person, t } from "../world/story";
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

type RowButton = "mute" | "unmute" | "pin" | "unpin" | "archive";

/** Opens the inbox, and returns the name of the first of these buttons that one of its rows has. */
async function findInInbox(phone: Phone, ...titles: RowButton[]) {
  phone.toForeground();
  await phone.open("ChatInbox");
  await advance(1000);
  return titles
    .flatMap((title) => ["Anna", "Boris", "Clara"].map((name) => `${t(`chat.inbox.${title}`)}: ${name}`))
    .find(phone.shows);
}

/** Changes whether chats are muted and pinned. The first response may arrive last. */
async function muteAndPin({ phones }: Day, phone: Phone, pick: Pick) {
  const buttons = [
    await findInInbox(phone, "mute", "unmute"),
    await findInInbox(phone, "pin", "unpin"),
  ].filter((button) => button !== undefined);
  for (const button of buttons) {
    const end = phone.holdAnswers(/preferences/, pick([0, 3000]));
    await phone.press(button);
    await advance(400);
    end();
  }
  const { state, requestLoss, answerLoss } = phone.network;
  const isOnly = phones.filter(({ userId }) => userId === phone.userId).length === 1;
  if (!isOnly || state !== "online" || requestLoss + answerLoss > 0) return;
  await advance(minute);
  expect(buttons.filter(phone.shows)).toEqual([]); // they do the opposite now
}

export const chats: Area<Day> = {
  begin,
  actions: {
    "opens a conversation": [
      12,
      (day, phone, pick) => phone.open("Chat", { userId: pick(othersOf(day, phone)) }),
    ],
    "opens the inbox": [3, (_, phone) => phone.open("ChatInbox")],
    "mutes and pins chats": [4, muteAndPin],
    "archives a chat": [
      2,
      async (_, phone) => {
        const button = await findInInbox(phone, "archive");
        if (button) await phone.press(button);
      },
    ],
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
    "every inbox shows what is muted, pinned and archived": async ({ phones }) => {
      for (const phone of phones) await phone.open("ChatInbox");
      await advance(5000);
      const sumUp = ({ peerUserId, lastMessageId, unreadCount, muted, pinned }: Conversation) =>
        [peerUserId, lastMessageId ?? 0, unreadCount, muted && "muted", pinned && "pinned"].join(" ");
      for (const phone of phones) {
        const { items } = (await callAs(phone.userId, "GET", "/messages/conversations")).body;
        const shown: Conversation[] = phone.find(({ type }) => type === "List")?.props.data ?? [];
        // Servers may list chats without messages last, whatever their time.
        expect([phone.name, ...shown.map(sumUp).sort()]).toEqual([phone.name, ...items.map(sumUp).sort()]);
      }
    },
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
