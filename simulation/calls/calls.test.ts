import { days } from "../world/days";
import { advance, minute, story, t, until } from "../world/story";
import {
  accept,
  call,
  callAndTalk,
  changeNetworkSilently,
  connectionOf,
  hangUp,
  isCalling,
  isRinging,
  loseNewSocket,
  openClarasPhone,
  partnerOf,
  twoPeople,
} from "./calling";
import { calls } from "./day";

story("usual: a call rings on both devices, is accepted on one, and ends", async () => {
  const { anna, boris, openTablet } = await twoPeople();
  await callAndTalk(boris, anna, await openTablet());
});

story("rating: after a longer call its rating is all that can be seen", async () => {
  const { anna, boris } = await twoPeople();
  await call(anna, boris);
  await advance(3000);
  await accept(boris);
  await advance(20_000);
  await hangUp(anna);
  await advance(1000);
  for (const phone of [anna, boris]) {
    expect(phone.shows(t("calls.actions.skip"))).toBe(true);
    expect(phone.text).not.toContain(t("calls.status.ended"));
  }
});

story("NEW5: after a failed call her phone doesn't answer his next one by itself", async () => {
  const { anna, boris } = await twoPeople();
  anna.setConnection("dead");
  await call(anna, boris);
  await advance(20_000);
  anna.setConnection("online");
  await advance(60 * minute);
  await call(boris, anna);
  await advance(5000);
  expect(partnerOf(anna)).toBeUndefined();
});

story("call back: after a failed call his phone rings when she calls back", async () => {
  const { anna, boris } = await twoPeople();
  boris.setConnection("offline");
  await advance(5000);
  await call(boris, anna);
  await advance(20_000);
  expect(boris.text).toContain(t("calls.status.failed"));
  boris.setConnection("online");
  await advance(30_000);
  await call(anna, boris);
  await advance(5000);
  expect(isRinging(boris)).toBe(true);
});

story("laptop gives up: her tablet, which calls him too, doesn't end the call on her phone", async () => {
  const { anna, boris, openTablet } = await twoPeople();
  const tablet = await openTablet();
  await call(tablet, boris);
  await advance(6000);
  await call(anna, boris);
  await advance(4000);
  await accept(boris);
  await advance(25_000);
  expect(isCalling(tablet)).toBe(false);
  expect(partnerOf(anna)).toBe(boris.name);
});

story("old hangup: a delayed hang-up from her tablet doesn't end the call on her phone", async () => {
  const { anna, boris, openTablet } = await twoPeople();
  const tablet = await openTablet();
  await call(tablet, boris);
  await advance(5000);
  changeNetworkSilently(tablet);
  await advance(500);
  await hangUp(tablet);
  await advance(3000);
  await call(anna, boris);
  await advance(4000);
  await accept(boris);
  await advance(30_000);
  expect(partnerOf(anna)).toBe(boris.name);
});

story(
  "NEW10, NEW12: a tablet that was offline when she answered stops ringing, and the call goes on",
  async () => {
    const { anna, boris, openTablet } = await twoPeople();
    const tablet = await openTablet();
    await call(boris, anna);
    await advance(3000);
    tablet.setConnection("offline");
    await accept(anna);
    await advance(3000);
    tablet.setConnection("online");
    await advance(7000);
    expect(isRinging(tablet)).toBe(false);
    await advance(70_000);
    expect(partnerOf(anna)).toBe(boris.name);
  },
);

story("NEW11: she accepts on a disconnected phone, then on the tablet", async () => {
  const { anna, boris, openTablet } = await twoPeople();
  const tablet = await openTablet();
  await call(boris, anna);
  await advance(3000);
  changeNetworkSilently(anna);
  await advance(500);
  await accept(anna);
  await advance(4000);
  await accept(tablet);
  await advance(80_000);
  expect(partnerOf(tablet)).toBe(boris.name);
});

story("pocket: an iPhone in the background stops ringing when the caller gives up", async () => {
  const { anna, boris } = await twoPeople({ os: "ios" });
  boris.toBackground();
  await advance(20_000);
  await call(anna, boris);
  await advance(12_000);
  await hangUp(anna);
  await advance(3 * minute);
  expect(isRinging(boris)).toBe(false);
});

story("short call: the push of a call that has ended doesn't ring", async () => {
  const { anna, boris } = await twoPeople({ os: "ios" });
  boris.pushDelay = 1000;
  await call(anna, boris);
  await advance(600);
  await hangUp(anna);
  await advance(3 * minute);
  expect(isRinging(boris)).toBe(false);
});

