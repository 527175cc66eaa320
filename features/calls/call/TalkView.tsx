/*
 * Lays out a running call in layers: the peer's video or a waiting view at the back, then the
 * caption, the user's own preview and the controls. What appears follows from the call state
 * passed in; presses go to the call through CallControls. Both video views carry the stream's id
 * and the view count in their key, so raising the count mounts them anew, even if only the user's
 * own camera was switched.
 */
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { LinearGradient } from "expo-linear-gradient";
import { VideoView } from "platform/VideoView";
import { ActivityIndicator, Platform, StyleSheet, useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { CallControls } from "./CallControls";
import type { CallSession } from "./CallSession";
import type { CallState } from "./callState";
import { Peer, type PeerLook } from "./Peer";

/** The width below which the app is in Android's picture-in-picture mode, and hides its buttons. */
const smallWindow = 240;

interface Props {
  call: CallSession;
  state: CallState;
  peer: PeerLook;
}

/** A call that was placed or accepted. The peer's video fills the screen. */
export function TalkView({ call, state, peer }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  // The hook renders again when the window is resized, so the caption, preview and controls go
  // when the window shrinks below the limit and return when it grows.
  const isSmall = useWindowDimensions().width < smallWindow;
  const { localStream, isCameraOn, hasRemoteVideo, view, reason } = state;
  // An ended call loses its controls, for example with the reason "connectionLost". With "failed"
  // they remain, as the user needs them to leave the screen.
  const hasFailed = reason === "failed" || reason === "noMediaAccess"; // stays until the user closes it
  if (state.finished) return null; // long names would show on both sides of the rating
  return (
    <View style={styles.fill}>
      <RemoteVideo state={state} peer={peer} />
      {isSmall ? null : (
        <>
          {hasRemoteVideo ? <Caption peer={peer} top={top} /> : null}
          {localStream && isCameraOn ? (
            <View style={[styles.preview, { top: top + 16 }]}>
              <VideoView
                key={`${localStream.id}:${view}`}
                stream={localStream}
                style={styles.fill}
                mirrored
                onTop
              />
            </View>
          ) : null}
          {state.status === "ended" && !hasFailed ? null : (
            <View style={[styles.bottom, { paddingBottom: bottom + 28 }]}>
              <LinearGradient
                colors={["transparent", "rgba(0, 0, 0, 0.6)"]}
                style={StyleSheet.absoluteFill}
              />
              <CallControls call={call} state={state} />
            </View>
          )}
        </>
      )}
    </View>
  );
}

function RemoteVideo({ state, peer }: Pick<Props, "state" | "peer">) {
  const { remoteStream, hasRemoteVideo, view, status } = state;
  // Used in two places below: as the child of the video view, for picture-in-picture, and on top
  // of that view, for the app's own screen.
  const waiting = <Waiting peer={peer} isBusy={status !== "ended"} />;
  // Without video, picture-in-picture on iOS shows the children of the view.
  const leavesApp = Platform.OS === "ios";
  // Without a remote stream there is only the waiting view. A stream without video gives the same
  // on Android, but on iOS the video view is mounted with no stream, so that picture-in-picture
  // has a view to work with.
  if (!remoteStream || !(hasRemoteVideo || leavesApp)) return waiting;
  return (
    <>
      <VideoView
        key={`${remoteStream.id}:${view}`}
        stream={hasRemoteVideo ? remoteStream : undefined}
        leavesApp
        style={StyleSheet.absoluteFill}
      >
        {waiting}
      </VideoView>
      {hasRemoteVideo ? null : waiting}
    </>
  );
}

/**
 * The spinner stops once the call has ended, while the name and the final status stay readable.
 */
function Waiting({ peer, isBusy }: { peer: PeerLook; isBusy: boolean }) {
  const { brand } = useTheme();
  return (
    <View style={styles.waiting}>
      <Peer {...peer} />
      <ActivityIndicator aria-hidden color={brand.colors.primary} size="large" animating={isBusy} />
    </View>
  );
}

/** Name and state of the call, on a gradient that keeps them readable over any video. */
function Caption({ peer, top }: { peer: PeerLook; top: number }) {
  return (
    <View style={[styles.caption, { paddingTop: top + 18 }]}>
      <LinearGradient colors={["rgba(0, 0, 0, 0.55)", "transparent"]} style={StyleSheet.absoluteFill} />
      <Text kind="heading" lines={2} style={styles.shadow}>
        {peer.name}
      </Text>
      <View aria-live="polite">
        <Text kind="caption" lines={2} style={styles.shadow}>
          {peer.status}
        </Text>
      </View>
    </View>
  );
}

/**
 * The caption uses this too, to keep long names from running under the preview. The preview takes
 * up 104 + 16 = 120 from the right edge, and the caption's padding of 104 + 36 = 140 leaves a gap
 * of 20.
 */
const previewWidth = 104;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // Between the preview and the buttons.
  waiting: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: 24,
    paddingTop: 120,
    paddingBottom: 120,
  },
  caption: {
    position: "absolute",
    top: 0,
    left: 0,
    right: 0,
    paddingLeft: 20,
    paddingRight: previewWidth + 36,
    paddingBottom: 48,
    gap: 2,
  },
  shadow: { textShadowColor: "rgba(0, 0, 0, 0.7)", textShadowRadius: 4, color: "#FFFFFF" },
  preview: {
    position: "absolute",
    right: 16,
    width: previewWidth,
    height: 148,
    borderRadius: 18,
    overflow: "hidden",
    borderWidth: 1,
    borderColor: "rgba(255, 255, 255, 0.35)",
    backgroundColor: "#1C1712",
  },
  bottom: { position: "absolute", left: 0, right: 0, bottom: 0, paddingTop: 56 },
});
