/*
 * Queries the server's index of texts and converts its loosely typed responses into the app's
 * types. The sources of a search can arrive in two places of the response, and gaps in them are
 * filled with substitutes, so that each one has an id, a domain and a title. Errors are passed on
 * to the caller: `ask.ts` catches those of a search and goes on without passages.
 */
import { getJson } from "core/api/getJson";
import { flag, type Json, list, number, shape, text, whole } from "core/api/records";
import { getTranslation } from "core/language/useTranslation";
import { submit } from "core/submit/submit";
import type { AssistantContext, RagSource } from "core/talk/DisplayMessage";

export interface HybridRagQuery {
  query: string;
  /** Number of passages to return. */
  topK: number;
  includePrivate: boolean;
  /** Domains to search. Without them the server chooses. */
  domains?: string[];
}

export interface RagSourceDetail {
  title: string;
  /** Full text of the passage. */
  content: string;
  sourceUrl: string;
  metadata?: Record<string, unknown>;
}

export type RagDomain = ReturnType<typeof readDomain>;
const readDomain = shape({ name: text, enabled: flag });

/**
 * `position` counts from 0: a first source without id and title becomes "source_0", but its title
 * gets the number 1. Such an id is unique only within its response. A missing score stays
 * undefined, to differ from a score of 0.
 */
const readSource = (source: Json, position: number): RagSource => ({
  id: text(source.id) || `source_${position}`,
  domain: text(source.domain) || "unknown",
  sourceType: text(source.sourceType) || undefined,
  sourceId: text(source.sourceId) || undefined,
  title: text(source.title) || getTranslation().t("chat.sourceNumber", { number: position + 1 }),
  snippet: text(source.snippet),
  sourceUrl: text(source.sourceUrl) || undefined,
  score: source.score === undefined ? undefined : number(source.score),
  metadata: source.metadata && whole<Record<string, unknown>>(source.metadata),
});

/** Searches the community's own texts. */
export const ragService = {
  // Includes disabled domains, so callers have to look at `enabled`.
  async getDomains(): Promise<RagDomain[]> {
    return list((await getJson("/rag/domains")).domains, readDomain);
  },

  async queryHybrid(query: HybridRagQuery): Promise<AssistantContext> {
    const data = await submit("/rag/query-hybrid", query, "no retry");
    const context = data.assistant_context;
    // Kept raw here, because `readSource` needs the position that `map` passes along. The
    // top-level `results` are used only if the context has no sources.
    const sources = list(context?.sources, whole<Json>);
    return {
      domains: list(context?.domains, text),
      sources: (sources.length > 0 ? sources : list(data.results, whole<Json>)).map(readSource),
      confidence: number(context?.confidence),
      language: text(context?.language) || undefined,
      visibilityScope: text(context?.visibility_scope) || undefined,
      retrieverPath: text(data.retriever_path) || undefined,
    };
  },

  async getSourceById(id: string, includePrivate = false): Promise<RagSourceDetail> {
    // The id is encoded so that it stays a single path segment: "a/b" becomes "a%2Fb".
    const data = await getJson(`/rag/sources/${encodeURIComponent(id)}`, {
      includePrivate: includePrivate || undefined,
    });
    return {
      title: text(data.title),
      content: text(data.content),
      sourceUrl: text(data.sourceUrl),
      metadata: data.metadata && whole<Record<string, unknown>>(data.metadata),
    };
  },
};
