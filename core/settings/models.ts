export interface AiModelEntry {
  id: string;
  object: "model";
  created: number;
  owned_by: string;
  provider: string;
  category: "text";
}

/** The assistant's server picks the model itself, so there is one entry to choose from. */
export const models: AiModelEntry[] = [
  { id: "auto", object: "model", created: 0, owned_by: "polza", provider: "PolzaAI", category: "text" },
];

/** What a request asks for when it names a kind but no model. */
export const modelsConfig = {
  text: { model: "auto", provider: "PolzaAI" },
  audio: { model: "alloy", provider: "OpenAIFM" },
  image: { model: "flux", provider: "PollinationsAI" },
};

export const getModelConfig = (kind: keyof typeof modelsConfig) => modelsConfig[kind];
