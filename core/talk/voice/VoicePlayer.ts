/*
 * Plays a message through a clip that is opened by the first `play` and kept as a promise, so that
 * requests made while it loads wait for it. Pausing keeps the clip, while stopping, reaching the
 * end and failing all go through `stop`, which closes and forgets it; the next `play` then opens a
 * new one. The sound focus is taken before playing and given up on pausing or stopping.
 */
import { log } from "core/log";
import { openClip } from "platform/clip";
import type { Clip, ClipState } from "platform/clip.types";
import { soundFocus } from "platform/soundFocus";

export interface Playing {
  isPlaying: boolean;
  /** In milliseconds. */
  position: number;
  /** Length of the audio file in milliseconds; 0 while unknown. */
  duration: number;
}

/** Plays one voice message, and reports its progress. */
export class VoicePlayer {
  #clip: Promise<Clip> | undefined;
  /**
   * Where a newly opened clip starts. Set by `seek`, even before there is a clip, but not by
   * progress reports.
   */
  #position = 0;
  /** Stopped when another sound starts. It then restarts from the beginning. */
  readonly #sound = { pause: () => this.stop() };

  constructor(
    readonly url: string,
    readonly emit: (change: Partial<Playing>) => void,
    readonly onError?: () => void,
  ) {}

  async play(): Promise<void> {
    soundFocus.take(this.#sound);
    this.emit({ isPlaying: true });
    const clip = this.#clip ?? this.#open();
    // Stored before anything is awaited, so that `stop` can already drop a clip that is loading.
    this.#clip = clip;
    try {
      await (await clip).play();
    } catch (error) {
      // If `stop` has dropped this clip in the meantime, its error no longer matters.
      if (this.#clip === clip) this.#fail(error);
    }
  }

  pause(): void {
    this.#ask((clip) => clip.pause());
    this.emit({ isPlaying: false });
    soundFocus.leave(this.#sound);
  }

  seek(position: number): void {
    this.#position = position;
    this.emit({ position });
    this.#ask((clip) => clip.seek(position));
  }

  /** Stops and rewinds. */
  stop(): void {
    this.#ask((clip) => clip.close());
    this.#clip = undefined;
    this.#position = 0;
    this.emit({ isPlaying: false, position: 0 });
    soundFocus.leave(this.#sound);
  }

  /** Errors are reported by `onFailure`, or don't matter. */
  #ask(what: (clip: Clip) => unknown): void {
    this.#clip?.then(what).catch(() => {});
  }

  async #open(): Promise<Clip> {
    const clip = await openClip(this.url, {
      onChange: (state) => this.#follow(state),
      onFailure: () => this.#fail(new Error("Failed to play the audio")),
    });
    if (this.#position > 0) await clip.seek(this.#position);
    return clip;
  }

  #follow({ position, duration, hasEnded }: ClipState): void {
    // Without this, a report arriving after `stop` would replace the position 0 just shown.
    if (!this.#clip) return;
    if (hasEnded) this.stop();
    else this.emit({ position, duration });
  }

  #fail(error: unknown): void {
    log.failure("Failed to play a voice message:", error);
    this.stop();
    this.onError?.();
  }
}
