/*
 * Checks who gets a recording, with the microphone's `record` replaced by stubs. The running
 * recording is shared by the whole module, so a test has to end what it starts, or the next
 * `startVoice` returns without doing anything.
 */
import * as files from "core/files/record";
import { discardVoice, keepVoice, sendVoice, startVoice } from "./recording";

const file = { uri: "file:///1", name: "voice_1.m4a", type: "audio/mp4", size: 9, duration: 1 };
const listen = () => ({ send: jest.fn(), keep: jest.fn() });

test("sends a recording to the person it was started for, or keeps it there", async () => {
  jest.spyOn(files, "record").mockResolvedValue({ stop: async () => file });
  const [anna, ilya] = [listen(), listen()];
  await Promise.all([startVoice(anna), startVoice(ilya)]); // the second press of a double tap
  // The first call clears the shared recording before it waits for the stop, so the second finds
  // nothing and the file is sent once.
  await Promise.all([sendVoice(), sendVoice()]);
  expect(anna.send.mock.calls).toEqual([[file]]);
  await startVoice(ilya);
  await keepVoice();
  await sendVoice();
  expect(ilya.keep.mock.calls).toEqual([[file]]);
  expect(ilya.send).not.toHaveBeenCalled();
});

test("doesn't record if the user leaves during the permission dialog", async () => {
  let allow = (_: { stop: () => Promise<typeof file> }) => {};
  jest.spyOn(files, "record").mockImplementation(() => new Promise((resolve) => (allow = resolve)));
  for (const leave of [discardVoice, keepVoice]) {
    const [stop, anna] = [jest.fn(async () => file), listen()];
    const started = startVoice(anna);
    await leave();
    // Permission arrives only after the user has left, so `startVoice` has to stop the recording
    // itself.
    allow({ stop });
    await started;
    await sendVoice();
    expect(stop).toHaveBeenCalledTimes(1);
    for (const use of [anna.send, anna.keep]) expect(use).not.toHaveBeenCalled();
  }
});
