/*
 * Gives the options of the composer's menu their icons and tells which ones are destructive. Both
 * lookups go by the option's text key, so renaming a key in the option lists affects them as well.
 */
import type { LucideIcon } from "lucide-react-native";
import Ban from "lucide-react-native/icons/ban";
import BellOff from "lucide-react-native/icons/bell-off";
import Camera from "lucide-react-native/icons/camera";
import Flag from "lucide-react-native/icons/flag";
import Images from "lucide-react-native/icons/images";
import Paperclip from "lucide-react-native/icons/paperclip";
import Pin from "lucide-react-native/icons/pin";
import Search from "lucide-react-native/icons/search";
import Share from "lucide-react-native/icons/share-2";
import Trash from "lucide-react-native/icons/trash-2";
import UserRound from "lucide-react-native/icons/user-round";
import type { FRIEND_MENU_OPTIONS, MENU_OPTIONS } from "./menuOptions";

/**
 * Union of the literal keys in both lists. A key added to either list becomes part of it by
 * itself.
 */
export type MenuOption = (typeof MENU_OPTIONS | typeof FRIEND_MENU_OPTIONS)[number];

/**
 * Partial, because the assistant's options have no icons here. The compiler therefore doesn't
 * report a new option without an icon; `getMenuIcon` returns undefined for it.
 */
const icons: Partial<Record<MenuOption, LucideIcon>> = {
  "contacts.viewProfile": UserRound,
  "contacts.takePhoto": Camera,
  "contacts.attachFile": Paperclip,
  "contacts.media": Images,
  "contacts.search": Search,
  "contacts.mute": BellOff,
  "contacts.pin": Pin,
  "contacts.share": Share,
  "contacts.clearHistory": Trash,
  "contacts.block": Ban,
  "contacts.report": Flag,
};

export const getMenuIcon = (option: MenuOption): LucideIcon | undefined => icons[option];

/** Whether the option is destructive, and shown in red. */
export const isDestructive = (option: MenuOption): boolean => /block|report|clearHistory/.test(option);
