/*
 * Checks which ads enter the feed, in which order, and what is requested for them. The cases share
 * six ads around a fixed moment, 5 January 2027 at 14:00 local time, and run buildFeed through
 * find with a mocked getAds that ignores its query.
 */
import { buildFeed } from "./feedFromAds";
import { type FestivalAd, readFestivalAd } from "./festivalRecords";
import type { FeedQuery } from "./festivalsService";

const now = new Date(2027, 0, 5, 14);
/**
 * Reads the parts as local time before writing UTC, so the expected days don't depend on the zone
 * of the machine.
 */
const at = (...time: [day: number, hour?: number, minute?: number]) =>
  new Date(2027, 0, ...time).toISOString();

const ad = (title: string, festivalStartAt?: string): FestivalAd => ({
  ...readFestivalAd({}),
  ID: title.length,
  title,
  festivalStartAt,
  CreatedAt: at(6),
});
/**
 * Not in order of time, so that the sorting shows. "soon" isn't a date and drops out of every
 * period.
 */
const ads = [
  ad("midnight of the seventh day", at(12)),
  ad("a minute later", at(12, 0, 1)),
  ad("last minute of today", at(5, 23, 59)),
  ad("yesterday's last minute", at(4, 23, 59)),
  ad("no start, so it begins when placed"),
  ad("no time at all", "soon"),
];

const find = async (query: FeedQuery) => {
  const getAds = jest.fn(async () => ads);
  const { items, ...counts } = await buildFeed(query, getAds, now);
  return { titles: items.map(({ title }) => title), counts, getAds };
};

test("builds the feed from ads, by the days in the time zone of the device", async () => {
  const today = ["last minute of today"];
  // The ad without a start counts from its CreatedAt, 6 January.
  const week = [...today, "no start, so it begins when placed", "midnight of the seventh day"];
  expect((await find({ period: "today" })).titles).toEqual(today);
  expect((await find({ period: "7d" })).titles).toEqual(week);
  expect((await find({})).titles).toEqual([...week, "a minute later"]);
  expect(await find({ source: "sadhu" })).toMatchObject({ titles: [], counts: { total: 0, totalPages: 1 } });
});

test("requests at least twenty ads for a short page", async () => {
  // Yesterday's ad and the one without a readable time drop out, which leaves 4 of 6, and ceil(4 /
  // 3) gives 2 pages.
  const { titles, counts, getAds } = await find({ limit: 3, city: "Moscow" });
  expect(titles).toHaveLength(3);
  expect(counts).toEqual({ total: 4, page: 1, totalPages: 2 });
  expect(getAds).toHaveBeenCalledWith({
    category: "events",
    status: "active",
    city: "Moscow",
    page: 1,
    limit: 20,
  });
});
