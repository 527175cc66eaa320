/*
 * Tests searching across the app's lists, with words typed in several languages, scripts and
 * orders. One table describes how to query each list and read its answer, so a single helper
 * serves them all. Most tests share a server with demo data and read as Vera; the last one starts
 * its own server twice on the same folder to test an outdated index.
 */
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import path from "node:path";
import { type RunningServer, startServer } from "./index";
import { signIn } from "./testing/visitor";

/** All searchable lists: the URL, the response's field, and the property that identifies a record. */
const lists = {
  ads: ["/ads?search=", "ads", "title"],
  "ads of a city": ["/ads?city=", "ads", "title"],
  cafes: ["/cafes?search=", "cafes", "name"],
  circles: ["/video-circles?category=", "circles", "city"],
  "circles of a city": ["/video-circles?city=", "circles", "city"],
  conversations: ["/messages/conversations?q=", "items", "peerUserPreview"],
  festivals: ["/ads/festivals/feed?includeSadhu=true&search=", "items", "title"],
  "holy places": ["/dhama/places?search=", "places", "title"],
  media: ["/multimedia/tracks?search=", "tracks", "title"],
  people: ["/contacts?tab=all&q=", "items", "nickname"],
  "people of a city": ["/contacts?tab=all&city=", "items", "nickname"],
  preachers: ["/channels?search=", "channels", "title"],
  products: ["/products?search=", "products", "name"],
  services: ["/services?search=", "services", "title"],
  shops: ["/shops?search=", "shops", "name"],
  stays: ["/shelter?search=", "shelters", "title"],
  trips: ["/yatra?search=", "yatras", "title"],
} as const;

type Reader = ReturnType<typeof signIn>;

/**
 * Appends the typed text to the list's URL and returns the identifying property of each record, in
 * the server's order. Encoding keeps special characters intact, for example “%” travels as “%25”.
 * An empty text sets no search condition, which the test of the order relies on.
 */
async function find(reader: Reader, list: keyof typeof lists, typed: string): Promise<string[]> {
  const [address, field, name] = lists[list];
  const { body } = await reader.get(address + encodeURIComponent(typed));
  return body[field].map((record: Record<string, string>) => record[name]);
}

