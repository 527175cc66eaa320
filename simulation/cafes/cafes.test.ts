import { days } from "../world/days";
import { callAs } from "../world/server";
import { advance, minute, person, story, t } from "../world/story";
import { cafes, openCafe } from "./day";

story("oldBalance: a cafe cancels an order that was paid, and the guest gets the money back", async () => {
  const [anna, boris] = [await person("Anna"), await person("Boris", { balance: 500 })];
  const { cafeId, dishes } = await openCafe(anna.id);
  const phone = boris.phone();
  await advance(3000);
  const items = [{ dishId: dishes[0], quantity: 1 }];
  const order = { cafeId, orderType: "takeaway", paymentMethod: "qmx", items };
  const { id } = (await callAs(boris.id, "POST", "/cafe-orders", order)).body;
  await phone.open("CafeHome");
  await advance(minute);
  expect(phone.text).toContain("400");
  await phone.open("OrderTracking", { orderId: id });
  await callAs(anna.id, "PUT", `/cafe-orders/${id}/status`, { status: "cancelled" });
  await advance(minute);
  expect(phone.text).toContain(t("cafe.tracking.status.cancelled"));
  await phone.open("CafeHome");
  await advance(minute);
  expect(phone.text).toContain("500");
});

days(cafes, [1]);
