import ludovan from "assets/smiley.png";
import peacock from "assets/suvrin.png";
import suvrin from "assets/suvrin2.png";
import { getTranslation } from "core/language/useTranslation";
import { settings } from "core/settings/settings";
import type { Choices } from "core/settings/storedSettings";
import type { DisplayMessage } from "core/talk/DisplayMessage";
import { useSyncExternalStore } from "react";

type AssistantType = Choices["assistantType"];

/** The faces that a person can give to the assistant. */
export const personaPictures: Record<AssistantType, number> = {
  suvrin2: suvrin,
  suvrin: peacock,
  smiley: ludovan,
};

const getAssistantType = (): AssistantType => settings.get().assistantType;

/** Without the other settings, which change with each slide of the background. */
export const useAssistantType = (): AssistantType =>
  useSyncExternalStore(settings.subscribe, getAssistantType, getAssistantType);

/** With what every conversation begins. */
export function createWelcome(
  chatId: string,
  type = getAssistantType(),
  { t } = getTranslation(),
): DisplayMessage {
  const name = t(type === "smiley" ? "chat.persona.ludovan" : "chat.persona.suvrin");
  return { id: `welcome_${chatId}`, text: `${name}. ${t("chat.welcome")}`, sender: "bot" };
}
