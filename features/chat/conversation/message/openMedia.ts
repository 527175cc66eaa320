import { getMediaUrl } from "core/api/media";
import { getTranslation, type TextKey } from "core/language/useTranslation";
import { openAddress } from "core/openAddress";
import { showProblem } from "core/ui/showProblem";

type Reason = Extract<TextKey, `chat.${string}Failed`>;

async function openOrTell(address: string, reason: Reason): Promise<void> {
  if (await openAddress(address)) return;
  const { t } = getTranslation();
  await showProblem(t(reason));
}

export const openWebLink = (address: string) => openOrTell(address, "chat.openLinkFailed");

/** Opens a file of a message. `content` may be a path on the server. */
export const openMedia = (content = "", reason: Reason = "chat.openFileFailed") =>
  openOrTell(getMediaUrl(content) ?? "", reason);
