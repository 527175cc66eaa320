/*
 * Starts two servers with opposite settings, one with Android certificates and one with an Apple
 * team, and checks that each app file is served only when its own setting is present.
 */
import { startServer } from "./index";

test("only the configured apps are listed", async () => {
  // The space after the comma is deliberate: the fingerprints must come out trimmed.
  const server = await startServer({ scene: "empty", androidCertificates: "AA:01, BB:02" });
  const read = async (name: string) => (await server.app.inject(`/.well-known/${name}`)).json();
  const [{ target }] = await read("assetlinks.json");
  expect(target).toMatchObject({
    package_name: "com.selvara.app",
    sha256_cert_fingerprints: ["AA:01", "BB:02"],
  });
  expect(await read("apple-app-site-association")).toEqual({ error: expect.any(String) });
  await server.close();

  const other = await startServer({ scene: "empty", appleTeam: "TEAM" });
  const answer = await other.app.inject("/.well-known/apple-app-site-association");
  // The address has no file extension, so the type can't be inferred from it.
  expect(answer.headers["content-type"]).toMatch("application/json");
  const [details] = answer.json().applinks.details;
  expect(details.appIDs).toEqual(["TEAM.com.selvara.app"]);
  expect(details.components).toEqual(expect.arrayContaining([{ "/": "/rooms/*" }, { "/": "/chats" }]));
  await other.close();
});
