/*
 * Checks that the modal hands over the callback address exactly once, and that its message parser
 * ignores whatever isn't an address report. The web view is replaced by a mock, whose recorded
 * props the test calls as a real page would.
 */
import { act, render } from "@testing-library/react-native";
import { SettingsProvider } from "core/settings/SettingsProvider";
import { WebPage } from "platform/WebPage";
import { safeParseBridgeMessage, VKAuthModal } from "./VKAuthModal";

jest.mock("core/session/UserProvider", () => ({ useUser: () => ({}), useUserId: () => undefined }));
jest.mock("platform/WebPage", () => ({ WebPage: jest.fn(() => null) }));

const callback = "selvara://auth/vk/callback?code=c&state=a";

test("passes the callback on once, whatever reports it first, and never opens it", async () => {
  const onComplete = jest.fn();
  await render(
    <SettingsProvider>
      <VKAuthModal authorizeUrl="https://vk.test" onClose={() => {}} onComplete={onComplete} />
    </SettingsProvider>,
  );
  const page = jest.mocked(WebPage).mock.lastCall?.[0];
  await act(async () => {
    expect(page?.mayOpen?.("https://vk.test/login")).toBe(true);
    // The spaces around the address check that it is trimmed before it is compared and passed on.
    page?.onMessage?.(JSON.stringify({ type: "vk-auth-url", url: ` ${callback} ` }));
    expect(page?.mayOpen?.(callback)).toBe(false);
    page?.onMove?.(callback);
  });
  expect(onComplete.mock.calls).toEqual([[callback]]);
});

// "null" is valid JSON, but taking fields from it throws, so it must end up in the same catch as
// the broken "{".
test.each(["{", '{"type":"other","url":"a"}', '{"type":"vk-auth-url","url":1}', "null"])(
  "%s contains no address",
  (message) => {
    expect(safeParseBridgeMessage(message)).toBeUndefined();
  },
);
