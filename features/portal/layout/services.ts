/*
 * Holds the catalogue of portal services and looks them up by id. The array is the single source:
 * the types of a service and of its id are derived from it, and so is the map behind the lookup,
 * so a new entry reaches all of them without further changes. Layouts store only a service's id,
 * while its icon, emoji, colour and screen come from here, so changing those needs no migration of
 * stored layouts. Each icon is imported from its own module, so a new service usually needs an
 * import as well as an entry.
 */
import type { RouteName } from "core/navigation/open";
import type { LucideIcon } from "lucide-react-native";
import Book from "lucide-react-native/icons/book";
import Bot from "lucide-react-native/icons/bot";
import Briefcase from "lucide-react-native/icons/briefcase";
import CalendarDays from "lucide-react-native/icons/calendar-days";
import PlayCircle from "lucide-react-native/icons/circle-play";
import Clapperboard from "lucide-react-native/icons/clapperboard";
import Coffee from "lucide-react-native/icons/coffee";
import Compass from "lucide-react-native/icons/compass";
import Flame from "lucide-react-native/icons/flame";
import GraduationCap from "lucide-react-native/icons/graduation-cap";
import Heart from "lucide-react-native/icons/heart";
import HeartHandshake from "lucide-react-native/icons/heart-handshake";
import Landmark from "lucide-react-native/icons/landmark";
import LifeBuoy from "lucide-react-native/icons/life-buoy";
import MapIcon from "lucide-react-native/icons/map";
import Megaphone from "lucide-react-native/icons/megaphone";
import MessageCircle from "lucide-react-native/icons/message-circle";
import MessageSquare from "lucide-react-native/icons/message-square";
import Music from "lucide-react-native/icons/music";
import Newspaper from "lucide-react-native/icons/newspaper";
import Phone from "lucide-react-native/icons/phone";
import Radio from "lucide-react-native/icons/radio";
import Settings from "lucide-react-native/icons/settings";
import ShoppingBag from "lucide-react-native/icons/shopping-bag";
import Sparkles from "lucide-react-native/icons/sparkles";
import Sun from "lucide-react-native/icons/sun";
import Swords from "lucide-react-native/icons/swords";
import Users from "lucide-react-native/icons/users";

/** A service in the portal. Its name is in "portal.serviceLabels.". */
export interface PortalServiceDefinition {
  /**
   * Must be unique, and must stay the same once layouts have been saved: tiles refer to it as
   * `serviceId`, and the server's visibility entries are matched by it. After a rename, stored
   * tiles would still carry the old id, for which the lookup finds nothing.
   */
  id: string;
  /**
   * The component itself rather than its name, so a definition can't be stored or sent as JSON;
   * pass the id instead. Icons may repeat: `contacts` and `history` share one.
   */
  icon: LucideIcon;
  /** Shown instead of the icon in the style "premium3d". */
  emoji: string;
  /**
   * A hex string with six digits in the entries below. It doesn't identify a service: `rooms`,
   * `multimedia` and `services` have the same one.
   */
  color: string;
  /** Opened by the tile. The assistant has none: its tile starts a new conversation. */
  screen?: RouteName;
}

