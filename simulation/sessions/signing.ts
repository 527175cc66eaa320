import type { Phone } from "../world/phone";
import { server } from "../world/server";
import { advance, type Person, person, t } from "../world/story";

const password = "secret words";

/** A person with a password, who can sign in on any phone. */
export const member = (name: string) => person(name, { password });

export async function signIn(phone: Phone, { email }: Person) {
  await phone.write(t("auth.emailPlaceholder"), email);
  await phone.write(t("auth.passwordPlaceholder"), password);
  await phone.press(t("auth.loginScreen.loginButton"));
}

export const signOut = (phone: Phone) => confirm(phone, t("auth.logout"));
export const deleteAccount = (phone: Phone) => confirm(phone, t("settings.deleteAccountAction"));

/** Presses a button in the settings, and the one with the same name in its dialog. */
async function confirm(phone: Phone, button: string) {
  await phone.open("AppSettings");
  await phone.press(button);
  await phone.press(button);
}

/** Id of the signed-in user, as stored on the phone. */
export function ownerOf({ store }: Phone): number | undefined {
  const user = store.has("selvara-main:token") && store.get("selvara-main:user");
  return user ? JSON.parse(user).ID : undefined;
}

/** Ids of the users whose pushes the server sends to this phone. */
export const pushedTo = ({ name }: Phone) =>
  server.core.db
    .all<{ user: number }>("SELECT user FROM push_tokens WHERE token = ?", name)
    .map(({ user }) => user);

/** Names of the values and files that a phone stores for a user. */
export const keptFor = (id: number, { store, files }: Phone) =>
  [...store.keys(), ...files.keys()].filter((name) =>
    new RegExp(`@${id}$|_v1:${id}:|/personal/${id}/`).test(name),
  );

/** Puts the phone away for a while, and brings the app back to the foreground. */
export async function lookAt(phone: Phone, after: number) {
  phone.toBackground();
  await advance(after);
  phone.toForeground();
  await advance(5000);
}
