import type { AuthPayload, User } from "core/session/user";
import type { FastifyInstance } from "fastify";
import type { Core } from "../core/core";
import { Input } from "../core/input";
import { hashPassword } from "../core/passwords";
import { sceneNames, scenes } from "../seeds/scenes";
import { faults } from "./faults";

export type NewAccount = Partial<User> & { password?: string; balance?: number; bonusBalance?: number };

/** Routes that set up situations for tests. Never enabled on a real server. */
export function testControls(app: FastifyInstance, core: Core) {
  const { accounts, clock, db, live, pushes, sessions, wallet } = core;
  const spoiled = faults(app);
  let made = 0;

  /** Deletes everything and loads a scene. */
  app.post("/test/reset", async ({ body }) => {
    const scene = new Input(body).choice("scene", sceneNames);
    live.disconnectAll();
    clock.reset();
    db.clear();
    pushes.clear();
    spoiled.clear();
    await scenes[scene](core);
    return { scene };
  });

  /** Advances the clock by some milliseconds. */
  app.post("/test/clock", async ({ body }) => {
    clock.advance(new Input(body).number("advance") ?? 0);
    return { now: clock.stamp() };
  });

  /** Expires the user's access tokens ("access"), or signs them out everywhere ("session"). */
  app.post("/test/session", async ({ body }) => {
    const input = new Input(body);
    const user = input.id("userId");
    if (input.choice("end", ["access", "session"]) === "access") sessions.endAccess(user);
    else {
      sessions.endAll(user);
      live.disconnect(user);
    }
    return { ok: true };
  });

  /** Creates an account with the given profile fields. Responds like a sign-in. */
  app.post<{ Body?: NewAccount }>("/test/account", async ({ body }): Promise<AuthPayload> => {
    const { password = "selvara", balance = 0, bonusBalance = 0, ID, ...profile } = body ?? {};
    made += 1;
    const defaults = {
      email: `person${made}@selvara.test`,
      karmicName: `Person ${made}`,
      isProfileComplete: true,
    };
    const user = accounts.create({ ...defaults, ...profile }, await hashPassword(password));
    if (balance + bonusBalance > 0) {
      const amount = { amount: balance + bonusBalance, bonus: bonusBalance };
      wallet.credit(user.ID, { deed: "test", description: "A gift", ...amount });
    }
    return { user, ...sessions.open(user.ID, "test") };
  });

  /** Hides a service on all portals, with a message, or shows it again. */
  app.post("/test/service", async ({ body }) => {
    const input = new Input(body);
    const service = input.requiredText("serviceId");
    db.run("DELETE FROM hidden_services WHERE service = ?", service);
    if (!input.flag("visible")) db.insert("hidden_services", { service, message: input.text("message") });
    return { ok: true };
  });

  /** All pushes that were sent. */
  app.get("/test/push", async () => pushes.sent);
}