describe("in the demo community", () => {
  let server: RunningServer;
  let vera: Reader;
  beforeAll(async () => {
    server = await startServer();
    vera = signIn(server, "vera");
  });
  afterAll(() => server.close());

  // Each row needs its record to be among the results, not to be the only one. The rows cover
  // reversed word order, words from different fields, beginnings of words and spelling: “мед
  // липовый” finds “Сибирский липовый мёд, 1 кг” although the order differs and “е” stands for
  // “ё”.
  test.each<[keyof typeof lists, string, string]>([
    ["ads", "йога", "Morning yoga above the Ganges"], // by its category
    ["ads", "парка комната", "Комната у парка, рядом с храмом"],
    ["ads", "москва сокольники", "Учитель фисгармонии для начинающей"],
    ["ads of a city", "МОСК", "Комната у парка, рядом с храмом"],
    ["cafes", "москва", "Туласи"],
    ["cafes", "मॉस्को", "Туласи"],
    ["circles", "йога", "Yekaterinburg"],
    ["circles of a city", "ришикеш", "Rishikesh"],
    ["conversations", "Ветров Илья", "Илья Ветров"],
    ["festivals", "ришикеш", "River of lamps"],
    ["festivals", "мукунда екатеринбург", "Киртан на Урале"], // by a guest
    ["holy places", "вриндаван святой", "Vrindavan"],
    ["media", "реки киртан", "Kirtan by the river"],
    ["people", "Ветров Илья", "ilya_vetrov"],
    ["people", " @ilya_vetrov", "ilya_vetrov"],
    ["people of a city", "Екатеринбург", "ilya_vetrov"],
    ["preachers", "ветров екатеринбург", "Мастерская Ветрова"],
    ["products", "мукунды мед", "Сибирский липовый мёд, 1 кг"], // by its shop's name
    ["products", "tea ginger", "Mint and ginger tea, 100 g"],
    ["products", "мед липовый", "Сибирский липовый мёд, 1 кг"],
    ["services", "йога ветров", "Хатха-йога для усталой спины"],
    ["shops", "пасека новосибирск", "Пасека Мукунды"],
    ["stays", "ришикеш", "A hut above the Ganges"],
    ["trips", "Ришикеш", "A week of mornings by the Ganges"],
  ])("among %s, “%s” finds “%s”", async (list, typed, wanted) => {
    expect(await find(vera, list, typed)).toContain(wanted);
  });

  test("unknown words find nothing", async () => {
    // “%” is a wildcard in SQL's LIKE, so passing it on unescaped could match everything. The list
    // and the typed text are part of the compared value so that a failure shows which pair caused
    // it.
    for (const list of Object.keys(lists) as (keyof typeof lists)[])
      for (const typed of ["id", "routepoints", "yoga_wellness", "dayofweek", "%", '"'])
        expect([list, typed, await find(vera, list, typed)]).toEqual([list, typed, []]);
  });

  // “омск” is the end of “томск”, so matching anywhere inside a word would wrongly find it. The
  // search for the full name comes first to prove that the new account can be found at all.
  test('"Omsk" doesn\'t find Tomsk', async () => {
    const { ID } = server.core.accounts.create({ karmicName: "Tomas", city: "Tomsk" });
    const { nickname = "" } = server.core.accounts.get(ID);
    expect(await find(vera, "people of a city", "Томск")).toContain(nickname);
    expect(await find(vera, "people of a city", "омск")).not.toContain(nickname);
  });

  test("lists begin with the reader's city, then their language", async () => {
    // The city is typed in Russian but stored under its English name, which the comparison below
    // uses. Vera keeps this city for the tests that follow on the shared server.
    expect(server.core.accounts.update(vera.user.ID, { city: "новосибирск" }).city).toBe("Novosibirsk");
    const { ads } = (await vera.get("/ads?limit=100")).body;
    const own = ads.map(({ city }: { city: string }) => city === "Novosibirsk");
    expect(own.slice(0, 2)).toEqual([true, true]);
    // The last own ad must directly precede the first foreign one: [true, true, false] gives 1 and
    // 2 - 1. The demo data therefore needs ads from another city too, or indexOf returns -1 and
    // the check fails.
    expect(own.lastIndexOf(true)).toBe(own.indexOf(false) - 1);
    expect((await find(vera, "shops", ""))[0]).toBe("Пасека Мукунды");
    expect((await find(vera, "stays", ""))[0]).toBe("Комната с самоваром у Казанки");
  });

  test("a city typed in any language gets a position on the map", async () => {
    const grace = signIn(server, "grace");
    // The leading space and the small letter are deliberate, as people type cities that way.
    const cafe = { name: "Чайная на углу", city: " москва", hasTakeaway: true };
    expect((await grace.post("/cafes", cafe)).status).toBe(200);
    const { markers } = (await vera.get("/map/markers?categories=cafe&limit=1000")).body;
    const marker = markers.find(({ title }: { title: string }) => title === cafe.name);
    // With 0 digits the latitude may differ by less than 0.5, enough to tell that the city was
    // recognised.
    expect(marker.latitude).toBeCloseTo(55.75, 0);
  });
});

test("finds records that are older than the search index", async () => {
  const dataDir = mkdtempSync(path.join(tmpdir(), "selvara-words-"));
  const before = await startServer({ dataDir });
  // Imitates old data: the cafes keep a word that doesn't match the later search and the users
  // have no search text. With word_editions empty, the next start has to rebuild both.
  before.core.db.exec(
    "DELETE FROM word_editions; UPDATE cafes SET words = 'тульси'; UPDATE users SET search = ''",
  );
  // The first server must let go of the folder before the second one opens it.
  await before.close();
  const server = await startServer({ dataDir });
  const vera = signIn(server, "vera");
  // The exact comparison also rules out extra matches, which toContain would let through.
  expect(await find(vera, "cafes", "москва")).toEqual(["Туласи"]);
  expect(await find(vera, "people", "ветров")).toEqual(["ilya_vetrov"]);
  await server.close();
  rmSync(dataDir, { recursive: true });
});