/** All services of the portal. */
export const DEFAULT_SERVICES = [
  { id: "path_tracker", icon: Sun, emoji: "🧭", color: "#0F766E", screen: "PathTrackerHome" },
  { id: "contacts", icon: MessageSquare, emoji: "📇", color: "#3B82F6", screen: "ContactsHome" },
  { id: "chat", icon: MessageCircle, emoji: "💬", color: "#6B5B53", screen: "ChatInbox" },
  { id: "rooms", icon: Users, emoji: "👥", color: "#6366F1", screen: "RoomsHome" },
  { id: "calls", icon: Phone, emoji: "📞", color: "#10B981", screen: "CallsHome" },
  { id: "dating", icon: Sparkles, emoji: "💍", color: "#EC4899", screen: "DatingHome" },
  { id: "cafe", icon: Coffee, emoji: "☕️", color: "#FF6B00", screen: "CafeHome" },
  { id: "shops", icon: ShoppingBag, emoji: "🛍️", color: "#D67D3E", screen: "MarketHome" },
  { id: "ads", icon: Megaphone, emoji: "📢", color: "#EF4444", screen: "Ads" },
  { id: "library", icon: Book, emoji: "📚", color: "#43A047", screen: "LibraryHome" },
  { id: "education", icon: GraduationCap, emoji: "🎓", color: "#8B5CF6", screen: "EducationHome" },
  { id: "multimedia", icon: Music, emoji: "🎵", color: "#6366F1", screen: "MultimediaHub" },
  { id: "video_circles", icon: Clapperboard, emoji: "📹", color: "#EA580C", screen: "VideoCirclesScreen" },
  { id: "channels", icon: Radio, emoji: "📻", color: "#0EA5A4", screen: "ChannelsHub" },
  { id: "sadhu_sanga", icon: Flame, emoji: "🪔", color: "#F59E0B", screen: "SadhuSangaHub" },
  { id: "ekadashi_calendar", icon: CalendarDays, emoji: "📅", color: "#D97706", screen: "EkadashiCalendar" },
  { id: "feed", icon: PlayCircle, emoji: "📰", color: "#0EA5E9", screen: "ChannelsHub" },
  { id: "news", icon: Newspaper, emoji: "📰", color: "#6B5B53", screen: "NewsHome" },
  { id: "map", icon: MapIcon, emoji: "🗺️", color: "#7C3AED", screen: "MapGeoapify" },
  { id: "dhama", icon: Landmark, emoji: "✨", color: "#C0841A", screen: "DhamaHome" },
  { id: "support", icon: LifeBuoy, emoji: "🛟", color: "#2563EB", screen: "SupportHome" },
  { id: "history", icon: MessageSquare, emoji: "🕰️", color: "#6B7280", screen: "CallsHome" },
  { id: "settings", icon: Settings, emoji: "⚙️", color: "#6B7280", screen: "AppSettings" },
  { id: "travel", icon: Compass, emoji: "✈️", color: "#FF9500", screen: "TravelHome" },
  { id: "services", icon: Bot, emoji: "🤖", color: "#6366F1" },
  { id: "services_catalog", icon: Briefcase, emoji: "🧰", color: "#2563EB", screen: "ServicesHome" },
  { id: "zevo_battle_of_sages", icon: Swords, emoji: "⚔️", color: "#7C3AED", screen: "ZevoDezadaZeDuzadHome" },
  { id: "connect", icon: HeartHandshake, emoji: "✨", color: "#C2410C", screen: "ConnectHome" },
  { id: "seva", icon: Heart, emoji: "🤲", color: "#EF4444", screen: "SevaHub" },
] as const satisfies PortalServiceDefinition[];

/**
 * A union of the exact entries, because `as const` keeps each value as a literal type while
 * `satisfies` still checks it against the definition. Annotating the array with the interface
 * instead would widen the ids to plain strings.
 */
export type PortalService = (typeof DEFAULT_SERVICES)[number];
/**
 * The union of the literal ids, such as "cafe" or "map". A misspelt id in code then fails to
 * compile, but ids read from storage are plain strings and need the lookup below.
 */
export type PortalServiceId = PortalService["id"];

/**
 * Built once when the module loads, so a lookup doesn't search the array. The keys are typed as
 * strings to accept ids from stored layouts, which may name services that don't exist here. If two
 * entries had the same id, the later one would replace the earlier one.
 */
const services = new Map<string, PortalService>(DEFAULT_SERVICES.map((service) => [service.id, service]));

/** Returns undefined for an unknown id, which gets no tile. */
export const findService = (id: string): PortalService | undefined => services.get(id);
