import type { Area, Pick } from "../world/days";
import type { Phone } from "../world/phone";
import { advance, t } from "../world/story";
import {
  accept,
  call,
  callAndTalk,
  decline,
  hangUp,
  isCalling,
  isRecording,
  isRinging,
  openClarasPhone,
  partnerOf,
  twoPeople,
} from "./calling";

/** Three people. Anna has two devices, Boris an iPhone. */
async function begin() {
  const { anna, boris, openTablet } = await twoPeople({ os: "ios" });
  const phones = [anna, await openTablet(), boris, await openClarasPhone()];
  for (const phone of phones) phone.pushDelay = 1000;
  return { phones, anna, boris };
}
type Day = Awaited<ReturnType<typeof begin>>;

async function endCalls(phone: Phone) {
  while (isRinging(phone)) await decline(phone);
  if (isCalling(phone)) await hangUp(phone);
  await closeRating(phone);
}

async function closeRating(phone: Phone) {
  while (phone.shows(t("calls.actions.skip"))) await phone.press(t("calls.actions.skip"));
}

async function callSomebody({ phones }: Day, phone: Phone, pick: Pick) {
  phone.toForeground();
  await closeRating(phone);
  if (!isCalling(phone) && !isRinging(phone))
    await call(phone, pick(phones.filter(({ userId }) => userId !== phone.userId)));
}

const camera = ["mute", "unmute", "cameraOff", "cameraOn", "switchCamera"] as const;

export const calls: Area<Day> = {
  begin,
  actions: {
    calls: [25, callSomebody],
    accepts: [
      25,
      async ({ phones }, _, pick) => {
        const ringing = phones.filter(isRinging);
        if (ringing.length > 0) await accept(pick(ringing));
      },
    ],
    "ends a call": [12, (_, phone) => endCalls(phone)],
    "goes to the portal": [3, (_, phone) => phone.open("Portal")],
    "uses the camera": [
      6,
      async (_, phone, pick) => {
        const button = t(`calls.actions.${pick([...camera])}`);
        await phone.tap(button);
      },
    ],
  },
  rules: {
    "microphone and camera are only on during a call": async ({ phones }) => {
      const recording = phones.filter((phone) => isRecording(phone) && !partnerOf(phone));
      expect(recording.map(({ name }) => name)).toEqual([]);
    },
    "nothing rings for a call that is over": async ({ phones }) => {
      expect(phones.filter(isRinging).map(({ name }) => name)).toEqual([]);
    },
    "the next call rings, connects and ends": async ({ phones, anna, boris }) => {
      for (const phone of phones) await endCalls(phone);
      await advance(5000);
      await callAndTalk(boris, anna, phones[1] as Phone);
    },
  },
};
