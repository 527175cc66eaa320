import { notHereYet } from "core/navigation/notHereYet";
import type { RouteList, RouteOptions } from "core/navigation/routes";

/**
 * Screens whose features are still being built, with how they will open. Each opens the "not here yet" screen.
 * A feature that is built takes its names out of here and declares them, with their parameters, in its own routes.
 */
const coming = {
  // library and news
  LibraryHome: {},
  BookList: { title: "portal.appNavigation.books" },
  Reader: { title: "portal.appNavigation.reader" },
  NewsHome: {},
  NewsDetail: {},

  // holy places and travel
  MapGeoapify: {},
  DhamaHome: { title: "dhama.homeTitle" },
  DhamaMap: { title: "dhama.mapTitle" },
  DhamaCollectionDetail: { title: "dhama.collectionDetailTitle" },
  HolyPlaceDetail: { title: "dhama.placeDetailTitle" },
  TravelHome: {},
  YatraDetail: {},
  YatraPublish: {},
  ShelterDetail: {},
  CreateYatra: { title: "portal.appNavigation.createTour" },
  CreateShelter: { title: "portal.appNavigation.addStay" },

  // dating
  MediaLibrary: {},
  EditDatingProfile: {},
  DatingFavorites: {},
  UnionApprovals: {},
  DatingHome: {},

  // ads
  Ads: {},
  CreateAd: {},
  AdDetail: {},
  AdsFilters: { presentation: "modal" },

  // volunteering and charity
  ConnectHome: {},
  ConnectFilters: {},
  ConnectOpportunityDetails: {},
  ConnectCommunityDetails: {},
  ConnectProfileSetup: {},
  ConnectCreateOpportunity: {},
  ConnectModeration: {},
  SevaHub: {},
  SevaProjectDetails: {},

  // learning
  EducationHome: { title: "education.title" },
  CourseDetails: { title: "education.courseTitle" },
  ExamTrainer: { title: "education.examTrainerTitle" },
  AITutor: { title: "education.aiTutor.title" },
  PathTrackerHome: {},
  PathCheckin: {},
  PathStep: {},
  PathReflection: {},
  PathWeeklySummary: {},

  // game
  ZevoDezadaZeDuzadHome: { backSwipe: false },
  ZevoQueue: {},
  ZevoLobby: {},
  ZevoMatch: {},
  ZevoResults: {},
  ZevoProfile: {},
  ZevoStore: {},
  ZevoPass: {},
} satisfies Record<string, RouteOptions>;

export type ComingRoutes = { [Name in keyof typeof coming]: object | undefined };

export const comingRoutes = Object.fromEntries(
  Object.entries<RouteOptions>(coming).map(([name, options]) => [
    name,
    { title: () => "", ...options, screen: notHereYet },
  ]),
) as unknown as RouteList<ComingRoutes>;
