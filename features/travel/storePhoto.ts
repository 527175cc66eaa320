import { UserError } from "core/api/failure";
import { type Picture, storePicture } from "core/files/pictures";
import { getTranslation } from "core/language/useTranslation";
import { yatraService } from "./yatraService";

/** Gives the address of a form's picture, once the server has it. */
export const storePhoto = (picture: Picture, kind: "yatra" | "shelter"): Promise<string> =>
  storePicture(picture, (photo) => yatraService.uploadPhoto(photo, kind)).catch((cause) => {
    throw new UserError(getTranslation().t("travel.form.uploadFailed"), { cause });
  });
