import { goBack, navigationRef, startAt } from "core/navigation/open";

/** Marks a screen as opened from the assistant, so that going back returns there. */
export interface AiNavigationMeta {
  origin?: "ai_chat";
  returnTo?: "chat" | "portal";
}

export const withAiNavigationMeta = <Params extends object>(
  params?: Params,
  returnTo: AiNavigationMeta["returnTo"] = "chat",
): Params & AiNavigationMeta => ({ ...(params as Params), origin: "ai_chat", returnTo });

/** From a screen above one of these, going back leads one step back, not to the assistant. */
const librarySteps = ["LibraryHome", "BookList", "Reader"];

/** Goes back from a screen that the assistant may have opened. `portalParams` are used if the portal opens anew. */
export function handleAiBackNavigation(
  { origin, returnTo }: AiNavigationMeta = {},
  portalParams?: ReactNavigation.RootParamList["Portal"],
): void {
  const canGoBack = navigationRef.isReady() && navigationRef.canGoBack();
  const below: string | undefined = canGoBack ? navigationRef.getRootState()?.routes.at(-2)?.name : undefined;
  const isFirstStep = origin === "ai_chat" && !librarySteps.includes(below ?? "");
  const goal = isFirstStep && returnTo !== "portal" ? "Chat" : "Portal";
  if (canGoBack && (!isFirstStep || below === goal)) goBack();
  else if (goal === "Chat") startAt("Chat");
  else startAt("Portal", portalParams);
}
