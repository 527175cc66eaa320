import { caller } from "../world/caller";
import { days } from "../world/days";
import { control, server } from "../world/server";
import { advance, hour, minute, person, story, t } from "../world/story";
import { trade } from "./day";
import { book, day, goTo, now, offerLesson, openShop, statusOf } from "./trading";

story("usual: a lesson is booked, takes place, and is paid", async () => {
  const [client, teacher] = [await caller("Boris"), await caller("Anna", 0)];
  const booking = await book(client, await offerLesson(teacher), 2);
  await teacher.put(`/bookings/${booking.id}/confirm`);
  expect(client.wallet.frozenBalance).toBe(100);
  await goTo(booking.endsAt + 3 * day);
  expect([client.wallet.balance, teacher.wallet.balance]).toEqual([900, 90]);
});

story("book: a printed book is ordered and paid; the seller turns it into a file", async () => {
  const [buyer, seller] = [await caller("Boris"), await caller("Anna", 0)];
  const shopId = await openShop(seller);
  const printed = { name: "Gita, hardcover", basePrice: 100, productType: "physical" };
  const productId = (await seller.post("/products", printed)).body.ID;
  const items = [{ productId, quantity: 1 }];
  const delivery = { buyerName: "Boris", deliveryType: "delivery", deliveryAddress: "Home" };
  const order = { shopId, items, ...delivery, paymentMethod: "qmx" };
  const { orderId } = (await buyer.post("/orders", order)).body;
  for (const status of ["confirmed", "paid"]) await seller.put(`/orders/${orderId}/status`, { status });
  const digitalUrl = "https://files.test/gita.pdf";
  await seller.put(`/products/${productId}`, { ...printed, productType: "digital", digitalUrl });
  await advance(15 * day);
  expect(seller.wallet.balance).toBe(0); // nothing was sent
});

story("closedCafe: an order to a cafe that has closed for the night", async () => {
  const [guest, owner] = [await caller("Boris"), await caller("Anna", 0)];
  server.core.accounts.noteZone(owner.ID, "Europe/Moscow");
  const cafe = { name: "Samovar", city: "Moscow", hasTakeaway: true, workingHours: "12:00–20:00" };
  const cafeId = (await owner.post("/cafes", cafe)).body.id;
  await owner.put(`/cafes/${cafeId}`, cafe);
  const categoryId = (await owner.post(`/cafes/${cafeId}/categories`, { name: "Soup" })).body.id;
  const dish = { name: "Borscht", price: 100, categoryId };
  const dishId = (await owner.post(`/cafes/${cafeId}/dishes`, dish)).body.id;
  await goTo(Math.ceil(now() / day) * day + 18 * hour); // 21:00 in Moscow
  const items = [{ dishId, quantity: 1 }];
  const order = { cafeId, orderType: "takeaway", paymentMethod: "qmx", items };
  const { id } = (await guest.post("/cafe-orders", order)).body;
  await advance(15 * hour + 5 * minute);
  expect((await guest.get(`/cafe-orders/${id}`)).body.status).toBe("new");
});

story("reminder: a lesson that has taken place, and a request for the next one", async () => {
  const [client, teacher] = [await caller("Boris"), await caller("Anna", 0)];
  const lesson = await offerLesson(teacher);
  const first = await book(client, lesson, 2);
  await teacher.put(`/bookings/${first.id}/confirm`);
  await goTo(first.endsAt + hour);
  const second = await book(client, lesson, 3);
  server.core.pushes.clear();
  await goTo(second.endsAt - day + minute);
  const heard = server.core.pushes.sent.filter(({ user }) => user === teacher.ID);
  expect(heard.map(({ notification }) => notification.body).join()).toContain("waits for your");
});

story("begun: a booking request is confirmed only after its start", async () => {
  const [client, teacher] = [await caller("Boris"), await caller("Anna", 0)];
  const request = await book(client, await offerLesson(teacher, "08:00", "18:00", 600), 2);
  await goTo(request.startsAt + minute);
  await teacher.put(`/bookings/${request.id}/confirm`);
  expect([statusOf(request), client.wallet.frozenBalance]).toEqual(["cancelled", 0]);
});

story("blocked: a client who has paid is blocked, and wants to know where the session is", async () => {
  const [client, teacher] = [await caller("Boris"), await caller("Anna", 0)];
  const lesson = await offerLesson(teacher);
  const booking = await book(client, lesson, 2);
  await teacher.put(`/bookings/${booking.id}/confirm`);
  await teacher.post("/blocks/add", { blockedId: client.ID });
  expect((await client.get(`/services/${lesson.id}`)).status).toBe(200);
});

story("boost: a video circle is promoted twice, beyond its expiry", async () => {
  const author = await caller("Anna");
  const { db } = server.core;
  const tariff = { code: "premium_boost", priceQmx: 50, durationMinutes: 60, isActive: 1 };
  db.insert("video_tariffs", { ...tariff, updatedAt: now() });
  const circle = { author: author.ID, thumbnailUrl: "", matha: "", createdAt: now() };
  const { id } = db.insert("video_circles", { ...circle, expiresAt: now() + 90 * minute });
  for (const _ of [1, 2]) await author.post(`/video-circles/${id}/boost`, { boostType: "premium" });
  const late = db.get("SELECT 1 FROM video_circles WHERE boostedUntil > expiresAt");
  expect(late).toBeUndefined();
});

story("twoPlans: two plans for a shop are bought in the same moment", async () => {
  const seller = await caller("Anna");
  await openShop(seller);
  const buy = (planCode: string) => seller.post("/shops/my/subscribe", { planCode });
  const answers = await Promise.all([buy("pro_shop"), buy("plus_shop")]);
  const paid = answers.filter(({ status }) => status < 300).length === 2 ? 998 : 299;
  expect(1000 - seller.wallet.balance).toBe(paid);
});

story("outage: nobody can create a cafe or a shop while it isn't known if they have one", async () => {
  const phone = (await person("Anna")).phone();
  await advance(3000);
  for (const path of ["/api/cafes/my", "/api/shops/my"])
    await control("fault", { path, kind: "refuse", status: 503, times: 1000 });
  for (const [screen, offer] of [
    ["CafeHome", t("cafe.list.create")],
    ["Shops", t("market.shop.create")],
  ] as const) {
    await phone.open(screen);
    await advance(minute);
    expect(phone.text).not.toContain(offer);
  }
  await phone.open("CreateShop");
  await advance(minute);
  expect(phone.shows(t("common.retry"))).toBe(true);
});

days(trade, [1, 2, 3]);
