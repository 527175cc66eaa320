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

/** On an iPhone calls ring on the system's own screen. */
function pressOnSystemScreen({ app, name, say }: Phone, button: "answerCall" | "endCall") {
  const [callUUID] = app?.systemCalls ?? [];
  if (!app || !callUUID) return undefined;
  say(`${name}: "${button}" is pressed on the system's call screen`);
  app.systemCalls.delete(callUUID);
  app.systemCallPresses.tell(button, callUUID);
  return advance(0);
}

export const isRinging = (phone: Phone) =>
  phone.shows(t("calls.actions.accept")) || (phone.app?.systemCalls.size ?? 0) > 0;

/** Whether a call is under way. */
export const isCalling = (phone: Phone) => phone.shows(t("calls.actions.hangUp"));

/** Whether microphone or camera is on. */
export const isRecording = ({ app }: Phone) => !!app?.tracks.some(({ readyState }) => readyState === "live");

export const connectionOf = ({ app }: Phone) => [...(app?.connections ?? [])].at(-1);

/** The name of the phone at the other end, while sound and pictures come through. */
export function partnerOf(phone: Phone) {
  const connection = connectionOf(phone);
  return connection?.connectionState === "connected" ? connection.partner?.app.phone.name : undefined;
}

/** Calls somebody, and expects it to ring on all their devices, to connect and to end. */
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

/** The network changes from one moment to the next, and the app isn't told. */
export function changeNetworkSilently(phone: Phone) {
  phone.setConnection("dead");
  phone.setConnection("online");
}

/** The same as soon as there is a new WebSocket. */
export async function loseNewSocket(phone: Phone) {
  const sockets = () => [...(phone.app?.sockets ?? [])];
  await until(() => sockets().some(({ readyState, isLost }) => readyState === 1 && !isLost));
  await advance(60);
  changeNetworkSilently(phone);
}
