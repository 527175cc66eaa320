/*
 * Checks how text typed by sellers becomes a link, one contact at a time.
 */
import { contactAddresses } from "./contactAddresses";

/**
 * All five contacts are required by the function, so each case starts from this blank set and
 * fills in one.
 */
const none = { phone: "", email: "", telegram: "", instagram: "", website: "" };

test.each([
  ["phone", "+7 (900) 000-00-03", "tel:+79000000003"],
  ["telegram", "@vera_lata", "https://t.me/vera_lata"],
  ["telegram", "t.me/vera_lata", "https://t.me/vera_lata"],
  ["instagram", "https://instagram.com/vera", "https://instagram.com/vera"],
  ["website", "honey.example", "https://honey.example"],
  ["website", "javascript:alert(1)", "https://javascript:alert(1)"],
  ["email", "", ""],
] as const)("%s %j opens %j", (way, text, address) => {
  // `way` is used both to set the field and to read the result, so a link must come out under the
  // same name.
  expect(contactAddresses({ ...none, [way]: text })[way]).toBe(address);
});
