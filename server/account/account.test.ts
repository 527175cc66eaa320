/*
 * Tests the account routes on a running server through signed-in visitors, and looks into the
 * server's core where the answers don't show the effect, such as stored tokens or sent pushes. All
 * tests share one server and its data, so their order matters: tokens and deleted accounts of one
 * test are still in effect in the next. The second test, for example, expects an exact list of
 * arjun's pushes, which works because the first one leaves him without tokens.
 */
import { type RunningServer, startServer } from "../index";
import { signIn, visit } from "../testing/visitor";

let server: RunningServer;
beforeAll(async () => {
  server = await startServer();
});
afterAll(() => server.close());

test("a push token belongs to the user and device that registered it last", async () => {
  const [vera, arjun] = [signIn(server, "vera"), signIn(server, "arjun")];
  const tokens = () => server.core.db.all("SELECT token, user FROM push_tokens ORDER BY token");
  const phone = { provider: "fcm", platform: "android", deviceId: "phone", appVersion: "1.0.0" };
  await vera.post("/push-tokens/register", { ...phone, token: "a" });
  await vera.post("/push-tokens/register", { ...phone, token: "b" });
  await vera.call("PUT", "/update-push-token", { pushToken: "c" });
  await arjun.post("/push-tokens/register", { ...phone, token: "b" });
  // Token "b" replaced "a" because both came from the same user and device, and then moved to
  // arjun when he registered it. Token "c" came without a device, so it replaced nothing and
  // stays.
  expect(tokens()).toEqual([
    { token: "b", user: arjun.user.ID },
    { token: "c", user: vera.user.ID },
  ]);
  // Has no effect, because "b" belongs to arjun by now. His own call then removes it by device
  // alone, without naming the token.
  await vera.post("/push-tokens/unregister", { token: "b" });
  await arjun.post("/push-tokens/unregister", { deviceId: "phone" });
  expect(tokens()).toEqual([{ token: "c", user: vera.user.ID }]);
});

test("pushes stop when the session ends, and name their recipient", async () => {
  const [arjun, laptop] = [signIn(server, "arjun"), signIn(server, "arjun")];
  await arjun.post("/push-tokens/register", { token: "phone" });
  await laptop.post("/push-tokens/register", { token: "laptop" });
  // Goes straight into the table instead of through the route. The logout below must leave it
  // alone.
  server.core.db.insert("push_tokens", { token: "old", user: arjun.user.ID, device: "", platform: "" });
  const send = jest.spyOn(server.core.pushes.service, "send");
  const { refreshToken } = arjun.tokens;
  await visit(server).post("/auth/logout", { refreshToken }); // by a phone that no longer knows its push token
  server.core.pushes.send(arjun.user.ID, { notification: { title: "", body: "" }, data: { type: "news" } });
  const data = { type: "news", recipientId: String(arjun.user.ID) };
  // Token "phone" is missing because its session has ended, while the laptop's session goes on.
  // The recipient is added by the server, as a string. Sorting makes the order of sending
  // irrelevant.
  expect(send.mock.calls.map(([token, push]) => [token, push.data]).sort()).toEqual([
    ["laptop", data],
    ["old", data],
  ]);
});

test("an iPhone's call token exists beside its normal one, and receives calls only", async () => {
  const leela = signIn(server, "leela");
  const phone = { platform: "ios", deviceId: "iphone" };
  await leela.post("/push-tokens/register", { ...phone, provider: "fcm", token: "all" });
  await leela.post("/push-tokens/register", { ...phone, provider: "voip", token: "older" });
  await leela.post("/push-tokens/register", { ...phone, provider: "voip", token: "calls" });
  // If an earlier test left its spy in place, spyOn returns that same spy, so its recorded calls
  // must be cleared first.
  const send = jest.spyOn(server.core.pushes.service, "send").mockReset();
  for (const type of ["news", "voip_call"])
    server.core.pushes.send(leela.user.ID, {
      notification: { title: "", body: "" },
      data: { type } as never,
    });
  const heard = send.mock.calls.map(([token, push]) => `${token}: ${push.data?.type}`);
  expect(heard.sort()).toEqual(["all: news", "all: voip_call", "calls: voip_call"]);
});

