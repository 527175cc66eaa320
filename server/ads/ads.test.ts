/*
 * Exercises the ad routes on one running server as two users: one places ads, the other looks for
 * them and asks about them. Each ad is a copy of one valid request with a few fields replaced, so
 * a test names just what matters to it. Ads stay in place from test to test, so the exact lists
 * and totals in the search test rely on its running first.
 */
import type { AdAnswer, AdRequest } from "features/ads";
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
/**
 * The later spread wins: place({ price: 0 }) changes the price and keeps the rest of lamp.
 */
const place = async (ad: Partial<AdRequest>): Promise<number> =>
  (await author.post("/ads", { ...lamp, ...ad })).body.id;

test("filters and searches ads", async () => {
  await place({});
  await place({ title: "A kitchen table", isFree: true, price: 900 });
  await place({ title: "A silent price", price: 0 });
  await place({ title: "Wanted: a lamp", adType: "looking", category: "spiritual", price: 80 });
  const find = async (query: string): Promise<string[]> =>
    (await reader.get(`/ads?city=${encodeURIComponent("пермь")}&${query}`)).body.ads.map(
      ({ title }: AdAnswer) => title,
    );
  // The newest comes first, so the titles are in reverse order of placing.
  expect(await find("")).toEqual(["Wanted: a lamp", "A silent price", "A kitchen table", "A brass lamp"]);
  expect(await find("adType=looking")).toEqual(["Wanted: a lamp"]);
  // Both conditions must hold: the wanted lamp matches the search but is spiritual, and the table
  // is in goods but mentions no lamp.
  expect(await find("category=goods&search=LAMP")).toEqual(["A brass lamp"]);
  await place({ title: "A lamp by the river", city: "Kazan" });
  const inRussian = (await reader.get(`/ads?search=${encodeURIComponent("Казань")}&limit=1`)).body.ads;
  expect(inRussian).toMatchObject([{ title: "A lamp by the river" }]);
  const { ads, ...counts } = (await reader.get("/ads?search=&limit=2&page=2&city=%D0%BF%D0%B5%D1%80")).body;
  // Four ads at two a page make two pages, and the second is full.
  expect([ads.length, counts]).toEqual([2, { total: 4, page: 2, totalPages: 2 }]);
});

test("hides phone numbers, and authors who hide their profile", async () => {
  const id = await place({ showProfile: false });
  // The author still sees the fields that are blanked for the reader below.
  expect((await author.get(`/ads/${id}`)).body).toMatchObject({ phone: lamp.phone, userId: author.user.ID });
  const seen = (await reader.get(`/ads/${id}`)).body;
  expect(seen).toMatchObject({ phone: "", userId: 0, photos: [{ photoUrl: lamp.photos[0] }] });
  expect(seen.author).toBeUndefined();
  expect((await reader.call("PUT", `/ads/${id}`, lamp)).status).toBe(403);
});

// Each row spoils one thing in an otherwise valid ad. The title of eight spaces is long enough by
// count alone, and the year 275760 holds the last moment that a JavaScript Date can express.
test.each([
  ["a short title", { title: "Lamp" }],
  ["a blank title", { title: "        " }],
  ["a short description", { description: "It burns." }],
  ["no city", { city: " " }],
  ["somebody else's server", { photos: ["https://example.com/a.png"] }],
  ["an end before the start", { festivalStartAt: "2027-01-05T10:00Z", festivalEndAt: "2027-01-05T09:59Z" }],
  ["a start in the year 275760", { festivalStartAt: "+275760-09-13T00:00Z" }],
  ["a clock that is nowhere", { festivalTimezone: "Europe/Atlantis" }],
])("refuses an ad with %s", async (_, fault) => {
  expect((await author.post("/ads", { ...lamp, category: "events", ...fault })).status).toBe(400);
});

test("each user who asks has one room with the author", async () => {
  const id = await place({});
  const ask = (person: typeof reader) => person.post(`/ads/${id}/contact`, { method: "message" });
  const { roomId, roomName } = (await ask(reader)).body;
  expect(roomName).toBe(lamp.title);
  // Asking again leads back to the same room, while another user gets a new one.
  expect((await ask(reader)).body.roomId).toBe(roomId);
  expect((await ask(signIn(server, "vera"))).body.roomId).not.toBe(roomId);
  const members = server.core.rooms.membersOf(roomId).map(({ user }) => user);
  expect(members.sort()).toEqual([author.user.ID, reader.user.ID].sort());
  expect((await ask(author)).status).toBe(409);
});
