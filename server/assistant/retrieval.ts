/*
 * Registers the search routes and returns the function with which the assistant finds its sources.
 * Both sides share a map of each user's last search, so that an answer rests on the passages the
 * app lists. The map lives in memory and is empty after a restart, when the returned function
 * simply searches again.
 */
import type { User } from "core/session/user";
import type { FastifyInstance } from "fastify";
import type { Core } from "../core/core";
import { type Domain, defaultDomains, domains, inLanguage, type Passage } from "../core/knowledge";
import { Refusal } from "../core/refusal";
import type { Language } from "../core/texts";
import { type Found, search } from "./search";

export type Source = Passage & { domain: Domain };
export type Find = (reader: User, question: string) => Found<Source>[];

/** Searches the community's texts for a question. */
export function retrieval(api: FastifyInstance, { knowledge }: Core): Find {
  /** The results of each user's last question. */
  const latest = new Map<number, { question: string; found: Found<Source>[] }>();

  api.get("/rag/domains", async () => ({ domains: domains.map((name) => ({ name, enabled: true })) }));

  api.post("/rag/query-hybrid", async ({ user, input, language }) => {
    const question = input.requiredText("query");
    const named = input.texts("domains");
    // Unknown names drop out here, and the order of `domains` is kept. If none is left, the
    // defaults are searched.
    const wanted = domains.filter((name) => named.includes(name));
    const searched = wanted.length > 0 ? wanted : defaultDomains;
    const found = search(question, knowledge.list(user, searched), input.optionalId("topK") ?? 5);
    // Replaces the user's previous entry, so the map grows with the users and not with their
    // questions.
    latest.set(user.ID, { question, found });
    const sources = found.map(({ passage, score }) => ({ ...describeSource(passage, language), score }));
    return {
      assistant_context: {
        sources,
        domains: searched,
        confidence: found[0]?.score ?? 0,
        language,
        visibility_scope: "members",
      },
      results: sources,
      retriever_path: "words",
    };
  });

  api.get("/rag/sources/:id", async ({ user, input, language }) => {
    const id = input.word("id");
    // Searches every domain, as the id may come from one outside the defaults.
    const source = knowledge.list(user, domains).find((passage) => idOf(passage) === id);
    if (!source) throw new Refusal(404, "This source is no longer available");
    return { ...describeSource(source, language), content: inLanguage(source.text, language) };
  });

  // The answer must use the same sources that the app shows below it, even if only one domain was searched.
  return (reader, question) => {
    // The text must be identical: one more space already leads to a new search, without the chosen
    // domains.
    const last = latest.get(reader.ID);
    return last?.question === question ? last.found : search(question, knowledge.list(reader), 5);
  };
}

/**
 * The domain is a part of the id, because two domains may use the same passage id.
 */
const idOf = ({ domain, id }: Source): string => `${domain}-${id}`;

/** A source in the format that the app shows below an answer. */
export function describeSource(source: Source, language: Language) {
  const { domain, id, kind, url, metadata, title, text } = source;
  return {
    id: idOf(source),
    domain,
    sourceType: kind,
    sourceId: id,
    title: inLanguage(title, language),
    snippet: shorten(inLanguage(text, language)),
    sourceUrl: url,
    metadata,
  };
}

/** Truncates at the end of a word. */
function shorten(words: string, longest = 180): string {
  // Line breaks become spaces first, so that the cut below finds every gap between words.
  const text = words.replace(/\s+/g, " ");
  if (text.length <= longest) return text;
  return `${text.slice(0, text.lastIndexOf(" ", longest)).replace(/[\s,.;:–—]+$/, "")}…`;
}
