import { registerGlobals, VideoTrack } from "@livekit/react-native";
import { Room } from "livekit-client";
import { StyleSheet } from "react-native";
import type { CreateSfuRoom, SfuVideoProps } from "./groupCall.types";

let isReady = false;

export const createSfuRoom: CreateSfuRoom = (options) => {
  ensureLiveKitGlobalsReady();
  return new Room(options);
};

/** livekit expects some globals of a browser. */
function ensureLiveKitGlobalsReady(): void {
  if (isReady) return;
  // `callAudio.ts` configures the audio session of calls.
  registerGlobals({ autoConfigureAudioSession: false });
  isReady = true;
}

type TrackReference = Parameters<typeof VideoTrack>[0]["trackRef"];

export function SfuVideo({ track, mirrored }: SfuVideoProps) {
  // `VideoTrack` only uses these fields of the reference.
  const reference = { publication: { track, trackSid: track.sid } } as unknown as TrackReference;
  return <VideoTrack trackRef={reference} mirror={mirrored} style={styles.video} />;
}

const styles = StyleSheet.create({ video: { flex: 1 } });
