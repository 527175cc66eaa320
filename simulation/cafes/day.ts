import { countMoney, findWrongMoney } from "../../e2e/money";
import { changeOwner } from "../sessions/signing";
import type { Action, Area, Pick } from "../world/days";
import type { Phone, Route } from "../world/phone";
import { callAs, server } from "../world/server";
import { advance, hour, minute, person, t } from "../world/story";
import { compareWithNew, pressAnything, randomClock, rest, visit } from "../world/visits";

interface Order {
  comment: string;
  /** What the button said. */
  price: string;
  /** Whether the app said that it has arrived. */
  isAccepted: boolean;
}

/** Anna's cafe has a phone for the waiter and a tablet for the kitchen. Boris orders with two devices, Clara with one. */
async function begin() {
  const rich = { balance: 600 };
  const [anna, boris, clara] = [
    await person("Anna", rich),
    await person("Boris", rich),
    await person("Clara", rich),
  ];
  const cafe = await openCafe(anna.id);
  const dinner = { cafeId: cafe.cafeId, orderType: "dine_in", tableId: cafe.tables[0]?.id };
  const items = [{ dishId: cafe.dishes[0], quantity: 1 }];
  for (const { id } of [boris, clara])
    for (const paymentMethod of ["qmx", "cash"])
      await callAs(id, "POST", "/cafe-orders", { ...dinner, items, paymentMethod });
  const phones = [
    anna.phone("The waiter's phone"),
    anna.phone("The kitchen's tablet"),
    boris.phone(undefined, "ios"),
    boris.phone("Boris's tablet", "ios"),
    clara.phone(undefined, "ios"),
  ];
  for (const phone of phones.slice(-1)) phone.clockAhead = randomClock();
  await advance(3000);
  const guests = [boris, clara];
  const money = countMoney(server.core);
  return { phones, anna, guests, ...cafe, money, orders: [] as Order[], calls: 0, count: 0 };
}
type Day = Awaited<ReturnType<typeof begin>>;

const cafeName = "Samovar";

/** Opens a cafe with three dishes and two tables. */
export async function openCafe(owner: number) {
  const make = async (path: string, record: object) => (await callAs(owner, "POST", path, record)).body;
  const serves = { hasTakeaway: true, hasDineIn: true, hasDelivery: true, workingHours: "08:00–22:00" };
  const cafe = { name: cafeName, city: "Moscow", ...serves };
  const cafeId: number = (await make("/cafes", cafe)).id;
  await callAs(owner, "PUT", `/cafes/${cafeId}`, cafe);
  const categoryId: number = (await make(`/cafes/${cafeId}/categories`, { name: "Food" })).id;
  const dishes: number[] = [];
  for (const dish of [
    { name: "Borscht", price: 100 },
    { name: "Tea", price: 20.5 },
    { name: "Halva", price: 35 },
  ])
    dishes.push((await make(`/cafes/${cafeId}/dishes`, { ...dish, categoryId })).id);
  const tables: { id: number; number: string }[] = [];
  for (const number of ["5", "6"])
    tables.push(await make(`/cafes/${cafeId}/tables`, { number, seats: 2, posX: 10, posY: +number * 10 }));
  return { cafeId, dishes, tables };
}

/** Actions of the staff, and of the guests. */
const byStaff =
  (act: Action<Day>): Action<Day> =>
  (day, _, pick) =>
    act(day, pick(day.phones.slice(0, 2)), pick);
const byGuest =
  (act: Action<Day>): Action<Day> =>
  (day, _, pick) =>
    act(day, pick(day.phones.slice(2)), pick);

const open = ({ cafeId }: Day, phone: Phone, pick: Pick, screen: StaffScreen) =>
  visit(phone, pick, screen, { cafeId, cafeName });
const staffScreens = [
  "StaffOrderBoard",
  "StaffWaiterCalls",
  "StaffStopList",
  "StaffTableEditor",
  "StaffMenuEditor",
  "StaffOrderHistory",
  "StaffStats",
  "CafeSettings",
] as const;
type StaffScreen = (typeof staffScreens)[number];

/** The last orders of a guest. */
const ordersOf = (guest = 0) =>
  server.core.db
    .all<{ id: number }>("SELECT id FROM cafe_orders WHERE guest = ? ORDER BY id DESC LIMIT 3", guest)
    .map(({ id }): Route => ["OrderTracking", { orderId: id }]);

