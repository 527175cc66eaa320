/*
 * Tests the channel routes through requests to one running server, whose data and clock all the
 * tests share. Before each test an author and a reader sign in anew, and most tests make their own
 * channel with `found`, so leftovers of earlier tests stay out of the way. Where no route gives
 * the needed state or answer, a test reads or writes `server.core` directly. Time passes only when
 * a test advances the server's clock, and after long jumps both visitors sign in again before they
 * go on. The global `fetch` is mocked, so requests to the media server get an empty answer and can
 * be inspected.
 */
import type { Channel, ChannelComment } from "features/channels";
import { Zone } from "../core/zone";
import { type RunningServer, startServer } from "../index";
import { signIn } from "../testing/visitor";

let server: RunningServer;
/**
 * These are variables because `signInBoth` replaces them even in the middle of a test. Helpers
 * that read them when called then use the new sign-in.
 */
let author: ReturnType<typeof signIn>;
let reader: ReturnType<typeof signIn>;
beforeAll(async () => {
  server = await startServer({ sfuUrl: "wss://sfu.example", sfuKey: "key", sfuSecret: "secret" });
});
beforeEach(() => signInBoth());
afterAll(() => server.close());

/**
 * Installed while the file loads, hence before `beforeAll` starts the server. The spy is kept so
 * that a test can look at the last request.
 */
const askMediaServer = jest.spyOn(globalThis, "fetch").mockImplementation(async () => new Response());

function signInBoth() {
  [author, reader] = [signIn(server, "ilya"), signIn(server, "grace")];
}

const minute = 60_000;
const text = { type: "text", content: "Bread at five", ctaType: "none" };

/**
 * Returns the path of a new channel of the author, to which tests add "/posts" or "/live". A title
 * in `channel` replaces "Bakery", because later keys win.
 */
async function found(channel: object): Promise<string> {
  const { ID } = (await author.post("/channels", { title: "Bakery", ...channel })).body;
  return `/channels/${ID}`;
}

/**
 * The default is evaluated at each call, so it is the current reader even after a new sign-in.
 */
const readNews = async (path: string, person = reader) => (await person.get(`${path}/posts`)).body.posts;

test("only followers can read a private channel, and its direct messages reach them alone", async () => {
  const path = await found({ isPublic: false });
  expect((await reader.get(path)).status).toBe(403);
  expect((await reader.post(`${path}/follow`)).status).toBe(403);
  // The route has just refused to let the reader follow, so the row is written directly. The
  // highest id belongs to the channel created above.
  server.core.db.run(
    "INSERT INTO channel_followers SELECT max(id), ? FROM channels",
    reader.user.ID, // followed while it was still public
  );
  const { ID } = (await author.post(`${path}/posts`, { ...text, deliverPersonally: true })).body;
  expect(await readNews(path)).toEqual([]);
  await author.post(`${path}/posts/${ID}/publish`);
  // Publishing again must have no effect: one push and one direct message are expected below.
  await author.post(`${path}/posts/${ID}/publish`);
  expect(await readNews(path)).toMatchObject([{ content: "Bread at five", status: "published" }]);
  const rings = server.core.pushes.sent.filter(({ notification }) => notification.body === "Bread at five");
  expect(rings).toMatchObject([{ data: { type: "channel_news_personal" } }]); // the direct message itself sends no second push
  const letters = server.core.db.all("SELECT 1 FROM messages WHERE content = 'Bread at five'");
  expect(letters).toHaveLength(1);
  // Someone with no tie to the private channel must not meet its post in the feed either.
  expect((await signIn(server, "rohan").get("/feed")).body.posts).not.toContainEqual(
    expect.objectContaining({ ID }),
  );
});

