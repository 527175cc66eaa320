/*
 * Tests the charity routes over a running server that all tests in the file share. State carries
 * over from test to test, so each one signs in other people and compares balances with those it
 * read at its start. The clock is shared as well: the refund test moves it a day ahead, and later
 * tests run at that time.
 */
import type { CharityProject, Donation, KarmaFeedItem } from "features/charity";
import { type RunningServer, startServer } from "../index";
import { signIn } from "../testing/visitor";

let server: RunningServer;
beforeAll(async () => {
  server = await startServer();
});
afterAll(() => server.close());

/**
 * Reads the wallet directly and not through a route, so the check doesn't depend on what the
 * charity routes answer.
 */
const balanceOf = ({ user }: { user: { ID: number } }) => server.core.wallet.balance(user.ID).balance;

test("a donation is deducted at once, with its tip, and appears on the project", async () => {
  const grace = signIn(server, "grace");
  const project = async (): Promise<CharityProject> => (await grace.get("/charity/projects/1")).body;
  // The project already has earlier donations, so only the differences can be tested.
  const [before, money] = [await project(), balanceOf(grace)];
  const give = (amount: number, includeTips: boolean) =>
    grace.post("/charity/donate", { projectId: 1, amount, includeTips, karmaMessage: "Enjoy" });
  await give(30, true); // 5 % are 1.5
  await give(29, true); // 5 % are 1.45
  await give(10, false);
  // The tips are 2, 1 and 0: 1.5 is rounded up and 1.45 down.
  expect(balanceOf(grace)).toBe(money - 32 - 30 - 10);
  // The project grows by 30 + 29 + 10 = 69. Tips are paid by the donor but don't count towards the
  // goal.
  expect(await project()).toMatchObject({
    raisedAmount: before.raisedAmount + 69,
    donationsCount: before.donationsCount + 3,
  });
  const { donations } = (await grace.get("/charity/my-donations?status=pending")).body;
  // The list runs from newest to oldest, so the first gift comes third.
  expect(donations[2]).toMatchObject({ amount: 30, tipsAmount: 2, totalPaid: 32, karmaMessage: "Enjoy" });
});

// The amounts 9, 10.5 and -50 fail the check for a whole number of at least 10. The last gift
// passes that check and fails only when the wallet is charged.
test.each([
  [{ projectId: 1, amount: 9 }, 400],
  [{ projectId: 2, amount: 24 }, 400], // this project has a higher minimum
  [{ projectId: 1, amount: 10.5 }, 400],
  [{ projectId: 1, amount: -50 }, 400],
  [{ projectId: 99, amount: 50 }, 404],
  [{ projectId: 1, amount: 100_000 }, 402],
])("rejects %j with %i and charges nothing", async (gift, status) => {
  const ilya = signIn(server, "ilya");
  const money = balanceOf(ilya);
  const answer = await ilya.post("/charity/donate", gift);
  expect(answer).toMatchObject({ status, body: { error: expect.stringMatching(/\w/) } });
  expect(balanceOf(ilya)).toBe(money);
  // In the 402 case the donation is inserted before the payment fails, so an empty list shows that
  // the row was rolled back too.
  expect((await ilya.get("/charity/my-donations")).body.donations).toEqual([]);
});

test("a donation can be refunded once, by its donor, within a day", async () => {
  const [emily, daniel] = [signIn(server, "emily"), signIn(server, "daniel")];
  const money = balanceOf(emily);
  const give = async () =>
    (await emily.post("/charity/donate", { projectId: 1, amount: 100, includeTips: true })).body.id;
  const [first, second] = [await give(), await give()];
  const refund = async (person: typeof emily, id: number) =>
    (await person.post(`/charity/refund/${id}`, {})).status;
  // Refunds are looked up among the person's own donations, so another's donation gets the same
  // 409 as one that is too old.
  expect(await refund(daniel, first)).toBe(409);
  expect(await refund(emily, first)).toBe(200);
  expect(await refund(emily, first)).toBe(409);
  // Each gift costs 100 and a tip of 5. One of the two was returned in full, so 105 remain spent.
  expect(balanceOf(emily)).toBe(money - 105);

  // Exactly one day is already too late, because a donation is pending only while the time is
  // before the end of the period.
  server.core.clock.advance(24 * 3_600_000);
  const later = signIn(server, "emily"); // her access token has expired
  expect(await refund(later, second)).toBe(409);
  expect(balanceOf(emily)).toBe(money - 105);
  const { donations } = (await later.get("/charity/my-donations")).body;
  const statuses = new Map(donations.map(({ id, status }: Donation) => [id, status]));
  expect([statuses.get(first), statuses.get(second)]).toEqual(["refunded", "confirmed"]);
});

test("an anonymous donor stays anonymous", async () => {
  const sanjay = signIn(server, "sanjay");
  const gift = { projectId: 3, amount: 21, karmaMessage: "Quietly" };
  await sanjay.post("/charity/donate", { ...gift, isAnonymous: true });
  await sanjay.post("/charity/donate", gift);
  // The newest come first, so the named gift precedes the anonymous one. The limit keeps older
  // gifts to this project out.
  const feed: KarmaFeedItem[] = (await sanjay.get("/charity/karma-feed?projectId=3&limit=2")).body.feed;
  expect(feed.map(({ donorName }) => donorName)).toEqual(["Shyamananda Das", ""]);
  expect(feed[1]?.donorAvatar).toBe("");
});
