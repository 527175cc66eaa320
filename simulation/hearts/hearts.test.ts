import { days } from "../world/days";
import { advance, minute, story } from "../world/story";
import { hearts } from "./day";
import { isShown, isStored, look, publish, type Reaction, reactions, toggle } from "./reacting";

const requests = /(POST|DELETE) .*(follow|reactions|interactions)/;

for (const reaction of Object.keys(reactions) as Reaction[]) {
  story(`5: a ${reaction} is taken back on a poor network while it is on its way`, async () => {
    const { phone } = await publish();
    await look(phone, reaction);
    phone.network.slowdown = 25;
    const recover = phone.loseAnswers(requests);
    await toggle(phone, reaction);
    await advance(1000);
    await toggle(phone, reaction);
    await advance(4000);
    recover();
    await advance(minute);
    expect([isShown(phone, reaction), isStored(reaction)]).toEqual([false, false]);
  });

  story(`6: the response to a ${reaction} is lost; the button is pressed again later`, async () => {
    const { phone } = await publish();
    await look(phone, reaction);
    const recover = phone.loseAnswers(requests);
    await toggle(phone, reaction);
    await advance(minute);
    recover();
    await phone.open("Portal");
    await advance(minute);
    await look(phone, reaction);
    const isWanted = !isShown(phone, reaction);
    await toggle(phone, reaction);
    await advance(3000);
    expect([isShown(phone, reaction), isStored(reaction)]).toEqual([isWanted, isWanted]);
  });
}

days(hearts, [1]);
