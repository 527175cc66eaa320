import { log } from "core/log";
import { openClip } from "platform/clip";
import type { Clip, ClipState } from "platform/clip.types";
import { soundFocus } from "platform/soundFocus";

export interface Playing {
  isPlaying: boolean;
  /** In milliseconds. */
  position: number;
  /** What the sound says of its own length, in milliseconds; 0 while it isn't known. */
  duration: number;
}

/** Plays one voice message, and tells how it goes. */
export class VoicePlayer {
  #clip: Promise<Clip> | undefined;
  #position = 0;
  /** Another sound ends this one, which begins from the start the next time. */
  readonly #sound = { pause: () => this.stop() };

  constructor(
    readonly url: string,
    readonly tell: (change: Partial<Playing>) => void,
    readonly onError?: () => void,
  ) {}

  async play(): Promise<void> {
    soundFocus.take(this.#sound);
    this.tell({ isPlaying: true });
    const clip = this.#clip ?? this.#open();
    this.#clip = clip;
    try {
      await (await clip).play();
    } catch (error) {
      if (this.#clip === clip) this.#fail(error);
    }
  }

  pause(): void {
    this.#ask((clip) => clip.pause());
    this.tell({ isPlaying: false });
    soundFocus.leave(this.#sound);
  }

  seek(position: number): void {
    this.#position = position;
    this.tell({ position });
    this.#ask((clip) => clip.seek(position));
  }

  /** Ends it. Played again, it begins from the start. */
  stop(): void {
    this.#ask((clip) => clip.close());
    this.#clip = undefined;
    this.#position = 0;
    this.tell({ isPlaying: false, position: 0 });
    soundFocus.leave(this.#sound);
  }

  /** What fails here is told elsewhere, or doesn't matter. */
  #ask(what: (clip: Clip) => unknown): void {
    this.#clip?.then(what).catch(() => {});
  }

  async #open(): Promise<Clip> {
    const clip = await openClip(this.url, {
      onChange: (state) => this.#follow(state),
      onFailure: () => this.#fail(new Error("The sound can't be played")),
    });
    if (this.#position > 0) await clip.seek(this.#position);
    return clip;
  }

  #follow({ position, duration, hasEnded }: ClipState): void {
    if (!this.#clip) return;
    if (hasEnded) this.stop();
    else this.tell({ position, duration });
  }

  #fail(error: unknown): void {
    log.failure("A voice message can't be played:", error);
    this.stop();
    this.onError?.();
  }
}
