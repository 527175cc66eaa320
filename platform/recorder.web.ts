import type { StartRecording } from "./files.types";

export const startRecording: StartRecording = async () => {
  const microphone = await openMicrophone();
  if (!microphone) return "refused";
  // The first format plays on every phone, but not every browser can record it.
  const types = ["audio/mp4;codecs=mp4a.40.2", "audio/mp4", "audio/webm"];
  const type = types.find((one) => MediaRecorder.isTypeSupported(one));
  const recorder = new MediaRecorder(microphone, { mimeType: type, audioBitsPerSecond: 128_000 });
  const content = new Promise<Blob>((resolve) => {
    recorder.ondataavailable = ({ data }) => resolve(data);
  });
  recorder.start();
  const startedAt = Date.now();

  return {
    async stop() {
      const duration = Math.max(1, Math.floor((Date.now() - startedAt) / 1000));
      if (recorder.state !== "inactive") recorder.stop();
      for (const track of microphone.getTracks()) track.stop();
      const voice = await content;
      if (!voice.size) throw new Error("Audio file is empty");
      const [mimeType = "audio/webm"] = voice.type.split(";");
      const extension = mimeType === "audio/mp4" ? "m4a" : "webm";
      const name = `voice_${Date.now()}.${extension}`;
      return { uri: URL.createObjectURL(voice), name, type: mimeType, size: voice.size, duration };
    },
  };
};

/** Undefined without a permission, a microphone or HTTPS. */
async function openMicrophone(): Promise<MediaStream | undefined> {
  return navigator.mediaDevices?.getUserMedia({ audio: true }).catch(() => undefined);
}
