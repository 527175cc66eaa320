import phoneAudio from "react-native-incall-manager";
import { askForHeadphones } from "./androidPermissions";
import { callAudio } from "./callAudio";
import { soundFocus } from "./soundFocus";

jest.mock("react-native-incall-manager", () => ({
  start: jest.fn(),
  stop: jest.fn(),
  setKeepScreenOn: jest.fn(),
}));
jest.mock("./androidPermissions", () => ({ askForHeadphones: jest.fn() }));

test("a call that ends during the headphones permission request doesn't start the audio session", async () => {
  const holdMusic = jest.fn();
  soundFocus.take({ pause: holdMusic });
  let answer = () => {};
  jest.mocked(askForHeadphones).mockReturnValue(new Promise((resolve) => (answer = resolve)));
  callAudio.start("A call");
  expect(holdMusic).toHaveBeenCalled();
  callAudio.stop();
  answer();
  await Promise.resolve();
  expect(phoneAudio.start).not.toHaveBeenCalled();

  callAudio.start("A call");
  await Promise.resolve();
  expect(phoneAudio.start).toHaveBeenCalled();
});
