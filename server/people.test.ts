/*
 * Checks through the server's API who may see and contact whom: after a block, in a private
 * channel, in the room of an anonymous ad, and when a user is a minor. One server serves all the
 * tests. It starts empty and is filled with offers by Alisa and Clara, and with Alisa's comments
 * on Clara's content, before the first test runs. Whatever a test writes stays there for the later
 * ones, so the tests bring in newcomers of their own and put blocks between those and Alisa, never
 * between her and Clara.
 */
import { type RunningServer, startServer } from "./index";
import { Circles } from "./media/circles";
import { Intruder } from "./testing/intruder";
import { publishInUnion } from "./testing/publishInUnion";
import { visit } from "./testing/visitor";

/** Alisa's records all have the id 5, and Clara's 100, so that one value matches every id field. */
const [hers, claras] = [5, 100];
/**
 * Part of Alisa's name and all her texts. The tests search for the first word, and look for the second in the
 * responses.
 */
const [search, trace] = ["Zaryanova", "Polunochnitsa"];
const alisa = `${search} ${trace}`;

let server: RunningServer;
/** The time of her seminar: "2027-01-31T10:00". */
let hour: string;

beforeAll(async () => {
  server = await startServer({ scene: "empty" });
  const { clock } = server.core;
  // Ten days ahead by the server's own clock. The first ten characters of the stamp are the date,
  // and the time of day is fixed, so the seminar is at 10:00 whenever the tests run.
  hour = `${clock.stamp(clock.now() + 10 * 24 * 3_600_000).slice(0, 10)}T10:00`;
  // Alisa has to come before Clara: SQLite's AUTOINCREMENT never goes below the largest id in a
  // table, so once there is a record 100, no new one could get the id 5.
  await offerEverything(hers, alisa);
  await offerEverything(claras, "Clara");
  clock.advance(10_000); // shops are approved after a few seconds
  await speakAtClaras();
  clock.advance(60_000); // until the support desk has answered
  // Forgets the pushes of the preparations, because a test below expects that Alisa has received
  // none at all.
  server.core.pushes.clear();
  // Whatever the tests create is numbered from 10,000 on, so it can't be mistaken for a record of
  // Alisa (5) or Clara (100).
  countFrom(server, 10_000);
});
afterAll(() => server.close());

/** Sets the next id in all tables. */
function countFrom({ core }: RunningServer, number: number) {
  // The old counters are deleted and then written for every table with AUTOINCREMENT, because
  // SQLite adds a table's row here only at its first insert, and an update would miss the tables
  // that are still empty. SQLite hands out the stored number plus one: for 5, the row holds 4.
  core.db.run("DELETE FROM sqlite_sequence");
  core.db.run(
    "INSERT INTO sqlite_sequence SELECT name, ? FROM sqlite_master WHERE sql LIKE '%AUTOINCREMENT%'",
    number - 1,
  );
}

/**
 * Creates a new user with a complete profile, money and an open session. Fields in `profile`
 * override the defaults; without a name of their own, all newcomers are called Boris.
 */
function arrive(profile = {}) {
  const { accounts, sessions } = server.core;
  const { ID } = accounts.create({ karmicName: "Boris", isProfileComplete: true, ...profile });
  enrich(server, ID);
  return { ID, ...visit(server, sessions.open(ID, "").accessToken) };
}
/**
 * Opens one more session for an account that exists already, so it can be called as often as
 * needed.
 */
const signIn = (id: number) => visit(server, server.core.sessions.open(id, "").accessToken);

/**
 * Without a balance, a paid route could refuse a user for want of funds, and the tests would take
 * that for the effect of a block.
 */
function enrich({ core }: RunningServer, id: number) {
  core.wallet.credit(id, { deed: "start", description: "Top-up", amount: 10_000 });
  core.db.insert("zevo_ledger", { user: id, deed: "", reason: "chest", about: "", amount: 10000, at: 0 });
}

