import { registerGlobals, VideoTrack } from "@livekit/react-native";
import { Room } from "livekit-client";
import { StyleSheet } from "react-native";
import type { CreateSfuRoom, SfuVideoProps } from "./sfuKit.types";

let isReady = false;

export const createSfuRoom: CreateSfuRoom = (options) => {
  ensureLiveKitGlobalsReady();
  return new Room(options);
};

/** Gives the kit what it would find in a browser. */
function ensureLiveKitGlobalsReady(): void {
  if (isReady) return;
  // platform/callAudio.ts says where the sound of calls goes.
  registerGlobals({ autoConfigureAudioSession: false });
  isReady = true;
}

type TrackReference = Parameters<typeof VideoTrack>[0]["trackRef"];

export function SfuVideo({ track, mirrored }: SfuVideoProps) {
  // The kit's view looks at nothing else of a reference.
  const reference = { publication: { track, trackSid: track.sid } } as unknown as TrackReference;
  return <VideoTrack trackRef={reference} mirror={mirrored} style={styles.video} />;
}

const styles = StyleSheet.create({ video: { flex: 1 } });
