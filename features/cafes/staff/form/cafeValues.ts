import { UserError } from "core/api/failure";
import { pickFields } from "core/api/records";
import { type Picture, storePicture } from "core/files/pictures";
import { getTranslation } from "core/language/useTranslation";
import type { Fault } from "core/ui/FormField";
import type { PickedFile } from "platform/files.types";
import { type Cafe, type CafeRequest, type CafeWords, readCafeWords } from "../../cafeRecords";
import { cafeService } from "../../cafeService";

/** What the form holds. Pictures go out when it is saved. */
export interface CafeValues extends CafeWords {
  logo: Picture;
  cover: Picture;
}

export const emptyWords: CafeWords = { ...readCafeWords({}), hasDineIn: true, hasTakeaway: true };

export const emptyCafe: CafeValues = { ...emptyWords, logo: "", cover: "" };

export const fillCafe = (cafe: Cafe): CafeValues =>
  pickFields(emptyCafe, { ...cafe, logo: cafe.logoUrl, cover: cafe.coverUrl });

export function findCafeFault({ name, city }: CafeValues): Fault<CafeValues> | undefined {
  if (!name.trim()) return { field: "name", text: "cafe.form.errorFill" };
  if (!city.trim()) return { field: "city", text: "cafe.form.errorFill" };
}

/** With its pictures on the server. */
export const writeCafe = async ({ logo, cover, ...words }: CafeValues): Promise<CafeRequest> => ({
  ...words,
  logoUrl: logo ? await store(logo, cafeService.uploadLogo) : null,
  coverUrl: cover ? await store(cover, cafeService.uploadCover) : null,
});

const store = (picture: Picture, upload: (photo: PickedFile) => Promise<string>) =>
  storePicture(picture, upload).catch((cause) => {
    throw new UserError(getTranslation().t("cafe.form.errorUpload"), { cause });
  });
