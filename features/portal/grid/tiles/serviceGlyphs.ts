/*
 * Two lookup tables give a service its picture: a line icon found by icon name, and an emoji found
 * by service id. The keys differ on purpose, because several services can share an icon name while
 * the emoji table has an entry for each id. Both are typed as a complete `Record`, so a new icon
 * name or id does not compile until its entry is added. Each icon is imported from its own module,
 * which keeps the rest of the icon library out of the bundle.
 */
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
import type { PortalServiceIcon, PortalServiceId } from "../../layout/services";

/**
 * The shorthand entries use the import's local name as the key, so renaming an import breaks the
 * lookup. `Map` is written out because its import is called `MapIcon`, which keeps the global
 * `Map` usable here. `PlayCircle` likewise keeps its key although its module is called
 * "circle-play".
 */
export const PORTAL_SERVICE_GLYPHS: Record<PortalServiceIcon, LucideIcon> = {
  Book,
  Bot,
  Briefcase,
  CalendarDays,
  Clapperboard,
  Coffee,
  Compass,
  Flame,
  GraduationCap,
  Heart,
  HeartHandshake,
  Landmark,
  LifeBuoy,
  Map: MapIcon,
  Megaphone,
  MessageCircle,
  MessageSquare,
  Music,
  Newspaper,
  Phone,
  PlayCircle,
  Radio,
  Settings,
  ShoppingBag,
  Sparkles,
  Sun,
  Swords,
  Users,
};

/** Shown instead of icons in the style "premium3d". */
export const PORTAL_SERVICE_EMOJI: Record<PortalServiceId, string> = {
  path_tracker: "🧭",
  contacts: "📇",
  chat: "💬",
  rooms: "👥",
  calls: "📞",
  dating: "💍",
  cafe: "☕️",
  shops: "🛍️",
  ads: "📢",
  library: "📚",
  education: "🎓",
  multimedia: "🎵",
  video_circles: "📹",
  channels: "📻",
  sadhu_sanga: "🪔",
  ekadashi_calendar: "📅",
  feed: "📰",
  news: "📰",
  map: "🗺️",
  dhama: "✨",
  support: "🛟",
  history: "🕰️",
  settings: "⚙️",
  travel: "✈️",
  services: "🤖",
  services_catalog: "🧰",
  zevo_battle_of_sages: "⚔️",
  connect: "✨",
  seva: "🤲",
};