/**
 * Sends the requests one by one, since later ones refer to records that earlier ones have created.
 */
async function send(id: number, deeds: [path: string, body: object][]) {
  for (const [path, body] of deeds) {
    const { status, body: answer } = await signIn(id).post(path, body);
    // Only the status is really compared. The path and the answer stand on both sides so that a
    // failure shows which request was refused, and with what words.
    expect([path, status, answer]).toEqual([path, 200, answer]);
  }
}

/** Creates one of everything that users can offer. Add new kinds of offers here, so that the tests below check them. */
async function offerEverything(id: number, name: string) {
  // Goes before the account is created, so that the user gets this id too, and then the first
  // record in each table. When a kind is offered twice, as ads are, only the first has the id:
  // /ads/5 is the one for goods.
  countFrom(server, id);
  const place = { city: "Kazan", latitude: 55.8, longitude: 49.1 };
  // The place, the birth date and the dating switch are there so that she can turn up on the map
  // and among the dating candidates.
  arrive({ ...place, karmicName: name, bio: name, dob: "1990-05-01", datingEnabled: true });
  // The name is in every text, so a response that shows any one of them contains the word that the
  // tests look for.
  const text = { title: name, name, description: `${name} tells of it at length` };
  // From "2027-01-31T10:00" come the day "2027-01-31" and the start "10:00".
  const [day = "", timeStart] = hour.split("T");
  // The order matters: a channel comes before its posts, a post before its publication, a category
  // before the dish that names it, and a service before its tariffs and schedule. The paths can be
  // written in advance only because each parent is the first of its kind and so has this id.
  await send(id, [
    ["/rooms", { name, isPublic: true }],
    ["/ads", { ...text, ...place, category: "goods", price: 1 }],
    ["/ads", { ...text, ...place, category: "events", festivalStartAt: hour }],
    ["/channels", { ...text, isPublic: true }],
    [`/channels/${id}/posts`, { content: name }],
    [`/channels/${id}/posts/${id}/publish`, {}],
    [`/channels/${id}/roadmap`, { title: name, eventAt: hour, status: "future" }],
    [`/channels/${id}/showcases`, { title: name, isActive: true }],
    [`/channels/${id}/live`, { title: name }],
    [`/channels/${id}/live/${id}/start`, {}],
    ["/shops", { ...text, ...place }],
    ["/products", { ...text, basePrice: 1, variants: [{ sku: "one", name: "One", price: 1 }] }],
    ["/cafes", { ...text, ...place, hasDelivery: true }],
    [`/cafes/${id}/categories`, { name }],
    [`/cafes/${id}/dishes`, { name, price: 1, categoryId: id }],
    [`/cafes/${id}/tables`, { number: "1", name, seats: 2 }],
    ["/services", { ...text, formats: '["event"]' }],
    [`/services/${id}/tariffs`, { name, durationMinutes: 60 }],
    [`/services/${id}/schedule`, { isActive: true, timeStart, specificDate: day }],
    [`/services/${id}/publish`, {}],
    ["/yatra", { ...text, startDate: day, endDate: day }],
    [`/yatra/${id}/publish`, { billingConsent: true }],
    ["/shelter", { ...text, ...place, pricePerNight: "1" }],
    ["/connect/opportunities", text],
    ["/multimedia/playlists", text],
  ]);
  const { db } = server.core;
  db.run("UPDATE connect_opportunities SET status = 'active'");
  publishInUnion(server, id);
  // These rows are written straight to the tables, with the name in the address or the body, where
  // a leak would show it.
  db.insert("union_photos", { user: id, url: `/uploads/${name}.png` });
  db.insert("union_posts", { user: id, body: name, status: "active", createdAt: 0 });
  db.insert("union_links", { user: id, platform: "vk", url: `https://vk.com/${name}`, visible: 1 });
  // Makes the dish accept any extras that an order names.
  const extras = {
    ingredients: [{ name: hour, isRemovable: true }],
    modifiers: [{ id, name, price: 0, isAvailable: true, maxQuantity: 100 }],
  };
  // json_patch replaces these two lists and keeps the dish's other fields. The values match what
  // `explore` sends: `hour` is one of its texts, and 5, Alisa's id, is its number, which is also
  // within the maximum quantity of 100.
  db.run("UPDATE cafe_dishes SET dish = json_patch(dish, ?) WHERE id = ?", JSON.stringify(extras), id);
  const circle = { mediaUrl: `/uploads/${name}.mp4`, city: "", matha: "", category: "", durationSec: 5 };
  new Circles(server.core).add(id, circle);
}

