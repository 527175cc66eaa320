import { getTranslation } from "core/language/useTranslation";
import { ApiFailure, failureText } from "./failure";
import type { Json } from "./records";

test.each<[unknown, string]>([
  [{ error: " Too large ", message: "413" }, "Too large"],
  [{ error: { message: "Too large" } }, "Too large"],
  [{ message: "Too large" }, "Too large"],
  ["Too large", "Too large"],
  ["<html>Bad Gateway</html>", "?"],
  [{}, "?"],
])("a refusal that says %j is read as %s", (body, words) => {
  const request = { method: "POST", path: "/messages/media" };
  const refusal = new ApiFailure({ status: 413, body: body as Json, request });
  expect(failureText(refusal, getTranslation().t, "?")).toBe(words);
});
