/*
 * Checks the contact list, its paging and search, the city filter and “last seen” through requests
 * to one running server. Most tests ask as the same caller, who has blocked one user, so the
 * expected counts are one or two below the number of accounts. The names come from the users the
 * server starts with. The last test moves the shared clock ten minutes ahead, so a test that
 * depends on the time has to allow for that if it runs later.
 */
import type { Contact, ContactsPage } from "core/directory/contact";
import { type RunningServer, startServer } from "./index";
import { signIn, visit } from "./testing/visitor";

let server: RunningServer;
let vera: ReturnType<typeof signIn>;
beforeAll(async () => {
  server = await startServer();
  vera = signIn(server, "vera");
});
afterAll(() => server.close());

/**
 * Sorted, so the searches check who is found and not in which order; expected names must be in
 * sorted order too.
 */
const nicknames = (contacts: Contact[]) => contacts.map(({ nickname }) => nickname).sort();
/**
 * URLSearchParams encodes spaces, commas and “%”, so the server gets the terms exactly as the
 * tests write them. The default visitor is read at each call, after beforeAll has set it.
 */
async function find(query: Record<string, string>, visitor = vera): Promise<ContactsPage> {
  return (await visitor.get(`/contacts?${new URLSearchParams(query)}`)).body;
}

test("the full list contains the caller's complete record, and only the public fields of others", async () => {
  // Without a tab the list includes the caller, so only the blocked user is missing from the
  // count.
  const { items } = await find({});
  expect(items).toHaveLength(server.core.accounts.count() - 1); // she has blocked one user
  expect(items.find(({ ID }) => ID === vera.user.ID)).toMatchObject({ ...vera.user });
  const other = items.find(({ nickname }) => nickname === "grace");
  expect(other).toMatchObject({ city: "New York", yatra: "Bhakti Center", lastSeen: expect.any(String) });
  // The fields must be absent altogether; one that is sent as null fails too.
  for (const field of ["latitude", "dob", "language"]) expect(other).not.toHaveProperty(field);
});

test("pages have no gaps or repeats", async () => {
  // The same list without a limit, as the measure for the pages. It has to fit into one answer,
  // which the count at the end confirms.
  const everybody = await find({ tab: "all" });
  const seen: Contact[] = [];
  let cursor: number | undefined;
  do {
    // On the first round the cursor is undefined, and spreading that adds no parameter.
    const page = await find({ tab: "all", limit: "5", ...(cursor && { cursor: String(cursor) }) });
    seen.push(...page.items);
    cursor = page.nextCursor;
    // The total counts the whole list and not the page, and hasMore must agree with the presence
    // of a next cursor.
    expect(page).toMatchObject({ total: everybody.total, hasMore: cursor !== undefined });
  } while (cursor);
  // Comparing the joined pages in order shows a gap, a repeat or a changed order at once.
  expect(seen).toEqual(everybody.items);
  expect(seen).toHaveLength(server.core.accounts.count() - 2); // without the caller and the user she blocked
});

// Case, outer spaces and language don't matter. “Washington, D.C.” contains a comma itself and
// must still be found in a list separated by commas, while “Nowhere” is passed over. In the last
// row the caller's `math` has no effect: the next test shows that anna.belova isn't among those
// found by ISKCON, so with the filter at work the row would be empty.
test.each([
  [{ q: " ВРАДЖА " }, []], // the caller doesn't find herself
  [{ q: "мукунда" }, ["mukunda"]],
  [{ q: "अर्जुन" }, ["arjun.vraj"]],
  [{ q: "rohan.M" }, ["rohan.m"]],
  [{ q: "united kingdom" }, []], // blocked
  [{ q: "сибирская" }, ["mukunda"]],
  [{ q: "100%" }, []],
  [{ city: "Mumbai" }, ["rohan.m"]],
  [{ cities: "Mumbai,Washington, D.C.,Nowhere" }, ["emily.c", "rohan.m"]],
  [{ cities: "мумбаи,Вашингтон" }, ["emily.c", "rohan.m"]],
  [{ math: "ISKCON", city: "Kazan" }, ["anna.belova"]], // in god mode only
])("the search %j finds %j", async (query, found) => {
  expect(nicknames((await find({ tab: "all", ...query })).items)).toEqual(found);
});

test("the tradition filter works for users who may use god mode", async () => {
  const maria = signIn(server, "maria");
  const { items } = await find({ tab: "all", math: "ISKCON" }, maria);
  expect(nicknames(items)).toEqual(["emily.c", "shyamananda", "vera_lata"]);
});

test("the city filter lists each city with users once", async () => {
  // The answer is compared with its own sorted set, so the test holds whatever cities the users
  // have. The sort is the plain one by character codes.
  const { body: cities } = await vera.get("/dating/cities");
  expect(cities).toEqual([...new Set(cities)].sort());
  expect(cities).toContain("Washington, D.C.");
});

test('any request updates "last seen"', async () => {
  const { clock } = server.core;
  const anna = signIn(server, "anna");
  // Moves the server's clock by ten minutes without waiting. Anna has to be signed in before this,
  // so that her last visit becomes old.
  clock.advance(600_000);
  // Milliseconds from now to the last visit, negative for the past: about -600000 after the jump.
  // Vera asks, because a request by Anna would itself count as a visit.
  const lastSeen = async () =>
    Date.parse((await vera.get(`/users/${anna.user.ID}`)).body.lastSeen) - clock.now();
  expect(await lastSeen()).toBeLessThan(-500_000);
  await visit(server, anna.tokens.accessToken).post("/heartbeat");
  // The heartbeat has brought the value from minutes to less than a second ago.
  expect(await lastSeen()).toBeGreaterThan(-1000);
});
