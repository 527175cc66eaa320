/*
 * Tests charityService and the donation path through sectionSupport with the HTTP client's get and
 * post replaced by spies. The real code above the client runs, including the turning of failures
 * into messages and the question before a repeated gift.
 */
import { apiClient } from "core/api/apiClient";
import { ApiFailure, failureText } from "core/api/failure";
import type { Json } from "core/api/records";
import { getTranslation } from "core/language/useTranslation";
import { dialog } from "core/ui/dialog";
import { charityService } from "./charityService";
import { sectionSupport } from "./sectionSupport";
import { supportAttributionService } from "./supportAttributionService";

const get = jest.spyOn(apiClient, "get");
const post = jest.spyOn(apiClient, "post");
const answer = (data: object) => ({ data: data as Json, status: 200, headers: {} });
const { t } = getTranslation();
const request = { method: "POST", path: "/charity/refund/1" };

// Resetting also drops queued one-time rejections, so a test can't inherit a failure from the one
// before. Afterwards requests succeed with an empty body unless a test says otherwise.
beforeEach(() => {
  get.mockReset().mockResolvedValue(answer({}));
  post.mockReset().mockResolvedValue(answer({}));
});

test.each([
  [{ status: 409, body: { error: "Too late" } as unknown as Json }, "Too late"],
  [{ code: "ERR_NETWORK" as const }, t("app.noConnection")],
])("a failed payment explains the reason: %j", async (facts, words) => {
  post.mockRejectedValue(new ApiFailure({ ...facts, request }));
  const failure = await charityService.refundDonation(1).catch((error) => error);
  expect(failureText(failure, t)).toBe(words);
});

// A 404 becomes null, while a lost connection must stay an error, or being offline would look like
// a deleted project.
test("returns null for a missing project, and rejects on a network error", async () => {
  get.mockRejectedValueOnce(new ApiFailure({ status: 404, request }));
  expect(await charityService.getProjectById(7, { math: undefined })).toBeNull();
  get.mockRejectedValueOnce(new ApiFailure({ code: "ERR_NETWORK", request }));
  await expect(charityService.getProjectById(7, { math: undefined })).rejects.toThrow("Network Error");
});

test("asks before repeating an unanswered donation, also from another screen, until one has succeeded", async () => {
  const ask = jest.spyOn(dialog, "confirm").mockResolvedValue(true);
  const give = (screen: "hub" | "details", projectId = 1) => {
    const gift = { projectId, amount: 100, includeTips: false, karmaMessage: "", isAnonymous: true };
    const from = supportAttributionService.build("seva", "donate_modal", { screen });
    return sectionSupport.donate(gift, from).catch(() => {});
  };
  // Only the first post fails, with a 504 that leaves the outcome unknown. The gift to project 2
  // is a different gift and raises no question. The third call repeats project 1 from another
  // screen, so it asks, is confirmed and succeeds. The fourth therefore asks nothing, which leaves
  // the count at 1.
  post.mockRejectedValueOnce(new ApiFailure({ status: 504, request }));
  await give("hub");
  await give("hub", 2);
  expect(ask).not.toHaveBeenCalled();
  await give("details");
  await give("details");
  expect(ask).toHaveBeenCalledTimes(1);
});
