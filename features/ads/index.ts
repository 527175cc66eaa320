export type {
  Ad,
  AdRequest,
  AdsPage,
  FestivalCalendar,
  FestivalFacets,
  FestivalFeedPage,
  FestivalItem,
  FestivalPreacher,
} from "./adRecords";
