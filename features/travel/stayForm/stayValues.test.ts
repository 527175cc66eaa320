/*
 * Pins down how form values become a request and which capacities are refused. Table rows override
 * a few fields of emptyStay, so a row names just what it tests.
 */
import { emptyStay, findStayFault, writeStay } from "./stayValues";

test.each([
  [{ capacity: "" }, { capacity: 1 }],
  [{ capacity: "0" }, { capacity: 1 }],
  [{ capacity: " 2 guests" }, { capacity: 2 }],
  [{ capacity: "1 500" }, { capacity: 1500 }],
  [{ address: "" }, { address: "Puri" }],
  [{ address: "Sea Road 8" }, { address: "Sea Road 8" }],
  [{ phone: "+7 900" }, { phone: "+7 900", whatsapp: "+7 900" }],
  [{ sevaExchange: false, sevaDescription: "Cooking" }, { sevaDescription: undefined }],
  [{ sevaExchange: true, sevaDescription: "Cooking" }, { sevaDescription: "Cooking" }],
])("the form values %j are sent as %j", (typed, sent) => {
  // The city is set before the row is spread, because the row with an empty address expects it as
  // the fallback.
  expect(writeStay({ ...emptyStay, city: "Puri", ...typed }, emptyStay)).toMatchObject(sent);
});

test.each([
  ["", true],
  ["2 guests", true],
  ["many", false],
  ["up to 15", false],
  ["2k", false],
])("%j is accepted as the number of guests: %s", (capacity, isAccepted) => {
  // The required fields are filled, so capacity is the only one that can fail.
  const stay = { ...emptyStay, title: "Ashram", city: "Puri", pricePerNight: "500 ₹", capacity };
  expect(findStayFault(stay)?.field).toBe(isAccepted ? undefined : "capacity");
});

test("keeps a separate WhatsApp number until the phone number changes", () => {
  const stored = { ...emptyStay, phone: "+7 900 1", whatsapp: "+7 900 2" };
  // An unchanged phone number keeps the separate one.
  expect(writeStay(stored, stored).whatsapp).toBe("+7 900 2");
  expect(writeStay({ ...stored, phone: "+7 900 3" }, stored).whatsapp).toBe("+7 900 3");
});
