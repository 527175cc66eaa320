import ludovan from "assets/smiley.png";
import peacock from "assets/suvrin.png";
import suvrin from "assets/suvrin2.png";
import { getTranslation } from "core/language/useTranslation";
import { settings } from "core/settings/settings";
import type { Choices } from "core/settings/storedSettings";
import type { DisplayMessage } from "core/talk/DisplayMessage";
import { useSyncExternalStore } from "react";

type AssistantType = Choices["assistantType"];

/** Pictures of the personas that the user can choose for the assistant. */
export const personaPictures: Record<AssistantType, number> = {
  suvrin2: suvrin,
  suvrin: peacock,
  smiley: ludovan,
};

const getAssistantType = (): AssistantType => settings.get().assistantType;

/** Subscribes to this setting only: others change with every slide of a slideshow. */
export const useAssistantType = (): AssistantType =>
  useSyncExternalStore(settings.subscribe, getAssistantType, getAssistantType);

/** Creates the first message of a conversation. */
export function createWelcome(
  chatId: string,
  type = getAssistantType(),
  { t } = getTranslation(),
): DisplayMessage {
  const name = t(type === "smiley" ? "chat.persona.ludovan" : "chat.persona.suvrin");
  return { id: `welcome_${chatId}`, text: `${name}. ${t("chat.welcome")}`, sender: "bot" };
}
