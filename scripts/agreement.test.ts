/*
 * Tests how an Agreement judges requests and answers. The helper looks up the endpoint, cuts the
 * content down to what is agreed and collects the faults reported meanwhile, so a test can look at
 * either result.
 */
import { Agreement } from "../e2e/agreed/agreement";

function check(request: string, part: "query" | "body" | "answer", content: object, hasExtras = true) {
  const agreement = new Agreement(hasExtras);
  // "PUT /cafes/5" becomes the method PUT and the path /cafes/5.
  const [method = "", path = ""] = request.split(" ");
  const known = agreement.find(method, path);
  if (!known) throw new Error(`${request} isn't in the contract`);
  const faults: string[] = [];
  const left = agreement.cut(known, part, content, (field, fault) => faults.push(`${field} ${fault}`));
  return { left, faults };
}

test.each([
  ["a query where none is agreed", "GET /wallet", "query", { page: "2" }, "query.page isn't in the contract"],
  ["a body where none is agreed", "POST /heartbeat", "body", { at: 1 }, "body.at isn't in the contract"],
  ["a missing field, also where extras.json adds some", "PUT /cafes/5", "body", {}, "body.name is missing"],
] as const)("the contract reports %s", (_, request, part, sent, fault) => {
  expect(check(request, part, sent).faults).toContain(fault);
});

test("the app may send extras to a server that has none, but doesn't receive any", () => {
  // False leaves out the extras: isOfUnion must pass without a fault, while place must be cut from
  // the answer.
  expect(check("GET /dating/cities", "query", { isOfUnion: "true" }, false).faults).toEqual([]);
  expect(check("GET /ekadashi/calendar", "answer", { place: "Pune" }, false).left).toEqual({});
});
