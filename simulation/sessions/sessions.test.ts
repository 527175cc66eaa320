import { days } from "../world/days";
import { callAs } from "../world/server";
import { advance, befriend, hour, minute, person, story } from "../world/story";
import { sessions } from "./day";
import { deleteAccount, keptFor, lookAt, pushedTo, signIn, signOut } from "./signing";

story("usual: she signs out, and he signs in on the same phone", async () => {
  const [anna, boris] = [await person("Anna"), await person("Boris")];
  const phone = anna.phone("The phone");
  await advance(3000);
  expect(pushedTo(phone)).toEqual([anna.id]);
  await signOut(phone);
  await advance(3000);
  expect(pushedTo(phone)).toEqual([]);
  await signIn(phone, boris);
  await advance(3000);
  expect(pushedTo(phone)).toEqual([boris.id]);
});

story("lostFarewell: she signs out on a poor connection; then friends write to her", async () => {
  const [anna, boris] = [await person("Anna"), await person("Boris")];
  befriend(anna, boris);
  const phone = anna.phone();
  await advance(3000);
  phone.network.requestLoss = 1;
  await signOut(phone);
  await advance(3000);
  phone.network.repair();
  for (const wait of [minute, hour]) {
    await lookAt(phone, wait);
    await callAs(boris.id, "POST", "/messages", { recipientId: anna.id, content: "private", type: "text" });
    await advance(2000);
  }
  expect(phone.pushes).toEqual([]);
});

story("lostRegistration: the registration for pushes gets lost when she signs in", async () => {
  const anna = await person("Anna");
  const phone = anna.phone();
  phone.network.requestLoss = 1;
  await advance(5000);
  phone.network.repair();
  await lookAt(phone, minute);
  expect(pushedTo(phone)).toEqual([anna.id]);
});

story(
  "deletedElsewhere: she deletes her account on one phone, and signs out on the other, which is offline",
  async () => {
    const anna = await person("Anna");
    const [phone, tablet] = [anna.phone(), anna.phone("Anna's tablet")];
    await advance(3000);
    tablet.setConnection("offline");
    await deleteAccount(phone);
    await advance(3000);
    await signOut(tablet);
    tablet.setConnection("online");
    await advance(2 * minute);
    expect(keptFor(anna.id, tablet)).toEqual([]);
  },
);

story("wrongClock: the clock is set back while her app starts", async () => {
  const phone = (await person("Anna")).phone();
  await advance(3000);
  phone.close();
  phone.clockAhead = hour;
  phone.start();
  phone.clockAhead = 0;
  await advance(3000);
  expect(phone.text).toContain("Portal");
});

// On the second day a user signs out while the account is being deleted.
days(sessions, [1, 5005]);
