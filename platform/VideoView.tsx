import { RTCView } from "@livekit/react-native-webrtc";
import { Platform } from "react-native";
import type { VideoViewProps } from "./VideoView.types";

const smallWindow = {
  enabled: true,
  preferredSize: { width: 9, height: 16 },
  startAutomatically: true,
  stopAutomatically: true,
};

export function VideoView({ stream, mirrored, onTop, leavesApp, children, style }: VideoViewProps) {
  const isWindow = leavesApp === true && Platform.OS === "ios";
  return (
    <RTCView
      // In the app, streams are shared under the browser's type, which lacks `toURL`.
      streamURL={(stream as { toURL?: () => string } | undefined)?.toURL?.()}
      objectFit="cover"
      mirror={mirrored}
      zOrder={onTop ? 1 : 0}
      iosPIP={isWindow ? smallWindow : undefined}
      style={style}
    >
      {isWindow ? children : null}
    </RTCView>
  );
}
