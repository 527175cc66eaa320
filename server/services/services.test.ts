/*
 * Runs the booking routes against a new server for each test and checks the answers together with
 * wallets, pushes and database rows. Before each test, the shared variables get a provider with a
 * published service, one tariff and a full week, and a client who books it. The helpers read these
 * variables when they are called, so a test can replace the tariff or the provider halfway. A
 * typical test takes a start from findDays, books it, and follows the money, the free places or
 * what each person may see. Time is moved by advancing the server's clock, after which people sign
 * in again.
 */
import type { Booking, ServiceSlotDay } from "features/services";
import { type RunningServer, startServer } from "../index";
import { signIn } from "../testing/visitor";

let server: RunningServer;
let provider: ReturnType<typeof signIn>;
let client: ReturnType<typeof signIn>;
let service: number;
let tariffId: number;

/**
 * A window of 150 minutes. With sessions of 60 minutes and breaks of 15, the starts are 10:00 and
 * 11:15; the next would be 12:30, when the window is already over.
 */
const day = { enabled: true, slots: [{ startTime: "10:00", endTime: "12:30" }] };
const hour = 3_600_000;

beforeEach(async () => {
  server = await startServer();
  [provider, client] = [signIn(server, "ilya"), signIn(server, "rohan")];
  service = (await provider.post("/services", { title: "Lesson" })).body.id;
  tariffId = (
    await provider.post(`/services/${service}/tariffs`, { name: "One", price: 100, durationMinutes: 60 })
  ).body.id;
  // The order matters: tariff and week are stored under the service's id, and publishing is
  // refused while the service has no tariff.
  await setWeek({});
  await provider.post(`/services/${service}/publish`, {});
});
afterEach(() => server.close());

/**
 * All seven days get the same window, so the tests don't depend on the weekday on which they run.
 * The properties of `more` come last and replace the defaults, weeklySlots as a whole.
 */
const setWeek = (more: object) =>
  provider.call("PUT", `/services/${service}/schedule/weekly`, {
    weeklySlots: Object.fromEntries(
      ["monday", "tuesday", "wednesday", "thursday", "friday", "saturday", "sunday"].map((name) => [
        name,
        day,
      ]),
    ),
    slotDuration: 60,
    breakBetween: 15,
    ...more,
  });

async function findDays(): Promise<ServiceSlotDay[]> {
  // The range is one date, the UTC date 48 hours from now, so callers find their day at index 0.
  const from = new Date(server.core.clock.now() + 48 * hour).toISOString().slice(0, 10);
  return (await client.get(`/services/${service}/slots?dateFrom=${from}&dateTo=${from}`)).body.days;
}

/**
 * If no slot was found, the start is undefined and becomes an empty text, which readMoment
 * refuses, so the booking fails visibly.
 */
const book = (person: typeof client, scheduledAt = "") =>
  person.post(`/services/${service}/book`, { tariffId, scheduledAt });

/**
 * Reads the wallet directly in the server's core, so it also works for a person whose session has
 * run out.
 */
const balanceOf = ({ user }: typeof client) => server.core.wallet.balance(user.ID);

