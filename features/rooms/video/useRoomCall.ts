/*
 * Joins a room's call for as long as a component is mounted, and reports the progress as state for
 * the screen. Entering reads the settings, then fetches package and token together, then connects;
 * the client's events supply the connection state and the participants. Separate effects put
 * microphone and camera on hold while the user is elsewhere, and run the device's call audio while
 * a connection exists or is being made.
 */
import { captureFocus, useIsCaptureTaken } from "core/captureFocus";
import { getTranslation, type TextKey } from "core/language/useTranslation";
import { log } from "core/log";
import { useIsSeen } from "core/navigation/useIsSeen";
import { callAudio } from "platform/callAudio";
import { useEffect, useState } from "react";
import type { RoomId } from "../roomService";
import { loadSfuKit } from "./loadSfuKit";
import type { SfuParticipant } from "./participants";
import { RoomSfuClient, type SfuConnectionState } from "./RoomSfuClient";
import { type RoomSfuConfig, roomCallService } from "./roomCallService";

/** Keeps the user in the room's call while the component is mounted. Listeners don't join. */
export function useRoomCall(roomId: RoomId, isListener: boolean) {
  // The function form keeps one client for the component's life. Passing `new RoomSfuClient()`
  // directly would construct another on each render.
  const [client] = useState(() => new RoomSfuClient());
  const [state, setState] = useState<SfuConnectionState>("idle");
  const [participants, setParticipants] = useState<SfuParticipant[]>([]);
  const [config, setConfig] = useState<RoomSfuConfig>();
  const [status, setStatus] = useState<TextKey>(
    isListener ? "chat.rooms.call.listening" : describeState("idle"),
  );

  useEffect(() => {
    if (isListener) return;
    // Turns false on cleanup. `enterCall` gets a function instead of the value, because a copied
    // boolean would stay true after its waits.
    let isOpen = true;
    // Subscribed before entering, so that the first state changes aren't missed.
    const stops = [
      client.on("participants_changed", setParticipants),
      client.on("connection_state_changed", (next) => {
        setState(next);
        setStatus(describeState(next));
      }),
    ];
    enterCall({ client, roomId, isOpen: () => isOpen, setStatus, setConfig }).catch((error) => {
      if (!isOpen) return;
      const isExpected = isExpectedClientDisconnectError(error);
      setStatus(isExpected ? "chat.rooms.call.disconnected" : "chat.rooms.call.unavailable");
      if (!isExpected) log.failure("[RoomVideoBar] failed to connect SFU:", error);
    });
    return () => {
      // Comes before the disconnect, so that an entry which fails because of it no longer changes
      // the status.
      isOpen = false;
      for (const stop of stops) stop();
      client.disconnect().catch((error) => {
        if (!isExpectedClientDisconnectError(error))
          log.failure("[RoomVideoBar] disconnect effect failed", error);
      });
    };
  }, [client, roomId, isListener]);

  // Turns microphone and camera off while the user is on another screen. The room's own sheets don't count as such.
  const isTaken = useIsCaptureTaken();
  const isHeld = !useIsSeen() || isTaken;
  useEffect(() => {
    client.hold(isHeld).catch((error) => log.failure("[RoomVideoBar] hold failed", error));
  }, [client, isHeld]);

  // Stays true from "connecting" through "reconnecting", so the cleanup below doesn't stop the
  // audio between these states, but only when the call ends or the component unmounts.
  const isSounding = state === "connecting" || state === "connected" || state === "reconnecting";
  useEffect(() => {
    if (!isSounding) return;
    return () => {
      if (!captureFocus.isTaken()) callAudio.stop(); // a private call has its own
    };
  }, [isSounding]);
  const { hasAudio, hasVideo } = participants[0] ?? {}; // the user of this device
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs again when a permission was granted with the first use of microphone or camera
  useEffect(() => {
    // Nothing is started while the capture is taken. Its release changes `isTaken`, which runs
    // this effect again and restarts the audio.
    if (!isSounding || isTaken) return;
    callAudio.start(getTranslation().t("calls.ongoing"));
    callAudio.keepScreenOn();
  }, [isSounding, isTaken, hasAudio, hasVideo]);

  return { client, state, participants, config, status };
}

interface Entrance {
  client: RoomSfuClient;
  roomId: RoomId;
  isOpen: () => boolean;
  setStatus: (status: TextKey) => void;
  setConfig: (config: RoomSfuConfig) => void;
}

async function enterCall({ client, roomId, isOpen, setStatus, setConfig }: Entrance): Promise<void> {
  setStatus("chat.rooms.call.checking");
  const config = await roomCallService.getRoomSfuConfig(roomId);
  if (!isOpen()) return;
  setConfig(config);
  if (!config.enabled) return setStatus("chat.rooms.call.disabled");

  setStatus("chat.rooms.call.requesting");
  // Requested side by side to shorten the wait. If either fails, the call isn't entered and the
  // error goes to the caller's `catch`.
  const [{ createSfuRoom }, { wsUrl, token }] = await Promise.all([
    loadSfuKit(),
    roomCallService.getRoomSfuToken(roomId, { metadata: { platform: "mobile" } }),
  ]);
  if (!isOpen()) return;

  setStatus("chat.rooms.call.entering");
  await client.connect(createSfuRoom, { ...config, wsUrl, token });
}

const describeState = (state: SfuConnectionState): TextKey =>
  state === "idle" ? "chat.rooms.call.preparing" : `chat.rooms.call.${state}`;

/** Whether the package reports a disconnect that this device requested. */
const isExpectedClientDisconnectError = (error: unknown): boolean =>
  (error instanceof Error ? error.message : String(error))
    .toLowerCase()
    .includes("client initiated disconnect");
