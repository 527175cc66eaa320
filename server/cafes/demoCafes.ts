import type { Core } from "../core/core";
import type { DemoPeople } from "../seeds/community";
import { type Cafes, plainDish } from "./cafeStore";
import type { Orders } from "./orders";

/** Where the community eats. */
export function openCafes(
  _: Core,
  { cafes, orders }: { cafes: Cafes; orders: Orders },
  { id, ago }: DemoPeople,
) {
  const cafe = cafes.open(id("leela"), {
    name: "Тульси",
    description: "Обеды без лука и чеснока, чай с пряностями и тихий стол у окна.",
    city: "Moscow",
    address: "Покровка, 12",
    phone: "+7 900 000-00-01",
    email: "",
    website: "",
    telegram: "",
    instagram: "",
    hasDelivery: true,
    hasTakeaway: true,
    hasDineIn: true,
    logoUrl: null,
    coverUrl: null,
    workingHours: "9:00–21:00",
  });
  const soups = cafes.addCategory(cafe, "Супы");
  const dal = cafes.addDish(cafe, soups, {
    ...plainDish,
    name: "Дал с лимоном",
    price: 290,
    isVegetarian: true,
  });
  const table = cafes.addTable(cafe, { number: "1", name: "У окна", seats: 4, posX: 20, posY: 30 });
  orders.place(
    id("vera"),
    {
      cafeId: cafe,
      orderType: "dine_in",
      tableId: table.id,
      paymentMethod: "cash",
      items: [{ dishId: dal, quantity: 2, removedIngredients: [], modifiers: [] }],
    },
    ago(10),
  );
}
