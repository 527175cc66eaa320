import { log } from "core/log";
import type { PeerLink } from "./PeerLink";
import type { CallDescription } from "./signalling";

const retryAfter = 4000;

/**
 * Restarts ICE after a change of network, so that the call survives it. The caller's device offers restarts until one
 * succeeds, and the callee's device answers them.
 */
export class IceRestarter {
  /** The number of the latest restart. Descriptions of earlier ones are ignored. */
  #round = 0;
  #isRunning = false;
  #isAnswerDue = false;
  #last: Promise<void> = Promise.resolve();

  constructor(
    readonly link: PeerLink,
    readonly waitForConnection: () => Promise<unknown>,
    readonly send: (description: CallDescription) => Promise<void>,
  ) {}

  async run(): Promise<void> {
    if (this.#isRunning) return;
    this.#isRunning = true;
    while (!this.link.isConnected && !this.link.isClosed) {
      await this.waitForConnection();
      await this.#inTurn(() => this.#offer());
      await new Promise((resolve) => setTimeout(resolve, retryAfter));
    }
    this.#isRunning = false;
  }

  /** Takes the peer's offer or answer. */
  take(description: CallDescription): Promise<void> {
    return this.#inTurn(() => this.#apply(description));
  }

  async #offer(): Promise<void> {
    const offer = await this.link.connection?.createOffer({ iceRestart: true });
    this.#round++;
    this.#isAnswerDue = true;
    await this.#describe(offer);
  }

  async #apply(description: CallDescription): Promise<void> {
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
      if (!this.link.isClosed) log.failure("[WebRTC] ICE restart failed:", error);
    });
    return this.#last;
  }
}
