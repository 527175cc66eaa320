import { goBack, navigationRef, startAt } from "core/navigation/open";

/** Marks a screen as opened from the assistant, whose way back leads there again. */
export interface AiNavigationMeta {
  origin?: "ai_chat";
  returnTo?: "chat" | "portal";
}

export const withAiNavigationMeta = <Params extends object>(
  params?: Params,
  returnTo: AiNavigationMeta["returnTo"] = "chat",
): Params & AiNavigationMeta => ({ ...(params as Params), origin: "ai_chat", returnTo });

/** What a book list or a reader covers is a step of its own on the way back. */
const librarySteps = ["LibraryHome", "BookList", "Reader"];

/** The way back of a screen that the assistant may have opened. `portalParams` are for a portal that opens anew. */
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
