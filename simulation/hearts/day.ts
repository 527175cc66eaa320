import type { Area } from "../world/days";
import type { Phone } from "../world/phone";
import { advance, minute } from "../world/story";
import { isShown, isStored, look, publish, type Reaction, reactions, toggle } from "./reacting";

const all = Object.keys(reactions) as Reaction[];

/** Anna reacts to posts and circles on two devices. */
export const hearts: Area<{ phones: Phone[] }> = {
  async begin() {
    const { phone, tablet } = await publish();
    return { phones: [phone, tablet] };
  },
  actions: {
    "looks at posts or circles": [10, (_, phone, pick) => look(phone, pick(all))],
    "presses a button": [40, (_, phone, pick) => toggle(phone, pick(all))],
  },
  rules: {
    "both devices show the stored reactions": async ({ phones }) => {
      for (const phone of phones)
        for (const reaction of ["heart", "follow"] as const) {
          await lookAgain(phone, reaction);
          expect([reaction, isShown(phone, reaction)]).toEqual([reaction, isStored(reaction)]);
        }
    },
    "a press changes what the screen shows, also on the server": async ({ phones }) => {
      for (const phone of phones)
        for (const reaction of all) {
          await lookAgain(phone, reaction);
          const isWanted = !isShown(phone, reaction);
          await toggle(phone, reaction);
          await advance(3000);
          const outcome = [isShown(phone, reaction), isStored(reaction)];
          expect([reaction, ...outcome]).toEqual([reaction, isWanted, isWanted]);
        }
    },
  },
};

/** Looks once the responses that were read before are outdated. */
async function lookAgain(phone: Phone, reaction: Reaction) {
  await phone.open("Portal");
  await advance(minute);
  await look(phone, reaction);
}
