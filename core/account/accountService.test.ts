/*
 * Checks which message the user sees when a nickname can't be changed, depending on what the
 * server's error holds. The request itself is replaced by a rejection, so only the service's
 * translation of failures runs.
 */
import { apiClient } from "core/api/apiClient";
import { ApiFailure } from "core/api/failure";
import { changeLanguage, textsReady } from "core/language/i18n";
import { accountService } from "./accountService";

const request = { method: "PATCH", path: "/profile/nickname" };
const refuse = (body: object) => new ApiFailure({ status: 409, body: body as never, request });

test.each([
  ["the server's message and code", refuse({ error: " Taken ", code: "conflict" }), "Taken (conflict)"],
  [
    "our own message for a blank one",
    refuse({ error: "  ", code: "conflict" }),
    "Не удалось обновить никнейм (conflict)",
  ],
  ["no numeric code", refuse({ error: "Taken", code: 5 }), "Taken"],
  [
    "our own message when there was no response",
    new ApiFailure({ code: "ERR_NETWORK", request }),
    "Не удалось обновить никнейм",
  ],
])("a failure shows %s", async (_, failure, message) => {
  await textsReady();
  // Fixes the language, as two of the rows expect our own text in Russian.
  await changeLanguage("ru");
  jest.spyOn(apiClient, "patch").mockRejectedValue(failure);
  // The message has to match completely, so a stray space or an unwanted code in brackets fails
  // the row.
  await expect(accountService.updateNickname("vera")).rejects.toMatchObject({ message });
});