test("a scheduled post is published on time, and can be edited for a day", async () => {
  const path = await found({ isPublic: true });
  const { ID } = (await author.post(`${path}/posts`, text)).body;
  // Counts from the server's clock, which this test moves, and not from the real time.
  const schedule = (minutes = 5) => {
    const scheduledAt = new Date(server.core.clock.now() + minutes * minute).toISOString();
    return author.post(`${path}/posts/${ID}/schedule`, { scheduledAt });
  };
  expect((await schedule(-24 * 60)).status).toBe(400);
  await schedule();
  expect(await readNews(path)).toEqual([]);
  // Six minutes go past the planned five, and the post appears although nobody called the publish
  // route.
  server.core.clock.advance(6 * minute);
  expect(await readNews(path)).toHaveLength(1);
  // Scheduling a post that is already out must not withdraw it from the news.
  await schedule();
  expect(await readNews(path)).toHaveLength(1);
  const edit = () => author.call("PATCH", `${path}/posts/${ID}`, { ...text, content: "Bread at six" });
  expect((await edit()).status).toBe(200);
  expect((await reader.call("PATCH", `${path}/posts/${ID}`, text)).status).toBe(403);
  // The post is now at least 25 hours old, so the edit that has just succeeded is refused with
  // 409.
  server.core.clock.advance(25 * 60 * minute);
  signInBoth();
  expect((await edit()).status).toBe(409);
});

test("pages of older comments don't shift when new ones are written", async () => {
  const path = await found({ isPublic: true });
  const { ID } = (await author.post(`${path}/posts`, text)).body;
  await author.post(`${path}/posts/${ID}/publish`);
  const comments = `${path}/posts/${ID}/comments`;
  for (const body of ["1", "2", "3"]) await reader.post(comments, { body });
  const first = (await reader.get(`${comments}?limit=2`)).body;
  await reader.post(comments, { body: "4" });
  // The cursor marks where the first page ended. Skipping two comments instead would go wrong
  // here: with "4" on top, the second page would begin with "2" again. The pages hold "3" and "2",
  // then "1".
  const rest = (await reader.get(`${comments}?limit=2&cursor=${first.nextCursor}`)).body;
  const said = [...first.comments, ...rest.comments].map(({ body }: ChannelComment) => body);
  expect(said).toEqual(["3", "2", "1"]);
  // No cursor means that no older comments are left.
  expect(rest.nextCursor).toBeUndefined();
});

test("a follower can watch a running broadcast, unless they were removed", async () => {
  const path = await found({ isPublic: true });
  const { id } = (await author.post(`${path}/live`, { title: "Live" })).body;
  // A channel has one open broadcast at a time, and one that hasn't started yet counts as open.
  expect((await author.post(`${path}/live`, { title: "Another" })).status).toBe(409);
  const join = () => reader.post(`${path}/live/${id}/join`);
  // The broadcast hasn't started either, yet the answer is 403 and not 409: the right to watch is
  // checked before the state of the broadcast. After following, only the state is in the way.
  expect((await join()).status).toBe(403);
  await reader.post(`${path}/follow`);
  expect((await join()).status).toBe(409);
  await author.post(`${path}/live/${id}/start`);
  const { roomId } = (await join()).body;
  expect((await reader.get(`/rooms/${roomId}`)).status).toBe(200);
  const moderate = (action: string) =>
    author.post(`${path}/live/${id}/moderation`, { targetUserId: reader.user.ID, action });
  // A block by the moderator has to work in two places: joining again is refused, and so is the
  // room that the reader had already entered.
  await moderate("block");
  expect((await join()).status).toBe(403);
  expect((await reader.get(`/rooms/${roomId}`)).status).toBe(403);
  await moderate("unblock");
  expect((await join()).status).toBe(200);
  // Helpers whom the owner has appointed can't remove the owner.
  await author.post(`${path}/members`, { userId: reader.user.ID, role: "editor" });
  const block = { targetUserId: author.user.ID, action: "block" };
  expect((await reader.post(`${path}/live/${id}/moderation`, block)).status).toBe(403);
  // Muting takes away the microphone but leaves the camera. This must show both in a token issued
  // afterwards and in the request that changes the rights of a participant who is already
  // connected.
  await moderate("mute");
  const { token } = (await reader.post(`/rooms/${roomId}/sfu/token`)).body;
  // The second part of a JWT is its payload in base64url. The signature is not checked, since only
  // the granted rights matter here.
  const { video } = JSON.parse(Buffer.from(token.split(".")[1], "base64url").toString());
  expect(video).toMatchObject({ canPublishSources: ["camera"] });
  // The same right is spelled differently in the two places: "camera" in the token, "CAMERA" in
  // the request.
  const [address, { body }] = askMediaServer.mock.lastCall as unknown as [URL, { body: string }];
  expect(address.href).toMatch(/UpdateParticipant$/);
  expect(JSON.parse(body).permission).toMatchObject({ canPublish: true, canPublishSources: ["CAMERA"] });
  // After the end there is nothing left to moderate, show or enter.
  await author.post(`${path}/live/${id}/end`);
  expect((await moderate("block")).status).toBe(409);
  expect((await reader.get(`${path}/live`)).body.session).toBeNull();
  expect((await reader.get(`/rooms/${roomId}`)).status).toBe(404);
});

