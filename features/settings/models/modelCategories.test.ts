/*
 * Checks which categories a model gets from its own category, its capabilities and its name.
 */
import { type AIModel, isModelInCategory, MODEL_CATEGORIES } from "./modelCategories";

test.each<[Partial<AIModel>, string[]]>([
  [{}, ["text"]],
  [{ category: "" }, ["text"]],
  [{ category: "image", id: "GPT-image" }, ["text", "image"]],
  [{ category: "audio", capabilities: { audio: false, video: true } }, ["audio", "video"]],
  [{ category: "other", id: "stable-tts" }, ["image", "audio"]],
  [{ category: "other" }, []],
])("%j belongs to the categories %j", (model, categories) => {
  // The id "auto" matches no known name, so rows without an id test the other two rules alone. In
  // contrast, "stable-tts" gets "image" from "stable" and "audio" from "tts".
  const full = { id: "auto", provider: "PolzaAI", ...model };
  expect(MODEL_CATEGORIES.filter((category) => isModelInCategory(full, category))).toEqual(categories);
});
