/*
 * Draws the buttons of a call and hands each press to the session or to its `own` side. The mute
 * and camera buttons take their icon, label and look from the state passed in, so a press shows
 * only once that state has changed. Nothing about the call is kept here; the one local state is
 * whether the platform can show the small window.
 */
import { useTranslation } from "core/language/useTranslation";
import Mic from "lucide-react-native/icons/mic";
import MicOff from "lucide-react-native/icons/mic-off";
import Phone from "lucide-react-native/icons/phone";
import PictureInPicture from "lucide-react-native/icons/picture-in-picture-2";
import SwitchCamera from "lucide-react-native/icons/switch-camera";
import Video from "lucide-react-native/icons/video";
import VideoOff from "lucide-react-native/icons/video-off";
import { callPiPService } from "platform/callPiP";
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { CallSession } from "./CallSession";
import type { CallState } from "./callState";
import { RoundButton } from "./RoundButton";

interface Props {
  call: CallSession;
  state: CallState;
}

/**
 * The handlers are passed on as bare functions, so they must work without their object, as the
 * arrow function `hangUp` does. An ordinary method would lose its `this` here.
 */
export function CallControls({ call, state: { isActive, isMuted, isCameraOn } }: Props) {
  const { t } = useTranslation();
  const canShrink = useCanShrink();
  return (
    <View role="toolbar" style={styles.bar}>
      <RoundButton
        icon={isMuted ? MicOff : Mic}
        label={t(isMuted ? "calls.actions.unmute" : "calls.actions.mute")}
        look={isMuted ? "off" : "plain"}
        onPress={call.own.toggleMute}
      />
      <RoundButton
        icon={isCameraOn ? Video : VideoOff}
        label={t(isCameraOn ? "calls.actions.cameraOff" : "calls.actions.cameraOn")}
        look={isCameraOn ? "plain" : "off"}
        onPress={call.own.toggleCamera}
      />
      <RoundButton
        icon={SwitchCamera}
        label={t("calls.actions.switchCamera")}
        onPress={call.own.switchCamera}
      />
      {canShrink && isActive ? (
        <RoundButton
          icon={PictureInPicture}
          label={t("calls.actions.smallWindow")}
          onPress={call.own.enterPiP}
        />
      ) : null}
      <RoundButton
        icon={Phone}
        label={t("calls.actions.hangUp")}
        look="end"
        size={68}
        onPress={call.hangUp}
      />
    </View>
  );
}

/**
 * Says false until the platform has answered, so the button for the small window may join the row
 * a moment after the others. It is asked once per mount.
 */
function useCanShrink(): boolean {
  const [canShrink, setCanShrink] = useState(false);
  useEffect(() => {
    void callPiPService.isSupported().then(setCanShrink);
  }, []);
  return canShrink;
}

const styles = StyleSheet.create({
  bar: { flexDirection: "row", alignItems: "center", justifyContent: "center", gap: 10 },
});
