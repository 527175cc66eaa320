/*
 * Picks up to three of the newest ads whose owners the viewer may see, and reduces each stored
 * record to the fields shown in the feed.
 */
import type { AdRequest } from "features/ads";
import type { PromotedAd } from "features/channels";
import type { Database } from "../core/database";
import { maySee } from "../core/people";

/** Ads to show between the posts of the feed: the newest offers, without events. */
export function findPromotedAds(db: Database, viewer: number): PromotedAd[] {
  // SQLite's ->> yields 1 or 0 for JSON booleans, so isFree works as a condition; paid offers need
  // a price above 0.
  const found = db.all<{ id: number; record: string }>(
    `SELECT id, record FROM ads
     WHERE category <> 'events' AND record ->> 'adType' = 'offering' AND (record ->> 'isFree' OR record ->> 'price' > 0)
       AND ${maySee("?1", "owner")}
     ORDER BY id DESC LIMIT 3`,
    viewer,
  );
  return found.map(({ id, record }) => {
    const { title, description, city, price, currency, isFree }: AdRequest = JSON.parse(record);
    return { id, title, description, city, price, currency, isFree };
  });
}
