import { findWrongMoney } from "../../e2e/money";
import type { Action, Area } from "../world/days";
import type { Route } from "../world/phone";
import { callAs, server } from "../world/server";
import { advance, befriend, hour, minute, person, t } from "../world/story";
import { compareWithNew, pressAnything, randomClock, rest, visit } from "../world/visits";

const day = 24 * hour;
const inDays = (days: number) => new Date(server.core.clock.now() + days * day).toISOString().slice(0, 10);

const trip = { theme: "other", description: "By the sea", routePoints: "[]" };
export const stay = { title: "Ashram", type: "ashram", city: "Puri", address: "Puri", pricePerNight: "10" };

/** Anna leads two trips and lets a room, with two devices. Boris and Clara travel. */
async function begin() {
  const rich = { balance: 120 };
  const [anna, boris, clara] = [
    await person("Anna", rich),
    await person("Boris", rich),
    await person("Clara", rich),
  ];
  befriend(anna, boris);
  const make = async (path: string, record: object): Promise<number> =>
    (await callAs(anna.id, "POST", path, record)).body.id;
  const near = { title: "Puri", startDate: inDays(1), endDate: inDays(2), maxParticipants: 1 };
  const later = { title: "Mayapur", startDate: inDays(5), endDate: inDays(9), maxParticipants: 0 };
  const trips = [await make("/yatra", { ...trip, ...near }), await make("/yatra", { ...trip, ...later })];
  await callAs(anna.id, "POST", `/yatra/${trips[0]}/publish`, { billingConsent: true });
  const shelterId = await make("/shelter", stay);
  const phones = [anna.phone(), anna.phone("Anna's tablet"), boris.phone(), clara.phone()];
  for (const phone of phones.slice(-1)) phone.clockAhead = randomClock();
  await advance(3000);
  return { phones, anna, boris, people: [anna, boris, clara], trips, shelterId, count: 0 };
}
type Day = Awaited<ReturnType<typeof begin>>;

const screens = ({ trips, shelterId }: Day): Route[] => [
  ["TravelHome"],
  ...trips.map((yatraId): Route => ["YatraDetail", { yatraId }]),
  ["ShelterDetail", { shelterId }],
  ["Wallet"],
];

/** An action on one of Anna's devices. */
const byAnna =
  (act: Action<Day>): Action<Day> =>
  (day, _, pick) =>
    act(day, pick(day.phones.slice(0, 2)), pick);

export const travel: Area<Day> = {
  begin,
  actions: {
    "opens a screen": [8, (day, phone, pick) => visit(phone, pick, ...pick(screens(day)))],
    "asks to join a trip": [
      10,
      async ({ trips }, phone, pick) => {
        await visit(phone, pick, "YatraDetail", { yatraId: pick(trips) });
        await phone.tap(t("travel.trip.join"));
      },
    ],
    "answers a traveller": [
      10,
      byAnna(async ({ trips }, phone, pick) => {
        await visit(phone, pick, "YatraDetail", { yatraId: pick(trips) });
        const answer = pick(["approve", "approve", "reject"] as const);
        await phone.tap(t(`travel.trip.manage.${answer}`, { name: "" }), pick);
      }),
    ],
    "publishes a trip": [
      6,
      byAnna(async ({ trips }, phone, pick) => {
        await visit(phone, pick, "YatraPublish", { yatraId: pick(trips) });
        await phone.tap(t("travel.publish.consent"));
        await phone.tap(t("travel.publish.submit"));
        await phone.tap(t("travel.publish.submit"));
      }),
    ],
    "stops a trip": [
      1,
      byAnna(async ({ trips }, phone, pick) => {
        await visit(phone, pick, "YatraDetail", { yatraId: pick(trips) });
        if (await phone.tap(t("travel.trip.manage.stop"))) await phone.tap(t("travel.trip.manage.stopYes"));
      }),
    ],
    "renames a trip": [
      8,
      byAnna(async (day, phone, pick) => {
        await visit(phone, pick, "CreateYatra", { yatraId: pick(day.trips) });
        if (!phone.hasField(t("travel.form.title"))) return;
        await phone.write(t("travel.form.title"), `Trip ${day.count++}`);
        await phone.tap(t("travel.form.save"));
      }),
    ],
    "offers a stay": [
      5,
      async (day, phone, pick) => {
        await visit(phone, pick, "CreateShelter");
        if (!phone.hasField(t("travel.stayForm.title"))) return;
        const title = `Stay ${day.count++}`;
        await phone.write(t("travel.stayForm.title"), title);
        await phone.write(t("travel.stayForm.city"), "Puri");
        await phone.write(t("travel.stayForm.price"), "100");
        phone.choose(`${title}.gif`);
        if (pick([true, false])) await phone.tap(t("travel.stayForm.photo"));
        await advance(pick([10, 500]));
        await phone.tap(t("travel.stayForm.create"));
        await phone.tap(t("travel.stayForm.create"));
      },
    ],
    "reviews a stay": [
      5,
      async (day, phone, pick) => {
        await visit(phone, pick, "ShelterDetail", { shelterId: day.shelterId });
        if (!(await phone.tap(t("travel.stay.writeReview")))) return;
        await advance(300);
        await phone.write(t("travel.reviews.experiencePlaceholder"), `Review ${day.count++}`);
        await phone.tap(t("travel.stay.publish"));
      },
    ],
    "reviews a trip": [
      5,
      async (day, phone, pick) => {
        await visit(phone, pick, "YatraDetail", { yatraId: pick(day.trips) });
        if (!(await phone.tap(t("travel.reviews.rateTrip")))) return;
        await advance(300);
        await phone.write(t("travel.reviews.experiencePlaceholder"), `Review ${day.count++}`);
        await phone.tap(t("travel.reviews.publish"));
      },
    ],
    "presses any button": [12, (_, phone, pick) => pressAnything(phone, pick)],
    "blocks or unblocks": [
      2,
      ({ anna, boris }, _, pick) => {
        const [one, other] = pick([
          [anna, boris],
          [boris, anna],
        ]);
        return callAs(one.id, "POST", pick(["/blocks/add", "/blocks/remove"]), { blockedId: other.id });
      },
    ],
    "Anna gets money": [
      2,
      ({ anna }, _, pick) => {
        const gift = { deed: "test", description: "A gift", bonus: 0 } as const;
        server.core.wallet.credit(anna.id, { ...gift, amount: pick([10, 60]) });
      },
    ],
    "time passes": [4, ({ phones }, _, pick) => rest(phones, pick([2 * minute, hour, 10 * hour, day]))],
  },
  rules: {
    "money is neither made nor lost": async ({ anna }) => {
      const { db } = server.core;
      expect(findWrongMoney(server.core)).toEqual({ wallets: [], deeds: [] });
      const days = db.get("SELECT sum(charges) * 25 AS sum FROM yatras");
      const sql =
        "SELECT coalesce(sum(amount), 0) / 100 AS sum FROM wallet_entries WHERE user = ? AND kind = 'debit'";
      expect(db.get(sql, anna.id)).toEqual(days);
    },
    "no stay and no review is stored twice": async () => {
      const { db } = server.core;
      expect(db.all("SELECT 1 FROM stays GROUP BY offer ->> 'title' HAVING count(*) > 1")).toEqual([]);
      expect(db.all("SELECT 1 FROM reviews GROUP BY subject, author HAVING count(*) > 1")).toEqual([]);
    },
    "each device shows what a new one shows": (day) =>
      compareWithNew(day.phones, day.people, () => screens(day)),
  },
};