/** Alisa also writes comments and reviews on Clara's content. */
async function speakAtClaras() {
  // These texts lie within records that belong to Clara, whom nobody blocks. A route that checks
  // only the owner of a page would still show them, so they test that authors are checked as well.
  const opinion = { rating: 5, comment: alisa };
  const stars = { cleanlinessRating: 5, locationRating: 5, valueRating: 5, hospitalityRating: 5 };
  await send(hers, [
    [`/channels/${claras}/posts/${claras}/comments`, { body: alisa }],
    [`/products/${claras}/reviews`, opinion],
    [`/shelter/${claras}/reviews`, { ...opinion, ...stars }],
    ["/support/tickets", { targetPreacherId: claras, subject: alisa, message: alisa }],
    ["/charity/donate", { projectId: 1, amount: 100, karmaMessage: alisa }],
  ]);
}

/** Tables whose records are shown only to the user, and to those whom they concern, such as a seller. */
const privateTables = `
  identities, messages, friendship_requests, yatra_people, market_orders, cafe_orders, bookings, connect_applications,
  union_favorites, media_favorites, ad_reports, circle_comments, path_days, zevo_results, zevo_purchases, zevo_gifts,
  zevo_queue`
  .split(",")
  .map((name) => name.trim());

test("every kind of record that other users may see is tried", () => {
  const { db } = server.core;
  // Finds the tables that have an `id` and refer to users, each with its quoted list of user
  // columns. A table with two such columns, say a and b, yields "a","b", which the query below
  // puts after IN.
  const tables = db.all<{ name: string; users: string }>(
    `SELECT t.name, group_concat('"' || key."from" || '"') AS users
     FROM sqlite_master AS t, pragma_table_info(t.name) AS field, pragma_foreign_key_list(t.name) AS key
     WHERE t.type = 'table' AND field.name = 'id' AND key."table" = 'users' GROUP BY t.name`,
  );
  // A table is untried if it isn't listed as private and has no row with Alisa in any of its user
  // columns. A new table therefore fails this test until someone decides where it belongs.
  const isUntried = ({ name, users }: (typeof tables)[number]) =>
    !privateTables.includes(name) && !db.get(`SELECT 1 FROM "${name}" WHERE ? IN (${users})`, hers);
  const advice = "to offerEverything, or to privateTables if other users never see it";
  expect(tables.filter(isUntried).map(({ name }) => `Add ${name} ${advice}`)).toEqual([]);
});

