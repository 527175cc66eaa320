/*
 * Starts a real server and sends it competing requests at the same moment, to prove that money,
 * stock, order states and seats are granted once. Each test prepares its people and balances,
 * fires the requests together through `countGranted`, and then compares the number of successes
 * with what is left. The tests share one server with its clock and accounts, so a balance has to
 * be set before it is compared.
 */
import { type RunningServer, startServer } from "./index";
import { signIn } from "./testing/visitor";

type Person = ReturnType<typeof signIn>;
type Answer = Awaited<ReturnType<Person["get"]>>;

let server: RunningServer;
beforeAll(async () => {
  server = await startServer();
});
afterAll(() => server.close());

const as = (person: Parameters<typeof signIn>[1]) => signIn(server, person);
const balanceOf = ({ user }: Person) => server.core.wallet.balance(user.ID).balance;
/**
 * Empties the wallet and then credits the amount, so the result doesn't depend on what earlier
 * tests or signing in left there.
 */
const set = ({ user }: Person, amount: number) => {
  const { wallet } = server.core;
  const words = { deed: `set:${amount}`, description: "A gift" as const };
  wallet.spend(user.ID, { ...words, amount: wallet.balance(user.ID).balance });
  wallet.credit(user.ID, { ...words, amount });
};

/** Counts the successful requests. The others must fail with a reason. */
async function countGranted(deeds: Promise<Answer>[]): Promise<number> {
  const answers = await Promise.all(deeds);
  for (const { status, body } of answers)
    if (status >= 400)
      expect({ status, body }).toMatchObject({ body: { error: expect.stringMatching(/\w/) } });
  // A crash also changes nothing for the user, but it must not pass as a proper refusal.
  expect(answers.filter(({ status }) => status >= 500)).toEqual([]);
  return answers.filter(({ status }) => status < 400).length;
}

test("concurrent payments from two phones spend the last QMX once", async () => {
  const [phone, tablet] = [as("daniel"), as("daniel")];
  // 25 covers any one of the payments but no two: the gifts cost 20 each and the ticket 10.
  set(phone, 25);
  const gifts = [1, 3].map((projectId, index) =>
    (index ? phone : tablet).post("/charity/donate", { projectId, amount: 20 }),
  );
  const ticket = { itemCode: "survival_ticket", currency: "real", quantity: 1, dedupKey: "at once" };
  expect(await countGranted([...gifts, tablet.post("/games/zevo/store/purchase", ticket)])).toBe(1);
  // 5 remain after a gift, 15 after the ticket. Which request wins is left open.
  expect([5, 15]).toContain(balanceOf(phone));
});

test("of two concurrent buyers one gets the last item, and only they pay", async () => {
  const seller = as("anna");
  await seller.post("/shops", { name: "Workshop", city: "Moscow", category: "workshop" });
  const shopId = (await seller.get("/shops/my")).body.shop.ID;
  server.core.clock.advance(10_000); // the moderators need a moment
  const vase = { name: "Vase", basePrice: 100, stock: 1, trackStock: true, productType: "physical" };
  const productId = (await seller.post("/products", vase)).body.ID;

  const buyers = [as("emily"), as("rohan")];
  // Both can afford the vase for 100, so only the stock can decide.
  for (const buyer of buyers) set(buyer, 150);
  const order = { shopId, buyerName: "Me", deliveryType: "pickup", paymentMethod: "qmx" };
  const items = [{ productId, quantity: 1 }];
  expect(await countGranted(buyers.map((buyer) => buyer.post("/orders", { ...order, items })))).toBe(1);
  // `sort` without a comparator compares as text, so 150 comes before 50.
  expect(buyers.map(balanceOf).sort()).toEqual([150, 50]);
});

test("an order that is cancelled and accepted at once ends as one of the two, and so does its money", async () => {
  const [owner, guest] = [as("ilya"), as("grace")];
  const kinds = { hasDineIn: false, hasTakeaway: true, hasDelivery: false };
  const cafeId = (await owner.post("/cafes", { name: "Samovar", city: "Moscow", ...kinds })).body.id;
  const { id: categoryId } = (await owner.post(`/cafes/${cafeId}/categories`, { name: "Soup" })).body;
  const dish = { name: "Borscht", price: 30, categoryId };
  const dishId = (await owner.post(`/cafes/${cafeId}/dishes`, dish)).body.id;
  set(guest, 100);
  const items = [{ dishId, quantity: 1, modifiers: [] }];
  const order = { cafeId, orderType: "takeaway", paymentMethod: "qmx", items };
  const { id } = (await guest.post("/cafe-orders", order)).body;
  const move = (status: string) => owner.call("PUT", `/cafe-orders/${id}/status`, { status });
  // From here the cafe may start to cook and the guest may still cancel, so both requests have a
  // fair chance.
  await move("confirmed");
  expect(await countGranted([move("preparing"), guest.post(`/cafe-orders/${id}/cancel`, {})])).toBe(1);
  const { status } = (await guest.get(`/cafe-orders/${id}`)).body;
  // Either outcome is fine if the money agrees: all 100 are back after a cancellation, or 30 are
  // paid for the soup. Any other status fails against "preparing".
  expect([status, balanceOf(guest)]).toEqual(status === "cancelled" ? [status, 100] : ["preparing", 70]);
});

test("two organisers can't give away the last seat of a trip twice", async () => {
  const [phone, tablet] = [as("daniel"), as("daniel")];
  set(phone, 100);
  // Counts from the server's clock, which tests move forward, and keeps only the date:
  // "2030-01-31".
  const inDays = (days: number) =>
    new Date(server.core.clock.now() + days * 24 * 3_600_000).toISOString().slice(0, 10);
  const plan = { title: "To the lake", startDate: inDays(10), endDate: inDays(12), maxParticipants: 1 };
  const trip = (await phone.post("/yatra", { ...plan, description: "Three quiet days" })).body.id;
  const publish = (device: Person) => device.post(`/yatra/${trip}/publish`, { billingConsent: true });
  expect(await countGranted([publish(phone), publish(tablet)])).toBe(1);
  // Publishing costs 25. A second charge would leave 50.
  expect(balanceOf(phone)).toBe(75);

  for (const person of [as("ilya"), as("rohan")]) await person.post(`/yatra/${trip}/join`, { message: "" });
  const asking: { id: number }[] = (await phone.get(`/yatra/${trip}/participants/pending`)).body;
  expect(asking).toHaveLength(2);
  // Each device approves a different person, so the limit of one participant has to stop the
  // second, not a check for repeated approvals.
  const approvals = asking.map(({ id }, index) =>
    (index ? phone : tablet).post(`/yatra/${trip}/participants/${id}/approve`, {}),
  );
  expect(await countGranted(approvals)).toBe(1);
  expect((await phone.get(`/yatra/${trip}`)).body.participantCount).toBe(1);
});
