export type {
  MediaCategory,
  MediaPlaylist,
  MediaPlaylistItem,
  MediaTrack,
  RadioStation,
  TVChannel,
  VideoSeries,
} from "./catalogue/mediaRecords";
export { multimediaService } from "./catalogue/multimediaService";
export { TrackRow } from "./catalogue/TrackRow";
export type {
  CircleInteractionResult,
  VideoCircle,
  VideoTariff,
} from "./circles/circleRecords";
export { onCirclePublished } from "./circles/publishing/outgoingCircles";
export {
  type CircleScope,
  type VideoCirclePage,
  type VideoTariffRequest,
  videoCirclesService,
} from "./circles/videoCirclesService";
export { LazyMiniPlayer } from "./playback/bar/LazyMiniPlayer";
