/*
 * Tests saving a profile through the routes: which fields are taken, cleaned, ignored or refused,
 * and how roles, nicknames and places behave over several saves. All tests share one server with
 * demo users, so changes to a user and to the clock carry over from one test to the next.
 */
import { type RunningServer, startServer } from "../index";
import type { PersonKey } from "../seeds/people";
import { signIn } from "../testing/visitor";

let server: RunningServer;
beforeAll(async () => {
  server = await startServer();
});
afterAll(() => server.close());

const day = 24 * 3_600_000;

/** Saves profile fields of a demo user. */
function editorOf(person: PersonKey) {
  const { call, get } = signIn(server, person);
  return { get, save: (fields: object) => call("PUT", "/update-profile", fields) };
}

test("saving changes only the fields that were sent, and others see it", async () => {
  const vera = editorOf("vera");
  const before = (await vera.get("/contacts/me")).body;
  // Mixes fields that may be changed with an ID and an email address that may not. The latter are
  // ignored rather than refused, as is the attempt to make the profile incomplete again.
  const sent = {
    city: " Mayapur ",
    madh: "",
    dob: "1990-12-31T21:30:00.000Z",
    latitude: 23.4,
    longitude: 88.4,
    ID: 2,
    email: "x@y.z",
  };
  const { status, body } = await vera.save({ ...sent, isProfileComplete: false });
  expect(status).toBe(200);
  const place = { city: "Mayapur", country: "", latitude: 23.4, longitude: 88.4 };
  // The country is emptied because the city changed and no country was sent with it. Of the
  // timestamp only the date is kept, whatever its time.
  expect(body.user).toEqual({ ...before, ...place, madh: "", dob: "1990-12-31" });
  expect((await vera.get("/contacts/me")).body).toEqual(body.user);
  expect((await vera.get("/contacts?city=Mayapur&q=вера")).body.total).toBe(1);
});

test.each([
  [{ karmicName: " " }, "profile_name_required"],
  [{ karmicName: "x".repeat(301) }],
  [{ karmicName: { $ne: "" } }],
  [{ dob: "1990-02-30" }],
  [{ dob: "yesterday" }],
  [{ dob: "2099-01-01" }],
  [{ dob: "0090-05-03" }],
  [{ latitude: 91, longitude: 0 }],
  [{ datingEnabled: "yes" }],
  [{ role: "superadmin" }],
])("%j is rejected, and nothing is saved", async (wrong, code = undefined) => {
  const grace = editorOf("grace");
  const before = (await grace.get("/contacts/me")).body;
  // The city is valid and sent along with each wrong field, so the comparison below would reveal a
  // save that was only half refused.
  const answer = await grace.save({ city: "Nowhere", ...wrong });
  expect(answer).toMatchObject({ status: 400, body: { error: expect.stringMatching(/\w/) } });
  expect(answer.body.code).toBe(code);
  expect((await grace.get("/contacts/me")).body).toEqual(before);
});

test("a role can be changed once in 30 days, and the remaining days count down", async () => {
  const save = (fields: object) => editorOf("arjun").save(fields);
  expect((await save({ role: "devotee" })).body.user.role).toBe("devotee");
  // Sending the current role again is no change, so it neither fails nor starts a new wait.
  expect((await save({ role: "devotee", city: "Delhi" })).status).toBe(200);
  // The loop advances the clock by two days, and the 28 days after it complete the 30. The city is
  // still Delhi at the end because the refused saves stored nothing.
  for (const daysLeft of [30, 29]) {
    const body = { code: "role_cooldown_active", daysLeft, error: expect.stringContaining(`${daysLeft}`) };
    expect(await save({ role: "yogi", city: "Goa" })).toEqual({ status: 409, body });
    server.core.clock.advance(day);
  }
  server.core.clock.advance(28 * day);
  expect((await save({ role: "yogi" })).body.user).toMatchObject({ role: "yogi", city: "Delhi" });
});

test("team members keep their role, whatever they send", async () => {
  const maria = editorOf("maria");
  // The role is skipped before it is even checked, so a role that others would be refused for
  // causes no error here either.
  for (const role of ["admin", "superadmin", "yogi"]) {
    expect((await maria.save({ role, godModeEnabled: true })).body.user.role).toBe("admin");
  }
});

test("nicknames are unique ignoring case, and simple", async () => {
  const vera = signIn(server, "vera");
  const rename = (nickname: unknown) => vera.call("PATCH", "/profile/nickname", { nickname });
  expect((await rename("@Вера.108")).body.user.nickname).toBe("Вера.108");
  // The nickname found is the user's own, so changing only its case is no conflict.
  expect((await rename("ВЕРА.108")).status).toBe(200);
  await signIn(server, "ilya").call("PATCH", "/profile/nickname", { nickname: "Илья_Й" });
  // In the last one the letter й is split into и and a combining mark. It looks the same, so it
  // must count as the same nickname.
  for (const taken of ["Grace", "ИЛЬЯ_Й", "илья_й".normalize("NFD")])
    expect(await rename(taken)).toMatchObject({ status: 409, body: { code: "profile_conflict" } });
  expect(await rename("a b")).toMatchObject({ status: 400, body: { code: "nickname_invalid" } });
  expect((await rename(108)).status).toBe(400);
});

test("moving to a city that isn't on the map clears the old position and country", async () => {
  const vera = editorOf("vera");
  await vera.save({ city: "Mayapur", country: "India", latitude: 23.4, longitude: 88.4 });
  // Маяпур is Mayapur in Russian, so this is the same town and the position stays.
  expect((await vera.save({ city: "Маяпур", bio: "A" })).body.user).toMatchObject({ latitude: 23.4 });
  const { user } = (await vera.save({ city: "Малые Вязёмы" })).body;
  // A position that was cleared is absent from the JSON, while the country is an empty text.
  expect([user.latitude, user.country]).toEqual([undefined, ""]);
});
