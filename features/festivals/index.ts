export { FestivalPart } from "./FestivalPart";
export { FestivalsSection } from "./FestivalsSection";
export type {
  AnnouncedFestival,
  FestivalCalendar,
  FestivalDetails,
  FestivalFacets,
  FestivalFeedPage,
  FestivalItem,
  FestivalPreacher,
} from "./festivalRecords";
export { readAnnouncedFestival } from "./festivalRecords";
export { FestivalFields } from "./form/FestivalFields";
export {
  emptyFestival,
  type FestivalValues,
  fillFestival,
  findFestivalFault,
  writeFestival,
} from "./form/festivalValues";
export { countFeedFilters, useFestivalChoice } from "./useFestivalChoice";
