import { isSafeAddress } from "./openAddress";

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
  expect(isSafeAddress(address)).toBe(isSafe);
});
