import { days } from "../world/days";
import { advance, person, story, t } from "../world/story";
import { media } from "./day";
import {
  annaWithVoiceMessage,
  openChat,
  playTrack,
  playVoice,
  recordVoice,
  signOut,
  soundsOn,
} from "./listening";

const music = ["https://media/Bhajan.mp3"];

story("usual: each sound ends the one before it", async () => {
  const { anna, boris } = await annaWithVoiceMessage();
  await playTrack(anna);
  expect(soundsOn(anna)).toEqual(music);
  await openChat(anna, boris);
  await playVoice(anna);
  expect(soundsOn(anna)).toEqual([expect.stringContaining("uploads")]);
  anna.app?.audio.lockScreen?.play();
  await advance(1000);
  expect(soundsOn(anna)).toEqual(music);
  await recordVoice(anna);
  expect(soundsOn(anna)).toEqual(["recording"]);
  await anna.press(t("chat.voice.discard"));
  await playVoice(anna);
  await boris.open("CallScreen", { targetId: anna.userId });
  await advance(3000);
  expect(soundsOn(anna)).toEqual(["call"]);
});

story("leavesVoice: a voice message stops with its chat, and music with the session", async () => {
  const { anna, boris } = await annaWithVoiceMessage();
  await openChat(anna, boris);
  await playVoice(anna);
  await anna.open("Portal");
  await advance(1000);
  expect(soundsOn(anna)).toEqual([]);
  await playTrack(anna);
  await signOut(anna);
  expect(soundsOn(anna)).toEqual([]);
});

story("phoneCall: a player that is closed during a phone call stays silent after it", async () => {
  const anna = (await person("Anna")).phone();
  await advance(3000);
  await playTrack(anna);
  await anna.open("Portal");
  await advance(1000);
  anna.app?.audio.setPhoneCall(true);
  await advance(1000);
  await anna.press(t("common.close"));
  anna.app?.audio.setPhoneCall(false);
  await advance(1000);
  expect(soundsOn(anna)).toEqual([]);
});

days(media, [1, 2, 3]);
