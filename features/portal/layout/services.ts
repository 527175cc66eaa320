/** A service in the portal. Its translated name is in "portal.serviceLabels.". */
export interface PortalServiceDefinition {
  id: string;
  label: string;
  /** Name of the icon. */
  icon: string;
  color: string;
}

/** All services of the portal. */
export const DEFAULT_SERVICES = [
  { id: "path_tracker", label: "Daily Path", icon: "Sun", color: "#0F766E" },
  { id: "contacts", label: "Contacts", icon: "MessageSquare", color: "#3B82F6" },
  { id: "chat", label: "Chat", icon: "MessageCircle", color: "#6B5B53" },
  { id: "rooms", label: "Rooms", icon: "Users", color: "#6366F1" },
  { id: "calls", label: "Calls", icon: "Phone", color: "#10B981" },
  { id: "dating", label: "Union", icon: "Sparkles", color: "#EC4899" },
  { id: "cafe", label: "Cafe", icon: "Coffee", color: "#FF6B00" },
  { id: "shops", label: "Shops", icon: "ShoppingBag", color: "#D67D3E" },
  { id: "ads", label: "Ads", icon: "Megaphone", color: "#EF4444" },
  { id: "library", label: "Library", icon: "Book", color: "#43A047" },
  { id: "education", label: "Education", icon: "GraduationCap", color: "#8B5CF6" },
  { id: "multimedia", label: "Media", icon: "Music", color: "#6366F1" },
  { id: "video_circles", label: "Circles", icon: "Clapperboard", color: "#EA580C" },
  { id: "channels", label: "Channels", icon: "Radio", color: "#0EA5A4" },
  { id: "sadhu_sanga", label: "Sadhu-Sanga", icon: "Flame", color: "#F59E0B" },
  { id: "ekadashi_calendar", label: "Calendar", icon: "CalendarDays", color: "#D97706" },
  { id: "feed", label: "Feed", icon: "PlayCircle", color: "#0EA5E9" },
  { id: "news", label: "News", icon: "Newspaper", color: "#6B5B53" },
  { id: "map", label: "Map", icon: "Map", color: "#7C3AED" },
  { id: "dhama", label: "Dhama", icon: "Landmark", color: "#C0841A" },
  { id: "support", label: "Support", icon: "LifeBuoy", color: "#2563EB" },
  { id: "history", label: "History", icon: "MessageSquare", color: "#6B7280" },
  { id: "settings", label: "Settings", icon: "Settings", color: "#6B7280" },
  { id: "travel", label: "Travel", icon: "Compass", color: "#FF9500" },
  { id: "services", label: "Assistant", icon: "Bot", color: "#6366F1" },
  { id: "services_catalog", label: "Services", icon: "Briefcase", color: "#2563EB" },
  { id: "zevo_battle_of_sages", label: "Zevo", icon: "Swords", color: "#7C3AED" },
  { id: "connect", label: "Connect", icon: "HeartHandshake", color: "#C2410C" },
  { id: "seva", label: "Seva", icon: "Heart", color: "#EF4444" },
] as const satisfies PortalServiceDefinition[];

type PortalService = (typeof DEFAULT_SERVICES)[number];
export type PortalServiceId = PortalService["id"];
/** Names of the icons that tiles use. */
export type PortalServiceIcon = PortalService["icon"];

const services = new Map<string, PortalService>(DEFAULT_SERVICES.map((service) => [service.id, service]));

/** Returns undefined for an unknown id, which gets no tile. */
export const findService = (id: string): PortalService | undefined => services.get(id);
