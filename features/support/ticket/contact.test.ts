/*
 * Tests `isContact` at its limits: text on both sides of the domain's dot, and 4 to 32 characters
 * after a leading @.
 */
import { isContact } from "./contact";

test.each([
  ["anna@mail.test", true],
  ["anna@a.b", true],
  ["anna@mail", false],
  ["anna@.test", false],
  ["anna@mail.", false],
  ["anna b@mail.test", false],
  ["@anna", true],
  [`@${"a".repeat(32)}`, true],
  ["@ann", false],
  [`@${"a".repeat(33)}`, false],
  ["@anna-b", false],
  ["anna", false],
])('isContact("%s"): %s', (contact, isGood) => expect(isContact(contact)).toBe(isGood));
