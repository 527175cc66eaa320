import { AsyncLocalStorage } from "node:async_hooks";
import type { FastifyRequest } from "fastify";
import { Refusal } from "./refusal";

type Call = Pick<FastifyRequest, "method" | "headers">;

/** The call that brings something about. No route has to hand it on. */
export const currentCall = new AsyncLocalStorage<Call | undefined>();

/** Nobody pays another sum than they have read. The wallet asks here by itself, whatever is paid otherwise has to. */
export function checkPrice(price: number) {
  const seen = currentCall.getStore()?.headers["x-seen-price"];
  if (seen === undefined || Math.round(Number(seen) * 100) === Math.round(price * 100)) return;
  const details = { code: "price_changed", fields: { price }, values: { price } };
  throw new Refusal(409, "This costs {price} now. Please look at it again.", details);
}