test("a time can be booked once, and is paid after the session", async () => {
  // The default turns an empty list of days into a day without slots, so the comparison below
  // fails with a readable difference instead of a TypeError.
  const [{ slots } = { slots: [] }] = await findDays();
  expect(slots.map(({ startTime }) => startTime.slice(11, 16))).toEqual(["10:00", "11:15"]);
  const [before, earned] = [balanceOf(client), balanceOf(provider).balance];

  const start = slots[0]?.startTime;
  const first = await book(client, start);
  expect((await book(client, start)).body.error).toMatch("You have booked this hour already");
  const late = signIn(server, "vera");
  // Taken before the refused attempt: the whole wallet must be equal afterwards, so a 409 may not
  // leave anything frozen.
  const money = balanceOf(late);
  expect((await book(late, start)).status).toBe(409);
  expect(balanceOf(late)).toEqual(money);
  // Booking doesn't pay the provider yet. The price of 100 moves from the client's balance to the
  // frozen balance and waits there for the outcome.
  expect(balanceOf(client)).toMatchObject({
    balance: before.balance - 100,
    frozenBalance: before.frozenBalance + 100,
  });

  const { id } = first.body;
  const act = (person: typeof client, move: string) => person.call("PUT", `/bookings/${id}/${move}`);
  // The client takes part in the booking, but only its provider may confirm. The wrong role gets
  // the same 404 as a booking that doesn't exist.
  expect((await act(client, "confirm")).status).toBe(404);
  await act(provider, "confirm");
  expect(server.core.pushes.sent.at(-1)).toMatchObject({
    user: client.user.ID,
    data: { screen: "MyBookings" },
  });
  expect((await act(provider, "complete")).status).toBe(409); // not before it is over
  // The session is on the date 48 hours ahead, so 72 hours lead to the date after it, when the
  // session is over.
  server.core.clock.advance(72 * hour);
  const later = signIn(server, "ilya"); // sessions expire after a few days
  await act(later, "no-show");
  // An outcome is final: after "no-show", "complete" is refused, so the provider can't be paid
  // twice.
  expect((await act(later, "complete")).status).toBe(409);
  // Of the 100 frozen, 90 reach the provider, because the default settings keep a fee of 10
  // percent. The client's frozen balance falls back to its old value.
  expect(balanceOf(provider).balance).toBe(earned + 90);
  expect(balanceOf(client).frozenBalance).toBe(before.frozenBalance);
});

test("cancelling in time and unanswered requests are refunded, and the time is free again", async () => {
  const before = balanceOf(client);
  const start = (await findDays())[0]?.slots[0]?.startTime;
  const { id } = (await book(client, start)).body;
  // A request takes the place at once, before the provider has answered.
  expect((await findDays())[0]?.slots[0]?.spotsAvailable).toBe(0);
  await client.call("PUT", `/bookings/${id}/cancel`, { reason: "ill" });
  expect(balanceOf(client)).toEqual(before);
  expect((await findDays())[0]?.slots[0]?.spotsAvailable).toBe(1);
  await book(client, start);
  expect(balanceOf(client)).not.toEqual(before);
  // Nobody answers this second request. Once its time has passed, the price must be back without
  // any call from client or provider.
  server.core.clock.advance(96 * hour);
  expect(balanceOf(client)).toEqual(before);
  const later = signIn(server, "ilya"); // sessions expire after a few days
  // The service can be deleted now, since neither the cancelled booking nor the unanswered one
  // counts as open.
  expect((await later.call("DELETE", `/services/${service}`)).status).toBe(200);
});

test("a provider can cancel a booking until it is paid, and can't confirm one that has begun", async () => {
  const before = balanceOf(client);
  const [{ slots } = { slots: [] }] = await findDays();
  const ids: number[] = [];
  // Booked one after the other, so the ids follow the slots: the 10:00 booking gets confirmed and
  // the 11:15 one stays unanswered.
  for (const { startTime } of slots) ids.push((await book(client, startTime)).body.id);
  const [agreed, unanswered] = ids;
  await provider.call("PUT", `/bookings/${agreed}/confirm`);
  const { clock, db, pushes } = server.core;
  const sql = "SELECT startsAt FROM bookings WHERE id = ?";
  const { startsAt } = db.get<{ startsAt: number }>(sql, unanswered ?? 0) ?? { startsAt: 0 };
  // Moves the clock exactly to 11:15, the start of the unanswered request. The confirmed session
  // from 10:00 to 11:00 is over by then, but not yet paid.
  clock.advance(startsAt - clock.now());
  const later = [signIn(server, "ilya"), signIn(server, "rohan")] as const; // sessions expire after a few days
  expect((await later[0].call("PUT", `/bookings/${unanswered}/confirm`)).status).toBe(409);
  // The client is too late to cancel, while the provider still can, as the next call shows.
  expect((await later[1].call("PUT", `/bookings/${agreed}/cancel`, {})).status).toBe(409);
  for (const id of ids.filter((id) => id !== unanswered))
    expect((await later[0].call("PUT", `/bookings/${id}/cancel`, { reason: "ill" })).status).toBe(200);
  // Both prices are back: one through the provider's cancellation, the other because the request
  // reached its start without an answer.
  expect(balanceOf(client)).toEqual(before);
  expect(pushes.sent.at(-1)).toMatchObject({ user: client.user.ID, data: { screen: "MyBookings" } });
});

