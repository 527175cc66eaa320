import { log } from "core/log";
import type { PeerLink } from "./PeerLink";
import type { CallDescription } from "./signalling";

/** How long a new way gets before another one is tried. */
const patience = 4000;

/**
 * Lets a call outlast a change of network, after which two devices no longer find each other. One of them looks for a new
 * way until there is one, and the other follows.
 */
export class WayFinder {
  /** Counts the ways that were looked for, so that nobody goes back to an earlier one. */
  #round = 0;
  #isSearching = false;
  #isAnswerDue = false;
  #last: Promise<void> = Promise.resolve();

  constructor(
    readonly link: PeerLink,
    readonly waitForLine: () => Promise<unknown>,
    readonly send: (description: CallDescription) => Promise<void>,
  ) {}

  async search(): Promise<void> {
    if (this.#isSearching) return;
    this.#isSearching = true;
    while (!this.link.isConnected && !this.link.isClosed) {
      await this.waitForLine();
      await this.#inTurn(() => this.#offer());
      await new Promise((resolve) => setTimeout(resolve, patience));
    }
    this.#isSearching = false;
  }

  /** What the other device has sent. */
  follow(description: CallDescription): Promise<void> {
    return this.#inTurn(() => this.#take(description));
  }

  async #offer(): Promise<void> {
    const offer = await this.link.connection?.createOffer({ iceRestart: true });
    this.#round++;
    this.#isAnswerDue = true;
    await this.#describe(offer);
  }

  async #take(description: CallDescription): Promise<void> {
    const { type, round = 0 } = description;
    if (type === "answer" && round === this.#round && this.#isAnswerDue) {
      this.#isAnswerDue = false;
      await this.link.setRemoteDescription(description);
    }
    if (type === "offer" && round > this.#round) {
      this.#round = round;
      await this.link.setRemoteDescription(description);
      await this.#describe(await this.link.connection?.createAnswer());
    }
  }

  async #describe(description?: RTCSessionDescriptionInit): Promise<void> {
    if (!description || this.link.isClosed) return;
    const { type, sdp } = description;
    const sending = this.send({ type, sdp, round: this.#round });
    await this.link.connection?.setLocalDescription(description);
    await sending;
  }

  #inTurn(work: () => Promise<void>): Promise<void> {
    this.#last = this.#last.then(work).catch((error) => {
      if (!this.link.isClosed) log.failure("[WebRTC] Error looking for a new way:", error);
    });
    return this.#last;
  }
}
