import type { Phone } from "../world/phone";
import { advance, befriend, person, t } from "../world/story";

/** Anna, to whom Boris has sent a voice message. */
export async function annaWithVoiceMessage() {
  const [annasAccount, borisAccount] = [await person("Anna"), await person("Boris")];
  befriend(annasAccount, borisAccount);
  const [anna, boris] = [annasAccount.phone(), borisAccount.phone()];
  await advance(3000);
  await openChat(boris, anna);
  await recordVoice(boris);
  await boris.press(t("chat.voice.send"));
  await advance(3000);
  return { anna, boris };
}

export async function openChat(phone: Phone, { userId }: Phone) {
  await phone.open("Chat", { userId });
  await advance(1000);
}

export async function recordVoice(phone: Phone) {
  await phone.press(t("chat.voice.record"));
  await advance(3000);
}

export async function playVoice(phone: Phone) {
  await phone.press(t("chat.voice.play"));
  await advance(2000);
}

export async function playTrack(phone: Phone, title = "Bhajan") {
  const track = { ID: 1, title, url: `https://media/${title}.mp3`, mediaType: "audio" } as const;
  await phone.open("AudioPlayer", { track: track as never });
  await advance(2000);
}

export async function signOut(phone: Phone) {
  await phone.open("AppSettings");
  await advance(1000);
  await phone.press(t("auth.logout"));
  await phone.press(t("auth.logout"));
  await advance(3000);
}

/** Sounds that play on a phone, and "recording". */
export const soundsOn = ({ app }: Phone): string[] => app?.audio.sounds ?? [];