test("a long session must fit completely into the provider's hours", async () => {
  const long = { name: "Long", price: 100, durationMinutes: 75 };
  tariffId = (await provider.post(`/services/${service}/tariffs`, long)).body.id;
  await setWeek({ breakBetween: 0 });
  const [{ slots } = { slots: [] }] = await findDays();
  // Without breaks the starts are 10:00 and 11:00. Free minutes count to the end of the window at
  // 12:30, not to the next start, which gives 150 and 90, both enough for 75.
  expect(slots.map(({ freeMinutes }) => freeMinutes)).toEqual([150, 90]);
  const [first, second] = slots.map(({ startTime }) => startTime);
  await setWeek({ breakBetween: 30 }); // 10:00 and 11:30, which leaves an hour
  // From 11:30 only 60 minutes remain, too few for a session of 75, although 11:30 is a regular
  // start of the new week. At 10:00 there are 150.
  expect((await book(client, second?.replace("11:00", "11:30"))).status).toBe(409);
  expect((await book(client, first)).status).toBe(200);
});

/**
 * Sets the address before booking, so the booking is made while this address is valid.
 */
async function bookAt(offlineAddress: string): Promise<number> {
  await provider.call("PUT", `/services/${service}`, { channel: "offline", offlineAddress });
  return (await book(client, (await findDays())[0]?.slots[0]?.startTime)).body.id;
}

/**
 * Signs in again on each call, so it works after the clock has moved. The calendar is plain text,
 * not JSON, hence the direct request. The dot in the pattern stops at a line break, so the result
 * is the rest of the LOCATION line, or undefined without one.
 */
async function readPlace(booking: number): Promise<string | undefined> {
  const authorization = `Bearer ${signIn(server, "rohan").tokens.accessToken}`;
  const url = `/api/bookings/${booking}/calendar.ics`;
  const { payload } = await server.app.inject({ url, headers: { authorization } });
  return payload.match(/LOCATION:(.*)/)?.[1];
}

test("the client sees the current address, even after the provider has moved", async () => {
  const id = await bookAt("Elm Street 1");
  // Sends the address alone. The channel stays "offline", because the route fills missing fields
  // from the stored offer.
  await provider.call("PUT", `/services/${service}`, { offlineAddress: "Elm Street 2" });
  expect((await client.get(`/services/${service}`)).body.offlineAddress).toBe("Elm Street 2");
  expect(await readPlace(id)).toBe("Elm Street 2");
});

// Each case lists the steps between booking and block. An empty list leaves the request
// unanswered, and "wait" is not a route but a jump of the clock.
test.each([
  ["a request", []],
  ["a cancelled session", ["cancel"]],
  ["a free session that is over", ["confirm", "wait"]],
])("after %s and a block, the client doesn't learn where the provider has moved", async (_, moves) => {
  // A price of 0 makes the session free, so no payment is involved in any of the cases.
  await provider.call("PUT", `/tariffs/${tariffId}`, { name: "One", price: 0, durationMinutes: 60 });
  const id = await bookAt("Elm Street 1");
  for (const move of moves) {
    if (move === "wait") server.core.clock.advance(72 * hour);
    else await provider.call("PUT", `/bookings/${id}/${move}`, {});
  }
  provider = signIn(server, "ilya"); // sessions expire after a few days
  await provider.post("/blocks/add", { blockedId: client.user.ID });
  await provider.call("PUT", `/services/${service}`, { offlineAddress: "Elm Street 2" });
  // The address known at the time of the block stays in the calendar, while the later one is
  // withheld. The service itself answers 404.
  expect(await readPlace(id)).toBe("Elm Street 1");
  expect((await signIn(server, "rohan").get(`/services/${service}`)).status).toBe(404);
});

