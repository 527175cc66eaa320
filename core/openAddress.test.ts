/*
 * Checks which addresses may be opened and which digits a call button dials, using texts as people
 * type them.
 */
import { cleanNumber, isSafeAddress } from "./openAddress";

test.each([
  ["https://selvara.example/rooms", true],
  [" HTTPS://selvara.example ", true],
  ["tel:+79161234567", true],
  ["mailto:help@selvara.example?subject=Help", true],
  ["selvara://chat/12", true],
  ["tg://resolve?domain=selvara_bot", true],
  ["javascript:alert(1)", false],
  ["java\nscript:alert(1)", false],
  ["data:text/html,<script>", false],
  ["file:///etc/hosts", false],
  ["intent://scan/#Intent;scheme=zxing;end", false],
  ["//selvara.example", false],
  ["", false],
])("opening %j is allowed: %s", (address, isSafe) => {
  // Surrounding spaces and capitals don't matter. A line break inside the scheme, as in
  // "java\nscript:", or a missing scheme means refusal.
  expect(isSafeAddress(address)).toBe(isSafe);
});

// Opening hours must not be taken for a number: "00–18" in "10:00–18:00" has only four digits
// before the colon ends the run, and at least five are needed. A short number such as "112"
// matches only as three or more digits in a row.
test.each([
  ["+7 (900) 000-00-03", "+79000000003"],
  ["Тел. +7 900 000-00-03, +7 900 000-00-04", "+79000000003"],
  ["8 (800) 200-00-00 доб. 12", "88002000000"],
  ["+91 22 2620 6860 / 6861", "+912226206860"],
  ["(на вахте) 8‑900‑000‑00‑03", "89000000003"],
  ["24/7: +7 900 000-00-03", "+79000000003"],
  ["10:00–18:00, +7 900 000-00-03", "+79000000003"],
  ["112", "112"],
  ["ask at the gate", ""],
])("a call button for %j dials %j", (stored, dialled) => {
  expect(cleanNumber(stored)).toBe(dialled);
});