test("deleting an account removes its sessions, friendships and everything else", async () => {
  const [grace, vera] = [signIn(server, "grace"), signIn(server, "vera")];
  expect((await grace.post("/account/deletion-request", {})).status).toBe(200);
  expect((await grace.call("DELETE", "/account")).status).toBe(200);

  // The code tells a deleted account from other failed logins, for the access token here and for
  // the refresh token below.
  expect(await grace.get("/friends")).toMatchObject({ status: 401, body: { code: "account_deleted" } });
  const refresh = async () => {
    const { status, body } = await visit(server).post("/auth/refresh", grace.tokens);
    return [status, body.code];
  };
  expect(await refresh()).toEqual([401, "account_deleted"]);
  const { ID } = grace.user;
  // The comparison is exact, so any other field of the old profile that is still sent to friends
  // makes the test fail.
  expect((await vera.get(`/users/${ID}`)).body).toEqual({
    ID,
    spiritualName: "Deleted account",
    isDeleted: true,
  });
  const friends = (await vera.get("/friends")).body.map(({ ID }: { ID: number }) => ID);
  expect(friends).not.toContain(ID);

  // Moves the server's clock 60 days ahead. After that and another sign-in, the records of deleted
  // tokens are expected to be gone, so the same refresh token still gets a 401, but without the
  // code that explains it.
  server.core.clock.advance(60 * 24 * 3_600_000);
  signIn(server, "vera");
  expect([await refresh(), server.core.db.all("SELECT * FROM deleted_tokens")]).toEqual([
    [401, undefined],
    [],
  ]);
});

test("deleting an account removes its files and hands its rooms over to other members", async () => {
  const [arjun, leela] = [signIn(server, "arjun"), signIn(server, "leela")];
  const { rooms } = server.core;
  const owner = arjun.user.ID;
  // One room has a second member who can take over, the other has nobody but its owner. The first
  // must survive the deletion with leela as its owner, the second must vanish.
  const shared = rooms.create({ name: "Reading", owner, members: [leela.user.ID] }).ID;
  const lonely = rooms.create({ name: "Thoughts", owner }).ID;
  const send = async (path: string, part: string) => {
    const form = new FormData();
    // The content is just the signature with which GIF files begin, which is enough for both
    // uploads here.
    form.append(part, new File(["GIF89a"], "a.gif"));
    return (await arjun.post(path, form)).body;
  };
  const { imageUrl } = await send(`/rooms/${shared}/image`, "image");
  const { url } = await send("/support/uploads", "file");
  await arjun.call("DELETE", "/account");

  expect(rooms.roleOf(shared, leela.user.ID)).toBe("owner");
  expect(rooms.list("id = ?", lonely)).toEqual([]);
  const show = async (address: string) => (await server.app.inject(address)).statusCode;
  // The image stays because it belongs to the room that lives on, while the support file goes with
  // the account.
  expect([await show(imageUrl), await show(url)]).toEqual([200, 404]);
});

test("notifications use the language in which the app was last used", async () => {
  const emily = signIn(server, "emily");
  const { pushes } = server.core;
  const read = (language: string) =>
    emily.call("GET", "/contacts/me", undefined, { "accept-language": language });
  const receivePush = () => {
    // Passing a function lets the server supply the translation for the recipient, whose language
    // the sender needn't know.
    pushes.send(emily.user.ID, (say) => ({
      notification: { title: say("Incoming call"), body: "" },
      data: { type: "news" },
    }));
    return pushes.sent.at(-1)?.notification.title;
  };
  expect(receivePush()).toBe("Incoming call");
  await read("ru");
  // Only a plain language code such as "ru" counts as the app's choice. This list with weights
  // must not replace it, so the next push is still Russian.
  await read("hi-IN,hi;q=0.9"); // a header that the browser sent by itself
  expect(receivePush()).toBe("Входящий звонок");
  expect((await emily.get("/contacts/me")).body).toEqual({ ...emily.user, language: "ru" });
});
