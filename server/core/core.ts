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

/** The services that the features share. No globals, so that several servers can run in one process. */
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
    /** The data directory. */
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
    /** Event bus between the features. */
    events: new EventEmitter<{
      /** A friend request or friendship between the two was created or has ended. */
      friendship: [one: number, other: number];
      /** One has blocked the other. Features cancel what is pending between the two. */
      block: [one: number, other: number];
      /** The user has changed profile content that is reviewed before others see it. */
      profileChanged: [user: number];
      /** The account is about to be deleted; its data still exist. */
      farewell: [user: number];
      /** A direct message sent by a feature in the user's name. `notice` replaces the default push. */
      directMessage: [from: number, to: number, text: string, notice?: Push];
    }>(),
    /** Map markers visible to the viewer. Each feature adds its own source. */
    mapPoints: [] as ((viewer: User) => MapMarker[])[],
    /** Whether a user belongs to a channel's team. Registered by the channels feature. */
    channelTeams: [] as ((channel: number, user: number) => boolean)[],
    /** Validate what the button below a post sells. They throw the refusal that a reader would get when ordering. */
    postOffers: {} as {
      checkOrder?: (order: Pick<MarketOrderRequest, "shopId" | "items">) => void;
      checkService?: (service: number) => void;
    },
    /** The features' parts of the demo community, by name. */
    demo: new Map<string, DemoPart>(),
    /**
     * Queries for records that strangers must not read; the rows have an `id`. A test sends strangers to every route.
     */
    secrets: [] as string[],

    close() {
      clock.reset();
      live.close();
      db.close();
      if (!isLasting) rmSync(folder, { recursive: true, force: true });
    },
  };
}
