import { type RunningServer, startServer } from "../index";
import { signIn } from "../testing/visitor";

let server: RunningServer;
beforeAll(async () => {
  server = await startServer();
});
afterAll(() => server.close());

test("only those who are asked for their word see how many wait for it", async () => {
  const [vera, arjun] = [signIn(server, "vera"), signIn(server, "arjun")];
  const ask = (status: string) =>
    server.core.db.run(
      "INSERT INTO approval_requests (user, approver, status) VALUES (?, ?, ?)",
      vera.user.ID,
      arjun.user.ID,
      status,
    );
  for (const status of ["pending", "pending", "approved"]) ask(status);
  const path = "/dating/approval-requests?status=pending&countOnly=true";
  expect((await arjun.get(path)).body).toEqual({ count: 2 });
  expect((await vera.get(path)).body).toEqual({ count: 0 });
});