/** Sends strangers to all routes. Returns those that reveal Alisa, and those on which a write succeeded. */
async function explore(server: RunningServer, greet: (stranger: number) => void) {
  // Sets, because the same route is tried with several attacks and should be reported once.
  const [found, done] = [new Set<string>(), new Set<string>()];
  const intruder = new Intruder(
    server,
    (route, status, body) => {
      // Turns "GET /api/shops/:id" into "GET /shops/:id", the form used in the lists below.
      const name = route.replace("/api", "");
      // Looks for the second word of her name, which no attack contains. The first is sent as a
      // search text, so a route that merely repeats its input would seem to reveal her.
      if (body.includes(trace)) found.add(name);
      if (status < 300 && !route.startsWith("GET")) done.add(name);
    },
    (stranger) => {
      // The stranger gets money first and is then greeted, which is where the caller can add a
      // block. `server` is the parameter here, not the shared one, so this works for the empty
      // server too.
      enrich(server, stranger);
      greet(stranger);
    },
  );
  const defaults = { path: "/uploads/a.png", number: hers, flag: true, record: { a: 1 } };
  // Five texts make five attacks per route. `hour` fits the seminar's schedule, `search` finds her
  // by name, and "posts,circles" has the form of the feed's `include` parameter.
  const texts = [hour, search, "", "posts,circles", "guru_gift"];
  const attacks = texts.map((text) => ({ ...defaults, id: hers, text }));
  for (const { method, url, config } of server.routes) {
    // A route may have one method or a list of them. From GET and HEAD this picks GET; a route
    // with nothing but HEAD or OPTIONS is skipped, as are those marked endless, whose responses
    // can't be awaited.
    const verb = [method].flat().find((verb) => verb !== "HEAD" && verb !== "OPTIONS");
    if (verb && !config?.endless && url.startsWith("/api/")) await intruder.try(verb, url, attacks);
  }
  // Takes back any spies set during the run, so that the next exploration and the later tests get
  // the real functions.
  jest.restoreAllMocks();
  // Sets keep the order of insertion, so both lists follow the order in which the server's routes
  // are listed.
  return { found: [...found], done: [...done] };
}

/**
 * The first user blocks the second. It writes the row directly, so it needs neither a session nor
 * a route.
 */
const block = (one: number, other: number) => server.core.db.insert("blocks", { user: one, blocked: other });

/** The routes that show Alisa to any user. */
const finds = `
  GET /contacts, GET /users/:id, POST /messages/share-contact, GET /rooms, GET /map/markers, POST /rag/query-hybrid,
  GET /yatra, GET /yatra/:id, GET /shelter, GET /shelter/:id, GET /charity/karma-feed, GET /connect/feed,
  GET /connect/opportunities/:id, GET /shops, GET /shops/:id, GET /shops/:id/products, GET /products, GET /products/:id,
  GET /services, GET /services/:id, GET /services/:id/tariffs, GET /channels, GET /channels/:id, GET /channels/:id/posts,
  GET /channels/:id/roadmap, GET /channels/:id/showcases, GET /channels/:id/live, GET /feed, GET /v2/feed,
  GET /channels/sadhu-sanga/recommendations, GET /cafes, GET /cafes/:id, GET /cafes/:id/menu, GET /cafes/:id/tables,
  GET /cafes/:id/dishes/:dishId, GET /dating/candidates, GET /media/:userId, GET /video-circles, GET /ads, GET /ads/:id,
  GET /ads/festivals/feed`;
/** The routes on which any user can contact her or use her offers. */
const begins = `
  POST /friends/request, POST /messages/media/presign, POST /messages/share-contact, POST /rooms/:id/join,
  POST /support/tickets, POST /yatra/:id/join, POST /shelter/:id/reviews, POST /products/:id/favorite,
  POST /products/:id/reviews, POST /orders, POST /services/:id/book, POST /channels/:id/follow,
  POST /channels/:id/posts/:postId/reactions, POST /channels/:id/posts/:postId/comments, POST /cafe-orders,
  POST /dating/meeting-invites, POST /dating/favorites, POST /ads/:id/favorite, POST /ads/:id/contact,
  POST /connect/opportunities/:id/apply, POST /games/zevo/store/gift`;
/** What still works after a block: old conversations keep the name, and users can unfriend, block and mute. */
const isLeft = [
  "GET /users/:id",
  "POST /friends/remove",
  "POST /blocks/add",
  "POST /blocks/remove",
  "PUT /messages/preferences/:peerId",
];
const readRoutes = (text: string) => text.split(",").map((route) => route.trim());

