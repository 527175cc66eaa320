/*
 * Checks which requests the education service sends and how it reads the answers, with the API
 * client's methods replaced by spies.
 */
import { apiClient } from "core/api/apiClient";
import { educationService } from "./educationService";

/**
 * The cast lets a partial response pass for the client's own type.
 */
const answer = (data: object) => ({ data, status: 200, headers: {} }) as never;
const get = jest.spyOn(apiClient, "get").mockResolvedValue(answer([]));

test.each([
  ["", { math: "7" }],
  ["ISKCON", { math: "7", organization: "ISKCON" }],
])("requests courses of the organisation %j", async (organization, query) => {
  // Jest's matcher ignores undefined properties, so an `organization` that is undefined equals one
  // that is absent.
  await educationService.getCourses({ math: "7", organization });
  expect(get).toHaveBeenLastCalledWith("/education/courses", { query });
});

test("submits an exam with the ids of its questions", async () => {
  const post = jest.spyOn(apiClient, "post").mockResolvedValueOnce(answer({ passed: true, score: 1 }));
  // The answer has no `total_points`; the reader fills in 0.
  expect(await educationService.submitExam(7, { 12: 45 })).toEqual({
    passed: true,
    score: 1,
    total_points: 0,
  });
  expect(post).toHaveBeenCalledWith(
    "/education/modules/7/submit",
    { answers: { 12: 45 } },
    expect.anything(),
  );
});
