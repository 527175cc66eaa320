/*
 * Decides what a press on a source opens. Chats and contacts lead straight to their screens; for
 * other domains, handleSourcePress loads the details, shows their text and asks before it passes a
 * link to openSourceUrl. A link is tried as a screen of the app first, then as a web address, and
 * an error appears if neither works.
 */
import { getTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { open } from "core/navigation/open";
import { openAddress } from "core/openAddress";
import { openDirectChatRoute } from "core/people/directChat";
import type { RagSource } from "core/talk/DisplayMessage";
import { dialog } from "core/ui/dialog";
import { showProblem } from "core/ui/showProblem";
import { type RagSourceDetail, ragService } from "../asking/ragService";
import { withAiNavigationMeta } from "./aiNavigation";
import { parseInternalAppRoute } from "./sourceRoute";

type Place = Partial<Pick<RagSource, "sourceUrl" | "metadata" | "title">>;

const longestText = 700;

/** Shows the text of a source and offers to open it. */
export async function handleSourcePress(source: RagSource): Promise<void> {
  const { domain, sourceId, title: name } = source;
  // Chats and contacts need no details, so they return before the service is asked.
  if (domain === "chat") return openDirectChatRoute(Number(sourceId), name);
  if (domain === "contacts") return open("ContactProfile", { userId: Number(sourceId) });
  const { t, find } = getTranslation();
  let details: RagSourceDetail;
  try {
    details = await ragService.getSourceById(source.id);
  } catch (error) {
    log.failure("Failed to load source details:", error);
    // Without details there is no text to show with a question, so the card's own link opens at
    // once.
    if (source.sourceUrl) return openSourceUrl(source);
    const message = source.snippet || t("chat.sourceDetailsUnavailable");
    return dialog.alert({ title: source.title || t("chat.sourceTitle"), message });
  }
  const title = details.title || source.title;
  const text = (details.content || source.snippet).trim();
  const message = [
    source.domain &&
      t("chat.sourceDomain", { domain: find(`chat.domains.${source.domain}`) ?? source.domain }),
    text.length > longestText ? `${text.slice(0, longestText)}...` : text,
  ];
  // Filtering drops a missing domain or text, so no blank lines remain in its place.
  const words = {
    title: title || t("chat.sourceTitle"),
    message: message.filter(Boolean).join("\n\n") || t("chat.sourceDetailsUnavailable"),
  };
  const close = t("common.close");
  // Once details are loaded, only their link counts, not the card's.
  if (!details.sourceUrl) return dialog.alert({ ...words, ok: close });
  if (await dialog.confirm({ ...words, yes: t("chat.openSource"), no: close }))
    await openSourceUrl({ ...details, title });
}

/** Opens a source in the app if there is a screen for it, else in the browser. */
async function openSourceUrl({ sourceUrl = "", metadata, title }: Place): Promise<void> {
  const route = parseInternalAppRoute(sourceUrl, metadata, title);
  // The mark makes going back from the opened screen return to the chat.
  if (route) return open(route.screen as "LibraryHome", withAiNavigationMeta(route.params));
  if (await openAddress(normalizeExternalUrl(sourceUrl))) return;
  const { t } = getTranslation();
  await showProblem(t("chat.sourceDetailsUnavailable"));
}

/** Adds the missing scheme to addresses such as "selvara.example/page". Returns "" if it isn't a web address. */
function normalizeExternalUrl(url: string): string {
  const address = url.trim();
  if (/^[a-z][a-z\d+.-]*:\/\//i.test(address)) return address;
  return /^[\w.-]+\.[a-z]{2,}/i.test(address) ? `https://${address}` : "";
}
