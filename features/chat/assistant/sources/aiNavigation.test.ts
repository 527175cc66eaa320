/*
 * Checks where handleAiBackNavigation leads, depending on the screen below the reader and on the
 * marks it was opened with. Navigation is mocked, so each case builds a small route stack and
 * reads the result from the calls.
 */
import * as navigation from "core/navigation/open";
import { type AiNavigationMeta, handleAiBackNavigation, withAiNavigationMeta } from "./aiNavigation";

const goBack = jest.spyOn(navigation, "goBack").mockReturnValue();
const startAt = jest.spyOn(navigation, "startAt").mockReturnValue();
const { navigationRef } = navigation;
jest.spyOn(navigationRef, "isReady").mockReturnValue(true);

/**
 * Without an argument, the default of withAiNavigationMeta applies, which is a return to the chat.
 */
const opened = (returnTo?: AiNavigationMeta["returnTo"]) =>
  withAiNavigationMeta({ bookCode: "bg" }, returnTo);

test.each([
  ["BookList", opened(), "back"],
  ["Chat", opened(), "back"],
  ["Portal", opened(), "Chat"],
  ["Portal", opened("portal"), "back"],
  ["Chat", opened("portal"), "Portal"],
  ["Chat", {}, "back"],
  [undefined, {}, "Portal"],
  [undefined, opened(), "Chat"],
])("above %s with %j, going back leads to %s", (below, params, goal) => {
  jest.clearAllMocks();
  const routes = [...(below ? [{ name: below }] : []), { name: "Reader" }];
  jest.spyOn(navigationRef, "getRootState").mockReturnValue({ routes } as never);
  jest.spyOn(navigationRef, "canGoBack").mockReturnValue(below !== undefined);
  handleAiBackNavigation(params);
  // A target passed to startAt counts first. Without one, exactly one goBack gives "back", and any
  // other number gives false and fails.
  expect(startAt.mock.calls[0]?.[0] ?? (goBack.mock.calls.length === 1 && "back")).toBe(goal);
});