test("after a block, no route shows the other user or allows a new contact", async () => {
  // On a server without Alisa, a write that succeeds can't have to do with her. These routes are
  // subtracted from the results below.
  const empty = await startServer({ scene: "empty" });
  // Otherwise the strangers' own records could reach the id 5 here, and a write that needs her
  // record would wrongly count as unrelated.
  countFrom(empty, 10_000);
  const alone = await explore(empty, () => {});
  await empty.close();
  const concernsHer = (deed: string) => !alone.done.includes(deed);

  const blocked = await explore(server, (stranger) => block(hers, stranger));
  // The comparison is exact and depends on order: first the routes that reveal her, then the
  // writes, each as the server lists its routes. A route that moves may require `isLeft` to be
  // reordered.
  expect([...blocked.found, ...blocked.done.filter(concernsHer)]).toEqual(isLeft);
  // Has to be checked before the next exploration, whose strangers aren't blocked and may cause
  // pushes to her.
  expect(server.core.pushes.sent.filter(({ user }) => user === hers)).toEqual([]);

  // Proves that the routes do find her without a block.
  const others = await explore(server, () => {});
  // Here the lists are a minimum: further routes may find her, but if one of these stops doing so,
  // its silence after a block would prove nothing.
  expect(others.found).toEqual(expect.arrayContaining(readRoutes(finds)));
  expect(others.done.filter(concernsHer)).toEqual(expect.arrayContaining(readRoutes(begins)));
}, 120_000);

test("a block works in both directions, except for the community's team", async () => {
  const [boris, maria] = [arrive(), arrive({ role: "admin" })];
  const write = (person: typeof boris) =>
    person.post("/messages", { recipientId: hers, type: "text", content: "I know where you live" });
  const comment = (person: typeof boris) =>
    person.post(`/video-circles/${hers}/interactions`, { type: "comment", action: "add", text: "Hm" });
  // Tries three things in turn: opening Alisa's shop, writing to her, and commenting on her
  // circle.
  const visitAll = async (person: typeof boris) => {
    const answers = [await person.get(`/shops/${hers}`), await write(person), await comment(person)];
    return answers.map(({ status }) => status);
  };
  expect(await visitAll(boris)).toEqual([200, 200, 200]);
  // This time the newcomer is the one who blocks; the exploration above covers the opposite case.
  // The shop and the circle answer 404, as if they didn't exist, and the message is refused with
  // 403.
  block(boris.ID, hers);
  expect(await visitAll(boris)).toEqual([404, 403, 404]);
  // Maria is an admin, so she gets through even though Alisa has blocked her.
  block(hers, maria.ID);
  expect(await visitAll(maria)).toEqual([200, 200, 200]);
});

test("texts by a blocked user are left out of lists by others", async () => {
  const boris = arrive();
  const read = async () => {
    const paths = [
      `/channels/${claras}/posts/${claras}/comments`,
      `/products/${claras}/reviews`,
      `/shelter/${claras}/reviews`,
      `/support/preachers/${claras}/questions`,
    ];
    const answers = await Promise.all(paths.map((path) => boris.get(path)));
    // Searches the whole body as text, so it doesn't matter in which field or how deep the name
    // appears.
    return answers.map(({ body }) => JSON.stringify(body).includes(trace));
  };
  // The numbers have to agree with the lists: a count that still included the hidden comment would
  // give it away.
  const count = async () => {
    const { posts } = (await boris.get(`/channels/${claras}/posts`)).body;
    return [posts[0].stats.comments, (await boris.get(`/shelter/${claras}`)).body.reviewsCount];
  };
  // Shows that the texts are there at first. Without this, an error or an empty list would pass
  // for a working block.
  expect(await read()).toEqual([true, true, true, true]);
  expect(await count()).toEqual([1, 1]);
  // Boris blocks Alisa, not Clara, so he can still open Clara's pages and only Alisa's words
  // vanish from them.
  block(boris.ID, hers);
  expect(await read()).toEqual([false, false, false, false]);
  expect(await count()).toEqual([0, 0]);
});

