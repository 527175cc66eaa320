import { getShown } from "core/settings/backgrounds";
import { chatBackground, portalBackground } from "core/settings/changes";
import { useSetting } from "core/settings/useSetting";

export type Place = "portal" | "chat";

const changes = { portal: portalBackground, chat: chatBackground };

/** Background of the portal or of the chats, with functions to change it. */
export function useBackground(place: Place) {
  const background = useSetting(place);
  // For the chats, the current slide is marked as chosen; for the portal, the background chosen last.
  const marked = place === "chat" ? getShown(background).value : background.value;
  return { ...background, ...changes[place], marked };
}
