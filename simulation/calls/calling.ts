import type { Phone } from "../world/phone";
import { advance, person, t, until } from "../world/story";

/** Anna and Boris, each with a phone. */
export async function twoPeople({ os }: { os?: Phone["os"] } = {}) {
  const [annasAccount, borisAccount] = [await person("Anna"), await person("Boris")];
  const [anna, boris] = [annasAccount.phone(), borisAccount.phone("Boris's phone", os)];
  await advance(3000);
  async function openTablet() {
    const tablet = annasAccount.phone("Anna's tablet");
    await advance(3000);
    return tablet;
  }
  return { anna, boris, openTablet };
}

export async function openClarasPhone() {
  const clara = (await person("Clara")).phone();
  await advance(3000);
  return clara;
}

export const call = (from: Phone, to: Phone) => from.open("CallScreen", { targetId: to.userId });
export const accept = (phone: Phone) =>
  pressOnSystemScreen(phone, "answerCall") || phone.press(t("calls.actions.accept"));
export const decline = (phone: Phone) =>
  pressOnSystemScreen(phone, "endCall") || phone.press(t("calls.actions.decline"));
export const hangUp = (phone: Phone) => phone.press(t("calls.actions.hangUp"));

/** Returns undefined if no call rings on the system's call screen, which only iPhones have. */
function pressOnSystemScreen({ app, name, say }: Phone, button: "answerCall" | "endCall") {
  const [callUUID] = app?.systemCalls ?? [];
  if (!app || !callUUID) return undefined;
  say(`${name}: "${button}" is pressed on the system's call screen`);
  app.systemCalls.delete(callUUID);
  app.systemCallPresses.emit(button, callUUID);
  return advance(0);
}

export const isRinging = (phone: Phone) =>
  phone.shows(t("calls.actions.accept")) || (phone.app?.systemCalls.size ?? 0) > 0;

/** Whether the phone shows a call that was placed or accepted. */
export const isCalling = (phone: Phone) => phone.shows(t("calls.actions.hangUp"));

/** Whether microphone or camera is on. */
export const isRecording = ({ app }: Phone) => !!app?.tracks.some(({ readyState }) => readyState === "live");

export const connectionOf = ({ app }: Phone) => [...(app?.connections ?? [])].at(-1);

/** The name of the phone at the other end while both are connected. */
export function partnerOf(phone: Phone) {
  const connection = connectionOf(phone);
  return connection?.connectionState === "connected" ? connection.partner?.app.phone.name : undefined;
}

/** Expects a call to ring on all devices of the callee, to connect and to end. */
export async function callAndTalk(caller: Phone, callee: Phone, ...otherDevices: Phone[]) {
  await call(caller, callee);
  await advance(5000);
  const silent = [callee, ...otherDevices].filter((phone) => !isRinging(phone));
  expect(silent.map(({ name }) => name)).toEqual([]);
  await accept(callee);
  await advance(8000);
  expect([caller, callee].map(partnerOf)).toEqual([callee.name, caller.name]);
  expect(otherDevices.map(isRinging)).not.toContain(true);
  await hangUp(caller);
  await advance(5000);
  expect([caller, callee, ...otherDevices].map(isRecording)).not.toContain(true);
}

/** Kills all connections without firing an event in the app. */
export function changeNetworkSilently(phone: Phone) {
  phone.setConnection("dead");
  phone.setConnection("online");
}

/** Does the same right after the next WebSocket has opened. */
export async function loseNewSocket(phone: Phone) {
  const sockets = () => [...(phone.app?.sockets ?? [])];
  await until(() => sockets().some(({ readyState, isLost }) => readyState === 1 && !isLost));
  await advance(60);
  changeNetworkSilently(phone);
}
