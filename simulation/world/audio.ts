import type { App } from "./app";

/** Length of every sound, in seconds. */
const length = 300;
/** Time that a player waits for the network, in seconds. */
const timeout = 10;

/** Sounds and recordings of a phone. Its native modules behave like those of Android. */
export class PhoneAudio {
  readonly #sounds = new Map<object, string>();
  /** The players that the system pauses during a phone call, and resumes after it. */
  readonly players = new Set<Player>();
  /** The player with controls on the lock screen. */
  lockScreen?: Player;

  constructor(readonly app: App) {}

  /** Addresses of the sounds that play, "call" and "recording". */
  get sounds(): string[] {
    return [...this.#sounds.values()];
  }

  /** Sets or clears the sound of a source, such as a player. */
  note(source: object, sound?: string) {
    if (sound) this.#sounds.set(source, sound);
    else this.#sounds.delete(source);
  }

  /** Starts or ends a phone call outside the app. */
  setPhoneCall(isOn: boolean) {
    for (const player of this.players) player.interrupt(isOn);
  }
}

/** A player of `expo-audio`. */
class Player {
  #uri = "";
  #state: "idle" | "buffering" | "ready" | "ended" = "idle";
  #isWanted = false;
  #isInterrupted = false;
  #isReleased = false;
  #position = 0;
  #waited = 0;
  #listener = (_: object) => {};
  #timer?: ReturnType<typeof setTimeout>;

  constructor(
    readonly audio: PhoneAudio,
    uri?: string,
  ) {
    audio.players.add(this);
    if (uri) this.replace({ uri });
  }

  addListener(_: string, listener: (status: object) => void) {
    this.#listener = listener;
  }

  setPlaybackRate() {}

  setActiveForLockScreen() {
    this.audio.lockScreen = this;
  }

  clearLockScreenControls() {
    this.audio.lockScreen = undefined;
  }

  replace({ uri }: { uri: string }) {
    this.#uri = uri;
    this.#waited = 0;
    this.#change("buffering", 0);
  }

  play() {
    this.#isWanted = true;
    this.#change();
  }

  pause() {
    this.#isWanted = false;
    this.#change();
  }

  async seekTo(position: number) {
    this.#change(this.#state === "ended" ? "ready" : this.#state, position);
  }

  /** Only removes the player from the system's list: it plays on. */
  remove() {
    this.audio.players.delete(this);
  }

  release() {
    this.pause();
    this.#isReleased = true;
  }

  interrupt(isOn: boolean) {
    if (isOn ? !this.isPlaying : !this.#isInterrupted) return;
    this.#isInterrupted = isOn;
    this.#isWanted = !isOn;
    this.#change();
  }

  get isPlaying() {
    return this.#isWanted && this.#state === "ready";
  }

  #change(state = this.#state, position = this.#position) {
    if (this.#isReleased) throw new Error("A released player can't be used any more");
    const isOver = state === "ended" && this.#state !== "ended";
    this.#state = state;
    this.#position = position;
    const { audio, isPlaying } = this;
    audio.note(this, isPlaying ? this.#uri : undefined);
    const isBuffering = state === "buffering";
    const status = {
      currentTime: position,
      duration: length,
      isLoaded: state === "ready" || state === "ended",
      isBuffering,
      playing: isBuffering ? this.#isWanted : isPlaying,
      didJustFinish: isOver,
      error: state === "idle" ? "Source error" : null,
    };
    setTimeout(() => audio.app.isOver || this.#isReleased || this.#listener(status), 1);
    clearTimeout(this.#timer);
    if (isBuffering || isPlaying) this.#timer = setTimeout(() => this.#goOn(), 1000);
  }

  /** Advances by one second, playing or waiting. */
  #goOn() {
    const { isOver, phone } = this.audio.app;
    if (isOver || this.#isReleased) return;
    const position = this.#position + (this.isPlaying ? 1 : 0);
    const isReachable = phone.network.state === "online" || !this.#uri.startsWith("http");
    this.#waited = isReachable ? 0 : this.#waited + 1;
    if (position >= length) this.#change("ended", length);
    else if (isReachable) this.#change("ready", position);
    else this.#change(this.#waited < timeout ? "buffering" : "idle", position);
  }
}

/** Mocks of the native modules that play and record sounds. */
export function audioModulesOf({ audio, phone }: App) {
  class AudioRecorder {
    currentTime = 3;
    uri = "";
    async prepareToRecordAsync() {}
    record() {
      audio.note(this, "recording");
    }
    async stop() {
      this.uri = `cache/${Date.now()}`;
      phone.files.set(this.uri, Buffer.from("\0\0\0\x18ftypM4A "));
    }
    release() {
      audio.note(this);
    }
  }
  const start = () => audio.note(phone, "call");
  const stop = () => audio.note(phone);
  const tones = { startRingtone: start, stopRingtone: stop, startRingback: start, stopRingback: stop };
  return {
    "expo-audio": {
      // The app's own short sounds, which are bundled, aren't tracked.
      createAudioPlayer: (uri?: unknown) => new Player(audio, typeof uri === "string" ? uri : undefined),
      requestRecordingPermissionsAsync: async () => ({ granted: true }),
      setAudioModeAsync: () => new Promise((resolve) => setTimeout(resolve, 50)),
    },
    "react-native-incall-manager": { default: { ...tones, start, stop, setKeepScreenOn() {} } },
    ExpoAudio: { AudioRecorder },
  };
}
