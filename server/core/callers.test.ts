/*
 * Sends the same three requests as a guest, a devotee and an admin and compares the status codes.
 * They go through `inject`, so no port is opened.
 */
import fastify from "fastify";
import { defaultSettings } from "../settings";
import { identifyCallers, open, staff } from "./callers";
import { openCore } from "./core";
import { answerFailure } from "./refusal";

test("each route serves only the callers it is meant for", async () => {
  const core = openCore(defaultSettings);
  const api = fastify();
  api.setErrorHandler(answerFailure);
  identifyCallers(api, core);
  api.get("/page", open, async () => "");
  api.get("/own", async () => "");
  api.get("/admin", staff, async () => "");
  const call = async (role?: string) => {
    const user = role && core.accounts.create({ role });
    const headers = user ? { authorization: `Bearer ${core.sessions.open(user.ID, "").accessToken}` } : {};
    const answers = ["/page", "/own", "/admin"].map((url) => api.inject({ url, headers }));
    return (await Promise.all(answers)).map(({ statusCode }) => statusCode);
  };
  // A guest gets 401 on the staff route too, not 403: the hook reads `request.user`, which throws,
  // before it looks at the role.
  expect(await call()).toEqual([200, 401, 401]);
  expect(await call("devotee")).toEqual([200, 200, 403]);
  expect(await call("admin")).toEqual([200, 200, 200]);
  await api.close();
  core.close();
});
