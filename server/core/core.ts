import { EventEmitter } from "node:events";
import { mkdirSync, mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import path from "node:path";
import type { MapMarker } from "core/map/map.types";
import type { User } from "core/session/user";
import type { MarketOrderRequest } from "features/market";
import { PushService } from "../outside/pushService";
import type { DemoPart } from "../seeds/community";
import type { Settings } from "../settings";
import { Accounts } from "./accounts";
import { Clock } from "./clock";
import { Contacts } from "./contacts";
import { Database } from "./database";
import { Deals } from "./deals";
import { Invites } from "./invites";
import { Knowledge } from "./knowledge";
import { Live } from "./live";
import { People } from "./people";
import { type Push, Pushes } from "./pushes";
import { Reviews } from "./reviews";
import { Rooms } from "./rooms";
import { Sessions } from "./sessions";
import { Uploads } from "./uploads";
import { Wallet } from "./wallet";

export type Core = ReturnType<typeof openCore>;

/** What the features share. Everything hangs on this object, so that many servers can run in one process. */
export function openCore(settings: Settings) {
  const { dataDir, accessTokenMinutes } = settings;
  const isLasting = dataDir !== ":memory:";
  const folder = isLasting ? path.resolve(dataDir) : mkdtempSync(path.join(tmpdir(), "selvara-"));
  mkdirSync(folder, { recursive: true });

  const db = new Database(isLasting ? path.join(folder, "selvara.db") : ":memory:");
  const clock = new Clock(db);
  const accounts = new Accounts(db, clock, settings.timeZone);
  const sessions = new Sessions(db, clock, accessTokenMinutes * 60_000);
  const live = new Live(accounts, sessions);
  const pushes = new Pushes(db, clock, new PushService());
  const wallet = new Wallet(db, clock);
  const people = new People(db, clock);

  return {
    settings,
    /** Where the server keeps its files. */
    folder,
    clock,
    db,
    accounts,
    sessions,
    live,
    contacts: new Contacts(db, clock, live),
    deals: new Deals(db, clock, wallet, pushes),
    invites: new Invites(db, clock, accounts, wallet, pushes),
    knowledge: new Knowledge(),
    people,
    pushes,
    reviews: new Reviews(db, clock, accounts),
    rooms: new Rooms(db, clock, people),
    uploads: new Uploads(path.join(folder, "uploads"), db, clock),
    wallet,
    /** What one feature tells the others. */
    events: new EventEmitter<{
      /** Two people ask, become friends or part. */
      friendship: [one: number, other: number];
      /** One has blocked the other. What is pending between the two ends here. */
      block: [one: number, other: number];
      /** Somebody says anew who they are. */
      retold: [user: number];
      /** An account is being deleted, and all that belongs to it is still there. */
      farewell: [user: number];
      /** A direct message that a feature sends in a user's name. `notice` replaces the usual push. */
      letter: [from: number, to: number, text: string, notice?: Push];
    }>(),
    /** What stands on the map, as one person may see it. Shops, cafes and ads add theirs. */
    mapPoints: [] as ((viewer: User) => MapMarker[])[],
    /** Whether somebody may speak for a channel. Whoever keeps channels says so. */
    channelTeams: [] as ((channel: number, user: number) => boolean)[],
    /** Refuse, with the words that readers would get, what the button below a post can't sell them. */
    postOffers: {} as {
      checkOrder?: (order: Pick<MarketOrderRequest, "shopId" | "items">) => void;
      checkService?: (service: number) => void;
    },
    /** What the features add to the demo community, each under its name. */
    demo: new Map<string, DemoPart>(),
    /** What no stranger may read, as queries whose rows have an `id`. A test sends strangers to every route. */
    secrets: [] as string[],

    close() {
      clock.reset();
      live.close();
      db.close();
      if (!isLasting) rmSync(folder, { recursive: true, force: true });
    },
  };
}
