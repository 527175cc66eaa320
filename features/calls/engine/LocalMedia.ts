import { captureFocus } from "core/captureFocus";
import { log } from "core/log";
import { releaseStream } from "platform/webrtc";
import { createLocalStreamWithPreferredCamera } from "./openCamera";

export type CameraSwitchResult =
  | { success: true; stream: MediaStream }
  | { success: false; reason: "no_local_stream" | "no_video_track" | "switch_failed" };

const usual = { isMuted: false, isCameraOn: true };

/** Our own camera and microphone: one stream for each call, whoever asks for it. */
export class LocalMedia {
  stream?: MediaStream;
  /** What the person wants. Every track follows it, whenever it was opened. */
  wishes = usual;
  /** How often they have said so about the camera. */
  #presses = 0;
  /** Phones open one camera at a time, and one that is switched off is free. */
  #isSwitching = false;
  #opening?: Promise<MediaStream>;
  #isFrontCamera = true;
  /** Another number after every release: a camera that opens too late belongs to nobody. */
  #period = 0;
  #giveBack = () => {};
  /** Gets whatever the camera and microphone show and hear. */
  #connection?: RTCPeerConnection;

  wish(wishes: Partial<typeof usual>): void {
    this.wishes = { ...this.wishes, ...wishes };
    if (wishes.isCameraOn !== undefined) this.#presses++;
    if (this.stream) this.#follow(this.stream);
  }

  #follow(stream: MediaStream): void {
    const { isMuted, isCameraOn } = this.wishes;
    for (const track of stream.getAudioTracks()) track.enabled = !isMuted;
    for (const track of stream.getVideoTracks()) track.enabled = isCameraOn && !this.#isSwitching;
  }

  async startLocalStream(withVideo = true): Promise<MediaStream> {
    if (this.stream?.getTracks().some(({ readyState }) => readyState === "live")) return this.stream;
    if (this.stream) releaseStream(this.stream);
    this.stream = undefined;
    this.#opening ??= this.#open(withVideo);
    return this.#opening;
  }

  async #open(withVideo: boolean): Promise<MediaStream> {
    const period = this.#period;
    this.#giveBack();
    this.#giveBack = captureFocus.take();
    try {
      const stream = await createLocalStreamWithPreferredCamera(withVideo, this.#isFrontCamera);
      this.#follow(stream);
      if (period === this.#period) this.stream = stream;
      else releaseStream(stream);
      const [audio, video] = [stream.getAudioTracks().length, stream.getVideoTracks().length];
      log.info(`[WebRTC] Local stream obtained. Audio tracks: ${audio} Video tracks: ${video}`);
      return stream;
    } finally {
      if (period === this.#period) this.#opening = undefined;
    }
  }

  sendTo(connection: RTCPeerConnection): void {
    this.#connection = connection;
    const { stream } = this;
    for (const track of stream?.getTracks() ?? []) connection.addTrack(track, stream as MediaStream);
  }

  release(): void {
    this.#connection = undefined;
    if (this.stream) releaseStream(this.stream);
    this.stream = undefined;
    this.#opening = undefined;
    this.#isFrontCamera = true;
    this.#isSwitching = false;
    this.#period++;
    this.wishes = usual;
    this.#giveBack();
  }

  /** Shows the other side. In a call the new pictures take the place of the old ones. */
  async switchCamera(): Promise<CameraSwitchResult> {
    await this.#opening?.catch(() => {});
    const camera = this.stream?.getVideoTracks()[0];
    if (!this.stream) return { success: false, reason: "no_local_stream" };
    if (!camera) return { success: false, reason: "no_video_track" };
    const [period, presses] = [this.#period, this.#presses];
    const end = (isCameraOn: boolean) => {
      if (period !== this.#period) return;
      this.#isSwitching = false;
      // Whoever has pressed the button meanwhile has said what they want.
      this.wish(presses === this.#presses ? { isCameraOn } : {});
    };
    const { isCameraOn } = this.wishes;
    this.#isSwitching = true;
    this.#follow(this.stream);
    try {
      const stream = await this.#restartWithFacing(!this.#isFrontCamera);
      end(true);
      return { success: true, stream };
    } catch (error) {
      end(isCameraOn);
      log.failure("[WebRTC] stream-level camera switch failed", error);
      return { success: false, reason: "switch_failed" };
    }
  }

  async #restartWithFacing(front: boolean): Promise<MediaStream> {
    const previous = this.stream;
    const stream = await createLocalStreamWithPreferredCamera(true, front);
    try {
      this.#follow(stream);
      if (this.#connection) await replaceTracks(this.#connection, stream);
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