test("only the client sees a session's link, once the booking is confirmed", async () => {
  const channelLink = "https://meet.example/1";
  await provider.call("PUT", `/services/${service}`, { channel: "zoom", channelLink, scheduleType: "fixed" });
  // Weekdays are counted as in getUTCDay, with 0 for Sunday. Taking it from the same moment as
  // findDays makes the weekly date fall on the day that is searched.
  const dayOfWeek = new Date(server.core.clock.now() + 48 * hour).getUTCDay();
  await provider.post(`/services/${service}/schedule`, { timeStart: "10:00", isActive: true, dayOfWeek });
  const start = (await findDays())[0]?.slots[0]?.startTime;
  const other = signIn(server, "vera");
  const { id, chatRoomId } = (await book(client, start)).body;
  await book(other, start);
  // The link can be read in two places, the service and the booking's room, and both must follow
  // the same rule.
  const read = async (person: typeof client) => [
    (await person.get(`/services/${service}`)).body.channelLink,
    (await person.get(`/rooms/${chatRoomId}`)).body.meetingLink,
  ];
  expect(await read(client)).toEqual(["", ""]);
  await provider.call("PUT", `/bookings/${id}/confirm`);
  expect(await read(client)).toEqual([channelLink, channelLink]);
  // Both booked the same seminar, but only one booking was confirmed, so the other person still
  // gets empty links.
  expect(await read(other)).toEqual(["", ""]);
  expect(await read(provider)).toEqual([channelLink, channelLink]);
});

test("after a block, the booking's room stays open until the session is over, and the client still sees the address", async () => {
  const { id, chatRoomId: roomId } = (await book(client, (await findDays())[0]?.slots[0]?.startTime)).body;
  await provider.post("/blocks/add", { blockedId: client.user.ID });
  const write = () => client.post("/messages", { roomId, type: "text", content: "I know where you live" });
  // The block hides the service, but not the room of an open booking. Confirming brings the
  // service back into view, and cancelling finally closes the room.
  expect((await write()).status).toBe(200);
  expect((await client.get(`/services/${service}`)).status).toBe(404);
  await provider.call("PUT", `/bookings/${id}/confirm`);
  expect((await client.get(`/services/${service}`)).status).toBe(200);
  await provider.call("PUT", `/bookings/${id}/cancel`, {});
  expect((await write()).status).toBe(403);
});

test("upcoming bookings come first", async () => {
  const booked: number[] = [];
  // Booked out of order on purpose: sorting by id or by time of booking would give a different
  // result from sorting by start.
  for (const days of [6, 2, 4]) {
    const start = new Date(server.core.clock.now() + days * 24 * hour).toISOString().slice(0, 10);
    booked.push((await book(client, `${start}T10:00:00`)).body.id);
  }
  const [last = 0, first = 0, second = 0] = booked;
  const read = async (query: string) =>
    (await provider.get(`/bookings/incoming?${query}`)).body.bookings.map(({ id }: Booking) => id);
  const { bookings, total } = (await provider.get("/bookings/incoming?status=pending&limit=1")).body;
  // The page holds one booking, the earliest, while the total still counts all three.
  expect([bookings[0].id, total]).toEqual([first, 3]);
  server.core.clock.advance(120 * hour);
  provider = signIn(server, "ilya"); // sessions expire after a few days
  // After five days, the bookings of day 2 and day 4 are past and day 6 is still to come. Upcoming
  // ones lead, then past ones follow with the latest first. The filter ignores bookings that this
  // test didn't make.
  expect((await read("")).filter((id: number) => booked.includes(id))).toEqual([last, second, first]);
});

test("a daily limit closes the day's remaining hours, and a pause closes all days", async () => {
  await setWeek({ maxBookingsPerDay: 1 });
  await book(client, (await findDays())[0]?.slots[0]?.startTime);
  // One booking uses up the day's limit of 1, so the untouched second hour shows no free place
  // either.
  expect((await findDays())[0]?.slots.map(({ spotsAvailable }) => spotsAvailable)).toEqual([0, 0]);
  expect((await provider.call("DELETE", `/services/${service}`)).status).toBe(409);
  await provider.post(`/services/${service}/pause`, {});
  expect(await findDays()).toEqual([]);
});

