import * as files from "core/files/record";
import { discardVoice, sendVoice, startVoice } from "./recording";

const file = { uri: "file:///1", name: "voice_1.m4a", type: "audio/mp4", size: 9, duration: 1 };

test("a recording goes to whom it was begun for", async () => {
  jest.spyOn(files, "record").mockResolvedValue({ stop: async () => file });
  const [toAnna, toIlya] = [jest.fn(), jest.fn()];
  await Promise.all([startVoice(toAnna), startVoice(toIlya)]); // the second press of a double tap
  await Promise.all([sendVoice(), sendVoice()]);
  expect(toAnna.mock.calls).toEqual([[file]]);
  expect(toIlya).not.toHaveBeenCalled();
});

test("who leaves while the phone asks about the microphone is not recorded", async () => {
  let allow = (_: { stop: () => Promise<typeof file> }) => {};
  jest.spyOn(files, "record").mockReturnValue(new Promise((resolve) => (allow = resolve)));
  const [stop, send] = [jest.fn(async () => file), jest.fn()];
  const started = startVoice(send);
  await discardVoice();
  allow({ stop });
  await started;
  await sendVoice();
  expect(stop).toHaveBeenCalledTimes(1);
  expect(send).not.toHaveBeenCalled();
});