test("followers leave a broadcast when they unfollow its channel, invited speakers stay", async () => {
  const { rooms } = server.core;
  const [path, other] = [await found({ isPublic: true }), await found({ isPublic: true })];
  const { id } = (await author.post(`${path}/live`, { title: "Live" })).body;
  await author.post(`${path}/live/${id}/start`);
  await reader.post(`${path}/follow`);
  const { roomId } = (await reader.post(`${path}/live/${id}/join`)).body;
  const speaker = signIn(server, "mikhail");
  await author.post("/rooms/invite", { roomId, userId: speaker.user.ID });
  // Asks the rooms directly; undefined means that the person is not in the room.
  const listRoles = () => [reader, speaker].map(({ user }) => rooms.roleOf(roomId, user.ID));

  // Neither event concerns this room: one person unfollows another channel, and a block arises
  // between two outsiders. The clean-up after a block isn't told whom it concerns, so it must not
  // remove bystanders.
  await signIn(server, "vera").call("DELETE", `${other}/follow`);
  await signIn(server, "vera").post("/blocks/add", { blockedId: signIn(server, "rohan").user.ID });
  expect(listRoles()).toEqual(["member", "member"]);
  await reader.call("DELETE", `${path}/follow`);
  // The speaker never followed the channel, so the invitation alone must keep them in the room.
  expect(listRoles()).toEqual([undefined, "member"]);
});

test("a post whose button doesn't work stays a draft", async () => {
  const path = await found({ isPublic: true });
  // Takes a product without variants, so that an order needs only its id and a quantity. The
  // fallback is there for the type checker.
  const { id, shop } = server.core.db.get<{ id: number; shop: number }>(
    "SELECT id, shop FROM products WHERE id NOT IN (SELECT product FROM product_variants)",
  ) ?? { id: 0, shop: 0 };
  const [{ id: serviceId }] = (await author.get("/services/my")).body.services;
  // Gives the error message, or undefined if the post was published.
  const publish = async (ctaType: string, offer: unknown) => {
    const post = { ...text, ctaType, ctaPayloadJson: JSON.stringify(offer) };
    const { ID } = (await author.post(`${path}/posts`, post)).body;
    return (await author.post(`${path}/posts/${ID}/publish`)).body.error;
  };
  const order = (productId: number, quantity = 1) => ({ shopId: shop, items: [{ productId, quantity }] });
  expect(await publish("order_products", order(id))).toBeUndefined();
  expect(await publish("order_products", order(9999))).toBe("This product is no longer available");
  expect(await publish("order_products", order(id, 1e6))).toMatch(/^There is not enough/);
  expect(await publish("order_products", {})).toBe("Post contains invalid order data");
  // The id of a service may arrive as text as well as a number.
  expect(await publish("book_service", { serviceId: String(serviceId) })).toBeUndefined();
  expect(await publish("book_service", { serviceId: 9999 })).toBe("This service is no longer available");
  // Of the six attempts, only the first order and the first booking were published. The other four
  // posts remain drafts, which the reader doesn't see.
  expect(await readNews(path)).toHaveLength(2);
});

test("a channel that becomes public appears among the preachers, with its topics and a readable name", async () => {
  const path = await found({ title: "Утренний чай", isPublic: false });
  const find = async () =>
    (await reader.get("/channels?sadhuSanga=true&topic=чай")).body.channels.map(({ slug }: Channel) => slug);
  // At this point the channel is private and has no topic. It needs both changes below, since the
  // search wants a public channel and the hashtag from its description.
  expect(await find()).toEqual([]);
  await author.call("PATCH", path, { isPublic: true });
  await author.call("PATCH", `${path}/branding`, { description: "О травах #чай" });
  // The slug still comes from the title given at creation, in lower case and with an underscore
  // for the space.
  expect(await find()).toEqual(["утренний_чай"]);
});

