import { send, sendFile } from "../chats/talking";
import type { Area, Pick } from "../world/days";
import type { Phone } from "../world/phone";
import { callAs, server } from "../world/server";
import { advance, type Person, person, t } from "../world/story";
import { deleteAccount, keptFor, pushedTo, signIn, signOut } from "./signing";

/**
 * Three people and two phones, on which any of them may sign in. `left` has the phones on which a deleted account was
 * signed in.
 */
async function begin() {
  const people = [await person("Anna"), await person("Boris"), await person("Clara")];
  const phones = people.slice(0, 2).map((owner, place) => owner.phone(`phone ${place + 1}`));
  await advance(3000);
  return { phones, people, left: new Map<number, Phone[]>() };
}
type Day = Awaited<ReturnType<typeof begin>>;

const exists = ({ id }: Person) => server.core.accounts.find(id) !== undefined;
const notePhones = ({ left, phones }: Day, id: number) =>
  void left.set(
    id,
    phones.filter((phone) => phone.owner === id),
  );
const isSignedIn = (phone: Phone) => phone.owner !== undefined && phone.text !== "";

/** Runs `act` in a conversation with another person. */
async function inTalk({ people }: Day, phone: Phone, pick: Pick, act: (owner: number) => Promise<void>) {
  const owner = phone.owner;
  if (!owner || !isSignedIn(phone)) return;
  await phone.open("Chat", { userId: pick(people.filter(({ id }) => id !== owner)).id });
  await advance(pick([20, 2000]));
  if (phone.shows(t("chat.menuTitle")) && phone.owner === owner) await act(owner);
}

export const sessions: Area<Day> = {
  begin,
  actions: {
    "signs in": [
      12,
      async ({ people }, phone, pick) => {
        if (!phone.shows(t("auth.loginScreen.loginButton"))) return;
        if (!people.some(exists)) people.push(await person("Dora"));
        await signIn(phone, pick(people.filter(exists)));
      },
    ],
    "signs out": [5, (_, phone) => isSignedIn(phone) && signOut(phone)],
    "deletes the account": [
      2,
      (day, phone) => {
        if (!isSignedIn(phone)) return;
        notePhones(day, phone.owner ?? 0);
        return deleteAccount(phone);
      },
    ],
    "deletes the account elsewhere": [
      1,
      (day, _, pick) => {
        if (!day.people.some(exists)) return;
        const { id } = pick(day.people.filter(exists));
        notePhones(day, id);
        return callAs(id, "DELETE", "/account");
      },
    ],
    "access runs out": [3, ({ people }, _, pick) => server.core.sessions.endAccess(pick(people).id)],
    writes: [8, (day, phone, pick) => inTalk(day, phone, pick, (owner) => send(phone, `from ${owner}`))],
    "begins to write": [
      5,
      (day, phone, pick) =>
        inTalk(day, phone, pick, (owner) => phone.write(t("chat.placeholder"), `from ${owner}`)),
    ],
    "sends a file": [
      3,
      (day, phone, pick) => inTalk(day, phone, pick, (owner) => sendFile(phone, `from ${owner}.gif`)),
    ],
  },
  rules: {
    "a phone gets only the signed-in user's pushes": async ({ phones }) => {
      for (const phone of phones)
        expect([phone.name, ...pushedTo(phone)]).toEqual([phone.name, phone.owner].filter(Boolean));
    },
    "messages are sent by the account that wrote them": async () => {
      const messages = server.core.db.all<{ sender: number; content: string }>(
        "SELECT sender, content FROM messages",
      );
      const strange = messages.filter(
        ({ sender, content }) => /from \d/.test(content) && !content.includes(`from ${sender}`),
      );
      expect(strange).toEqual([]);
    },
    "phones keep nothing of deleted accounts": async ({ left }) => {
      const gone = [...left].filter(([id]) => !server.core.accounts.find(id));
      expect(gone.flatMap(([id, phones]) => phones.flatMap((phone) => keptFor(id, phone)))).toEqual([]);
    },
  },
};
