import { requireNativeModule } from "expo";
import type { NativeAudioModule, RecordingOptions } from "expo-audio";
import { Platform } from "react-native";
import type { StartRecording } from "./files.types";

export const startRecording: StartRecording = async () => {
  const kit = await import("expo-audio");
  if (!(await kit.requestRecordingPermissionsAsync()).granted) return "refused";
  await kit.setAudioModeAsync({ allowsRecording: true, playsInSilentMode: true });

  const voice: RecordingOptions = {
    ...kit.RecordingPresets.HIGH_QUALITY,
    numberOfChannels: 1,
  };
  // The kit offers its recorder to components only, and there a recording ends with its screen.
  const { AudioRecorder } = requireNativeModule<NativeAudioModule>("ExpoAudio");
  const recorder = new AudioRecorder({ ...voice, ...(Platform.OS === "ios" ? voice.ios : voice.android) });
  await recorder.prepareToRecordAsync();
  recorder.record();

  return {
    async stop() {
      const duration = Math.max(1, Math.floor(recorder.currentTime));
      await recorder.stop();
      // Else the iPhone goes on playing sounds through the earpiece.
      await kit.setAudioModeAsync({ allowsRecording: false, playsInSilentMode: true });
      const { uri } = recorder;
      recorder.release();
      const { File } = await import("expo-file-system");
      const size = uri ? new File(uri).size : 0;
      if (!uri || !size) throw new Error("Audio file is empty");
      return { uri, name: `voice_${Date.now()}.m4a`, type: "audio/mp4", size, duration };
    },
  };
};
