/*
 * Turns a shop's contact texts into links of the same shape, so each result sits under the name of
 * its source.
 */
import { cleanNumber, withScheme } from "core/openAddress";
import type { Shop } from "../marketRecords";

type Contacts = Pick<Shop, "phone" | "email" | "telegram" | "instagram" | "website">;

/** Links for a shop's contacts. Sellers write "@name", "name" or a full URL. */
export function contactAddresses({ phone, email, telegram, instagram, website }: Contacts): Contacts {
  // An empty contact stays an empty string instead of becoming a bare "tel:" or "mailto:", so
  // callers can test the result for truthiness.
  return {
    phone: phone && `tel:${cleanNumber(phone)}`,
    email: email && `mailto:${email.trim()}`,
    telegram: findPage(telegram, "t.me"),
    instagram: findPage(instagram, "instagram.com"),
    website: website && withScheme(website),
  };
}

function findPage(name: string, site: string): string {
  const text = name.trim().replace(/^@/, "");
  if (!text) return "";
  return text.includes("/") ? withScheme(text) : `https://${site}/${encodeURIComponent(text)}`;
}
