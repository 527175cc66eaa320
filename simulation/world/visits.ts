import type { Pick } from "./days";
import type { Phone, Route } from "./phone";
import { pick } from "./random";
import { advance, hour, minute, type Person, t } from "./story";

/** Some phones have a wrong clock. */
export const randomClock = () => pick(Math.random, [0, 0, -26 * hour, 3 * hour, 49 * hour]);

/** Closes alerts, questions and sheets. */
export async function closeDialogs(phone: Phone) {
  const answers = [t("app.unsaved.leave"), t("common.ok"), t("common.close"), t("common.cancel")];
  for (let tries = 0; tries < 12; tries++) {
    const answer = answers.find((one) => phone.dialogButtons.includes(one));
    if (!answer) return;
    await phone.press(answer);
    await advance(500);
  }
}

/** Takes up the phone, opens a screen, and waits for a random time. Does nothing while nobody is signed in. */
export async function visit(phone: Phone, pick: Pick, ...route: Route) {
  phone.toForeground();
  await closeDialogs(phone);
  if (!phone.app || !phone.owner) return;
  await go(phone, ...route);
  await advance(pick([50, 1500, 6000]));
}

/** Opens a screen. What was typed into a form before is given up. */
export async function go(phone: Phone, ...route: Route) {
  await phone.open(...route);
  await advance(100);
  if (await phone.tap(t("app.unsaved.leave"))) await phone.open(...route);
}

/** Buttons that change the language, end the session, or may do on purpose what must not happen by itself. */
const excluded =
  /^(RU|HI|EN)$|language|русский|हिन्दी|english|log ?out|delete|block|google|vk|telegram|\(DEV\)|again/i;

export async function pressAnything(phone: Phone, pick: Pick, except?: RegExp) {
  const names = phone.buttons.filter((name) => !excluded.test(name) && !except?.test(name));
  if (names.length > 0) await phone.press(pick(names));
}

/** Lets time pass with all phones put away, as their screens would be off. */
export async function rest(phones: Phone[], ms: number) {
  const open = phones.filter(({ app }) => app?.state === "active");
  for (const phone of open) phone.toBackground();
  await advance(ms);
  for (const phone of open) phone.toForeground();
}

/** These are refreshed each minute. */
const ages = /(just now|\d+ (min|hr|h|d)\b( ago)?) ?/g;

/**
 * Expects each phone to show the same as a new one of the same user. `ignored` matches texts that belong to the device.
 */
export async function compareWithNew(
  phones: Phone[],
  people: Person[],
  screensOf: (owner: number) => Route[],
  ignored?: RegExp,
) {
  const tidy = (text: string) =>
    text
      .replace(/\s+/g, " ")
      .replace(ages, "")
      .replace(ignored ?? "", "")
      .trim();
  const pairs = phones.flatMap((phone) => {
    const owner = people.find(({ id }) => id === phone.owner);
    if (!owner) return [];
    const other = owner.phone(`${phone.name}, new`, phone.os);
    other.clockAhead = phone.clockAhead;
    return { phone, other, screens: screensOf(owner.id) };
  });
  for (const { phone } of pairs) await closeDialogs(phone);
  await advance(minute); // responses are reused for half of it
  for (let place = 0; pairs.some(({ screens }) => screens[place]); place++) {
    const open = pairs.filter(({ screens }) => screens[place]);
    for (const { phone, other, screens } of open)
      for (const one of [phone, other]) {
        await go(one, "Portal"); // so that a screen that is open already is mounted anew
        await go(one, ...(screens[place] as Route));
      }
    await advance(6000);
    for (const { phone, other, screens } of open) {
      const [shown, expected] = [phone, other].map((one) => [tidy(one.text), one.values]);
      expect([phone.name, screens[place], shown]).toEqual([phone.name, screens[place], expected]);
    }
  }
}
