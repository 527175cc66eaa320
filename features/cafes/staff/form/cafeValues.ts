import { UserError } from "core/api/failure";
import { type Picture, storePicture } from "core/files/pictures";
import { getTranslation } from "core/language/useTranslation";
import type { Fault } from "core/ui/FormField";
import type { PickedFile } from "platform/files.types";
import type { Cafe, CafeRequest } from "../../cafeRecords";
import { cafeService } from "../../cafeService";

type Words = Omit<CafeRequest, "logoUrl" | "coverUrl" | "workingHours">;

/** What the form holds. Pictures go out when it is saved. */
export interface CafeValues extends Words {
  logo: Picture;
  cover: Picture;
}

export const emptyWords: Words = {
  name: "",
  description: "",
  city: "",
  address: "",
  phone: "",
  email: "",
  website: "",
  telegram: "",
  instagram: "",
  hasDelivery: false,
  hasTakeaway: true,
  hasDineIn: true,
};

export const emptyCafe: CafeValues = { ...emptyWords, logo: "", cover: "" };

export const fillCafe = (cafe: Cafe): CafeValues => ({
  name: cafe.name,
  description: cafe.description,
  city: cafe.city,
  address: cafe.address,
  phone: cafe.phone,
  email: cafe.email,
  website: cafe.website,
  telegram: cafe.telegram,
  instagram: cafe.instagram,
  hasDelivery: cafe.hasDelivery,
  hasTakeaway: cafe.hasTakeaway,
  hasDineIn: cafe.hasDineIn,
  logo: cafe.logoUrl,
  cover: cafe.coverUrl,
});

export function trimCafe(values: CafeValues): CafeValues {
  const trimmed = Object.entries(values).map(([name, value]) => [
    name,
    typeof value === "string" ? value.trim() : value,
  ]);
  return Object.fromEntries(trimmed);
}

export function findCafeFault({ name, city }: CafeValues): Fault<CafeValues> | undefined {
  if (!name.trim()) return { field: "name", text: "cafe.form.errorFill" };
  if (!city.trim()) return { field: "city", text: "cafe.form.errorFill" };
}

/** With its pictures on the server. */
export async function writeCafe({
  logo,
  cover,
  ...words
}: Partial<CafeValues>): Promise<Partial<CafeRequest>> {
  return {
    ...words,
    ...(logo && { logoUrl: await store(logo, cafeService.uploadLogo) }),
    ...(cover && { coverUrl: await store(cover, cafeService.uploadCover) }),
  };
}

const store = (picture: Picture, upload: (photo: PickedFile) => Promise<string>) =>
  storePicture(picture, upload).catch(() => {
    throw new UserError(getTranslation().t("cafe.form.errorUpload"));
  });