test("after a block, orders, bookings and trips continue, the chat about an ad doesn't", async () => {
  const [boris, seller] = [arrive(), signIn(hers)];
  const item = { productId: hers, variantId: hers, quantity: 1 };
  const order = { shopId: hers, items: [item], buyerName: "Boris", deliveryType: "pickup" };
  const { orderId } = (await boris.post("/orders", order)).body;
  const booked = { tariffId: hers, scheduledAt: hour };
  const { id: booking, chatRoomId } = (await boris.post(`/services/${hers}/book`, booked)).body;
  await boris.post(`/yatra/${hers}/join`, {});
  const asking: { id: number; userId: number }[] = (await seller.get(`/yatra/${hers}/participants/pending`))
    .body;
  // Picks out Boris by his id, because strangers from the explorations may also be waiting for
  // approval.
  const request = asking.find(({ userId }) => userId === boris.ID)?.id;
  await seller.post(`/yatra/${hers}/participants/${request}/approve`, {});
  const { roomId } = (await boris.post(`/ads/${hers}/contact`, {})).body;
  expect((await boris.post(`/rooms/${hers}/join`, {})).status).toBe(200);
  // Comes only after the order, the booking, the trip and both rooms exist, because the test is
  // about what was begun before the block.
  block(hers, boris.ID);

  const trip = (await boris.get(`/yatra/${hers}`)).body;
  expect((await boris.get(`/orders/${orderId}`)).body).toMatchObject({ status: "new" });
  expect((await seller.call("PUT", `/orders/${orderId}/status`, { status: "confirmed" })).status).toBe(200);
  expect((await boris.get("/bookings/my")).body.bookings).toMatchObject([{ id: booking }]);
  // Each row has a room and the statuses that Boris and Alisa get when they write there. The chats
  // of the booking and the trip stay open to both, and the ad's chat closes for both. In her
  // public room only Boris is refused.
  for (const [room, ...expected] of [
    [chatRoomId, 200, 200],
    [trip.chatRoomId, 200, 200],
    [roomId, 403, 403],
    [hers, 403, 200],
  ]) {
    const write = async (person: typeof seller) =>
      (await person.post("/messages", { roomId: room, type: "text", content: "Hm" })).status;
    expect([room, await write(boris), await write(seller)]).toEqual([room, ...expected]);
    // Even where he can't write any more, he can still read the history.
    expect((await boris.get(`/messages/history?roomId=${room}`)).status).toBe(200);
  }
});

test("a message in a room sends no push to users who have blocked its sender", async () => {
  const { pushes } = server.core;
  const [boris, other] = [arrive(), arrive()];
  // Alisa joins Clara's room as well, otherwise she would get no push from it in any case.
  for (const guest of [boris, other, signIn(hers)]) await guest.post(`/rooms/${claras}/join`, {});
  block(hers, boris.ID);
  const write = (person: typeof other, content: string) =>
    person.post("/messages", { roomId: claras, type: "text", content });
  await write(boris, "I know where you live");
  await write(other, "Shall we read?");
  // The list also holds pushes from earlier tests, hence the filter by user and room. The push
  // data has the room's id as a string.
  const calls = pushes.sent.filter(({ user, data }) => user === hers && data.roomId === String(claras));
  // Both senders are called Boris, so it is the text that tells whose message came through.
  expect(calls.map(({ notification }) => notification.body)).toEqual(["Boris: Shall we read?"]);
});

test("the author of an anonymous ad stays hidden in its room until they write there", async () => {
  const [boris, author] = [arrive(), signIn(hers)];
  const { roomId } = (await boris.post(`/ads/${hers}/contact`, {})).body;
  const listMembers = async (person: typeof author) =>
    (await person.get(`/rooms/${roomId}/members`)).body.map(({ user }: { user: { ID: number } }) => user.ID);
  expect(await listMembers(boris)).toEqual([boris.ID]);
  // She sees herself in the list from the start; only the other side's view is limited.
  expect(await listMembers(author)).toEqual([hers, boris.ID]);
  await author.post("/messages", { roomId, type: "text", content: "Hello" });
  expect(await listMembers(boris)).toEqual([hers, boris.ID]);
});

