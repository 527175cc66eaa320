import rateLimit from "@fastify/rate-limit";
import type { FastifyInstance, FastifyRequest } from "fastify";
import { Input } from "./input";
import { Refusal } from "./refusal";

/** A rate limit, where strangers could guess passwords or fill the disk: `api.post("/path", slowly, ...)`. */
export const slowly = {
  config: { open: true, rateLimit: { max: 10, timeWindow: 60_000 } },
};

/** Counts by address and by the account that is named: others who come from the same address can still sign in. */
export async function slowStrangersDown(app: FastifyInstance) {
  await app.register(rateLimit, {
    global: false,
    hook: "preHandler", // the body tells the account
    keyGenerator: (request) => `${request.ip} ${accountOf(request)}`,
    allowList: ({ caller }) => !!caller,
    errorResponseBuilder: () => new Refusal(429, "That was too often. Please try again in a minute."),
  });
}

/** What a browser asked for by itself comes in the headers. */
export function readBasic({ headers }: FastifyRequest): [email: string, password: string] {
  const [, sent = ""] = headers.authorization?.match(/^Basic (.+)$/) ?? [];
  const [email = "", ...password] = Buffer.from(sent, "base64").toString().split(":");
  return [readEmail(email), password.join(":")];
}

export function readEmail(typed: string): string {
  return typed.trim().toLowerCase();
}

const accountOf = (request: FastifyRequest): string =>
  readEmail(new Input(request.body).text("email")) || readBasic(request)[0];
