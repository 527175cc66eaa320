import type { RouteName } from "core/navigation/open";
import type { PortalServiceId } from "../layout/services";

/** Action that opens a service. */
export type ServiceLaunch =
  /** Starts a new conversation with the assistant. */
  | { kind: "assistant_chat" }
  | { kind: "navigate"; screen: ServiceScreen; params?: { entryPoint: "portal" } }
  | { kind: "unsupported" };

type ServiceScreen = (typeof screens)[keyof typeof screens] | "SupportHome";

const screens = {
  chat: "ChatInbox",
  services_catalog: "ServicesHome",
  contacts: "ContactsHome",
  calls: "CallsHome",
  rooms: "RoomsHome",
  multimedia: "MultimediaHub",
  shops: "MarketHome",
  dating: "DatingHome",
  cafe: "CafeHome",
  news: "NewsHome",
  library: "LibraryHome",
  education: "EducationHome",
  travel: "TravelHome",
  ads: "Ads",
  connect: "ConnectHome",
  history: "CallsHome",
  settings: "AppSettings",
  map: "MapGeoapify",
  dhama: "DhamaHome",
  path_tracker: "PathTrackerHome",
  channels: "ChannelsHub",
  sadhu_sanga: "SadhuSangaHub",
  feed: "ChannelsHub",
  video_circles: "VideoCirclesScreen",
  seva: "SevaHub",
  ekadashi_calendar: "EkadashiCalendar",
  zevo_battle_of_sages: "ZevoDezadaZeDuzadHome",
  knowledge_base: "LibraryHome",
} as const satisfies Record<Exclude<PortalServiceId, "services" | "support"> | "knowledge_base", RouteName>;

const launches = new Map<string, ServiceLaunch>([
  ["services", { kind: "assistant_chat" }],
  ["support", { kind: "navigate", screen: "SupportHome", params: { entryPoint: "portal" } }],
  ...Object.entries(screens).map(([id, screen]) => [id, { kind: "navigate", screen }] as const),
]);

export function resolveServiceLaunch(serviceId: string): ServiceLaunch {
  return launches.get(serviceId) ?? { kind: "unsupported" };
}
