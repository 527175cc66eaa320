import type { DEV_OFFLINE_ACCESS_TOKEN } from "core/session/tokens";
import { isStaff, type User } from "core/session/user";
import type { FastifyInstance, FastifyRequest } from "fastify";
import type { Core } from "./core";
import { Input } from "./input";
import { Refusal } from "./refusal";
import { type Language, preferredLanguage } from "./texts";
import { Zone } from "./zone";

declare module "fastify" {
  interface FastifyRequest {
    /** The signed-in user, identified by the access token only. Throws 401 without one. */
    user: User;
    /** Like `user`, but undefined for guests. For `open` routes. */
    caller?: User;
    /** The fields of query, body and path in one. */
    input: Input;
    /** The caller's session id, one per device. 0 for guests. */
    device: number;
    language: Language;
    /** The caller's time zone, else the server's default. */
    zone: Zone;
    /** The tradition selected in god mode; "" for all traditions and for every other user. */
    tradition: string;
  }
  interface FastifyContextConfig {
    /** Serves guests too. */
    open?: boolean;
    /** Serves the community's team only. */
    staff?: boolean;
    /** A streaming response without an end. */
    endless?: boolean;
  }
}

/** For routes that need no sign-in: `api.get("/path", open, ...)`. */
export const open = { config: { open: true } };

/** For routes of the community's team: `api.post("/admin/path", staff, ...)`. */
export const staff = { config: { staff: true } };

/**
 * Token of the developers' offline session, which must never reach a server. Rejected everywhere, even on `open`
 * routes.
 */
const offlineToken: typeof DEV_OFFLINE_ACCESS_TOKEN = "tst-unplugged-ident-mark";

/** Authentication: every route requires a sign-in unless it is marked `open`. */
export function identifyCallers(api: FastifyInstance, { accounts, sessions, settings }: Core) {
  const callers = new WeakMap<FastifyRequest, { user: User; device: number }>();

  function identify(request: FastifyRequest) {
    const token = bearerOf(request);
    if (!token) return undefined;
    const known = callers.get(request);
    if (known) return known;
    const session = sessions.authenticate(token);
    const user = session && accounts.find(session.user);
    // `open` routes reject an expired token too, so that the app refreshes it and is recognised again.
    if (!user) throw new Refusal(401, "Please sign in again", { code: sessions.explainEnd(token) });
    accounts.saw(user.ID);
    accounts.noteLanguage(user.ID, request.headers["accept-language"] ?? "");
    const caller = { user, device: session.session };
    callers.set(request, caller);
    return caller;
  }

  api.decorateRequest("caller", {
    getter(this: FastifyRequest) {
      return identify(this)?.user;
    },
  });
  api.decorateRequest("user", {
    getter(this: FastifyRequest) {
      const user = identify(this)?.user;
      if (!user) throw new Refusal(401, "Please sign in again");
      return user;
    },
  });
  api.decorateRequest("device", {
    getter(this: FastifyRequest) {
      return identify(this)?.device ?? 0;
    },
  });
  api.decorateRequest("input", {
    getter(this: FastifyRequest) {
      return new Input(this.query, this.body, this.params);
    },
  });
  api.decorateRequest("language", {
    getter(this: FastifyRequest) {
      return preferredLanguage(this.headers["accept-language"]);
    },
  });
  api.decorateRequest("zone", {
    getter(this: FastifyRequest) {
      return this.caller ? accounts.zoneOf(this.caller.ID) : new Zone(settings.timeZone);
    },
  });
  api.decorateRequest("tradition", {
    getter(this: FastifyRequest) {
      return this.user.godModeEnabled ? this.input.text("math", 300) : "";
    },
  });
  api.addHook("onRequest", async (request) => {
    const { config } = request.routeOptions;
    if (!config.open || bearerOf(request) === offlineToken) request.user;
    if (config.staff && !isStaff(request.user))
      throw new Refusal(403, "Only the community's team can do this");
  });
}

export function bearerOf({ headers }: FastifyRequest): string | undefined {
  return headers.authorization?.match(/^Bearer (.+)$/)?.[1];
}

/** Some requests and frames name their sender in a field. It must be the caller. */
export function refuseOthers(user: User, input: Input, field: string) {
  const claimed = input.optionalId(field);
  if (claimed !== undefined && claimed !== user.ID)
    throw new Refusal(403, "You can only do this for yourself");
}
