import type { DisplayMessage } from "core/talk/DisplayMessage";
import type { Phone } from "../world/phone";
import { server } from "../world/server";
import { advance, befriend, person, t } from "../world/story";

/** Anna and Boris, each with a phone. */
export async function twoFriends() {
  const [anna, boris] = [await person("Anna"), await person("Boris")];
  befriend(anna, boris);
  const phones = { anna: anna.phone(), boris: boris.phone() };
  await advance(3000);
  return { ...phones, annaId: anna.id, borisId: boris.id, openTablet: () => anna.phone("Anna's tablet") };
}

export type Friends = Awaited<ReturnType<typeof twoFriends>>;

export async function bothTalk({ anna, boris, annaId, borisId }: Friends) {
  await anna.open("Chat", { userId: borisId });
  await boris.open("Chat", { userId: annaId });
  await advance(2000);
}

export async function send(phone: Phone, text: string) {
  await phone.write(t("chat.placeholder"), text);
  await phone.press(t("contacts.sendMessage"));
}

export async function takeBack(phone: Phone, text: string) {
  await phone.pressLong(`${t("chat.inbox.you")}: ${text}`);
  await phone.press(t("chat.delete"));
}

export async function sendFile(phone: Phone, name: string) {
  phone.choose(name);
  await phone.press(t("chat.menuTitle"));
  await phone.press(t("contacts.attachFile"));
}

/** The messages of the open conversation. */
export const messagesOn = (phone: Phone): DisplayMessage[] =>
  phone.find(({ type }) => type === "List")?.props.data.filter((row: object) => "sender" in row) ?? [];

export const textsOn = (phone: Phone) => messagesOn(phone).map(({ text, fileName }) => fileName || text);

/** The messages of a conversation, as stored on the server. */
export const stored = (one: number, other: number) =>
  server.core.db.all<{ id: number; sender: number; content: string; fileName?: string; readAt?: string }>(
    "SELECT * FROM messages WHERE one = min(?1, ?2) AND other = max(?1, ?2) ORDER BY id",
    one,
    other,
  );
