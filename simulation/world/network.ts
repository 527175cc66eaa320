/** "dead": there is no connection, but the phone doesn't notice. Requests hang, as in a lift. */
export type Connection = "online" | "offline" | "dead";

export interface Answer {
  status: number;
  headers: Record<string, string>;
  text: string;
}

const never = new Promise<never>(() => {});
export const sleep = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** The network of one phone. */
export class Network {
  state: Connection = "online";
  type = "wifi";
  /** Incremented when the network changes. Requests and sockets of an earlier epoch are lost. */
  epoch = 0;
  /** Shares of lost requests, of lost responses, and of responses that take 5 to 20 s. */
  requestLoss = 0;
  answerLoss = 0;
  lateAnswers = 0;
  /** Factor for the latency. */
  slowdown = 1;
  /** Whether latency varies. In stories it doesn't, so that their timing is exact. */
  hasJitter = false;

  constructor(readonly random: () => number) {}

  latency(): number {
    const part = this.hasJitter ? this.random() : 0.4;
    return (5 + part * part * 300) * this.slowdown;
  }

  /** Returns whether the change closes open sockets. */
  change(state: Connection, type = this.type): boolean {
    const isLost = state !== "online" || type !== this.type;
    if (isLost && (state !== this.state || type !== this.type)) this.epoch++;
    Object.assign(this, { state, type });
    return isLost;
  }

  repair() {
    Object.assign(this, { requestLoss: 0, answerLoss: 0, lateAnswers: 0, slowdown: 1 });
  }

  /** Carries a request to the server and the response back. Never settles on a dead connection. */
  async carry(ask: () => Promise<Answer | undefined>): Promise<Answer> {
    const { epoch, random } = this;
    const [isLost, isAnswerLost, isLate] = [
      random() < this.requestLoss,
      random() < this.answerLoss,
      random() < this.lateAnswers,
    ];
    const fail = async () => {
      await sleep(random() * 500);
      throw new TypeError("Network request failed");
    };
    const isDead = () => this.state === "dead";
    const isCut = () => this.state === "offline" || this.epoch !== epoch;
    if (isDead()) return never;
    if (isCut()) return fail();

    await sleep(this.latency());
    if (isDead()) return never;
    if (isCut() || isLost) return fail();
    const answer = await ask();
    await sleep(this.latency() + (isLate ? 5000 + random() * 15_000 : 0));
    if (isDead()) return never;
    return !answer || isCut() || isAnswerLost ? fail() : answer;
  }
}
