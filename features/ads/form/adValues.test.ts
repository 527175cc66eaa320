/*
 * Follows an ad through the form: emptyAd and fillAd make the values, findAdFault names a field at
 * fault and writeAd makes what is sent. Times are counted from a fixed now, so the results don't
 * depend on the day of the run.
 */
import type { Json } from "core/api/records";
import { readAd } from "../adRecords";
import { type AdValues, emptyAd, fillAd, findAdFault, writeAd } from "./adValues";

const now = Date.parse("2027-01-05T10:00:00Z");
/**
 * Has no fault itself, so whatever a case finds comes from its own changes.
 */
const lamp: AdValues = {
  ...emptyAd(now),
  title: "A lamp",
  description: "It burns all night long.",
  city: "Kazan",
};

// The price "1,500" may mean 1.5 or 1500 and is refused rather than guessed. The festival's starts
// lie on both sides of the end that emptyAd derives from now: 12:00 on the fifth still passes,
// three days after now doesn't.
test.each<[string, Partial<AdValues>, keyof AdValues | undefined]>([
  ["four letters and a blank", { title: "Lamp " }, undefined],
  ["blanks", { title: "      " }, "title"],
  ["nineteen characters", { description: "It burns all night." }, "description"],
  ["a price that could be two", { price: "1,500" }, "price"],
  ["the same price of what is free", { price: "1,500", isFree: true }, undefined],
  ["no city", { city: " " }, "city"],
  [
    "a start after the end that nobody moved",
    festival({ festivalStartAt: "2027-01-08T10:00Z" }),
    "festivalEndAt",
  ],
  ["an end at the start", festival({ festivalStartAt: "2027-01-05T12:00Z" }), undefined],
  ["an end that isn't set", festival({ festivalStartAt: "2027-01-08T10:00Z", hasEnd: false }), undefined],
])("%s", (_, changes, field) => {
  expect(findAdFault({ ...lamp, ...changes })?.field).toBe(field);
});

/**
 * Has to stay a function declaration: the table above calls it while the file loads, before this
 * line is reached.
 */
function festival(changes: Partial<AdValues>): Partial<AdValues> {
  return { category: "events", hasEnd: true, ...changes };
}

test("sends the festival fields only for the category of events", async () => {
  // Service 3 is linked twice, to show that it is sent once and the order is kept.
  const details = { venueName: "The garden", linkedServiceIds: [3, 1, 3], festivalTimezone: "" };
  expect(writeAd({ ...lamp, ...details, price: "12,50" })).toMatchObject({
    price: 12.5,
    currency: "RUB",
  });
  expect(writeAd({ ...lamp, ...details })).not.toHaveProperty("venueName");
  const sent = writeAd({ ...lamp, ...details, category: "events" });
  expect(sent).toMatchObject({ linkedServiceIds: [3, 1], festivalTimezone: "Europe/Moscow" });
  // lamp never switches hasEnd on, so no end may be sent.
  expect(sent.festivalEndAt).toBeUndefined();
});

test("an unchanged form sends the ad as it was read", async () => {
  // The values are unlike the defaults on purpose: 1.125 would show a rounding to two places, and
  // INR a fallback to RUB.
  const stored = {
    ...{ adType: "looking", category: "events", title: "Kirtan", description: "All night long, with tea." },
    ...{ price: 1.125, currency: "INR", isFree: false, isNegotiable: true, city: "Pune", phone: "+91 1" },
    ...{ showProfile: false, festivalStartAt: "2027-02-01T10:00:00.000Z", festivalTimezone: "Asia/Kolkata" },
    ...{ organizerName: "Leela", organizerContact: "@leela", venueName: "Ghat", venueAddress: "Ghat 1" },
    ...{ preacherChannelIds: [4], linkedServiceIds: [7] },
  };
  // Photos are read as records with a photoUrl but sent as plain paths, so they are kept out of
  // stored and given on each side in its own shape.
  const ad = readAd({ ...stored, photos: [{ photoUrl: "/uploads/a.png" }] } as unknown as Json, 0);
  expect(writeAd(fillAd(ad, now))).toEqual({ ...stored, photos: ["/uploads/a.png"] });
});
