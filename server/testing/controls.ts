import type { AuthPayload, User } from "core/session/user";
import type { FastifyInstance } from "fastify";
import type { Core } from "../core/core";
import { Input } from "../core/input";
import { hashPassword } from "../core/passwords";
import { sceneNames, scenes } from "../seeds/scenes";
import { faults } from "./faults";

type NewAccount = Partial<User> & { password?: string; balance?: number; bonusBalance?: number };

/** What tests need to bring about. A server that people use never offers it. */
export function testControls(app: FastifyInstance, core: Core) {
  const { accounts, clock, db, live, pushes, sessions, wallet } = core;
  const spoiled = faults(app);
  let made = 0;

  /** Forgets everything and sets a scene: who exists, what has happened. */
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

  /** Sets the time forward, in milliseconds. */
  app.post("/test/clock", async ({ body }) => {
    clock.advance(new Input(body).number("advance") ?? 0);
    return { now: clock.stamp() };
  });

  /** Lets a person's access tokens run out ("access"), or signs them out everywhere ("session"). */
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

  /** Makes an account with the given fields of its record, and answers as a sign-in does. */
  app.post<{ Body?: NewAccount }>("/test/account", async ({ body }): Promise<AuthPayload> => {
    const { password = "selvara", balance = 0, bonusBalance = 0, ID, ...profile } = body ?? {};
    made += 1;
    const usual = {
      email: `person${made}@selvara.test`,
      karmicName: `Person ${made}`,
      isProfileComplete: true,
    };
    const user = accounts.create({ ...usual, ...profile }, await hashPassword(password));
    if (balance + bonusBalance > 0) {
      const amount = { amount: balance + bonusBalance, bonus: bonusBalance };
      wallet.credit(user.ID, { deed: "test", description: "A gift", ...amount });
    }
    return { user, ...sessions.open(user.ID, "test") };
  });

  /** Hides a service from everybody's portal, with a message, or shows it again. */
  app.post("/test/service", async ({ body }) => {
    const input = new Input(body);
    const service = input.requiredText("serviceId");
    db.run("DELETE FROM hidden_services WHERE service = ?", service);
    if (!input.flag("visible")) db.insert("hidden_services", { service, message: input.text("message") });
    return { ok: true };
  });

  /** What was sent to whom. */
  app.get("/test/push", async () => pushes.sent);
}