test("a seminar has its own dates and several participants, each once, and blocks the provider's other hours", async () => {
  const weekly = (await findDays())[0]?.slots[0]?.startTime;
  await provider.call("PUT", `/services/${service}`, { scheduleType: "fixed" });
  // A seminar ignores the weekly hours. Until it has dates of its own there is nothing to book,
  // not even a start that was offered a moment ago.
  expect(await findDays()).toEqual([]);
  expect((await book(client, weekly)).status).toBe(409);
  const dayOfWeek = new Date(server.core.clock.now() + 48 * hour).getUTCDay();
  // The second date leaves out isActive, which counts as false, so 12:00 isn't offered.
  for (const date of [{ timeStart: "10:00", isActive: true }, { timeStart: "12:00" }])
    await provider.post(`/services/${service}/schedule`, { ...date, dayOfWeek });
  const [{ slots } = { slots: [] }] = await findDays();
  expect(slots.map(({ startTime }) => startTime.slice(11, 16))).toEqual(["10:00"]);
  const start = slots[0]?.startTime;
  const other = signIn(server, "vera");
  const { id, chatRoomId } = (await book(client, start)).body;
  expect((await book(client, start)).status).toBe(409);
  expect((await book(other, start)).body.chatRoomId).toBe(chatRoomId);
  // Two of 100 places are taken. Unlike an ordinary hour, the seminar stays open after the first
  // booking.
  expect((await findDays())[0]?.slots[0]?.spotsAvailable).toBe(98);
  await client.call("PUT", `/bookings/${id}/cancel`, {});
  const guests = server.core.rooms.membersOf(chatRoomId).map(({ user }) => user);
  // Cancelling also removes the client from the shared room. Both lists are sorted because the
  // order of members doesn't matter here.
  expect(guests.sort()).toEqual([provider.user.ID, other.user.ID].sort());
  await provider.call("PUT", `/services/${service}`, { scheduleType: "booking" });
  // The remaining seminar booking still occupies the provider at 10:00, so the same hour can't be
  // sold as a single session.
  expect((await book(signIn(server, "grace"), start)).status).toBe(409);
});

test("rejects invalid dates, and limits the range so that the server can't loop forever", async () => {
  const statusOf = async (address: string) => (await client.get(address)).status;
  const slots = `/services/${service}/slots`;
  expect(await statusOf(`${slots}?dateFrom=9999-10-30&dateTo=9999-12-31`)).toBe(400);
  expect(await statusOf("/bookings/my?dateFrom=x")).toBe(400);
  expect((await book(client, "9999-12-31T23:59")).status).toBe(400);

  // Windows of 1439 minutes with sessions of one minute, repeated 24 times, would give 34,536
  // starts for one day if nothing limited them.
  const allDay = { enabled: true, slots: Array(24).fill({ startTime: "00:00", endTime: "23:59" }) };
  await setWeek({ slotDuration: 1, breakBetween: 0, weeklySlots: { monday: allDay } });
  const { days } = (await client.get(`${slots}?dateTo=2100-01-01`)).body;
  // Only Mondays are enabled, and 62 days in a row contain at most nine of them, so fewer than ten
  // days prove that the range was cut.
  expect(days.length).toBeLessThan(10);
  expect(days[0].slots.length).toBeLessThan(200);
});

test("several requests for the same seminar lead to one reminder for the provider", async () => {
  await provider.call("PUT", `/services/${service}`, { scheduleType: "fixed" });
  const dayOfWeek = new Date(server.core.clock.now() + 48 * hour).getUTCDay();
  await provider.post(`/services/${service}/schedule`, { timeStart: "10:00", isActive: true, dayOfWeek });
  const start = (await findDays())[0]?.slots[0]?.startTime;
  for (const person of [client, signIn(server, "vera")]) await book(person, start);
  const { clock, db, pushes } = server.core;
  const sql = "SELECT endsAt FROM bookings WHERE service = ?";
  const { endsAt } = db.get<{ endsAt: number }>(sql, service) ?? { endsAt: 0 };
  // Goes to 23 hours before the end. Both bookings are for the same session, so it doesn't matter
  // which row the query returns.
  clock.advance(endsAt - 23 * hour - clock.now());
  // Selects by the service's title, which leaves out the "New booking" pushes: they name the
  // service in the body, not in the title.
  const reminders = pushes.sent.filter(
    ({ user, notification }) => user === provider.user.ID && notification.title.includes("Lesson"),
  );
  // One reminder covers both requests and adds up their prices, 2 × 100.
  expect(reminders).toMatchObject([{ notification: { body: expect.stringContaining("200 QMX") } }]);
});
