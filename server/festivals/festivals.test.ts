/*
 * Runs the festival routes on one server whose clock is set to noon UTC on June 10, 2027. One user
 * places five festivals around that moment and another reads them, with a search for their city to
 * keep other festivals out. The first two tests expect exact lists and counts, so they must run
 * before the later ones, which add ads and a stop in the same city.
 */
import type { AdAnswer, AdRequest } from "features/ads";
import type { FestivalCalendar, FestivalItem } from "features/festivals";
import { type RunningServer, startServer } from "../index";
import { signIn } from "../testing/visitor";

let server: RunningServer;
let author: ReturnType<typeof signIn>;
let reader: ReturnType<typeof signIn>;

/**
 * Places an ad and returns its id. Values passed in override the defaults. The empty photo list is
 * needed because describing a festival reads its first entry.
 */
const place = async (ad: Partial<AdRequest>): Promise<number> => {
  const defaults = {
    description: "We sing, and there is enough to eat for everybody.",
    photos: [],
    isFree: true,
  };
  return (await author.post("/ads", { ...defaults, category: "events", city: "Pskov", ...ad })).body.id;
};
const today = Date.parse("2027-06-10T12:00:00Z");
/**
 * An undefined end drops out of the JSON request, so the ad names none.
 */
const festival = (title: string, start: string, end?: string, more: Partial<AdRequest> = {}) =>
  place({
    title,
    festivalStartAt: start,
    festivalEndAt: end,
    festivalTimezone: "Asia/Kolkata",
    ...more,
  });
/**
 * The path must end in "?" or "&", because the search is appended to it.
 */
const read = async (path: string) => (await reader.get(`/ads/festivals${path}search=pskov`)).body;
const titles = ({ items }: { items: FestivalItem[] }) => items.map(({ title }) => title);

beforeAll(async () => {
  server = await startServer();
  // The clock moves only by a difference, so the present is subtracted to land on the chosen
  // moment.
  server.core.clock.advance(today - server.core.clock.now());
  [author, reader] = [signIn(server, "ilya"), signIn(server, "grace")];
  await festival("Long over", "2027-06-08T04:00Z", "2027-06-08T09:00Z");
  // This is 08:30 in India and has no end, so it still counts as current at noon UTC.
  await festival("This morning", "2027-06-10T03:00Z");
  await festival("Three days", "2027-06-09T10:00Z", "2027-06-11T15:00Z");
  await festival("After midnight there", "2027-06-10T19:00Z"); // the 11th in India
  await festival("In a month", "2027-07-15T10:00Z");
});
afterAll(() => server.close());

test("the feed lists current and coming festivals, and ignores invalid filters", async () => {
  // In order of start, which puts the festival that began yesterday first. The slices below cut
  // this list where each period ends.
  const coming = ["Three days", "This morning", "After midnight there", "In a month"];
  expect(titles(await read("/feed?"))).toEqual(coming);
  expect(titles(await read("/feed?period=today&"))).toEqual(coming.slice(0, 2));
  expect(titles(await read("/feed?period=7d&source=ad&"))).toEqual(coming.slice(0, 3));
  // No stop in this city exists yet, so the flag alone must not let ads through.
  expect(titles(await read("/feed?source=sadhu&includeSadhu=true&"))).toEqual([]);
  expect(titles(await read("/feed?period=never&city=PSKOV&"))).toEqual(coming);
  expect((await read("/facets?")).cities).toEqual([{ value: "Pskov", count: 4 }]);
  // One value has the wrong shape, one has the right shape but no such month, and one is missing.
  for (const path of ["?date=soon&", "/calendar?month=2027-99&", "/calendar?"])
    expect(await read(path)).toMatchObject(path.startsWith("?") ? { items: [] } : { days: [] });
});

test("the calendar counts as many festivals as the day lists", async () => {
  const { days }: FestivalCalendar = await read("/calendar?month=2027-06&");
  // The 10th has "Three days" and "This morning"; the 11th has "Three days" and the one that
  // starts after midnight in India. The festival that is over still counts on the 8th.
  expect(days.map(({ date, count }) => [date.slice(-2), count])).toEqual([
    ["08", 1],
    ["09", 1],
    ["10", 2],
    ["11", 2],
  ]);
  for (const { date, count } of days) expect((await read(`?date=${date}&`)).total).toBe(count);
});

test("resolves preachers by their channels and by linked services", async () => {
  const { channels } = (await reader.get("/channels?sadhuSanga=true&limit=200")).body;
  const { services } = (await reader.get("/services?limit=200")).body;
  const [named] = channels;
  // The service needs an owner who has a channel, or nothing could be resolved, and who differs
  // from the first preacher, so that each way of naming one is tested by itself.
  const service = services.find(
    ({ ownerId, formats }: { ownerId: number; formats: string }) =>
      formats.includes("event") &&
      ownerId !== named.ownerId &&
      channels.some((channel: { ownerId: number }) => channel.ownerId === ownerId),
  );
  const id = await festival("With guests", "2027-08-01T10:00Z", undefined, {
    preacherChannelIds: [named.ID],
    linkedServiceIds: [service.id],
  });
  const { resolvedPreachers }: AdAnswer = (await reader.get(`/ads/${id}`)).body;
  // Both sides are sorted, because preachers come in the order of their channels, not of their
  // owners.
  expect(resolvedPreachers.map(({ ownerId }) => ownerId).sort()).toEqual(
    [named.ownerId, service.ownerId].sort(),
  );
});

test("a preacher's stop keeps its own time zone", async () => {
  const { channels } = (await reader.get("/channels?sadhuSanga=true&limit=200")).body;
  const preacher = signIn(server, "arjun");
  const channel = channels.find(({ ownerId }: { ownerId: number }) => ownerId === preacher.user.ID);
  // The city lets the shared search find this stop.
  const stop = { title: "Evening at the ghat", city: "Pskov", eventAt: "2027-08-02T12:30:00.000Z" };
  await preacher.post(`/channels/${channel.ID}/roadmap`, { ...stop, timezone: "Asia/Kolkata" });
  const { items }: { items: FestivalItem[] } = await read("/feed?source=sadhu&includeSadhu=true&");
  // Matching an array also checks its length, so the stop must be the only result.
  expect(items).toMatchObject([{ title: stop.title, startAt: stop.eventAt, timezone: "Asia/Kolkata" }]);
});

test("past festivals leave the list and the map, but not the author's own ads", async () => {
  // An ad without festival dates must stay on the board and the map.
  await place({ title: "Some day" });
  const isHere = ({ city }: { city?: string }) => city === "Pskov";
  const board = (await reader.get("/ads?category=events&city=Pskov&limit=50")).body.ads;
  const markers = (await reader.get("/map/markers?categories=ad&limit=500")).body.markers.filter(isHere);
  for (const found of [board, markers].map((list) => list.map(({ title }: AdAnswer) => title))) {
    expect(found).toEqual(expect.arrayContaining(["Some day", "This morning", "Three days"]));
    expect(found).not.toContain("Long over");
  }
  // The author's own list still holds the festival that both other views have dropped.
  const own: AdAnswer[] = (await author.get("/ads/user/my")).body;
  expect(own.map(({ title }) => title)).toContain("Long over");
});
