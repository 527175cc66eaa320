import { getShown } from "core/settings/backgrounds";
import { chatBackground, portalBackground } from "core/settings/changes";
import { useSetting } from "core/settings/useSetting";

export type Place = "portal" | "chat";

const changes = { portal: portalBackground, chat: chatBackground };

/** What lies behind the portal or behind the chats, and every way to change it. */
export function useBackground(place: Place) {
  const background = useSetting(place);
  // Behind the chats the slide on show counts as chosen, behind the portal the one that the person chose last.
  const marked = place === "chat" ? getShown(background).value : background.value;
  return { ...background, ...changes[place], marked };
}
