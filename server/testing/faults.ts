import type { FastifyInstance, FastifyRequest } from "fastify";
import { Input } from "../core/input";

interface Fault {
  path: string;
  /** "refuse" rejects the request; "cut" handles it and drops the connection before the response. */
  kind: "refuse" | "cut";
  times: number;
  status: number;
  /** An additional field of the error response, which some screens read. */
  message?: string;
}

/** Simulates network and server errors for the next requests to a path. */
export function faults(app: FastifyInstance) {
  let planned: Fault[] = [];

  app.post("/test/fault", async ({ body }) => {
    const input = new Input(body);
    planned.push({
      path: input.requiredText("path"),
      kind: input.choice("kind", ["refuse", "cut"]),
      times: input.number("times") ?? 1,
      status: input.number("status") ?? 500,
      message: input.text("message") || undefined,
    });
    return { ok: true };
  });

  app.addHook("onRequest", async (request, reply) => {
    const fault = take(request, "refuse");
    if (fault) return reply.status(fault.status).send({ error: "Refused by a test", message: fault.message });
  });

  app.addHook("onSend", async (request) => {
    if (take(request, "cut")) request.socket.destroy();
  });

  function take({ method, url }: FastifyRequest, kind: Fault["kind"]): Fault | undefined {
    if (method === "OPTIONS") return undefined;
    const fault = planned.find((fault) => fault.path === url.split("?")[0] && fault.kind === kind);
    if (fault) fault.times -= 1;
    planned = planned.filter(({ times }) => times > 0);
    return fault;
  }

  return {
    clear() {
      planned = [];
    },
  };
}