/** An action on the page of one of the guest's orders. */
const withOrder = (act: Action<Day>) =>
  byGuest(async (day, phone, pick) => {
    const orders = ordersOf(phone.owner);
    if (orders.length === 0) return;
    await visit(phone, pick, ...pick(orders));
    await act(day, phone, pick);
  });

function screensOf({ anna, cafeId, dishes }: Day, owner: number): Route[] {
  if (owner === anna.id)
    return [["EditCafe", { cafeId }], ...staffScreens.map((name): Route => [name, { cafeId, cafeName }])];
  const dish: Route = ["DishDetail", { cafeId, dishId: dishes[0] ?? 0, cafeName }];
  return [["CafeHome"], ["CafeDetail", { cafeId }], dish, ["Wallet"], ...ordersOf(owner)];
}

const order: Action<Day> = async ({ cafeId, dishes, tables, orders }, phone, pick) => {
  const table = pick([...tables, undefined]);
  const place = table && { tableId: table.id, tableNumber: table.number };
  await visit(phone, pick, "CafeDetail", { cafeId, ...place });
  for (const dishId of pick([dishes.slice(0, 1), dishes.slice(1), dishes.slice(0, 2)])) {
    await visit(phone, pick, "DishDetail", { cafeId, dishId, cafeName });
    await phone.tap(t("cafe.dish.addToCart"));
  }
  await visit(phone, pick, "CafeCart");
  const [placeOrder, comment] = [t("cafe.cart.placeOrder"), `order ${orders.length}`];
  if (!phone.hasField(t("cafe.cart.commentPlaceholder"))) return;
  await phone.write(t("cafe.cart.commentPlaceholder"), comment);
  await phone.tap(pick(["QMX", t("cafe.cart.cash")]));
  const button = phone.buttons.find((name) => name.startsWith(placeOrder));
  if (!button) return;
  const sent = { comment, price: button, isAccepted: false };
  orders.push(sent);
  await phone.press(button);
  await phone.tap(button);
  for (let seconds = pick([1, 5, 40]); seconds > 0 && !sent.isAccepted; seconds--) {
    await advance(1000);
    await phone.tap(t("cafe.cart.orderAnyway"));
    const question = phone.text.match(/([\d.,]+ ₽)\D*$/)?.[1]; // the price has changed
    if (phone.shows(placeOrder) && question) {
      sent.price = question;
      await phone.press(placeOrder);
    }
    sent.isAccepted = phone.text.includes(t("cafe.success.title"));
  }
};