test("a minor neither sees dating profiles nor is shown, and doesn't appear on the map", async () => {
  const { accounts } = server.core;
  const boris = arrive({ latitude: 55, longitude: 49, datingEnabled: true });
  publishInUnion(server, boris.ID);
  // Tells whether `id` finds `other` among the candidates, and the statuses of an invitation to
  // them and of a look at their photos.
  const meets = async (id: number, other: number) => {
    const person = signIn(id);
    const cards: { ID: number }[] = (await person.get("/dating/candidates?mode=friendship")).body;
    const invitation = { inviteeId: other, placeType: "event", message: "Let us meet" };
    const { status } = await person.post("/dating/meeting-invites", invitation);
    return [cards.some(({ ID }) => ID === other), status, (await person.get(`/media/${other}`)).status];
  };
  // Asks as Alisa, with a high limit, so that Boris isn't cut off by the other users on the map.
  const isOnMap = async () => {
    const { markers } = (await signIn(hers).get("/map/markers?categories=user&limit=500")).body;
    return markers.some(({ id }: { id: number }) => id === boris.ID);
  };
  for (const [dob, seen] of [
    ["", true],
    ["2020-01-01", false],
    ["1980-01-01", true],
  ] as const) {
    // The same account changes its age, so nothing but the birth date can explain the different
    // results. The server's clock is in January 2027, which makes someone born on 2020-01-01 seven
    // years old.
    accounts.update(boris.ID, { dob });
    const expected = seen ? [true, 200, 200] : [false, 404, 404];
    expect([dob, await meets(boris.ID, hers)]).toEqual([dob, expected]);
    // The same check in the other direction: the minor is hidden from her just as she is from the
    // minor.
    expect([dob, await meets(hers, boris.ID)]).toEqual([dob, expected]);
    expect([dob, await isOnMap()]).toEqual([dob, seen]);
  }
  accounts.update(boris.ID, { dob: "" });
  const submission = await boris.post(`/dating/profile/${boris.ID}/submit`, {});
  expect(submission).toMatchObject({
    status: 409,
    body: { error: expect.stringContaining("date of birth") },
  });
});

test("only followers see the circles of a private channel", async () => {
  const [boris, follower] = [arrive(), arrive()];
  const owner = signIn(claras);
  const { ID: channel } = (await owner.post("/channels", { title: "Family", isPublic: false })).body;
  // Makes the follower a member directly in the table, so the test doesn't depend on how one gets
  // into a private channel.
  server.core.db.insert("channel_followers", { channel, user: follower.ID });
  const circle = { mediaUrl: "/uploads/a.mp4", city: "", matha: "", category: "", durationSec: 5, channel };
  const id = new Circles(server.core).add(claras, circle);
  const look = async (person: typeof boris) => {
    const { circles } = (await person.get("/video-circles?limit=100")).body;
    const { items } = (await person.get("/v2/feed?include=circles&limit=100")).body;
    const like = await person.post(`/video-circles/${id}/interactions`, { type: "like", action: "toggle" });
    // The list of circles uses the plain id, while the feed, which mixes several kinds, uses
    // "circle-" and the id.
    const has = (list: { id: unknown }[], wanted: unknown) => list.some((one) => one.id === wanted);
    return [has(circles, id), has(items, `circle-${id}`), like.status];
  };
  expect(await look(follower)).toEqual([true, true, 200]);
  // The like is refused with 404, so a stranger who guesses the id doesn't learn that the circle
  // exists.
  expect(await look(boris)).toEqual([false, false, 404]);
});

test("a question to a preacher requires a sign-in", async () => {
  const question = { targetPreacherId: claras, subject: "Why?", message: "Why?" };
  // Without a token, the visitor is nobody in particular.
  expect((await visit(server).post("/support/tickets", question)).status).toBe(401);
});
