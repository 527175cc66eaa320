/*
 * Sends conversations to the chat endpoint and turns the different shapes of its response into one
 * result with Markdown content. `sendMessage` settles the model and builds the body once, then
 * lets `repeat` run the request until it succeeds or the error is final. A response without usable
 * content counts as an error too, so it goes through the same retry rules.
 */
import { apiClient } from "core/api/apiClient";
import { ApiFailure } from "core/api/failure";
import { type Json, text, whole } from "core/api/records";
import { log } from "core/log";
import { inSession } from "core/session/tokens";
import { getModelConfig } from "core/settings/models";
import { submit } from "core/submit/submit";

export interface CompletionMessage {
  role: "system" | "user" | "assistant";
  content: string;
}

export interface CompletionOptions {
  /** Without it, the default model of `modelType` is used. */
  model?: string;
  /**
   * Takes effect only together with `model`. Otherwise the provider comes from the default model's
   * settings.
   */
  provider?: string;
  modelType?: "text" | "audio" | "image";
  temperature?: number;
  maxTokens?: number;
  signal?: AbortSignal;
}

export interface CompletionResult {
  /** In Markdown. */
  content: string;
  model: string;
  provider?: string;
  usage?: { prompt_tokens: number; completion_tokens: number; total_tokens: number };
}

/**
 * Applies to each attempt, not to all of them together. A caller that wants a limit for the whole
 * uses `signal`.
 */
const timeout = 180_000;

/** Sends a conversation to a language model and returns its reply. */
export async function sendMessage(
  messages: CompletionMessage[],
  options: CompletionOptions = {},
): Promise<CompletionResult> {
  const { temperature = 0.7, maxTokens, signal } = options;
  const { model, provider } = options.model ? options : getModelConfig(options.modelType ?? "text");
  const body = {
    model,
    messages: messages.map(({ role, content }) => ({ role, content })),
    temperature,
    content_type: "text",
    max_tokens: maxTokens,
    provider,
  };
  const complete = async () => {
    const data = await submit("/v1/chat/completions", body, "no retry", { timeout, signal });
    const result = readCompletion(data);
    log.info(`The assistant's answer has ${result.content.length} characters`);
    // What the server reports wins over what was requested, since a request for "auto" doesn't
    // tell which model answered.
    return { ...result, model: result.model || model || "", provider: result.provider ?? provider };
  };
  return repeat(complete);
}

/** Returns the server's list of models unchanged. */
export async function getAvailableModels(provider?: string): Promise<Json> {
  const { data } = await apiClient.get("/v1/models", { query: { provider }, timeout: 10_000 });
  return data;
}

function readCompletion(answer: Json): CompletionResult {
  const model = text(answer._metadata?.original_model) || text(answer.model);
  const provider = text(answer._metadata?.provider) || text(answer.provider) || undefined;
  // A generated picture is looked for first and becomes a Markdown image, so callers can treat it
  // like text.
  const picture = text(answer.data?.[0]?.url);
  if (picture) return { content: `![Image](${picture})`, model, provider };
  const content = text(answer.choices?.[0]?.message?.content);
  // Blank text counts as a failure. Not being an `ApiFailure`, it is retried once and then thrown.
  if (!content.trim())
    throw new Error(text(answer.error?.message) || "API returned empty choices or invalid format");
  const usage = answer.usage && whole<NonNullable<CompletionResult["usage"]>>(answer.usage);
  return { content, model, provider, usage };
}

/** Milliseconds before each retry. */
const pauses = [0, 500, 1000];

/** Retries once after any error, then only while the error is transient: the server is unreachable or overloaded. */
async function repeat<Result>(work: () => Promise<Result>): Promise<Result> {
  // With a server that stays overloaded, requests follow after 0, 500 and 1000 ms: four in all,
  // the last one below the loop, where its error reaches the caller.
  for (const pause of pauses) {
    try {
      return await work();
    } catch (error) {
      // The first pause is 0, so the first failure passes this test whatever its kind, unless the
      // request was canceled.
      if (isCanceled(error) || (pause > 0 && !isPassing(error))) throw error;
      await inSession(new Promise((resolve) => setTimeout(resolve, pause)));
    }
  }
  return work();
}

const isCanceled = (error: unknown): boolean => error instanceof ApiFailure && error.code === "ERR_CANCELED";

function isPassing(error: unknown): boolean {
  if (!(error instanceof ApiFailure)) return false;
  // A failure without a status counts as 503, so it is retried. A 429 is transient too, but a 404
  // is not.
  const { status = 503 } = error;
  return status >= 500 || [408, 409, 429].includes(status);
}
