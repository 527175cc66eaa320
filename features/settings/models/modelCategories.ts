import type { AiModelEntry } from "core/settings/models";

export const MODEL_CATEGORIES = ["text", "image", "audio", "video"] as const;
export type ModelCategory = (typeof MODEL_CATEGORIES)[number];

export interface AIModel extends Pick<AiModelEntry, "id" | "provider"> {
  /** Default: "text". */
  category?: string;
  capabilities?: Partial<Record<ModelCategory, boolean>>;
}

/** Recognises models by name if they don't list all their capabilities. */
const knownNames: Record<ModelCategory, RegExp | undefined> = {
  text: /gpt|llama|claude/i,
  image: /dall|midjourney|stable/i,
  audio: /whisper|tts/i,
  video: undefined,
};

/** A model can belong to several categories. */
export function isModelInCategory(model: AIModel, category: ModelCategory): boolean {
  return (
    !!model.capabilities?.[category] ||
    (model.category || "text") === category ||
    !!knownNames[category]?.test(model.id)
  );
}
