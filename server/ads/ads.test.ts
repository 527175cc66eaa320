import type { Ad, AdRequest, FestivalCalendar, FestivalItem } from "features/ads";
import { type RunningServer, startServer } from "../index";
import { signIn } from "../testing/visitor";

let server: RunningServer;
let author: ReturnType<typeof signIn>;
let reader: ReturnType<typeof signIn>;

beforeAll(async () => {
  server = await startServer();
  [author, reader] = [signIn(server, "ilya"), signIn(server, "grace")];
});
afterAll(() => server.close());

const lamp: AdRequest = {
  adType: "offering",
  category: "goods",
  title: "A brass lamp",
  description: "It burns all night and asks for little oil.",
  price: 500,
  currency: "RUB",
  isFree: false,
  isNegotiable: false,
  city: "Пермь",
  showProfile: true,
  phone: "+7 900 555-01-02",
  photos: ["/uploads/ad-room.png"],
};
const place = async (ad: Partial<AdRequest>): Promise<number> =>
  (await author.post("/ads", { ...lamp, ...ad })).body.id;

test("an ad is found by those whom it concerns", async () => {
  await place({});
  await place({ title: "A kitchen table", isFree: true, price: 900 });
  await place({ title: "A silent price", price: 0 });
  await place({ title: "Wanted: a lamp", adType: "looking", category: "spiritual", price: 80 });
  const find = async (query: string): Promise<string[]> =>
    (await reader.get(`/ads?city=${encodeURIComponent("пермь")}&${query}`)).body.ads.map(
      ({ title }: Ad) => title,
    );
  expect(await find("")).toEqual(["Wanted: a lamp", "A silent price", "A kitchen table", "A brass lamp"]);
  expect(await find("adType=looking")).toEqual(["Wanted: a lamp"]);
  expect(await find("category=goods&search=LAMP")).toEqual(["A brass lamp"]);
  await place({ title: "A lamp by the river", city: "Kazan" });
  const inRussian = (await reader.get(`/ads?search=${encodeURIComponent("Казань")}&limit=1`)).body.ads;
  expect(inRussian).toMatchObject([{ title: "A lamp by the river" }]);
  const { ads, ...counts } = (await reader.get("/ads?search=&limit=2&page=2&city=%D0%BF%D0%B5%D1%80")).body;
  expect([ads.length, counts]).toEqual([2, { total: 4, page: 2, totalPages: 2 }]);
});

test("a phone number is told to nobody, and no name of an author who keeps out of sight", async () => {
  const id = await place({ showProfile: false });
  expect((await author.get(`/ads/${id}`)).body).toMatchObject({ phone: lamp.phone, userId: author.user.ID });
  const seen = (await reader.get(`/ads/${id}`)).body;
  expect(seen).toMatchObject({ phone: "", userId: 0, photos: [{ photoUrl: lamp.photos[0] }] });
  expect(seen.author).toBeUndefined();
  expect((await reader.call("PUT", `/ads/${id}`, lamp)).status).toBe(403);
});

test.each([
  ["a short title", { title: "Lamp" }],
  ["a blank title", { title: "        " }],
  ["a short description", { description: "It burns." }],
  ["no city", { city: " " }],
  ["somebody else's server", { photos: ["https://example.com/a.png"] }],
  ["an end before the start", { festivalStartAt: "2027-01-05T10:00Z", festivalEndAt: "2027-01-05T09:59Z" }],
  ["a start in the year 275760", { festivalStartAt: "+275760-09-13T00:00Z" }],
  ["a clock that is nowhere", { festivalTimezone: "Europe/Atlantis" }],
])("no ad with %s", async (_, fault) => {
  expect((await author.post("/ads", { ...lamp, category: "events", ...fault })).status).toBe(400);
});

test("everybody who asks has one room with the author", async () => {
  const id = await place({});
  const ask = (person: typeof reader) => person.post(`/ads/${id}/contact`, { method: "message" });
  const { roomId, roomName } = (await ask(reader)).body;
  expect(roomName).toBe(lamp.title);
  expect((await ask(reader)).body.roomId).toBe(roomId);
  expect((await ask(signIn(server, "vera"))).body.roomId).not.toBe(roomId);
  const members = server.core.rooms.membersOf(roomId).map(({ user }) => user);
  expect(members.sort()).toEqual([author.user.ID, reader.user.ID].sort());
  expect((await ask(author)).status).toBe(409);
});

