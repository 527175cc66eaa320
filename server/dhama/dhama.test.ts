/*
 * Asks the guide's routes for places, files and trips, through one server and one signed-in
 * visitor that the tests share. The tests send only GET requests, so they don't depend on each
 * other's order. The expected slugs follow places.ts and the expected trips are those the server
 * starts with, so a change to either has to be repeated here.
 */
import { type RunningServer, startServer } from "../index";
import { signIn } from "../testing/visitor";
import { guides, places } from "./places";

/**
 * Both are set in beforeAll, because signIn needs a server that is already running.
 */
let server: RunningServer;
let vera: ReturnType<typeof signIn>;
beforeAll(async () => {
  server = await startServer();
  vera = signIn(server, "vera");
});
afterAll(() => server.close());

// Filters narrow each other: वृंदावन names Vrindavan, but by-the-water doesn't list it, so nothing
// is left. An unknown collection gives an empty list, not a 404. Order is compared too:
// footsteps-of-krishna puts govardhan second, although it comes fifth in `places`.
test.each([
  ["", ["vrindavan", "puri", "varanasi"]],
  ["search=%20ВРИНДА", ["vrindavan"]],
  ["search=वृंदावन&collection=by-the-water", []],
  ["collection=footsteps-of-krishna", ["vrindavan", "govardhan", "braj", "dwarka"]],
  ["collection=footsteps-of-krishna&type=holy-town&tradition=gaudiya-vaishnava", ["vrindavan", "govardhan"]],
  ["state=Уттаракханд", ["badrinath"]],
  ["collection=unknown", []],
])("the guide asked for %j", async (query, slugs) => {
  // The limit leaves room for all ten places, so a missing slug means that a filter dropped it and
  // not that the page was full.
  const { body } = await vera.get(`/dhama/places?limit=50&${query}`);
  const found = body.places.map(({ slug }: { slug: string }) => slug);
  // Without a query the whole guide comes back, and its first three places are enough to check the
  // order. A filtered answer is compared in full, so one place too many fails as well.
  expect(query ? found : found.slice(0, 3)).toEqual(slugs);
});

test("every picture and recording of the guide exists, and every chapter in each language", async () => {
  // A set, because places share pictures: “bells” is in several galleries but is requested once.
  const files = new Set<string>();
  for (const { slug } of places) {
    const { body } = await vera.get(`/dhama/places/${slug}`);
    // Searching the body as text finds file paths at any depth, whichever field holds them. A
    // match ends at the closing quote, and also at a further slash, so files have to lie directly
    // in /uploads/.
    for (const [file] of JSON.stringify(body).matchAll(/\/uploads\/[\w.-]+/g)) files.add(file);
    // The answer has one language only, so the chapters are read from the table itself. An empty
    // text fails unless it is the city, which Braj doesn't have. Comparing the leftovers with an
    // empty list makes a failure name the fields.
    for (const guide of Object.values(guides))
      expect(Object.entries(guide[slug]).filter(([name, text]) => !text && name !== "city")).toEqual([]);
  }
  for (const file of files) expect((await server.app.inject(file)).statusCode).toBe(200);
  expect((await vera.get("/dhama/places/atlantis")).status).toBe(404);
});

test("a place lists the trips that go there, in any language", async () => {
  // toMatchObject also compares the length of a list, so one more trip to the same place fails the
  // test.
  const tripsTo = async (slug: string) => (await vera.get(`/dhama/places/${slug}`)).body.linkedYatras;
  expect(await tripsTo("vrindavan")).toMatchObject([{ startCity: "मथुरा" }, { startCity: "Москва" }]);
  expect(await tripsTo("govardhan")).toMatchObject([{ startCity: "मथुरा" }]);
  expect(await tripsTo("udupi")).toEqual([]);
});
