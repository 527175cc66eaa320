/*
 * Renders the whole bar with the real client inside; replaced are the platform's call package, the
 * audio session, the user and the two requests for configuration and token. Opening the bar loads
 * both, creates the room and connects. The tests then press buttons or emit room events, and read
 * the result from the texts on screen. `beforeEach` restores the answers of a working call, from
 * which single tests deviate.
 */
import { QueryClientProvider } from "@tanstack/react-query";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { captureFocus } from "core/captureFocus";
import { changeLanguage, textsReady } from "core/language/i18n";
import { getTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { queryClient } from "core/query/queryClient";
import { callAudio } from "platform/callAudio";
import { RoomVideoBar } from "./RoomVideoBar";
import { roomCallService } from "./roomCallService";
import { StandInParticipant, StandInRoom } from "./standInKit";

jest.mock("core/session/UserProvider", () => ({ useUser: () => ({}) }));
jest.mock("platform/callAudio");
jest.mock("platform/groupCall", () => ({
  // Jest moves this mock above the imports and lets its factory use outer variables only if their
  // names begin with `mock`. They are read when a room is created, so each test gets its own
  // `mockCall`.
  createSfuRoom: (options: object) => {
    mockOptions(options);
    return mockCall.room;
  },
  SfuVideo: () => null,
}));

const mockOptions = jest.fn();
let mockCall: StandInRoom;
const getConfig = jest.spyOn(roomCallService, "getRoomSfuConfig");
const getToken = jest.spyOn(roomCallService, "getRoomSfuToken");
const config = {
  enabled: true,
  dynacastEnabled: true,
  adaptiveStreamEnabled: false,
  provider: "LiveKit",
  maxParticipants: 50,
};
const leave = jest.fn();

const openBar = (isListener = false) =>
  render(<RoomVideoBar roomId={12} onClose={leave} blockedByListener={isListener} />, {
    wrapper: ({ children }) => <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>,
  });
type Action = "cameraOn" | "cameraOff" | "mute" | "unmute" | "hangUp";
/**
 * Labels name what a press does: finding "mute" means that the microphone is on, finding "unmute"
 * that it is off.
 */
const button = (action: Action) =>
  screen.getByRole("button", { name: getTranslation().t(`calls.actions.${action}`) });
const press = (action: Action) => fireEvent.press(button(action));

beforeAll(async () => {
  await textsReady();
  // The tests look for English texts.
  await changeLanguage("en");
});
beforeEach(() => {
  // Forgets calls but keeps implementations. A rejection set by one test would last into the next
  // if the answers weren't set again below.
  jest.clearAllMocks();
  jest.spyOn(log, "failure").mockReturnValue();
  getConfig.mockResolvedValue(config);
  getToken.mockResolvedValue({ wsUrl: "wss://sfu", token: "token" });
  mockCall = new StandInRoom();
});

test("people join with microphone and camera off, and see nine of the participants", async () => {
  const connect = jest.spyOn(mockCall, "connect");
  const bar = await openBar();
  expect(mockOptions).toHaveBeenCalledWith({ dynacast: true, adaptiveStream: false });
  expect(connect).toHaveBeenCalledWith("wss://sfu", "token");
  expect(screen.getByText("Connected")).toBeTruthy();
  expect(screen.getByText("LiveKit · up to 50")).toBeTruthy();
  expect(screen.getByText("You")).toBeTruthy();
  expect(screen.getByText("🔇 🎞️")).toBeTruthy();

  // With the user that makes 12: nine tiles and "+3". Of the nine, one is loading its video, which
  // leaves eight with the camera off, the user's own among them.
  const people = Array.from({ length: 11 }, (_, index) => new StandInParticipant(`${index + 20}`));
  people[0]?.send("video", true); // announced, but not received yet
  await act(async () => mockCall.join(...people));
  expect(screen.getByText("+3")).toBeTruthy();
  expect(screen.getByText("participants: 12 · state: connected")).toBeTruthy();
  expect(screen.getByText("Video loading...")).toBeTruthy();
  expect(screen.getAllByText("Camera off")).toHaveLength(8);

  people[0]?.send("video", false);
  // The client has no reaction of its own to this event, but still emits the participants after
  // it, and so the tile is drawn anew.
  await act(async () => mockCall.emit("trackMuted"));
  expect(screen.queryByText("Video loading...")).toBeNull();

  const disconnect = jest.spyOn(mockCall, "disconnect");
  await press("hangUp");
  expect(leave).toHaveBeenCalledTimes(1);
  // Hanging up only tells the parent; by the time the bar is gone, the room must have been left
  // exactly once.
  await bar.unmount();
  expect(disconnect).toHaveBeenCalledTimes(1);
});

test("a button shows the wanted state at once, and the real one after a failure", async () => {
  await openBar();
  const own = mockCall.localParticipant;
  let refuse = (_: Error) => {};
  const turn = jest.spyOn(own, "createTracks");
  // Only the first request for a device waits and fails; the microphone below gets the normal
  // behaviour.
  turn.mockImplementationOnce(
    () =>
      new Promise((_, reject) => {
        refuse = reject;
      }),
  );
  await press("cameraOn");
  await press("cameraOff"); // has to wait for the first
  // The second press has opened nothing: one request, still unanswered.
  expect(turn.mock.calls).toEqual([[{ video: true }]]);
  await act(async () => refuse(new Error("No camera")));
  expect(button("cameraOn")).toBeTruthy();
  expect(log.failure).toHaveBeenCalledWith("[RoomVideoBar] toggle video failed", new Error("No camera"));

  await press("unmute");
  expect(button("mute")).toBeTruthy();
  expect(screen.getByText("🎤 🎞️")).toBeTruthy();

  // Without a connection nothing can be turned on.
  await act(async () => mockCall.emit("reconnecting"));
  expect(screen.getByText("Reconnecting...")).toBeTruthy();
  await press("cameraOn");
  // One call for the camera that failed and one for the microphone; the press while reconnecting
  // added none.
  expect(turn).toHaveBeenCalledTimes(2);
});

test("turns microphone and camera off while something else uses them", async () => {
  await openBar();
  // Drops calls made while joining, so that the check below sees only the one caused by unmuting.
  jest.mocked(callAudio.start).mockClear();
  await press("unmute");
  expect(callAudio.start).toHaveBeenCalled(); // otherwise Android takes the microphone away when the user leaves the app
  const giveBack = await act(async () => captureFocus.take());
  expect(screen.getByText("🔇 🎞️")).toBeTruthy();
  // The user's wish outlasts the interruption: the microphone comes back without another press.
  await act(async () => giveBack());
  expect(screen.getByText("🎤 🎞️")).toBeTruthy();
});

/**
 * Rejects only when called. A promise rejected in advance could be reported as unhandled before
 * the bar asks for it.
 */
const fail = (words: string) => () => Promise.reject(new Error(words));
// Each row has a name, a preparation, the words shown and the number of logged failures. Calls
// that are switched off are a regular answer, hence 0.
test.each([
  [
    "there are no calls",
    () => getConfig.mockResolvedValue({ ...config, enabled: false }),
    "disabled by server policy",
    0,
  ],
  ["the configuration can't be loaded", () => getConfig.mockImplementation(fail("500")), "unavailable", 1],
  ["the token is refused", () => getToken.mockImplementation(fail("403")), "unavailable", 1],
  ["the media server is away", () => (mockCall.connect = fail("No route")), "unavailable", 1],
])("when %s, the bar says so and doesn't retry", async (_, prepare, words, failures) => {
  // Has to run inside the test, as `beforeEach` has just replaced `mockCall` and the answers.
  prepare();
  await openBar();
  expect(screen.getByText(`Room video ${words}`)).toBeTruthy();
  expect(log.failure).toHaveBeenCalledTimes(failures);
  await press("unmute");
  // Without a connection the press changes nothing, while hanging up still works.
  expect(button("unmute")).toBeTruthy();
  await press("hangUp");
  expect(leave).toHaveBeenCalledTimes(1);
});

test("logs no failure for a disconnect that this device requested", async () => {
  // Fails at the same step as "No route" above; only the message differs, and it decides between
  // "Disconnected" and a logged failure.
  mockCall.connect = fail("Client initiated disconnect");
  await openBar();
  expect(screen.getByText("Disconnected")).toBeTruthy();
  expect(log.failure).not.toHaveBeenCalled();
});

test("doesn't join a call that was left before it started", async () => {
  let answer = (_: { wsUrl: string; token: string }) => {};
  getToken.mockReturnValue(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  const bar = await openBar();
  await bar.unmount();
  // The token arrives after the bar is gone. `mockOptions` is called whenever a room is created,
  // so its silence shows that none was.
  await act(async () => answer({ wsUrl: "wss://sfu", token: "token" }));
  expect(mockOptions).not.toHaveBeenCalled();
});

test("listeners don't join the call", async () => {
  await openBar(true);
  expect(screen.getByText("Listener mode: voice/video disabled")).toBeTruthy();
  // Not even the configuration is requested, so the block applies before the first step of
  // joining.
  expect(getConfig).not.toHaveBeenCalled();
  for (const action of ["cameraOn", "unmute"] as const) expect(button(action)).toBeDisabled();
  await press("hangUp");
  expect(leave).toHaveBeenCalledTimes(1);
});
