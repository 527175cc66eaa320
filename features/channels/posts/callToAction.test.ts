/*
 * Checks what pressing a post's button does with valid, partly valid and broken payloads.
 * Navigation, the alert and click tracking are replaced, and the cases go through press, which
 * also checks that the click is reported.
 */
import { open } from "core/navigation/open";
import { dialog } from "core/ui/dialog";
import { channelService } from "../channelService";
import { handleChannelPostCta } from "./callToAction";

jest.mock("core/navigation/open", () => ({ open: jest.fn() }));

const origin = { source: "channel_post", sourcePostId: 4, sourceChannelId: 2 };
const item = { productId: 5, quantity: 1 };

beforeEach(() => {
  // Forgets the calls of earlier cases. Without this, the checks that nothing was opened and that
  // one alert appeared would count them too.
  jest.clearAllMocks();
  jest.spyOn(dialog, "alert").mockResolvedValue();
  // Tracking fails in each case here, so the tests also show that a lost statistic neither stops
  // the action nor throws.
  jest.spyOn(channelService, "trackPostCtaClick").mockRejectedValue(new Error("offline"));
});

const press = (ctaType: string, payload: unknown) => {
  const ctaPayloadJson = typeof payload === "string" ? payload : JSON.stringify(payload);
  handleChannelPostCta({ ID: 4, channelId: 2, ctaType, ctaPayloadJson });
  expect(channelService.trackPostCtaClick).toHaveBeenCalledWith(2, 4);
};

// Numbers typed as text are accepted, and a quantity of 2.7 becomes 2. Of four items, the three
// with quantity 0, product -5 or null are dropped and the order still opens. A variantId of 0
// counts as none, and a note of 7 is left out because it isn't text.
test.each([
  [{ shopId: "10", items: [{ productId: "5", quantity: 2.7 }] }, [{ productId: 5, quantity: 2 }], undefined],
  [
    { shopId: 10, items: [item, { ...item, quantity: 0 }, { ...item, productId: -5 }, null] },
    [item],
    undefined,
  ],
  [{ shopId: 10, items: [{ ...item, variantId: 0 }], buyerNote: 7 }, [item], undefined],
  [{ shopId: 10, items: [{ ...item, variantId: 3 }], buyerNote: "Two" }, [{ ...item, variantId: 3 }], "Two"],
])("%j can be ordered", (payload, items, prefillBuyerNote) => {
  press("order_products", payload);
  expect(open).toHaveBeenCalledWith("Checkout", { shopId: 10, items, prefillBuyerNote, ...origin });
});

// A quantity or service id of 0.5 contains no whole number above 0 and so counts as invalid.
test.each([
  ["order_products", ""],
  ["order_products", "{"],
  ["order_products", "null"],
  ["order_products", [item]],
  ["order_products", { shopId: 10, items: [{ ...item, quantity: 0.5 }] }],
  ["order_products", { items: [item] }],
  ["book_service", { serviceId: 0.5 }],
])("%s with %j shows an explanation and opens nothing", (ctaType, payload) => {
  press(ctaType, payload);
  expect(open).not.toHaveBeenCalled();
  expect(dialog.alert).toHaveBeenCalledTimes(1);
});

test("books a service with the post as its source", () => {
  press("book_service", { serviceId: "12" });
  expect(open).toHaveBeenCalledWith("ServiceBooking", { serviceId: 12, ...origin });
});
