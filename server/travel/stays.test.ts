/*
 * Checks the stay routes over a running server: creating, searching, updating, refusing and
 * reviewing. Each test starts its own server and sends requests as seeded people through `as`. The
 * shared `offer` is a valid request that the tests send as it is or spoil in one field.
 */
import { type RunningServer, startServer } from "../index";
import type { PersonKey } from "../seeds/people";
import { signIn } from "../testing/visitor";

let server: RunningServer;

beforeEach(async () => {
  server = await startServer();
});
afterEach(() => server.close());

const as = (person: PersonKey) => signIn(server, person);

const offer = {
  title: "House by the lake",
  type: "homestay",
  city: "Valdai",
  pricePerNight: "1000 ₽",
  photos: '["/uploads/lake.png","/uploads/boat.png"]',
  amenities: '["wifi"]',
  phone: "+7 900 1",
  whatsapp: "+7 900 2",
};
const create = async (): Promise<number> => (await as("vera").post("/shelter", offer)).body.id;

test("a stay appears in the list, and an update keeps the fields that weren't sent", async () => {
  const id = await create();
  const before = (await as("vera").get(`/shelter/${id}`)).body;
  // The offer sends neither address nor capacity, so the city stands in for the address and 1 for
  // the capacity.
  expect(before).toMatchObject({ ...offer, address: "Valdai", capacity: 1, rating: 0, minStay: 1 });
  expect((await as("anna").get("/shelter?search=the lake")).body.shelters).toMatchObject([{ id }]);

  // `hostId` is sent to show that it is ignored: the final comparison expects the old host.
  const change = { pricePerNight: "1200 ₽", hostId: 3 };
  expect((await as("anna").call("PUT", `/shelter/${id}`, change)).status).toBe(403);
  await as("vera").call("PUT", `/shelter/${id}`, change);
  // The view count is compared too. It hasn't moved, because a host's own visits don't count.
  expect((await as("vera").get(`/shelter/${id}`)).body).toEqual({ ...before, pricePerNight: "1200 ₽" });
});

test.each([
  [{ title: " " }],
  [{ pricePerNight: "" }],
  [{ photos: "{" }],
  [{ photos: '["https://elsewhere.example/a.png"]' }],
])("rejects a stay with %j", async (more) => {
  expect((await as("vera").post("/shelter", { ...offer, ...more })).status).toBe(400);
});

test("guests can review a stay once, its host can't", async () => {
  const id = await create();
  const write = async (person: PersonKey, rating: number) => {
    const [cleanlinessRating, locationRating, valueRating, hospitalityRating] = Array(4).fill(rating);
    const parts = { cleanlinessRating, locationRating, valueRating, hospitalityRating };
    return (await as(person).post(`/shelter/${id}/reviews`, { rating, comment: "Quiet", ...parts })).status;
  };
  // The host is refused before the rating is read. The 6 is out of range and leaves no review
  // behind, so the same guest can still write one below.
  expect([await write("vera", 5), await write("anna", 6)]).toEqual([403, 400]);
  // The calls run one after another, so the guest's second review meets the first.
  expect([await write("anna", 5), await write("anna", 1), await write("ilya", 4)]).toEqual([200, 409, 200]);
  // (5 + 4) / 2 = 4.5; the refused 1 has no share in it.
  expect((await as("vera").get(`/shelter/${id}`)).body).toMatchObject({ rating: 4.5, reviewsCount: 2 });
  // The page holds one review, the newest, while `total` counts both.
  expect((await as("vera").get(`/shelter/${id}/reviews?limit=1`)).body).toMatchObject({
    total: 2,
    reviews: [{ rating: 4, comment: "Quiet" }],
  });
});
