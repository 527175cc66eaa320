/** "dead": there is no connection, and nobody is told. Requests hang, as in a lift. */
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
  /** Counts the changes of network. Requests and sockets of an earlier one are lost. */
  epoch = 0;
  /** The share of requests that get lost, of answers that get lost, and of answers that take 5 to 20 s. */
  requestLoss = 0;
  answerLoss = 0;
  lateAnswers = 0;
  /** How many times slower than usual. */
  slowdown = 1;
  /** Whether latency varies. In stories it doesn't, so that their timing is exact. */
  hasJitter = false;

  constructor(readonly random: () => number) {}

  latency(): number {
    const part = this.hasJitter ? this.random() : 0.4;
    return (5 + part * part * 300) * this.slowdown;
  }

  /** Returns whether open sockets are lost by it. */
  change(state: Connection, type = this.type): boolean {
    const isLost = state !== "online" || type !== this.type;
    if (isLost && (state !== this.state || type !== this.type)) this.epoch++;
    Object.assign(this, { state, type });
    return isLost;
  }

  repair() {
    Object.assign(this, { requestLoss: 0, answerLoss: 0, lateAnswers: 0, slowdown: 1 });
  }

  /** Takes a request to the server and the answer back. On a dead connection it never settles. */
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
