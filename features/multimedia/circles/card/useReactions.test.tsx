/*
 * Tests how likes and comments keep their counts when requests overlap, fail or meet a different
 * state on the server. The service is mocked and the user id fixed, so the hooks run without a
 * network.
 */
import { act, renderHook } from "@testing-library/react-native";
import { record } from "core/api/records";
import { readCircle } from "../circleRecords";
import { videoCirclesService } from "../videoCirclesService";
import { useComments, useLike } from "./useReactions";

jest.mock("core/session/UserProvider", () => ({ useUserId: () => 7 }));

test("a failed like doesn't revert a comment that was sent meanwhile", async () => {
  // Replaced by the promise's `reject` as soon as the mock is set up, so the test decides when the
  // like fails.
  let refuse = (_: Error) => {};
  jest.spyOn(videoCirclesService, "comment").mockResolvedValue();
  jest
    .spyOn(videoCirclesService, "toggleLike")
    .mockReturnValue(new Promise((_, reject) => (refuse = reject)));
  const circle = readCircle(record({ id: 3 }), 0);
  // Both hooks share one render and one circle, so that each could disturb the other's count.
  const { result } = await renderHook(() => ({ likes: useLike(circle), comments: useComments(circle) }));
  const shown = () => [result.current.likes.count, result.current.comments.count];
  let liking: Promise<void> | undefined;
  await act(async () => {
    // Stored instead of awaited: the promise stays pending until `refuse` is called, so waiting
    // here would never end.
    liking = result.current.likes.toggle();
  });
  expect(shown()).toEqual([1, 0]);
  await act(() => result.current.comments.comment("Good"));
  expect(shown()).toEqual([1, 1]);
  await act(async () => {
    refuse(new Error("Offline"));
    await expect(liking).rejects.toThrow("Offline");
  });
  // Only the like is taken back. Restoring the counts from before the like would give [0, 0] and
  // lose the comment.
  expect(shown()).toEqual([0, 1]);
});

test.each([
  ["given", true],
  ["removed", false],
])("a like that was %s on another device stays so, and is counted once", async (_, stored) => {
  // Plays the server's state, which each call flips. The circle is set up with the opposite
  // belief: in the "given" case the server has the like but the app doesn't know it. The first
  // call then removes the like, and it takes a second one to end with it given and counted once.
  let isLiked = stored;
  jest.spyOn(videoCirclesService, "toggleLike").mockImplementation(async () => {
    isLiked = !isLiked;
    return { likedByUser: isLiked, likeCount: Number(isLiked), commentCount: 0, chatCount: 0 };
  });
  // Each case has its own id, so nothing kept per circle carries over.
  const id = stored ? 4 : 5;
  const circle = readCircle(record({ id, likeCount: Number(stored) }), 0, stored ? [] : [id]);
  const { result } = await renderHook(() => useLike(circle));
  await act(() => result.current.toggle());
  expect(isLiked).toBe(stored);
  expect(result.current).toMatchObject({ isLiked: stored, count: Number(stored) });
});