test("what was deleted on another device stays deleted, without side effects", async () => {
  const path = await found({ isPublic: true });
  const addStop = async (title: string, status: string) =>
    (await author.post(`${path}/roadmap`, { title, status })).body.id;
  await addStop("Pune", "current");
  const next = await addStop("Delhi", "future");
  await author.call("DELETE", `${path}/roadmap/${next}`);
  // Besides the 404, "Pune" must stay current: the failed request may not move it to the past on
  // the way.
  expect((await author.post(`${path}/roadmap/${next}/set-current`)).status).toBe(404);
  expect((await reader.get(`${path}/roadmap`)).body).toMatchObject({ current: { title: "Pune" }, past: [] });

  const member = `${path}/members/${reader.user.ID}`;
  await author.post(`${path}/members`, { userId: reader.user.ID, role: "editor" });
  await author.call("DELETE", member);
  // A role change must not bring a removed member back into the team.
  expect((await author.call("PATCH", member, { role: "admin" })).status).toBe(404);
  expect((await reader.get(path)).body.viewerRole).toBeUndefined();
});

test("the counts in the preachers' section match what its filters find", async () => {
  const { cities, topics } = (await reader.get("/channels/sadhu-sanga/facets")).body;
  const [city, topic] = [cities[0], topics[0]];
  const find = async (query: string) =>
    (await reader.get(`/channels?sadhuSanga=true&${query}`)).body.channels.length;
  // Upper case shows that the filter for cities ignores case.
  expect(await find(`city=${encodeURIComponent(city.value.toUpperCase())}`)).toBe(city.count);
  expect(await find(`topic=${encodeURIComponent(topic.value)}`)).toBe(topic.count);
});

test("followers of a preacher are reminded of broadcasts and seminars according to their settings", async () => {
  const { clock, pushes, settings } = server.core;
  const path = await found({ isPublic: true });
  const listener = signIn(server, "rohan");
  for (const person of [reader, listener]) await person.post(`${path}/follow`);
  const wish = { enabled: true, reminder1h: true, reminder10m: true, topics: [], timezone: "UTC" };
  // The hour three hours from now can't be the current one, so the listener's window is closed
  // when the reminder falls due. The reader keeps the default settings.
  const later = new Date(clock.now() + 3 * 60 * minute).getUTCHours();
  const window = { useTimeWindow: true, startHour: later, endHour: later };
  await listener.call("PUT", "/channels/sadhu-sanga/push-preferences", { ...wish, ...window });
  // 62 minutes ahead is just before the one-hour reminder falls due.
  const startsAt = clock.now() + 62 * minute;
  const { id } = (await author.post(`${path}/live`, { title: "Live", scheduledAt: clock.stamp(startsAt) }))
    .body;

  pushes.clear();
  const reminders = () => pushes.sent.filter(({ data }) => data.type === "sadhu_sanga_reminder");
  /** Without the demo community's own seminars. */
  const told = (title: string) =>
    reminders()
      .filter(({ notification }) => notification.body.startsWith(title))
      .map(({ user, notification }) => [user, notification.body]);
  // The first step leaves 59 minutes and brings the reminder. The second leaves 58 and must not
  // bring it again.
  clock.advance(3 * minute);
  clock.advance(minute);
  expect(told("Live")).toEqual([[reader.user.ID, "Live begins in an hour"]]);
  await author.post(`${path}/live/${id}/cancel`);
  // 58 less 49 leaves 9 minutes, past the mark for the ten-minute reminder, but the broadcast was
  // cancelled, so the count stays at one.
  clock.advance(49 * minute);
  expect(told("Live")).toHaveLength(1);

  signInBoth();
  const [service] = (await author.get("/services/my")).body.services;
  // The schedule takes a date and a time in the community's zone. The text is split at the "T",
  // and the first five characters of the time, such as "18:30" from "18:30:00", leave out the
  // seconds.
  const [specificDate, time = ""] = new Zone(settings.timeZone).write(clock.now() + 12 * minute).split("T");
  const date = { isActive: true, specificDate, timeStart: time.slice(0, 5) };
  await author.post(`/services/${service.id}/schedule`, date);
  pushes.clear();
  // At most 9 minutes remain now, so the ten-minute reminder is due.
  clock.advance(3 * minute);
  expect(told(service.title)).toContainEqual([reader.user.ID, `${service.title} begins in 10 minutes`]);
});

