/*
 * Maps the options of a conversation's menu to what they do for the other person. Some open
 * another screen, some set which sheet is shown, and the rest call the server through actions. The
 * caller passes the chosen option to "choose" and must render "sheet", or the media, search and
 * share options would have no visible effect. At most one sheet is open at a time, because a
 * single state value names it. Muting, pinning and blocking live in a hook of their own, which
 * reports their outcome in alerts.
 */
import { useQueryClient } from "@tanstack/react-query";
import { invalidateContactsCaches } from "core/directory/contactCaches";
import { contactService } from "core/directory/contactService";
import { type TextKey, useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { useClose } from "core/navigation/useClose";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import { type ReactNode, useState } from "react";
import { messageService } from "../../messages/messageService";
import type { MenuOption } from "../composer/menuIcons";
import { MediaSheet } from "./MediaSheet";
import { SearchSheet } from "./SearchSheet";
import { ShareContactSheet } from "./ShareContactSheet";

type Preference = "muted" | "pinned";
/**
 * Limits alerts to existing translation keys, so a mistyped key fails to compile.
 */
type News = Extract<TextKey, `chat.preferences.${string}`> | "chat.blockFailed";

/** Handles the menu options that concern the other person, and renders the sheets that some of them open. */
export function usePersonMenu(
  peerId: number,
  name: string,
): { choose: (option: MenuOption) => void; sheet: ReactNode } {
  const [opened, setOpened] = useState<"media" | "search" | "share">();
  // Kept here and not in the sheet, which unmounts on closing and would lose the query.
  const [search, setSearch] = useState({ text: "", wanted: "" });
  const { mute, pin, block } = usePersonActions(peerId);
  const close = () => setOpened(undefined);

  // Partial, because the menu also has options that are handled elsewhere; choosing one of those
  // does nothing here.
  const actions: Partial<Record<MenuOption, () => void>> = {
    "contacts.viewProfile": () => open("ContactProfile", { userId: peerId }),
    "contacts.media": () => setOpened("media"),
    "contacts.search": () => setOpened("search"),
    "contacts.share": () => setOpened("share"),
    "contacts.mute": mute,
    "contacts.pin": pin,
    "contacts.block": block,
    "contacts.report": () =>
      open("SupportTicketForm", {
        entryPoint: "abuse_report",
        reportType: "user",
        reportedUserId: peerId,
        reportedUserName: name,
      }),
  };
  // These are only element descriptions. A sheet mounts, and starts its reads, once it is the one
  // returned below.
  const sheets = {
    media: <MediaSheet peerId={peerId} onClose={close} />,
    search: <SearchSheet peerId={peerId} search={search} onChange={setSearch} onClose={close} />,
    share: <ShareContactSheet peerId={peerId} onClose={close} />,
  };
  return { choose: (option) => actions[option]?.(), sheet: opened && sheets[opened] };
}

function usePersonActions(peerId: number) {
  const { t } = useTranslation();
  const userId = useUserId();
  const cache = useQueryClient();
  const close = useClose();
  /** As last returned by the server on this screen. */
  const [preference, setPreference] = useState({ muted: false, pinned: false });
  const showMessage = (title: "common.success" | "common.error", message: News) =>
    void dialog.alert({ title: t(title), message: t(message) });

  // Sends the opposite of the known value, then stores what the server answered. If the request
  // fails, the error skips both later steps, so the known value stays and onFailure shows the
  // alert.
  const toggle = async (name: Preference) => {
    // A computed key of a union type is widened to any string, hence the cast. For "pinned" the
    // object is really { pinned: true } or { pinned: false }.
    const change = { [name]: !preference[name] } as { muted: boolean };
    const answer = await messageService.updateChatPreference(peerId, change);
    setPreference((known) => ({ ...known, ...answer }));
    // The wording follows the answer and not the wish: an answer of muted: true picks entry 0, the
    // "on" text.
    showMessage("common.success", news[name][answer[name] ? 0 : 1]);
  };
  const onFailure = () => showMessage("common.error", "chat.preferences.failed");
  const mute = useAction(() => toggle("muted"), { onFailure });
  const pin = useAction(() => toggle("pinned"), { onFailure });
  const block = useAction(() => contactService.blockUser(userId ?? 0, peerId), {
    confirm: () =>
      dialog.confirm({
        title: t("contacts.blockConfirmTitle"),
        message: t("contacts.blockConfirmMsg"),
        yes: t("contacts.block"),
        danger: true,
      }),
    invalidates: [[userId]], // a block hides everything that the two offer from each other
    // The refresh of the contacts isn't awaited, so the screen closes without waiting for it.
    onSuccess: () => {
      void invalidateContactsCaches(cache);
      close();
    },
    onFailure: () => showMessage("common.error", "chat.blockFailed"),
  });
  return { mute: mute.run, pin: pin.run, block: block.run };
}

/**
 * The order within a pair matters, as toggle picks by position: 0 for on, 1 for off.
 */
const news: Record<Preference, [on: News, off: News]> = {
  muted: ["chat.preferences.muted", "chat.preferences.unmuted"],
  pinned: ["chat.preferences.pinned", "chat.preferences.unpinned"],
};
