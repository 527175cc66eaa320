export interface AiModelEntry {
  id: string;
  object: "model";
  created: number;
  owned_by: string;
  provider: string;
  category: "text";
}

/** The assistant's server chooses the model itself, so there is only one entry. */
export const models: AiModelEntry[] = [
  { id: "auto", object: "model", created: 0, owned_by: "polza", provider: "PolzaAI", category: "text" },
];

/** Default models for each kind of request. */
export const modelsConfig = {
  text: { model: "auto", provider: "PolzaAI" },
  audio: { model: "alloy", provider: "OpenAIFM" },
  image: { model: "flux", provider: "PollinationsAI" },
};

export const getModelConfig = (kind: keyof typeof modelsConfig) => modelsConfig[kind];
