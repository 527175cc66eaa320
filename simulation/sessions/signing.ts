import type { Pick } from "../world/days";
import type { Phone } from "../world/phone";
import { server } from "../world/server";
import { advance, type Person, t } from "../world/story";
import { visit } from "../world/visits";

export async function signIn(phone: Phone, { email }: Person) {
  await phone.write(t("auth.emailPlaceholder"), email);
  await phone.write(t("auth.passwordPlaceholder"), "selvara"); // as of all test accounts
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

/** Signs out whoever is signed in, and signs in one of the people. */
export async function changeOwner(phone: Phone, people: Person[], pick: Pick) {
  await visit(phone, pick, "AppSettings");
  if ((await phone.tap(t("auth.logout"))) && (await phone.tap(t("auth.logout"))))
    await advance(pick([100, 3000]));
  if (phone.shows(t("auth.loginScreen.loginButton"))) await signIn(phone, pick(people));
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
