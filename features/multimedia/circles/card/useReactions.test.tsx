import { act, renderHook } from "@testing-library/react-native";
import { record } from "core/api/records";
import { readCircle } from "../circleRecords";
import { videoCirclesService } from "../videoCirclesService";
import { useComments, useLike } from "./useReactions";

jest.mock("core/session/UserProvider", () => ({ useUserId: () => 7 }));

test("a failed like doesn't revert a comment that was sent meanwhile", async () => {
  let refuse = (_: Error) => {};
  jest.spyOn(videoCirclesService, "comment").mockResolvedValue();
  jest
    .spyOn(videoCirclesService, "toggleLike")
    .mockReturnValue(new Promise((_, reject) => (refuse = reject)));
  const circle = readCircle(record({ id: 3 }));
  const { result } = await renderHook(() => ({ likes: useLike(circle), comments: useComments(circle) }));
  const shown = () => [result.current.likes.count, result.current.comments.count];
  let liking: Promise<void> | undefined;
  await act(async () => {
    liking = result.current.likes.toggle();
  });
  expect(shown()).toEqual([1, 0]);
  await act(() => result.current.comments.comment("Good"));
  expect(shown()).toEqual([1, 1]);
  await act(async () => {
    refuse(new Error("Offline"));
    await expect(liking).rejects.toThrow("Offline");
  });
  expect(shown()).toEqual([0, 1]);
});

test("liking a circle doesn't remove a like that was given on another device", async () => {
  let isLiked = true;
  jest.spyOn(videoCirclesService, "toggleLike").mockImplementation(async () => {
    isLiked = !isLiked;
    return { likedByUser: isLiked, likeCount: 1, commentCount: 0, chatCount: 0 };
  });
  const circle = readCircle(record({ id: 4 })); // read before that like
  const { result } = await renderHook(() => useLike(circle));
  await act(() => result.current.toggle());
  expect([isLiked, result.current.isLiked]).toEqual([true, true]);
});
