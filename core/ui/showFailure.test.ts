/*
 * Checks which dialog a failure leads to: a low balance asks a question whose title has the
 * missing amount, if known, while other errors give an alert that isn't repeated as long as an
 * identical one is open.
 */
import { ApiFailure, UserError } from "core/api/failure";
import type { Json } from "core/api/records";
import { getTranslation } from "core/language/useTranslation";
import { dialog, openDialogs } from "./dialog";
import { showFailure } from "./showFailure";

const request = { method: "POST", path: "/boost" };
const refuse = (body: unknown) => new ApiFailure({ status: 402, body: body as Json, request });
const short = refuse({ code: "INSUFFICIENT_QMX", missing: 25 });

test.each([
  ["from our server", short, "25 QMX"],
  ["wrapped in a UserError", new UserError("No", { cause: short }), "25 QMX"],
  ["without an amount", refuse({ error: "INSUFFICIENT_QMX" }), undefined],
])("explains how to get QMX if the balance is too low: an error %s", (_, error, amount) => {
  // The spy answers no, so nothing navigates to the invitations.
  const asked = jest.spyOn(dialog, "confirm").mockResolvedValue(false);
  showFailure(error);
  const { t } = getTranslation();
  const title = amount ? t("wallet.shortage.missing", { amount }) : t("wallet.shortage.title");
  expect(asked).toHaveBeenLastCalledWith(expect.objectContaining({ title }));
});

test("identical errors are shown once", () => {
  // The texts count, not the error objects: three equal ones make one dialog, and the other
  // fallback makes the second.
  for (const _ of [1, 2, 3]) showFailure(new Error(), "chat.media.uploadFailed");
  showFailure(new Error(), "chat.sendError");
  expect(openDialogs.get()).toHaveLength(2);
});
