import { type RunningServer, startServer } from "../index";
import { signIn } from "../testing/visitor";

let server: RunningServer;
let vera: ReturnType<typeof signIn>;

beforeAll(async () => {
  server = await startServer();
  vera = signIn(server, "vera");
});
afterAll(() => server.close());

const bootstrap = async () => (await vera.get("/games/zevo/bootstrap?locale=en")).body;
const buy = async (itemCode: string, currency: string, dedupKey: string) =>
  (await vera.post("/games/zevo/store/purchase", { itemCode, currency, quantity: 1, dedupKey })).status;

test("a purchase is paid once, in the right currency, and only if the item is available", async () => {
  const before = await bootstrap();
  expect(before).toMatchObject({ profile: { winCount: 4 }, tutorialState: { completed: true } });

  expect(await buy("survival_ticket", "real", "lost")).toBe(200);
  expect(await buy("survival_ticket", "real", "lost")).toBe(200); // a retry after a lost response
  const after = await bootstrap();
  expect(after.realBalance).toBe(before.realBalance - 10);
  expect(after.bonusBalance).toBe(before.bonusBalance);
  expect(after.ownedItems[0]).toMatchObject({ code: "survival_ticket", state: "stored" });

  expect(await buy("maya_charge", "bonus", "a")).toBe(200);
  expect((await bootstrap()).bonusBalance).toBe(before.bonusBalance - 15);
  const refused = [
    await buy("lotus_frame", "bonus", "b"), // she already has one
    await buy("maya_charge", "real", "c"),
    await buy("janmashtami_cup", "bonus", "d"),
    await buy("mathura_avatar", "bonus", "e"), // costs more than she has
    await buy("dharma_share", "real", "f"), // has no effect, so it can't be bought with QMX
    await buy("nothing", "bonus", "g"),
  ];
  expect(refused).toEqual([409, 409, 409, 402, 409, 404]);
  expect((await bootstrap()).purchaseHistory).toHaveLength(4);
});

test("a gift bought for oneself is kept until it is given away", async () => {
  const sql =
    "INSERT INTO zevo_ledger (user, deed, reason, about, amount, at) VALUES (?, '', 'chest', '', 50, 0)";
  server.core.db.run(sql, vera.user.ID);
  const gift = { toUserId: vera.user.ID, itemCode: "guru_gift", currency: "bonus", quantity: 1, message: "" };
  expect((await vera.post("/games/zevo/store/gift", gift)).status).toBe(200);
  expect((await bootstrap()).giftHistory).toMatchObject([{ direction: "incoming", status: "stored" }]);
});
