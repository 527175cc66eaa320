/*
 * Prepares the demo community so that screens which can't open without parameters can be visited
 * with real data. One function changes the database directly, giving account 1 the admin role and
 * a cafe. The other signs in as two users, reads lists over HTTP, creates a path step and a match
 * through requests, looks up rows owned by account 1, and returns one parameters object per
 * screen. Its return type is derived from the app's route list, so a new route that needs
 * parameters fails type checking until it is added here.
 */
import type { RunningServer } from "../server/index";
import { signIn } from "../server/testing/visitor";

type Routes = ReactNavigation.RootParamList;
/**
 * Maps each route to its own name, or to `never` if its parameters may be undefined. Indexing the
 * result with `keyof Routes` gives a union in which `never` vanishes, so the names of routes that
 * need parameters remain.
 */
type NeedsParameters = {
  [Name in keyof Routes]: undefined extends Routes[Name] ? never : Name;
}[keyof Routes];

/**
 * Vera already has a shop, a channel, a trip and more. Also gives her a cafe and the admin role, so that she can open
 * every screen.
 */
export function giveVeraFullAccess({ core: { accounts, db } }: RunningServer) {
  accounts.update(1, { role: "admin" });
  db.run("UPDATE cafes SET owner = 1 WHERE id = 1");
}

/** Parameters for the screens that need them, from the demo community's data. */
export async function findParameters(
  server: RunningServer,
): Promise<{ [Name in NeedsParameters]: Routes[Name] }> {
  const [vera, emily] = [signIn(server, "vera"), signIn(server, "emily")];
  const read = async (path: string) => (await vera.get(path)).body;
  const { tracks } = await read("/multimedia/tracks");
  const { series } = await read("/multimedia/series");
  const [station] = await read("/multimedia/radio");
  const [channel] = await read("/multimedia/tv");
  const [lesson] = (await read("/education/courses/1")).modules;
  const state = { moodCode: "calm", energyCode: "low", availableMinutes: 3, timezone: "Europe/Moscow" };
  await vera.post("/path-tracker/checkin", state);
  // The stepId in this answer is what PathStep and PathReflection receive, so both screens show
  // the same step.
  const { step } = (await vera.post("/path-tracker/generate-step")).body;
  await vera.post("/games/zevo/queue/join", { mode: "dharma_duel", location: "kurukshetra" });
  const duel = { mode: "dharma_duel", location: "kurukshetra" };
  // Emily joins with the same mode and location as Vera before her, and the answer to this second
  // join carries the match whose code the Zevo screens need.
  const { match } = (await emily.post("/games/zevo/queue/join", duel)).body;

  // Finds a row that belongs to account 1. Table and column are put into the SQL text because
  // identifiers can't be bound as parameters, so pass only literals. The cast hides `undefined`:
  // the demo data must contain such a row.
  const own = (table: string, owner = "owner") =>
    server.core.db.get<{ id: number }>(`SELECT id FROM ${table} WHERE ${owner} = 1`)?.id as number;
  const cafe = { cafeId: 1, cafeName: "Кардамон" };
  const channelId = own("channels");
  const shopId = own("shops");
  const serviceId = own("services");
  const yatraId = own("yatras", "organizer");
  const orderId = own("cafe_orders", "guest");
  // `as const` keeps the mode's type as the literal "duel" instead of widening it to string.
  const game = { mode: "duel", matchCode: match.code } as const;
  return {
    AdDetail: { adId: own("ads") },
    AudioPlayer: { track: tracks[0] },
    CafeDetail: cafe,
    CafeOrderSuccess: { orderId, orderNumber: "1" },
    CafeSettings: cafe,
    ChannelDetails: { channelId },
    ChannelManage: { channelId },
    ChannelPostComposer: { channelId },
    ChannelPreacherBioManage: { channelId },
    ChannelRoadmapManage: { channelId },
    ChannelTeam: { channelId },
    ConnectCommunityDetails: { communityId: 1 },
    ConnectOpportunityDetails: { opportunityId: 1 },
    ContactProfile: { userId: 2 },
    CourseDetails: { courseId: 1 },
    DhamaCollectionDetail: { slug: "footsteps-of-krishna" },
    DishDetail: { cafeId: 1, dishId: 1 },
    EditDatingProfile: { userId: 1 },
    EditProduct: { productId: 3 },
    EditShop: { shopId },
    ExamTrainer: { moduleId: lesson.ID, title: lesson.title },
    HolyPlaceDetail: { slug: "vrindavan" },
    LegalDocument: { type: "privacy" },
    MediaLibrary: { userId: 1 },
    NewsDetail: { newsId: 1 },
    OrderDetails: { orderId: 1 },
    OrderSuccess: { orderId: 1, orderNumber: "1" },
    OrderTracking: { orderId },
    PathReflection: { stepId: step.stepId },
    PathStep: { stepId: step.stepId },
    PlaylistDetail: { playlistId: 1, playlistName: "" },
    ProductDetails: { productId: 1 },
    RadioPlayer: { station },
    Reader: { bookCode: "bg" },
    RoleProfileForm: { role: "devotee", context: "settings" },
    RoomChat: { roomId: 1 },
    SeriesDetail: { series: series[0] },
    ServiceBooking: { serviceId: 1 },
    ServiceDetail: { serviceId },
    ServiceSchedule: { serviceId },
    SevaProjectDetails: { projectId: 1 },
    ShelterDetail: { shelterId: 1 },
    ShopDetails: { shopId },
    StaffMenuEditor: cafe,
    StaffOrderBoard: cafe,
    StaffOrderHistory: cafe,
    StaffStats: cafe,
    StaffStopList: cafe,
    StaffTableEditor: cafe,
    StaffWaiterCalls: cafe,
    SupportConversation: { conversationId: 1 },
    TVPlayer: { channel },
    VideoPlayer: { video: tracks[0] },
    YatraDetail: { yatraId },
    YatraPublish: { yatraId },
    ZevoLobby: game,
    ZevoMatch: game,
    ZevoResults: game,
  };
}