describe("festivals", () => {
  const today = Date.parse("2027-06-10T12:00:00Z");
  const festival = (title: string, start: string, end?: string, more: Partial<AdRequest> = {}) =>
    place({
      title,
      category: "events",
      city: "Pskov",
      festivalStartAt: start,
      festivalEndAt: end,
      festivalTimezone: "Asia/Kolkata",
      ...more,
    });
  const read = async (path: string) => (await reader.get(`/ads/festivals${path}search=pskov`)).body;
  const titles = ({ items }: { items: FestivalItem[] }) => items.map(({ title }) => title);

  beforeAll(async () => {
    server.core.clock.advance(today - server.core.clock.now());
    [author, reader] = [signIn(server, "ilya"), signIn(server, "grace")];
    await festival("Long over", "2027-06-08T04:00Z", "2027-06-08T09:00Z");
    await festival("This morning", "2027-06-10T03:00Z");
    await festival("Three days", "2027-06-09T10:00Z", "2027-06-11T15:00Z");
    await festival("After midnight there", "2027-06-10T19:00Z"); // the 11th in India
    await festival("In a month", "2027-07-15T10:00Z");
  });

  test("the feed shows what goes on and what comes, and no odd question is refused", async () => {
    const coming = ["Three days", "This morning", "After midnight there", "In a month"];
    expect(titles(await read("/feed?"))).toEqual(coming);
    expect(titles(await read("/feed?period=today&"))).toEqual(coming.slice(0, 2));
    expect(titles(await read("/feed?period=7d&source=ad&"))).toEqual(coming.slice(0, 3));
    expect(titles(await read("/feed?source=sadhu&includeSadhu=true&"))).toEqual([]);
    expect(titles(await read("/feed?period=never&city=PSKOV&"))).toEqual(coming);
    expect((await read("/facets?")).cities).toEqual([{ value: "Pskov", count: 4 }]);
    for (const path of ["?date=soon&", "/calendar?month=2027-99&", "/calendar?"])
      expect(await read(path)).toMatchObject(path.startsWith("?") ? { items: [] } : { days: [] });
  });

  test("a day has as many festivals as the calendar counts", async () => {
    const { days }: FestivalCalendar = await read("/calendar?month=2027-06&");
    expect(days.map(({ date, count }) => [date.slice(-2), count])).toEqual([
      ["08", 1],
      ["09", 1],
      ["10", 2],
      ["11", 2],
    ]);
    for (const { date, count } of days) expect((await read(`?date=${date}&`)).total).toBe(count);
  });

  test("preachers come by name and with their services", async () => {
    const { channels } = (await reader.get("/channels?sadhuSanga=true&limit=200")).body;
    const { services } = (await reader.get("/services?limit=200")).body;
    const [named] = channels;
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
    const { resolvedPreachers }: Ad = (await reader.get(`/ads/${id}`)).body;
    expect(resolvedPreachers.map(({ ownerId }) => ownerId).sort()).toEqual(
      [named.ownerId, service.ownerId].sort(),
    );
  });

  test("a stop on a preacher's way is at the hour of its own place", async () => {
    const { channels } = (await reader.get("/channels?sadhuSanga=true&limit=200")).body;
    const preacher = signIn(server, "arjun");
    const channel = channels.find(({ ownerId }: { ownerId: number }) => ownerId === preacher.user.ID);
    const stop = { title: "Evening at the ghat", city: "Pskov", eventAt: "2027-08-02T12:30:00.000Z" };
    await preacher.post(`/channels/${channel.ID}/roadmap`, { ...stop, timezone: "Asia/Kolkata" });
    const { items }: { items: FestivalItem[] } = await read("/feed?source=sadhu&includeSadhu=true&");
    expect(items).toMatchObject([{ title: stop.title, startAt: stop.eventAt, timezone: "Asia/Kolkata" }]);
  });

  test("what is over leaves the board and the map, and stays among the author's own", async () => {
    await place({ title: "Some day", category: "events", city: "Pskov" });
    const isHere = ({ city }: { city?: string }) => city === "Pskov";
    const board = (await reader.get("/ads?category=events&city=Pskov&limit=50")).body.ads;
    const markers = (await reader.get("/map/markers?categories=ad&limit=500")).body.markers.filter(isHere);
    for (const found of [board, markers].map((list) => list.map(({ title }: Ad) => title))) {
      expect(found).toEqual(expect.arrayContaining(["Some day", "This morning", "Three days"]));
      expect(found).not.toContain("Long over");
    }
    const own: Ad[] = (await author.get("/ads/user/my")).body;
    expect(own.map(({ title }) => title)).toContain("Long over");
  });
});
