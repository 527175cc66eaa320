/*
 * Checks which callback addresses are accepted as the answer to a pending sign-in with VK or
 * Telegram. Each row gives an address, the state that the attempt expects and the verdict.
 */
import {
  doesTelegramAuthCallbackStateMatch,
  doesVKAuthCallbackStateMatch,
  isVKAuthCallbackUrl,
} from "./callbackLinks";

// Jest moves this above the imports. That matters because the address lists are built from these
// values as soon as the module loads.
jest.mock("platform/buildValues", () => ({
  buildValue: (name: string) =>
    ({
      API_BASE_URL: "https://api.test",
      VK_ANDROID_CLIENT_ID: "11",
      VK_IOS_CLIENT_ID: "22",
      VK_CLIENT_ID: "22",
      VK_REDIRECT_URI: "null", // what a build script writes when it has none
    })[name],
}));

// The state is also found after "#" and under a name in capitals. The third address fits because
// its scheme contains the Android id, 11.
test.each([
  ["selvara://auth/vk/callback?state=a", "a", true],
  ["https://api.test/auth/vk/callback#access_token=t&STATE=a", "a", true],
  ["vk11://vk.com/blank.html?code=c&state=a", "a", true],
  ["selvara://auth/vk/callback?state=b", "a", false],
  // Without this check any page could send these, with another person's account.
  ["selvara://auth/vk/callback?code=c", "a", false],
  ["selvara://auth/vk/callback?state=a", "", false],
  ["https://elsewhere.test/auth/vk/callback?state=a", "a", false],
])("VK's callback %s belongs to the attempt %j: %s", (address, state, isAnswer) => {
  expect(doesVKAuthCallbackStateMatch(address, state)).toBe(isAnswer);
});

test.each([
  ["selvara://auth/telegram/callback?state=a", "a", true],
  ["selvara://auth/telegram/callback?state=a", "", true],
  ["selvara://auth/telegram/callback", "", false],
  ["https://api.test/auth/telegram/callback?state=b", "a", false],
  ["selvara://auth/vk/callback?state=a", "a", false],
])("Telegram's callback %s belongs to the attempt %j: %s", (address, state, isAnswer) => {
  expect(doesTelegramAuthCallbackStateMatch(address, state)).toBe(isAnswer);
});

// An address matches by its beginning, and every string begins with an empty one. A blank or
// "null" setting must therefore never reach the list.
test("an empty setting doesn't match every address", () => {
  expect(isVKAuthCallbackUrl("https://api.test/chats")).toBe(false);
  expect(isVKAuthCallbackUrl("null")).toBe(false);
});
