/*
 * Builds the addresses that `ContactBar` opens from the numbers a host typed in.
 */
import { cleanNumber } from "core/openAddress";
import { buildValue } from "platform/buildValues";

/** Link that opens a WhatsApp chat with a prefilled message. */
export function messengerAddress(number: string, text: string): string {
  const phone = cleanNumber(number);
  const page = buildValue("WHATSAPP_URL") || "https://api.whatsapp.com/send";
  // `&&` returns the empty string itself when no number is left, which `ContactButton` takes as a
  // missing contact.
  return phone && `${page}?phone=${encodeURIComponent(phone)}&text=${encodeURIComponent(text)}`;
}

export function callAddress(number: string): string {
  const phone = cleanNumber(number);
  return phone && `tel:${phone}`;
}
