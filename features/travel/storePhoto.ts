/*
 * Sends a picked photo to the travel service and turns a failed upload into an error with a
 * translated message.
 */
import { UserError } from "core/api/failure";
import { getTranslation } from "core/language/useTranslation";
import type { PickedFile } from "platform/files.types";
import { yatraService } from "./yatraService";

/** Uploads a form's photo and returns its URL. */
export const storePhoto = (photo: PickedFile, kind: "yatra" | "shelter"): Promise<string> =>
  yatraService.uploadPhoto(photo, kind).catch((cause) => {
    // The original error is kept as the cause, so its details are not lost.
    throw new UserError(getTranslation().t("travel.form.uploadFailed"), { cause });
  });