test("a preacher's statistics count the visitors of seminars only", async () => {
  // Reads `path` only when called, by which time the next line has set it.
  const figures = async () => (await author.get(`${path}/preacher-analytics`)).body;
  const path = await found({});
  const before = await figures();
  // One service of each schedule type gets one booking. Only one of the types counts as a seminar,
  // so the figure rises by 1, not 2.
  for (const scheduleType of ["fixed", "booking"]) {
    const offer = JSON.stringify({ scheduleType, formats: "online" });
    server.core.db.insert("services", { owner: author.user.ID, offer, words: "" });
    // The highest id is that of the service inserted just before.
    server.core.db.run(
      `INSERT INTO bookings (service, provider, client, startsAt, endsAt, terms, room)
       SELECT max(id), ?, ?, 0, 1, '{}', 0 FROM services`,
      author.user.ID,
      reader.user.ID,
    );
  }
  const { seminarRegistrations, activeCities } = await figures();
  expect(seminarRegistrations).toBe(before.seminarRegistrations + 1);
  expect(activeCities.map(({ city }: { city: string }) => city)).toContain(reader.user.city);
});

test("a broadcast that was never started or ended is closed after a day, with its room", async () => {
  const path = await found({ isPublic: true });
  const { clock, db } = server.core;
  // Finds rooms by the title of their broadcasts, which no other test uses.
  const findRooms = () =>
    db.all("SELECT 1 FROM rooms WHERE id IN (SELECT room FROM lives WHERE title = 'Forgotten')");
  const plan = async () => {
    const scheduledAt = clock.stamp(clock.now() + 60 * minute);
    return (await author.post(`${path}/live`, { title: "Forgotten", scheduledAt })).body.id;
  };
  const status = async () => (await author.get(`${path}/live`)).body.session?.status;
  await plan();
  // The start was planned an hour ahead, so the broadcast is now 23 hours overdue and still
  // stands. Another 61 minutes make it 24 hours and 1 minute, and it is closed.
  clock.advance(24 * 60 * minute);
  signInBoth();
  expect(await status()).toBe("scheduled");
  clock.advance(61 * minute);
  signInBoth();
  expect(await status()).toBeUndefined();

  // This one is started at once, so its day runs from the start and not from the planned time an
  // hour later: live after 23 hours, closed after 24 hours and 1 minute.
  await author.post(`${path}/live/${await plan()}/start`);
  clock.advance(23 * 60 * minute);
  signInBoth();
  expect(await status()).toBe("live");
  clock.advance(61 * minute);
  signInBoth();
  expect(await status()).toBeUndefined();
  expect(findRooms()).toEqual([]);
});

// The table is built before anyone has signed in, so each row holds a function that reads `author`
// and `reader` only when the test runs it.
test.each([
  ["removed", (path: string) => author.call("DELETE", `${path}/members/${reader.user.ID}`)],
  ["blocked", () => author.post("/blocks/add", { blockedId: reader.user.ID })],
])(
  "an editor who is %s is removed from the broadcast, and their scheduled posts become the owner's drafts",
  async (_, end) => {
    const path = await found({ isPublic: true });
    await author.post(`${path}/members`, { userId: reader.user.ID, role: "editor" });
    const { ID } = (await reader.post(`${path}/posts`, text)).body;
    const scheduledAt = new Date(server.core.clock.now() + 5 * minute).toISOString();
    await reader.post(`${path}/posts/${ID}/schedule`, { scheduledAt });
    const { id } = (await author.post(`${path}/live`, { title: "Live" })).body;
    await author.post(`${path}/live/${id}/start`);
    const { roomId } = (await reader.post(`${path}/live/${id}/join`)).body;
    await end(path);
    // The planned five minutes have passed, and the post must not have been published in the
    // meantime.
    server.core.clock.advance(6 * minute);
    expect((await reader.get(`/rooms/${roomId}`)).status).toBe(403);
    const { posts } = (await author.get(`${path}/posts?includeDraft=true`)).body;
    expect(posts).toMatchObject([{ ID, status: "draft", authorId: author.user.ID }]);
    // The server and its accounts are shared, so the block must not last into later tests.
    await author.post("/blocks/remove", { blockedId: reader.user.ID });
  },
);
