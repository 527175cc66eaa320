import { isReading, noteEndSeen, startReading } from "./reading";

jest.mock("platform/appState", () => ({ isAppActive: () => true }));
jest.mock("../inbox/chatInboxService", () => ({}));

test("a conversation in which the user has scrolled up stays unread after a visit to another one", () => {
  const withAnna = { userId: 1, peerId: 2 };
  const withBoris = { userId: 1, peerId: 3 };
  startReading(withAnna);
  noteEndSeen(withAnna, false);
  const leaveBoris = startReading(withBoris);
  noteEndSeen(withBoris, true);
  expect(isReading(withBoris)).toBe(true);
  leaveBoris();
  startReading(withAnna);
  expect(isReading(withAnna)).toBe(false);
});