story("NEW4: he calls back while the system's call screen still rings", async () => {
  const { anna, boris } = await twoPeople({ os: "ios" });
  await call(anna, boris);
  await advance(4000);
  await call(boris, anna);
  await advance(6000);
  expect(partnerOf(boris)).toBe(anna.name);
  expect(isRinging(boris)).toBe(false);
});

story("NEW9: switching the camera while connecting keeps audio and video", async () => {
  const { anna, boris } = await twoPeople();
  await call(anna, boris);
  await advance(3000);
  await accept(boris);
  await advance(60);
  await boris.press(t("calls.actions.switchCamera"));
  await advance(20_000);
  expect(partnerOf(anna)).toBe(boris.name);
  expect(
    connectionOf(boris)
      ?.getSenders()
      .map(({ track }) => track.readyState),
  ).toEqual(["live", "live"]);
});

story("NEW8: after he accepted a call offline, the next one reaches him", async () => {
  const { anna, boris } = await twoPeople();
  await call(anna, boris);
  await advance(4000);
  boris.setConnection("offline");
  await advance(4000);
  await accept(boris);
  await advance(12_000);
  await hangUp(anna);
  await advance(2000);
  await call(anna, boris);
  await advance(2000);
  boris.setConnection("online");
  await advance(5000);
  await accept(boris);
  await advance(10_000);
  expect(partnerOf(anna)).toBe(boris.name);
});

story("NEW6: a call that arrives as he calls another friend is listed as missed", async () => {
  const { anna, boris } = await twoPeople();
  const clara = await openClarasPhone();
  await call(clara, boris);
  await advance(250);
  await call(boris, anna);
  await advance(90_000);
  await boris.open("CallsHome");
  await advance(1000);
  expect(boris.text).toContain("Clara");
});

story(
  "rings on: calling another friend stops the system's call screen, which rings for the next call",
  async () => {
    const { anna, boris } = await twoPeople({ os: "ios" });
    const clara = await openClarasPhone();
    await call(clara, boris);
    await advance(4000);
    await call(boris, anna);
    await advance(4000);
    expect(isRinging(boris)).toBe(false);
    await hangUp(boris);
    await advance(4000);
    await call(clara, boris);
    await advance(4000);
    expect(isRinging(boris)).toBe(true);
  },
);

story("NEW2: two calls to each other connect, although one offer was lost", async () => {
  const { anna, boris } = await twoPeople();
  changeNetworkSilently(boris);
  await advance(500);
  await call(boris, anna);
  await advance(22_000);
  await call(anna, boris);
  await advance(30_000);
  expect(partnerOf(anna)).toBe(boris.name);
});

story("NEW7: after she hung up while he was offline, his next call rings", async () => {
  const { anna, boris } = await twoPeople();
  await call(boris, anna);
  await advance(3000);
  await accept(anna);
  await advance(8000);
  boris.setConnection("offline");
  await advance(8000);
  await hangUp(anna);
  await advance(1000);
  await hangUp(boris);
  await boris.press(t("calls.actions.skip"));
  await advance(200);
  await call(boris, anna);
  await advance(2000);
  boris.setConnection("online");
  await advance(5000);
  expect(isRinging(anna)).toBe(true);
});

story("newWay: a call that is reconnecting goes on when another friend calls", async () => {
  const { anna, boris } = await twoPeople();
  const clara = await openClarasPhone();
  await call(anna, boris);
  await advance(3000);
  await accept(boris);
  await advance(10_000);
  anna.setConnection("dead");
  await until(() => connectionOf(anna)?.connectionState === "failed");
  await call(clara, boris);
  await advance(500);
  anna.setConnection("online");
  await advance(45_000);
  expect(partnerOf(anna)).toBe(boris.name);
});

story("NEW1: calls reach him although his connection died right after the start", async () => {
  const { anna, boris } = await twoPeople();
  boris.takesPushes = false;
  boris.close();
  await advance(1000);
  boris.start();
  await loseNewSocket(boris);
  await advance(10 * minute);
  await call(anna, boris);
  await advance(20_000);
  expect(isRinging(boris)).toBe(true);
});

story("NEW1c: calls reach him after his network changed twice", async () => {
  const { anna, boris } = await twoPeople();
  boris.takesPushes = false;
  await advance(30_000);
  changeNetworkSilently(boris);
  await loseNewSocket(boris);
  await advance(10 * minute);
  await call(anna, boris);
  await advance(20_000);
  expect(isRinging(boris)).toBe(true);
});

days(calls, [1, 2]);
