import { useIsSeen } from "core/navigation/useIsSeen";
import { type AiNavigationMeta, handleAiBackNavigation } from "features/chat";
import { watchSystemBack } from "platform/systemBack";
import { useEffect, useEffectEvent } from "react";

export interface AiParams {
  origin?: string;
  returnTo?: string;
}

/** Returns the back action for a screen that the assistant opened. Undefined if the default applies. */
export function useAiBack({ origin, returnTo }: AiParams): (() => void) | undefined {
  const isSeen = useIsSeen();
  const isFromAi = origin === "ai_chat";
  const back = () => handleAiBackNavigation({ origin, returnTo } as AiNavigationMeta);
  const backNow = useEffectEvent(back);
  useEffect(() => (isSeen && isFromAi ? watchSystemBack(() => backNow()) : undefined), [isSeen, isFromAi]);
  return isFromAi ? back : undefined;
}
