/*
 * Checks how service ids turn into launches, first for the portal's own list and then for chosen
 * ids with their exact result.
 */
import { DEFAULT_SERVICES } from "../layout/services";
import { resolveServiceLaunch } from "./serviceLaunch";

test("every service of the portal can be opened", () => {
  for (const { id } of DEFAULT_SERVICES) expect(resolveServiceLaunch(id).kind).not.toBe("unsupported");
});

test.each([
  ["chat", { kind: "navigate", screen: "ChatInbox" }],
  ["services", { kind: "assistant_chat" }], // the catalogue of services is "services_catalog"
  ["history", { kind: "navigate", screen: "CallsHome" }],
  ["knowledge_base", { kind: "navigate", screen: "LibraryHome" }],
  ["support", { kind: "navigate", screen: "SupportHome", params: { entryPoint: "portal" } }],
  ["charity", { kind: "unsupported" }],
  ["News", { kind: "unsupported" }],
])("service %j opens %j", (service, launch) => {
  // `toEqual` also fails on extra `params`, so of these ids only support may carry the entry
  // point.
  expect(resolveServiceLaunch(service)).toEqual(launch);
});
