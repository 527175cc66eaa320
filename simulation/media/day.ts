import type { Action, Area } from "../world/days";
import type { Phone } from "../world/phone";
import { advance, t } from "../world/story";
import {
  annaWithVoiceMessage,
  openChat,
  playTrack,
  playVoice,
  recordVoice,
  signOut,
  soundsOn,
} from "./listening";

async function begin() {
  const { anna, boris } = await annaWithVoiceMessage();
  return { phones: [anna, boris], anna, boris };
}
type Day = Awaited<ReturnType<typeof begin>>;

const pressAny = async (phone: Phone, ...labels: string[]) => {
  const label = labels.find(phone.shows);
  if (label) await phone.press(label);
};

/** Checks that only one sound plays after each action. Starts none during a call or a recording. */
const alone =
  (act: Action<Day>): Action<Day> =>
  async (day, phone, pick) => {
    const isBusy = soundsOn(phone).some((sound) => ["call", "recording"].includes(sound));
    if (!phone.app || isBusy) return;
    phone.toForeground();
    await act(day, phone, pick);
    await advance(2000);
    for (const one of day.phones) expect(soundsOn(one).slice(1)).toEqual([]);
  };

export const media: Area<Day> = {
  begin,
  actions: {
    "plays a track": [8, alone((_, phone, pick) => playTrack(phone, pick(["Bhajan", "Lecture"])))],
    "uses the player": [
      12,
      alone((_, phone) => pressAny(phone, t("multimedia.player.pause"), t("multimedia.player.play"))),
    ],
    "leaves the screen": [6, alone((_, phone) => phone.open("Portal"))],
    "closes the player": [3, alone((_, phone) => pressAny(phone, t("common.close")))],
    "plays a voice message": [
      8,
      alone(async ({ anna, boris }, phone) => {
        await openChat(phone, phone === anna ? boris : anna);
        if (phone.shows(t("chat.voice.play"))) await playVoice(phone);
      }),
    ],
    "records a voice message": [
      4,
      alone(async (_, phone) => {
        if (phone.shows(t("chat.voice.record"))) await recordVoice(phone);
      }),
    ],
    "ends the recording": [6, (_, phone) => pressAny(phone, t("chat.voice.send"))],
    "uses the lock screen": [
      6,
      alone((_, { app }) => {
        const player = app?.audio.lockScreen;
        if (player?.isPlaying) player.pause();
        else player?.play();
      }),
    ],
    calls: [
      3,
      alone(({ anna, boris }, phone) =>
        phone.open("CallScreen", { targetId: (phone === anna ? boris : anna).userId }),
      ),
    ],
    "hangs up": [8, (_, phone) => pressAny(phone, t("calls.actions.hangUp"), t("calls.actions.decline"))],
    "gets a phone call outside the app": [2, (_, { app }) => app?.audio.setPhoneCall(true)],
    "ends the phone call": [4, (_, { app }) => app?.audio.setPhoneCall(false)],
  },
  rules: {
    "the player's button matches its state": async ({ phones }) => {
      for (const phone of phones) {
        await phone.open("Portal");
        await advance(2000);
        const isPlaying = soundsOn(phone).some((sound) => sound.startsWith("https://media"));
        expect(phone.shows(t("multimedia.player.pause"))).toBe(isPlaying);
      }
    },
    "signing out stops all sounds": async ({ phones }) => {
      for (const phone of phones) {
        await signOut(phone);
        expect(soundsOn(phone)).toEqual([]);
      }
    },
  },
};
