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
    /** Who calls, by the access token alone. */
    user: User;
    /** The same on calls that are open to everybody, where it may be nobody. */
    caller?: User;
    /** What was sent: the body's fields, those of the query and those in the path. */
    input: Input;
    /** The session in which they call: each device has its own. 0 for nobody. */
    device: number;
    language: Language;
    /** The clock that the caller has named, else the usual one. */
    zone: Zone;
    /** The one tradition that somebody in god mode looks at, "" for everything and for everybody else. */
    tradition: string;
  }
  interface FastifyContextConfig {
    /** Answers people who are not signed in, too. */
    open?: boolean;
    /** Answers nobody but the community's own team. */
    staff?: boolean;
    /** Its answer goes on for as long as somebody listens. */
    endless?: boolean;
  }
}

/** For the routes that need no sign-in: `api.get("/path", open, ...)`. */
export const open = { config: { open: true } };

/** For the routes of the team alone: `api.post("/admin/path", staff, ...)`. */
export const staff = { config: { staff: true } };

/** The developer's offline session has no server. Its token opens nothing here, not even what is open to everybody. */
const offlineToken: typeof DEV_OFFLINE_ACCESS_TOKEN = "tst-unplugged-ident-mark";

/** Everything on this server asks for a sign-in, unless its route says that it is open. */
export function identifyCallers(api: FastifyInstance, { accounts, sessions, settings }: Core) {
  const callers = new WeakMap<FastifyRequest, { user: User; device: number }>();

  function identify(request: FastifyRequest) {
    const token = bearerOf(request);
    if (!token) return undefined;
    const known = callers.get(request);
    if (known) return known;
    const session = sessions.authenticate(token);
    const user = session && accounts.find(session.user);
    // An open call with a token that ran out is refused as well: the app then refreshes and is known again.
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

/** Some calls and frames name their sender. Whoever names somebody else is refused. */
export function refuseOthers(user: User, input: Input, field: string) {
  const claimed = input.optionalId(field);
  if (claimed !== undefined && claimed !== user.ID)
    throw new Refusal(403, "You can only do this for yourself");
}
