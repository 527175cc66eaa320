import { useIsSeen } from "core/navigation/useIsSeen";
import { type AiNavigationMeta, handleAiBackNavigation } from "features/chat";
import { watchSystemBack } from "platform/systemBack";
import { useEffect, useEffectEvent } from "react";

export interface AiParams {
  origin?: string;
  returnTo?: string;
}

/** The way back of a screen that the assistant may have opened; none where the usual one will do. */
export function useAiBack({ origin, returnTo }: AiParams): (() => void) | undefined {
  const isSeen = useIsSeen();
  const isFromAi = origin === "ai_chat";
  const back = () => handleAiBackNavigation({ origin, returnTo } as AiNavigationMeta);
  const backNow = useEffectEvent(back);
  useEffect(() => (isSeen && isFromAi ? watchSystemBack(() => backNow()) : undefined), [isSeen, isFromAi]);
  return isFromAi ? back : undefined;
}
