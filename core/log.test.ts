/*
 * Checks that `log.failure` follows the cause of a localized error down to the `ApiFailure`, and
 * adds its status in brackets to the message.
 */
import { ApiFailure, UserError } from "./api/failure";
import { log } from "./log";

test("a UserError is logged by its cause, not by its localized message", () => {
  const warn = jest.spyOn(console, "warn").mockReturnValue();
  const cause = new ApiFailure({ status: 503, request: { method: "GET", path: "/friends/requests" } });
  log.failure("Reading failed:", new UserError("Заявки не загрузились", { cause }));
  expect(warn).toHaveBeenCalledWith("Reading failed:", "Request failed with status code 503 (503)");
});
