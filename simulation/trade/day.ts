import { countMoney, findWrongMoney } from "../../e2e/money";
import { type Caller, caller } from "../world/caller";
import type { Area, Pick } from "../world/days";
import { server } from "../world/server";
import { advance, hour } from "../world/story";
import { day, now, offerLesson, openShop } from "./trading";

/** Two sellers of goods and lessons, and two buyers. */
async function begin() {
  const sellers = [await caller("Anna", 500), await caller("Arjun", 500)];
  const buyers = [await caller("Boris", 2000), await caller("Clara", 2000)];
  const lessons = [];
  const goods: { shopId: number; productId: number }[] = [];
  for (const seller of sellers) {
    lessons.push(await offerLesson(seller));
    const shopId = await openShop(seller);
    const product = { name: "Gita", basePrice: 120, productType: "physical", stock: 9, trackStock: true };
    goods.push({ shopId, productId: (await seller.post("/products", product)).body.ID });
  }
  return { phones: [], sellers, buyers, lessons, goods, money: countMoney(server.core) };
}
type Day = Awaited<ReturnType<typeof begin>>;

/** Changes the status of a random order or booking. Either side may press any button at any time. */
async function move(person: Caller, list: string, path: string, pick: Pick, moves: string[]) {
  const all = (await person.get(path)).body[list];
  if (!all?.length) return;
  const { ID, id = ID } = pick(all as { ID: number; id?: number }[]);
  const [status] = [pick(moves)];
  if (list === "bookings") await person.put(`/bookings/${id}/${status}`);
  else if (status === "cancel") await person.post(`/orders/${id}/cancel`);
  else await person.put(`/orders/${id}/status`, { status });
}

export const trade: Area<Day> = {
  begin,
  actions: {
    "buys goods": [
      8,
      async ({ buyers, goods }, _, pick) => {
        const { shopId, productId } = pick(goods);
        const items = [{ productId, quantity: pick([1, 1, 2, 20]) }];
        const order = { shopId, items, buyerName: "Me", deliveryType: "pickup", paymentMethod: "qmx" };
        await pick(buyers).post("/orders", order);
      },
    ],
    "books a lesson": [
      8,
      async ({ buyers, lessons }, _, pick) => {
        const { id, tariffId } = pick(lessons);
        const date = new Date(now() + pick([1, 2, 3]) * day).toISOString().slice(0, 10);
        await pick(buyers).post(`/services/${id}/book`, { tariffId, scheduledAt: `${date}T10:00:00` });
      },
    ],
    "a seller changes an order's status": [
      12,
      ({ sellers }, _, pick) =>
        move(pick(sellers), "orders", "/orders/seller", pick, [
          "confirmed",
          "paid",
          "shipped",
          "delivered",
          "completed",
          "cancelled",
        ]),
    ],
    "a buyer cancels an order": [
      3,
      ({ buyers }, _, pick) => move(pick(buyers), "orders", "/orders/my", pick, ["cancel"]),
    ],
    "a teacher answers": [
      10,
      ({ sellers }, _, pick) =>
        move(pick(sellers), "bookings", "/bookings/incoming", pick, [
          "confirm",
          "confirm",
          "cancel",
          "complete",
          "no-show",
        ]),
    ],
    "a client cancels a lesson": [
      3,
      ({ buyers }, _, pick) => move(pick(buyers), "bookings", "/bookings/my", pick, ["cancel"]),
    ],
    "time passes": [6, (_, __, pick) => advance(pick([hour, 7 * hour, day, 4 * day]))],
  },
  rules: {
    "money is neither made nor lost": async ({ money }) => {
      expect(findWrongMoney(server.core)).toEqual({ wallets: [], deeds: [] });
      // The community keeps a share of the earnings.
      expect(countMoney(server.core)).toBeLessThanOrEqual(money);
    },
    "reserved amounts are paid or refunded in the end": async ({ buyers }) => {
      await advance(60 * day);
      expect(buyers.map(({ wallet }) => wallet.frozenBalance)).toEqual(buyers.map(() => 0));
    },
  },
};
