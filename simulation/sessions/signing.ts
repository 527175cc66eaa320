import type { Phone } from "../world/phone";
import { server } from "../world/server";
import { advance, type Person, person, t } from "../world/story";

const password = "secret words";

/** Somebody who can sign in on any phone. */
export const member = (name: string) => person(name, { password });

export async function signIn(phone: Phone, { email }: Person) {
  await phone.write(t("auth.emailPlaceholder"), email);
  await phone.write(t("auth.passwordPlaceholder"), password);
  await phone.press(t("auth.loginScreen.loginButton"));
}

export const signOut = (phone: Phone) => confirm(phone, t("auth.logout"));
export const deleteAccount = (phone: Phone) => confirm(phone, t("settings.deleteAccountAction"));

/** A button of the settings, whose question has a button of the same name. */
async function confirm(phone: Phone, button: string) {
  await phone.open("AppSettings");
  await phone.press(button);
  await phone.press(button);
}

/** Who is signed in, as the phone keeps it. */
export function ownerOf({ store }: Phone): number | undefined {
  const user = store.has("selvara-main:token") && store.get("selvara-main:user");
  return user ? JSON.parse(user).ID : undefined;
}

/** Whose pushes the server sends to this phone. */
export const pushedTo = ({ name }: Phone) =>
  server.core.db
    .all<{ user: number }>("SELECT user FROM push_tokens WHERE token = ?", name)
    .map(({ user }) => user);

/** What a phone keeps for somebody: words, and files that wait to be sent. */
export const keptFor = (id: number, { store, files }: Phone) =>
  [...store.keys(), ...files.keys()].filter((name) =>
    new RegExp(`@${id}$|_v1:${id}:|/personal/${id}/`).test(name),
  );

/** Lets the phone come to the front now and then, as people do. */
export async function lookAt(phone: Phone, after: number) {
  phone.toBackground();
  await advance(after);
  phone.toForeground();
  await advance(5000);
}
