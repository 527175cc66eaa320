/*
 * Checks the pure helpers of the tutor chat at their limits: history length, topic count and text
 * length.
 */
import { buildHistory, listTopics, shortText, type TutorMessage } from "./TutorMessage";

test("sends the last twelve messages to the tutor, without their sources", () => {
  // Messages 0 and 1 fall out of the twelve, so the history starts with "2", which is even and
  // thus from the user.
  const messages = Array.from({ length: 14 }, (_, index): TutorMessage => {
    const role = index % 2 ? "assistant" : "user";
    return { id: `${role}-${index}`, role, content: String(index), sources: [] };
  });
  const history = buildHistory(messages);
  expect(history).toHaveLength(12);
  expect(history[0]).toEqual({ role: "user", content: "2" });
});

test("lists the five weakest topics with rounded percentages", () => {
  // 0.125 becomes 12.5 and rounds up to 13; the sixth topic, 0.9, is dropped.
  const topics = [0.125, 0.5, 0.6, 0.7, 0.8, 0.9].map((mastery) => ({ topicLabel: "Japa", mastery }));
  expect(listTopics(topics)).toBe(
    "1. Japa (13%)\n2. Japa (50%)\n3. Japa (60%)\n4. Japa (70%)\n5. Japa (80%)",
  );
});

// Spaces are trimmed before measuring: 263 characters shrink to exactly 260 and get no dots.
test.each([
  [undefined, ""],
  [`  ${"a".repeat(260)} `, "a".repeat(260)],
  ["a".repeat(300), `${"a".repeat(260)}...`],
])("truncates a long source", (text, shown) => {
  expect(shortText(text)).toBe(shown);
});
