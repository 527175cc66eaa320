/*
 * Shows a line of facts about the call and the buttons for camera, microphone and hanging up. The
 * real state of both devices comes from the local entry in `participants`; a press goes to the
 * client, and its result returns through that list. `useDevice` bridges the time in between with
 * the state the user asked for. Hanging up is left to the parent through `onLeave` and works in
 * every connection state.
 */
import { useTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { useAction } from "core/query/useAction";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import Mic from "lucide-react-native/icons/mic";
import MicOff from "lucide-react-native/icons/mic-off";
import Phone from "lucide-react-native/icons/phone";
import Video from "lucide-react-native/icons/video";
import VideoOff from "lucide-react-native/icons/video-off";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { SfuParticipant } from "./participants";
import type { RoomSfuClient, SfuConnectionState } from "./RoomSfuClient";

const red = "#FF4444";

interface Props {
  client: RoomSfuClient;
  state: SfuConnectionState;
  /**
   * Includes the user, so the number in the facts counts them as well.
   */
  participants: SfuParticipant[];
  onLeave: () => void;
}

export function CallControls({ client, state, participants, onLeave }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme().brand;
  // Undefined while the list has no local entry; both devices then count as off.
  const own = participants.find(({ isLocal }) => isLocal);
  const camera = useDevice("video", own?.hasVideo ?? false, (isOn) => client.setCameraEnabled(isOn));
  const microphone = useDevice("audio", own?.hasAudio ?? false, (isOn) => client.setMicrophoneEnabled(isOn));
  // While reconnecting this is false too, so the devices can't be switched until the connection is
  // back.
  const isConnected = state === "connected";
  return (
    <View role="toolbar" style={styles.row}>
      <Text kind="caption" lines={2} align="right" style={[styles.facts, { color: colors.textSecondary }]}>
        {own?.isSilenced
          ? t("chat.rooms.call.silenced")
          : t("chat.rooms.call.facts", {
              people: participants.length,
              state: t(`chat.rooms.call.states.${state}`),
            })}
      </Text>
      <DeviceButton
        icon={camera.isOn ? Video : VideoOff}
        label={t(camera.isOn ? "calls.actions.cameraOff" : "calls.actions.cameraOn")}
        disabled={!isConnected}
        {...camera}
      />
      <DeviceButton
        icon={microphone.isOn ? Mic : MicOff}
        label={t(microphone.isOn ? "calls.actions.mute" : "calls.actions.unmute")}
        disabled={!isConnected || own?.isSilenced === true}
        {...microphone}
      />
      <Touchable label={t("calls.actions.hangUp")} onPress={onLeave} style={[styles.button, styles.leave]}>
        <Phone size={20} color="#FFFFFF" style={styles.hungUp} />
      </Touchable>
    </View>
  );
}

/** Shows the wanted state at once, and the real one when the change is done or has failed. */
function useDevice(name: "audio" | "video", isOn: boolean, turn: (isOn: boolean) => Promise<void>) {
  // Undefined means that no change is under way and the real state counts.
  const [wanted, setWanted] = useState<boolean>();
  const toggling = useAction(async () => {
    // With the camera off, a press sets true and the button shows "on" at once. If `turn(true)`
    // fails, the value is cleared below and the button shows "off" again.
    setWanted(!isOn);
    // Caught here so that the next line also runs after a failure; otherwise the button would keep
    // showing a state that was never reached.
    await turn(!isOn).catch((error) => log.failure(`[RoomVideoBar] toggle ${name} failed`, error));
    // On success the client has emitted the new participants before its promise resolves, so the
    // real state can take over.
    setWanted(undefined);
  });
  // `??` and not `||`: a wanted `false` has to win over a device that is still on.
  return { isOn: wanted ?? isOn, toggle: () => void toggling.run() };
}

interface ButtonProps {
  icon: LucideIcon;
  label: string;
  /**
   * Sets the colour only. The caller picks the icon and the label, which names what a press will
   * do and not the present state.
   */
  isOn: boolean;
  toggle: () => void;
  disabled: boolean;
}

function DeviceButton({ icon: Icon, label, isOn, toggle, disabled }: ButtonProps) {
  const { colors } = useTheme().brand;
  return (
    <Touchable label={label} disabled={disabled} onPress={toggle} style={styles.button}>
      <Icon size={22} color={isOn ? colors.text : red} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    height: 52,
    marginTop: 8,
    paddingHorizontal: 12,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "flex-end",
    gap: 4,
  },
  facts: { flexShrink: 1, fontSize: 12, lineHeight: 16 },
  button: { width: 44, height: 44, alignItems: "center", justifyContent: "center" },
  leave: { borderRadius: 22, backgroundColor: red, marginLeft: 4 },
  /** Turned like a receiver on the hook. */
  hungUp: { transform: [{ rotate: "135deg" }] },
});
