import { findWrongMoney } from "../../e2e/money";
import { changeOwner } from "../sessions/signing";
import type { Action, Area } from "../world/days";
import type { Phone, Route } from "../world/phone";
import { callAs, server } from "../world/server";
import { advance, hour, minute, person, t } from "../world/story";
import { compareWithNew, pressAnything, rest, visit } from "../world/visits";

interface Gift {
  message: string;
  phone: Phone;
  owner?: number;
  /** The sum on the button. */
  total: number;
  at: number;
  /** Whether the app said that it has arrived. */
  isThanked: boolean;
}

const balance = 900;

/** Two people who have given to a project before, with three devices on which either may sign in. */
async function begin() {
  const [anna, boris] = [await person("Anna", { balance }), await person("Boris", { balance })];
  const gift = { projectId: 1, amount: 50, includeTips: true, isAnonymous: false };
  for (const { id } of [anna, boris]) await callAs(id, "POST", "/charity/donate", gift);
  // iPhones, as hours pass more quickly on them.
  const phones = [
    anna.phone(undefined, "ios"),
    anna.phone("Anna's tablet", "ios"),
    boris.phone(undefined, "ios"),
  ];
  await advance(3000);
  return { phones, people: [anna, boris], gifts: [] as Gift[], friends: 0 };
}
type Day = Awaited<ReturnType<typeof begin>>;

const screens: Route[] = [
  ["MyDonations"],
  ["SevaHub"],
  ["SevaProjectDetails", { projectId: 1 }],
  ["SevaProjectDetails", { projectId: 4 }],
  ["Wallet"],
  ["InviteFriends"],
];

const give: Action<Day> = async ({ gifts }, phone, pick) => {
  await visit(phone, pick, ...pick(screens.slice(1, 4)));
  if (!(await phone.tap(t("charity.hub.donate"), pick))) return;
  await advance(pick([100, 600]));
  if (!phone.hasField(t("charity.donate.customAmount"))) return;
  const message = `thanks ${gifts.length}`;
  await phone.write(t("charity.donate.customAmount"), pick(["30", "45", "100", "7", "1000"]));
  await phone.write(t("charity.donate.message"), message);
  if (pick([true, false]))
    await phone.tap(t("charity.donate.supportPlatform", { tip: "" }).split("(")[0] ?? "");
  for (const box of phone.buttons.filter((name) => /^I (confirm|understand)/.test(name)))
    await phone.tap(box);
  const submit = phone.buttons.find((name) => /^Support [\d,]+ QMX$/.test(name));
  if (!submit) return;
  await phone.press(submit);
  await phone.tap(submit);
  const total = Number(submit.replace(/\D/g, ""));
  const gift = { message, phone, owner: phone.owner, total, at: Date.now(), isThanked: false };
  // The thanks for an earlier gift may still arrive.
  const isAlone = !gifts.some((one) => one.phone === phone && gift.at - one.at < minute);
  gifts.push(gift);
  await advance(pick([0, 3000, 35_000]));
  gift.isThanked = isAlone && phone.text.includes(t("charity.donate.successBody"));
};

export const charity: Area<Day> = {
  begin,
  actions: {
    gives: [20, give],
    "takes a gift back": [
      16,
      async (_, phone, pick) => {
        await visit(phone, pick, "MyDonations");
        if (await phone.tap(t("charity.myDonations.refund.button"), pick))
          await phone.tap(t("charity.myDonations.refund.yes"));
      },
    ],
    "opens a screen": [8, (_, phone, pick) => visit(phone, pick, ...pick(screens))],
    "a friend joins by the code": [
      4,
      async (day, _, pick) => {
        const { invites } = server.core;
        const friend = await person(`Friend ${day.friends++}`);
        invites.accept(friend.id, invites.codeOf(pick(day.people).id));
        invites.welcome(friend.id);
        if (pick([true, false])) invites.activate(friend.id);
      },
    ],
    "presses any button": [14, (_, phone, pick) => pressAnything(phone, pick, /^Support [\d,]+ QMX/)],
    "somebody else signs in": [3, ({ people }, phone, pick) => changeOwner(phone, people, pick)],
    "time passes": [5, ({ phones }, _, pick) => rest(phones, pick([2 * minute, hour, 9 * hour, 16 * hour]))],
  },
  rules: {
    "money is neither made nor lost": async ({ people }) => {
      const { db, wallet } = server.core;
      expect(findWrongMoney(server.core)).toEqual({ wallets: [], deeds: [] });
      for (const { id } of people) {
        const sum = (sql: string) => db.get<{ sum: number }>(sql, id)?.sum ?? 0;
        const given = sum(
          "SELECT sum(amount + tip) AS sum FROM donations WHERE donor = ? AND refundedAt IS NULL",
        );
        const friends = sum("SELECT count(activeAt) AS sum FROM invitations WHERE inviter = ?");
        const has = wallet.balance(id);
        expect(has.balance + has.bonusBalance).toBe(balance + friends * 100 - given);
      }
    },
    "each gift is stored once, with the sum on the button": async ({ gifts }) => {
      const sql = "SELECT amount + tip AS total, donor AS owner FROM donations WHERE message = ?";
      for (const { message, owner, total, isThanked } of gifts) {
        const stored = server.core.db.all(sql, message);
        if (isThanked || stored.length > 0) expect([message, ...stored]).toEqual([message, { total, owner }]);
      }
    },
    "each device shows what a new one shows": ({ phones, people }) =>
      compareWithNew(phones, people, () => screens, /⏰.*?left/g),
  },
};
