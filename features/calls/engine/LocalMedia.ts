import { captureFocus } from "core/captureFocus";
import { log } from "core/log";
import { releaseStream } from "platform/webrtc";
import { createLocalStreamWithPreferredCamera } from "./openCamera";

export type CameraSwitchResult =
  | { success: true; stream: MediaStream }
  | { success: false; reason: "no_local_stream" | "no_video_track" | "switch_failed" };

const initial = { isMuted: false, isCameraOn: true };

/** The camera and microphone of this device. All callers share one stream for each call. */
export class LocalMedia {
  stream?: MediaStream;
  /** What the user has chosen. It applies to every track, also to those opened later. */
  wishes = initial;
  /** Counts the changes of `isCameraOn`. */
  #presses = 0;
  /** Phones open one camera at a time. Disabling the track releases it for the other one. */
  #isSwitching = false;
  #opening?: Promise<MediaStream>;
  #isFrontCamera = true;
  /** Counts the releases, to close a stream that opens after its call has ended. */
  #period = 0;
  #releaseFocus = () => {};
  /** Sends the stream to the peer. */
  #connection?: RTCPeerConnection;

  wish(wishes: Partial<typeof initial>): void {
    this.wishes = { ...this.wishes, ...wishes };
    if (wishes.isCameraOn !== undefined) this.#presses++;
    if (this.stream) this.#follow(this.stream);
  }

  #follow(stream: MediaStream): void {
    const { isMuted, isCameraOn } = this.wishes;
    for (const track of stream.getAudioTracks()) track.enabled = !isMuted;
    for (const track of stream.getVideoTracks()) track.enabled = isCameraOn && !this.#isSwitching;
  }

  async startLocalStream(): Promise<MediaStream> {
    if (this.stream?.getTracks().some(({ readyState }) => readyState === "live")) return this.stream;
    if (this.stream) releaseStream(this.stream);
    this.stream = undefined;
    this.#opening ??= this.#open();
    return this.#opening;
  }

  async #open(): Promise<MediaStream> {
    const period = this.#period;
    this.#releaseFocus();
    this.#releaseFocus = captureFocus.take();
    try {
      const stream = await createLocalStreamWithPreferredCamera(this.#isFrontCamera);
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
    this.wishes = initial;
    this.#releaseFocus();
  }

  /** Switches between the front and the back camera, also for the peer. */
  async switchCamera(): Promise<CameraSwitchResult> {
    await this.#opening?.catch(() => {});
    const camera = this.stream?.getVideoTracks()[0];
    if (!this.stream) return { success: false, reason: "no_local_stream" };
    if (!camera) return { success: false, reason: "no_video_track" };
    const [period, presses] = [this.#period, this.#presses];
    const end = (isCameraOn: boolean) => {
      if (period !== this.#period) return;
      this.#isSwitching = false;
      // The user may have pressed the camera button meanwhile.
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
    const stream = await createLocalStreamWithPreferredCamera(front);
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

/** Replaces the tracks that are sent, without a new offer. */
async function replaceTracks(connection: RTCPeerConnection, stream: MediaStream): Promise<void> {
  for (const track of stream.getTracks()) {
    const sender = connection.getSenders().find((one) => one.track?.kind === track.kind);
    if (sender) await sender.replaceTrack(track);
    else connection.addTrack(track, stream);
  }
}
