/*
 * Drives the client through `StandInRoom`, whose promises and events the tests control, to reach
 * the moments where calls overlap or a device answers late. Most of the cases rest on one rule of
 * the client: after each wait it checks whether its `room` is still the one it started with.
 */
import { log } from "core/log";
import { RoomSfuClient, type SfuConnectionState } from "./RoomSfuClient";
import { StandInParticipant, StandInRoom } from "./standInKit";

const server = { wsUrl: "wss://sfu", token: "token", dynacastEnabled: true, adaptiveStreamEnabled: false };
const enter = (client: RoomSfuClient, { room }: StandInRoom) => client.connect(() => room, server);

test("a call that ends late neither closes the next one nor reports its state", async () => {
  const client = new RoomSfuClient();
  const states: SfuConnectionState[] = [];
  client.on("connection_state_changed", (state) => states.push(state));
  const [first, next] = [new StandInRoom(), new StandInRoom()];
  let letGo = () => {};
  // Leaving the first call hangs until `letGo` is called, which leaves time to enter the next one.
  first.disconnect = () => new Promise((resolve) => (letGo = resolve));

  await enter(client, first);
  // Not awaited: it has stopped at the first room's `disconnect` and goes on only after `letGo`.
  const leaving = client.disconnect();
  await enter(client, next);
  // The handlers of the first room are still bound, but ignore events once `client.room` is
  // another room.
  first.emit("disconnected");
  first.join(new StandInParticipant("9"));
  letGo();
  await leaving;
  expect(client.room).toBe(next.room);
  expect(client.getParticipants()).toHaveLength(1);
  // No "disconnected" in between: the late end finds another room in place and returns before it
  // changes the state.
  expect(states).toEqual(["connecting", "connected", "connecting", "connected"]);

  await client.disconnect();
  expect(client.getState()).toBe("disconnected");
  expect(client.getParticipants()).toEqual([]);
});

test("a call that can't be left stays registered", async () => {
  const client = new RoomSfuClient();
  const call = new StandInRoom();
  call.disconnect = () => Promise.reject(new Error("Stuck"));
  await enter(client, call);
  await expect(client.disconnect()).rejects.toThrow("Stuck");
  // The client forgets the room only after its `disconnect` has resolved, so leaving can be tried
  // again.
  expect(client.room).toBe(call.room);
});

// Both tests share one client and its queue of microphone changes. The second leaves a publication
// that never settles, which blocks that queue, so a test added after it would need a client of its
// own.
describe("a microphone that opens slowly", () => {
  const client = new RoomSfuClient();
  const stop = jest.fn();
  let call: StandInRoom;
  let opening: Promise<void>;
  let open = () => {};
  beforeEach(async () => {
    stop.mockClear();
    call = new StandInRoom();
    call.localParticipant.createTracks = () =>
      new Promise((resolve) => {
        open = () => resolve([{ kind: "audio", stop }]);
      });
    await enter(client, call);
    opening = client.setMicrophoneEnabled(true);
    // The client starts a device change one microtask later; only then is `createTracks` called
    // and `open` replaced.
    await Promise.resolve();
  });

  test("is closed at once after the user has left", async () => {
    const publish = jest.spyOn(call.localParticipant, "publishTrack");
    await client.disconnect();
    // The track arrives when the room is gone, so it is no longer wanted and is stopped instead of
    // published.
    open();
    await opening;
    expect(stop).toHaveBeenCalled();
    expect(publish).not.toHaveBeenCalled();
  });

  test("is closed if the user leaves before it is published", async () => {
    const publish = jest.spyOn(call.localParticipant, "publishTrack").mockReturnValue(new Promise(() => {}));
    open();
    // Waits until the track has been handed to `publishTrack`, without relying on the number of
    // microtasks before that.
    while (publish.mock.calls.length === 0) await Promise.resolve();
    await client.disconnect();
    expect(stop).toHaveBeenCalled();
  });
});

test("logs a listener that throws, and calls the others", () => {
  jest.spyOn(log, "failure").mockReturnValue();
  const client = new RoomSfuClient();
  const heard = jest.fn();
  client.on("reconnecting", () => {
    throw new Error("Broken");
  });
  const stop = client.on("reconnecting", heard);
  // Listeners are kept in a set: the same function added twice is called once, and one `stop`
  // removes it.
  client.on("reconnecting", heard);
  client.emit("reconnecting", undefined);
  expect(heard).toHaveBeenCalledTimes(1);
  expect(log.failure).toHaveBeenCalledWith("[RoomSfuClient] listener error", new Error("Broken"));
  stop();
  client.emit("reconnecting", undefined);
  expect(heard).toHaveBeenCalledTimes(1);
});

test("a participant muted by the host stays silent, also after being allowed to speak again", async () => {
  const client = new RoomSfuClient();
  const call = new StandInRoom();
  const own = () => client.getParticipants()[0];
  await enter(client, call);
  await client.setMicrophoneEnabled(true);
  expect(own()).toMatchObject({ hasAudio: true, isSilenced: false });
  const allow = (canPublishSources: number[]) => {
    call.localParticipant.permissions = { canPublishSources };
    // Imitates the loss of the published track, so that a microphone still wanted would have to be
    // opened anew.
    call.localParticipant.trackPublications.delete("audio");
    call.emit("participantPermissionsChanged");
  };
  allow([1]);
  expect(own()).toMatchObject({ hasAudio: false, isSilenced: true });
  allow([]);
  // Applies the wishes for both devices again. Had the mute not cleared the one for the
  // microphone, this would turn it back on.
  await client.hold(false);
  expect(own()).toMatchObject({ hasAudio: false, isSilenced: false });
});
