import { advance } from "./clock";
import type { Action } from "./days";

/** Disruptions in every area: bad connections, and apps that are put away, closed and opened. */
export const disruptions: Record<string, [weight: number, act: Action<unknown>]> = {
  disconnect: [3, (_, phone, pick) => phone.setConnection(pick(["offline", "dead"]))],
  connect: [8, (_, phone, pick) => phone.setConnection("online", pick(["wifi", "wifi", "cellular"]))],
  "bad connection": [
    3,
    (_, { network }, pick) => {
      const [requestLoss, answerLoss, lateAnswers] = [0, 0, 0].map(() => pick([0, 0.1, 0.4]));
      Object.assign(network, { requestLoss, answerLoss, lateAnswers, slowdown: pick([1, 1, 5, 25]) });
    },
  ],
  "good connection": [3, (_, { network }) => network.repair()],
  background: [3, (_, phone) => phone.toBackground()],
  foreground: [5, (_, phone) => phone.toForeground()],
  close: [
    3,
    async (_, phone, pick) => {
      phone.toBackground();
      await advance(pick([300, 2000])); // the app stores drafts when it is left
      phone.close();
    },
  ],
  start: [6, (_, phone) => phone.start()],
};
