/*
 * Holds the values of the shop form and converts them from a shop and to a request. Texts are
 * trimmed only on writing, so the form keeps what was typed.
 */
import { addressOf, type Picture } from "core/files/pictures";
import type { Fault } from "core/ui/FormField";
import { trimTexts } from "core/words";
import { readShopWords, type Shop, type ShopRequest, type ShopWords } from "../../marketRecords";

/** Form values. Pictures are uploaded on saving. */
export interface ShopValues extends ShopWords {
  logo: Picture;
  cover: Picture;
}

/**
 * `category` has to follow the spread, as the later key wins.
 */
export const emptyShop: ShopValues = { ...readShopWords({}), category: "other", logo: "", cover: "" };

/**
 * Fields are copied one by one, so that the rest of the record, such as the owner or the rating,
 * doesn't get into the form and from there into the request.
 */
export const fillShop = (shop: Shop): ShopValues => ({
  name: shop.name,
  description: shop.description,
  category: shop.category,
  city: shop.city,
  address: shop.address,
  phone: shop.phone,
  email: shop.email,
  telegram: shop.telegram,
  instagram: shop.instagram,
  website: shop.website,
  logo: shop.logoUrl,
  cover: shop.coverUrl,
});

export function findShopFault({ name, city }: ShopValues): Fault<ShopValues> | undefined {
  // Spaces around the name don't count: " H " has one character and is refused.
  if (name.trim().length < 2) return { field: "name", text: "market.shop.nameRequired" };
  if (!city.trim()) return { field: "city", text: "market.shop.cityRequired" };
}

/** Converts the form values to the request. */
export const writeShop = ({ logo, cover, ...words }: ShopValues): ShopRequest => ({
  ...trimTexts(words),
  logoUrl: addressOf(logo) || undefined,
  coverUrl: addressOf(cover) || undefined,
});
