/*
 * Checks, as space-separated ids, how a requested dock is cut or filled to three services, with
 * `services` put in when it is absent.
 */
import { normalizeQuickAccessIds } from "./blueprints";

test.each([
  ["chat history calls", "chat services calls"],
  ["chat rooms news", "chat services news"],
  ["chat rooms news services", "chat services news"],
  ["services calls services unknown", "services calls contacts"],
  ["chat", "chat services contacts"],
  ["", "services contacts calls"],
])("a dock of %j becomes %j", (wanted, dock) => {
  expect(normalizeQuickAccessIds(wanted.split(" ")).join(" ")).toBe(dock);
});
