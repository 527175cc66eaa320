/*
 * Defines the values of the cafe form and the conversions around them: fillCafe turns a loaded
 * cafe into values, findCafeFault checks them, and writeCafe builds the request.
 */
import { UserError } from "core/api/failure";
import { pickFields } from "core/api/records";
import { addressOf, type Picture } from "core/files/pictures";
import { getTranslation } from "core/language/useTranslation";
import type { Fault } from "core/ui/FormField";
import { trimTexts } from "core/words";
import type { PickedFile } from "platform/files.types";
import { type Cafe, type CafeRequest, type CafeWords, readCafeWords } from "../../cafeRecords";
import { cafeService } from "../../cafeService";

/** Form values. Pictures are uploaded on saving. */
export interface CafeValues extends CafeWords {
  logo: Picture;
  cover: Picture;
}

/**
 * The two switches come after the spread so that they override what readCafeWords gives.
 */
export const emptyWords: CafeWords = { ...readCafeWords({}), hasDineIn: true, hasTakeaway: true };

export const emptyCafe: CafeValues = { ...emptyWords, logo: "", cover: "" };

/**
 * The picture addresses are renamed to the form's field names before the fields are picked.
 */
export const fillCafe = (cafe: Cafe): CafeValues =>
  pickFields(emptyCafe, { ...cafe, logo: cafe.logoUrl, cover: cafe.coverUrl });

/**
 * Reports one fault at a time, name before city. Text made of spaces counts as missing.
 */
export function findCafeFault({ name, city }: CafeValues): Fault<CafeValues> | undefined {
  if (!name.trim()) return { field: "name", text: "cafe.form.errorFill" };
  if (!city.trim()) return { field: "city", text: "cafe.form.errorFill" };
}

/** Converts the form values to the request. */
export const writeCafe = ({ logo, cover, ...words }: CafeValues): CafeRequest => ({
  ...trimTexts(words),
  logoUrl: addressOf(logo) || null,
  coverUrl: addressOf(cover) || null,
});

/**
 * The message is translated at the moment of failure, and the original error is kept as its cause.
 */
const tellFailure = (upload: (photo: PickedFile) => Promise<string>) => (photo: PickedFile) =>
  upload(photo).catch((cause) => {
    throw new UserError(getTranslation().t("cafe.form.errorUpload"), { cause });
  });

/**
 * The upload functions are passed detached from cafeService, so they must not depend on this.
 */
export const pictures = {
  logo: tellFailure(cafeService.uploadLogo),
  cover: tellFailure(cafeService.uploadCover),
};
