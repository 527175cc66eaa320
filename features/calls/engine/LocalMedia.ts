import { log } from "core/log";
import { releaseStream } from "platform/webrtc";
import { createLocalStreamWithPreferredCamera } from "./openCamera";

export type CameraSwitchResult =
  | { success: true; stream: MediaStream }
  | { success: false; reason: "no_local_stream" | "no_video_track" | "switch_failed" };

/** Our own camera and microphone: one stream for each call, whoever asks for it. */
export class LocalMedia {
  stream?: MediaStream;
  #opening?: Promise<MediaStream>;
  #isFrontCamera = true;
  /** Another number after every release: a camera that opens too late belongs to nobody. */
  #period = 0;

  async startLocalStream(withVideo = true): Promise<MediaStream> {
    if (this.stream?.getTracks().some(({ readyState }) => readyState === "live")) return this.stream;
    if (this.stream) releaseStream(this.stream);
    this.stream = undefined;
    this.#opening ??= this.#open(withVideo);
    return this.#opening;
  }

  async #open(withVideo: boolean): Promise<MediaStream> {
    const period = this.#period;
    try {
      const stream = await createLocalStreamWithPreferredCamera(withVideo, this.#isFrontCamera);
      if (period === this.#period) this.stream = stream;
      else releaseStream(stream);
      const [audio, video] = [stream.getAudioTracks().length, stream.getVideoTracks().length];
      log.info(`[WebRTC] Local stream obtained. Audio tracks: ${audio} Video tracks: ${video}`);
      return stream;
    } finally {
      if (period === this.#period) this.#opening = undefined;
    }
  }

  release(): void {
    if (this.stream) releaseStream(this.stream);
    this.stream = undefined;
    this.#opening = undefined;
    this.#isFrontCamera = true;
    this.#period++;
  }

  /** Shows the other side. In a call the new pictures take the place of the old ones. */
  async switchCamera(connection?: RTCPeerConnection): Promise<CameraSwitchResult> {
    await this.#opening?.catch(() => {});
    const camera = this.stream?.getVideoTracks()[0];
    if (!this.stream) return { success: false, reason: "no_local_stream" };
    if (!camera) return { success: false, reason: "no_video_track" };
    const wasOn = camera.enabled;
    // Phones open one camera at a time, and one that is switched off is free.
    camera.enabled = false;
    try {
      return { success: true, stream: await this.#restartWithFacing(!this.#isFrontCamera, connection) };
    } catch (error) {
      camera.enabled = wasOn;
      log.failure("[WebRTC] stream-level camera switch failed", error);
      return { success: false, reason: "switch_failed" };
    }
  }

  async #restartWithFacing(front: boolean, connection?: RTCPeerConnection): Promise<MediaStream> {
    const previous = this.stream;
    const stream = await createLocalStreamWithPreferredCamera(true, front);
    try {
      // Whoever was muted stays so.
      const isHeard = previous?.getAudioTracks().every(({ enabled }) => enabled) ?? true;
      for (const track of stream.getAudioTracks()) track.enabled = isHeard;
      if (connection) await replaceTracks(connection, stream);
      if (this.stream !== previous) throw new Error("The call has ended");
    } catch (error) {
      releaseStream(stream);
      throw error;
    }
    this.stream = stream;
    this.#isFrontCamera = front;
    if (previous) releaseStream(previous);
    return stream;
  }
}

/** Sends the tracks of another stream from now on, without a new offer. */
async function replaceTracks(connection: RTCPeerConnection, stream: MediaStream): Promise<void> {
  for (const track of stream.getTracks()) {
    const sender = connection.getSenders().find((one) => one.track?.kind === track.kind);
    if (sender) await sender.replaceTrack(track);
    else connection.addTrack(track, stream);
  }
}
