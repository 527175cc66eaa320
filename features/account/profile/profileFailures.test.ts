/*
 * Checks which text a refused profile save yields when the server's answer has a known code, a
 * known or unknown message, or neither. The expected texts come from the same translations that
 * are passed to the function, so a new wording doesn't break the rows.
 */
import { ApiFailure } from "core/api/failure";
import type { Json } from "core/api/records";
import { getTranslation } from "core/language/useTranslation";
import { getProfileSaveErrorText } from "./profileFailures";

const { t } = getTranslation("ru");

const refuse = (body: object) =>
  new ApiFailure({
    status: 409,
    body: body as unknown as Json,
    request: { method: "PUT", path: "/update-profile" },
  });

// A known code wins over the message beside it, codes match after trimming and lowercasing, and a
// cooldown without daysLeft falls back to 30 days.
test.each([
  [{ code: "profile_conflict", error: "Conflict" }, t("registration.profileConflict")],
  [{ errorCode: "profile_name_required" }, t("registration.karmicNameRequired")],
  [{ code: " ROLE_COOLDOWN_ACTIVE ", daysLeft: 12 }, t("profile.roleCooldown", { days: 12 })],
  [{ code: "role_cooldown_active" }, t("profile.roleCooldown", { days: 30 })],
  [{ error: " User not found " }, t("registration.userNotFound")],
  [{ error: "Приходите завтра" }, "Приходите завтра"],
  [{ message: "Come back tomorrow" }, "Come back tomorrow"],
  [{}, t("registration.profileUpdateFailed")],
])("shows the refusal %j as: %s", (body, text) => {
  expect(getProfileSaveErrorText(refuse(body), t, "yogi")).toBe(text);
});

test("asks users without a role for their name, not for a karmic one", () => {
  const refusal = refuse({ code: "profile_name_required" });
  expect(getProfileSaveErrorText(refusal, t, "user")).toBe(t("registration.nameRequired"));
});
