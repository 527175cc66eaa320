import { requireNativeModule } from "expo";
import type { NativeAudioModule, RecordingOptions } from "expo-audio";
import { Platform } from "react-native";
import { allowRecording } from "./audioSession";
import type { StartRecording } from "./files.types";

export const startRecording: StartRecording = async () => {
  const native = await import("expo-audio");
  if (!(await native.requestRecordingPermissionsAsync()).granted) return "refused";
  await allowRecording(true);

  const voice: RecordingOptions = { ...native.RecordingPresets.HIGH_QUALITY, numberOfChannels: 1 };
  // expo-audio only offers its recorder as a hook, and then a recording would end with the component.
  const { AudioRecorder } = requireNativeModule<NativeAudioModule>("ExpoAudio");
  const recorder = new AudioRecorder({ ...voice, ...(Platform.OS === "ios" ? voice.ios : voice.android) });

  async function finish() {
    recorder.release();
    await allowRecording(false);
  }

  try {
    await recorder.prepareToRecordAsync();
    recorder.record();
  } catch (error) {
    await finish(); // e.g. a call is using the microphone
    throw error;
  }

  return {
    async stop() {
      const duration = Math.max(1, Math.floor(recorder.currentTime));
      let uri: string | null;
      try {
        await recorder.stop();
        uri = recorder.uri;
      } finally {
        await finish();
      }
      const { File } = await import("expo-file-system");
      const size = uri ? new File(uri).size : 0;
      if (!uri || !size) throw new Error("Audio file is empty");
      return { uri, name: `voice_${Date.now()}.m4a`, type: "audio/mp4", size, duration };
    },
  };
};
