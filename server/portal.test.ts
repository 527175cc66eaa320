/*
 * Tests the portal's routes with users of the standard scene: saving a layout, reading blueprints
 * and traditions, and hiding a service. The tests share one server, and the last one leaves no
 * service hidden.
 */
import { type RunningServer, startServer } from "./index";
import { signIn } from "./testing/visitor";

let server: RunningServer;
beforeAll(async () => {
  // The test controls are needed for /test/service, which the last test calls.
  server = await startServer({ testControls: true });
});
afterAll(() => server.close());

test("a layout is returned as it was saved, to its owner only", async () => {
  const [vera, anna] = [signIn(server, "vera"), signIn(server, "anna")];
  expect(await vera.get("/user/portal-layout")).toEqual({ status: 200, body: {} });
  // `ofTomorrow` stands for a field that the server doesn't know; it has to come back unchanged,
  // with its fraction and its null.
  const layout = {
    pages: [{ id: "page-1", items: [] }],
    lastModified: 1_780_000_000_123,
    ofTomorrow: [0.5, null],
  };
  // Saves another layout first, so that the next request has to replace a row, not just add one.
  await vera.call("PUT", "/user/portal-layout", { layout: { pages: [] } });
  expect((await vera.call("PUT", "/user/portal-layout", { layout })).status).toBe(200);
  expect((await vera.call("PUT", "/user/portal-layout", { layout: "none" })).status).toBe(400);
  // Also shows that the refused request has left the saved layout alone.
  expect((await vera.get("/user/portal-layout")).body).toEqual({ layout });
  expect((await anna.get("/user/portal-layout")).body).toEqual({});
});

test("each role has a blueprint, and traditions are listed in god mode only", async () => {
  const [vera, maria] = [signIn(server, "vera"), signIn(server, "maria")];
  const roles = ["user", "in_goodness", "yogi", "devotee"];
  for (const role of roles)
    expect((await vera.get(`/system/portal-blueprint/${role}`)).body.blueprint).toMatchObject({ role });
  // There is none for this role; JSON leaves out undefined fields, so the body is empty.
  expect((await vera.get("/system/portal-blueprint/admin")).body).toEqual({});
  expect((await vera.get("/system/god-mode-math-filters")).body).toEqual({ mathFilters: [] });

  const { mathFilters } = (await maria.get("/system/god-mode-math-filters")).body;
  // Uses the id as a filter of the contacts, which works only if profiles spell the tradition the
  // same way.
  const found = await maria.get(`/contacts?tab=all&math=${encodeURIComponent(mathFilters[0].mathId)}`);
  expect(found.body.total).toBeGreaterThan(0);
});

test("a service can be hidden temporarily", async () => {
  const vera = signIn(server, "vera");
  const set = (payload: object) => server.app.inject({ method: "POST", url: "/test/service", payload });
  const read = async () => (await vera.get("/system/portal-services-visibility")).body.services;
  await set({ serviceId: "cafe", visible: false, message: "Back at noon" });
  expect(await read()).toEqual({ cafe: { visible: false, maintenanceMessage: "Back at noon" } });
  await set({ serviceId: "cafe", visible: true });
  expect(await read()).toEqual({});
});
