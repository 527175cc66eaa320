/*
 * Maps a notification's type to an icon and a colour for the light or dark theme. The table is
 * searched from the top and the first matching pattern wins; a type that matches none gets a grey
 * bell.
 */
import type { LucideIcon } from "lucide-react-native";
import Bell from "lucide-react-native/icons/bell";
import CalendarCheck from "lucide-react-native/icons/calendar-check";
import Hand from "lucide-react-native/icons/hand";
import MapPin from "lucide-react-native/icons/map-pin";
import MessageCircle from "lucide-react-native/icons/message-circle";
import Newspaper from "lucide-react-native/icons/newspaper";
import Rss from "lucide-react-native/icons/rss";
import ShoppingBag from "lucide-react-native/icons/shopping-bag";
import Users from "lucide-react-native/icons/users";
import Utensils from "lucide-react-native/icons/utensils";
import Video from "lucide-react-native/icons/video";
import Wallet from "lucide-react-native/icons/wallet";

/**
 * Patterns ending in an underscore cover a family, so "wallet_bonus" matches; those closed with $
 * need the exact type, so "news" doesn't catch "channel_news_personal". Colours need six hex
 * digits, as the row appends an alpha value to them.
 */
const looks: [types: RegExp, icon: LucideIcon, light: string, dark: string][] = [
  [/^(new|room)_message$/, MessageCircle, "#007AFF", "#5B9BD5"],
  [/^wallet_/, Wallet, "#34C759", "#48BB78"],
  [/^referral_/, Users, "#FF9500", "#ED8936"],
  [/^channel_news_personal$/, Rss, "#30B0C7", "#4FD1C5"],
  [/^yatra_/, MapPin, "#AF52DE", "#9F7AEA"],
  [/^video_circle_/, Video, "#FF3B30", "#FC8181"],
  [/^waiter_call$/, Hand, "#C2410C", "#FB923C"],
  [/^cafe_order$/, Utensils, "#C2410C", "#FB923C"],
  [/^booking$/, CalendarCheck, "#5856D6", "#A5A3F7"],
  [/^market_order$/, ShoppingBag, "#34C759", "#48BB78"],
  [/^news$/, Newspaper, "#30B0C7", "#4FD1C5"],
];

/** Returns the icon and colour for a type of notification. */
export function getTypeLook(type: string, isDark: boolean): { icon: LucideIcon; color: string } {
  const look = looks.find(([types]) => types.test(type));
  // "general", the type given to pushes without one, ends up here.
  const [, icon, light, dark] = look ?? [/./, Bell, "#8E8E93", "#A0AEC0"];
  return { icon, color: isDark ? dark : light };
}