export const cafes: Area<Day> = {
  begin,
  actions: {
    "a guest orders": [24, byGuest(order)],
    "a guest looks at an order": [6, withOrder(() => {})],
    "a guest calls the waiter": [
      6,
      withOrder(async (day, phone) => {
        if (await phone.tap(t("cafe.tracking.callWaiter")))
          if (await phone.tap(t("cafe.tracking.reasonPayment"))) day.calls++;
      }),
    ],
    "a guest cancels an order": [
      4,
      withOrder(async (_, phone) => {
        if (await phone.tap(t("cafe.tracking.cancelOrder"))) await phone.tap(t("cafe.tracking.cancelYes"));
      }),
    ],
    "a guest repeats an order": [4, withOrder((_, phone) => phone.tap(t("cafe.tracking.repeatOrder")))],
    "the staff moves an order on": [
      26,
      byStaff(async (day, phone, pick) => {
        await open(day, phone, pick, "StaffOrderBoard");
        const steps = ["accept", "start", "ready", "served", "complete"] as const;
        for (const step of steps) await phone.tap(`${t(`cafe.staff.board.actions.${step}`)}: #`, pick);
      }),
    ],
    "the staff cancels an order": [
      3,
      byStaff(async (day, phone, pick) => {
        await open(day, phone, pick, "StaffOrderBoard");
        await phone.tap("#", pick);
        await advance(300);
        if (await phone.tap(t("cafe.tracking.cancelOrder"))) await phone.tap(t("cafe.tracking.cancelYes"));
      }),
    ],
    "the waiter answers a call": [
      6,
      byStaff(async (day, phone, pick) => {
        await open(day, phone, pick, "StaffWaiterCalls");
        await phone.tap(t(pick(["cafe.staff.waiterCalls.accept", "cafe.staff.waiterCalls.served"])), pick);
      }),
    ],
    "the stop list is changed": [
      8,
      byStaff(async (day, phone, pick) => {
        await open(day, phone, pick, "StaffStopList");
        for (const _ of [1, 2]) await phone.tap(pick(["Tea", "Borscht", "Halva"]));
        await phone.tap(t("common.save"));
      }),
    ],
    "a dish goes off the menu, or returns": [
      4,
      byStaff(async (day, phone, pick) => {
        await open(day, phone, pick, "StaffMenuEditor");
        await phone.tap(pick(["Tea", "Borscht", "Halva"]));
      }),
    ],
    "a price is changed": [
      2,
      ({ anna, cafeId, dishes }, _, pick) =>
        callAs(anna.id, "PUT", `/cafes/${cafeId}/dishes/${pick(dishes)}`, { price: pick([10, 99.9, 150]) }),
    ],
    "a table is added or renamed": [
      4,
      byStaff(async (day, phone, pick) => {
        await open(day, phone, pick, "StaffTableEditor");
        if (pick([true, false])) return phone.tap(t("cafe.staff.tables.add"));
        await phone.tap(pick(["5", "6"]));
        await advance(300);
        if (!phone.hasField(t("cafe.staff.tables.name"))) return;
        await phone.write(t("cafe.staff.tables.name"), `Corner ${day.count++}`);
        await phone.tap(t("common.save"));
      }),
    ],
    "the settings are changed": [
      5,
      byStaff(async (day, phone, pick) => {
        await open(day, phone, pick, "CafeSettings");
        const [field, hours] = [
          t("cafe.settings.hours"),
          pick(["08:00–22:00", "10:00–12:00", "00:00–24:00"]),
        ];
        if (phone.hasField(field) && pick([true, false])) await phone.write(field, hours);
        else await phone.tap(t(pick(["cafe.settings.delivery", "cafe.settings.takeaway"])));
        await phone.tap(t("common.save"));
      }),
    ],
    "presses any button": [
      10,
      (_, phone, pick) => pressAnything(phone, pick, /assistant|wallet|waiter|service|payment|order/i),
    ],
    "a guest is blocked, or no longer": [
      1,
      ({ anna, guests }, _, pick) =>
        callAs(anna.id, "POST", pick(["/blocks/add", "/blocks/remove"]), { blockedId: pick(guests).id }),
    ],
    "another guest signs in": [
      2,
      byGuest(async ({ guests }, phone, pick) => changeOwner(phone, guests, pick)),
    ],
    "time passes": [4, ({ phones }, _, pick) => rest(phones, pick([2 * minute, hour, 5 * hour, 13 * hour]))],
  },
  rules: {
    "money is neither made nor lost": async ({ money }) => {
      const { db } = server.core;
      expect(findWrongMoney(server.core)).toEqual({ wallets: [], deeds: [] });
      expect(countMoney(server.core)).toBeLessThanOrEqual(money);
      const orders = `SELECT coalesce(sum(total), 0) AS sum FROM cafe_orders
        WHERE status NOT IN ('completed', 'cancelled') AND request ->> 'paymentMethod' = 'qmx'`;
      expect(db.get("SELECT sum(frozen + frozenBonus) AS sum FROM wallets")).toEqual(db.get(orders));
    },
    "each order is stored once, for the price on the button": async ({ orders }) => {
      for (const { comment, price, isAccepted } of orders) {
        const sql = "SELECT total FROM cafe_orders WHERE request ->> 'customerNote' = ?";
        const stored = server.core.db.all(sql, comment);
        const total = Math.round(Number(price.replace(/[^\d.]/g, "")) * 100);
        if (isAccepted || stored.length > 0) expect([comment, ...stored]).toEqual([comment, { total }]);
      }
    },
    "no call comes twice": async ({ calls }) => {
      expect(server.core.db.all("SELECT id FROM waiter_calls").length).toBeLessThanOrEqual(calls);
    },
    "each device shows what a new one shows": (day) =>
      compareWithNew(
        day.phones,
        [day.anna, ...day.guests],
        (owner) => screensOf(day, owner),
        /You are at table \S+ ?|\d+ Cart [\d,.]+ ₽ ?/g, // the cart belongs to the device
      ),
  },
};
