/*
 * Declares the multimedia screens twice: as a type that maps each route name to its parameters,
 * and as a list that maps the same names to their modules and display options. The modules are
 * imported inside functions, so a screen's code is loaded when its function is called, not when
 * this list is read. A new screen needs an entry in both places.
 */
import type { RouteList } from "core/navigation/routes";
import type { MediaTrack, TVChannel, VideoSeries } from "./catalogue/mediaRecords";
import type { VideoCircle } from "./circles/circleRecords";
import type { CircleScope } from "./circles/videoCirclesService";
import type { StationInPlayer } from "./playback/nowPlaying";

/**
 * `undefined` marks a route without parameters.
 */
export type MultimediaRoutes = {
  MultimediaHub: undefined;
  RadioScreen: undefined;
  AudioScreen: undefined;
  VideoScreen: undefined;
  TVScreen: undefined;
  FavoritesScreen: undefined;
  PlaylistsScreen: undefined;
  /**
   * The name is only a stand-by for the header until the playlist has been read.
   */
  PlaylistDetail: { playlistId: number; playlistName: string };
  OfflineMedia: undefined;
  SeriesScreen: undefined;
  SeriesDetail: { series: VideoSeries };
  AudioPlayer: { track: MediaTrack } & Joining;
  RadioPlayer: { station: StationInPlayer } & Joining;
  VideoPlayer: VideoPlayerParams;
  TVPlayer: { channel: TVChannel };
  /**
   * Can be opened with or without parameters, unlike the other routes.
   */
  VideoCirclesScreen: VideoCirclesParams | undefined;
  MyVideoCirclesScreen: undefined;
  VideoTariffsAdminScreen: undefined;
};

/**
 * Mixed into the parameters of the audio and radio players. The flag is either `true` or left out,
 * so starting playback is the default.
 */
interface Joining {
  /** Shows what is playing instead of starting it. */
  joins?: true;
}

/** `video.url` is what plays, also for a circle. */
export interface VideoPlayerParams {
  /**
   * Title and address are enough to play; everything else about the track may be missing, so the
   * player can't count on an ID.
   */
  video: Pick<MediaTrack, "title" | "url"> & Partial<MediaTrack>;
  source?: "video_circles";
  /** The circle that is played. Requires `source`. */
  circle?: CircleInPlayer;
}

/**
 * Only the id is certain; whoever reads the other fields must handle their absence.
 */
type CircleInPlayer = Pick<VideoCircle, "id"> & Partial<VideoCircle>;

export interface VideoCirclesParams {
  /** Shows this channel's circles, and publishes new ones in it. */
  channelId?: number;
  scope?: CircleScope;
  /** Opens the picker for a new circle. */
  openPublish?: boolean;
  initialCircleId?: number;
}

/**
 * `subject` names the parameter that tells two openings of the same screen apart by content, such
 * as the playlist's ID. The four players carry `isPlayer`, and of these the audio and radio ones
 * are presented as sheets.
 */
export const multimediaRoutes: RouteList<MultimediaRoutes> = {
  MultimediaHub: { screen: () => import("./hub/MultimediaHubScreen") },
  RadioScreen: { screen: () => import("./broadcasts/RadioScreen") },
  AudioScreen: { screen: () => import("./tracks/AudioScreen") },
  VideoScreen: { screen: () => import("./tracks/VideoScreen") },
  TVScreen: { screen: () => import("./broadcasts/TVScreen") },
  FavoritesScreen: { screen: () => import("./favorites/FavoritesScreen") },
  PlaylistsScreen: { screen: () => import("./playlists/PlaylistsScreen") },
  PlaylistDetail: { screen: () => import("./playlists/PlaylistDetailScreen"), subject: "playlistId" },
  OfflineMedia: { screen: () => import("./offline/OfflineMediaScreen") },
  SeriesScreen: { screen: () => import("./series/SeriesScreen") },
  SeriesDetail: { screen: () => import("./series/SeriesDetailScreen") },
  AudioPlayer: {
    screen: () => import("./playback/track/AudioPlayerScreen"),
    presentation: "sheet",
    isPlayer: true,
  },
  RadioPlayer: {
    screen: () => import("./playback/radio/RadioPlayerScreen"),
    presentation: "sheet",
    isPlayer: true,
  },
  VideoPlayer: { screen: () => import("./video/VideoPlayerScreen"), isPlayer: true, isFullHeight: true },
  TVPlayer: { screen: () => import("./video/television/TVPlayerScreen"), isPlayer: true },
  VideoCirclesScreen: {
    screen: () => import("./circles/feed/VideoCirclesScreen"),
    subject: "channelId",
  },
  MyVideoCirclesScreen: { screen: () => import("./circles/mine/MyVideoCirclesScreen") },
  VideoTariffsAdminScreen: { screen: () => import("./circles/tariffs/VideoTariffsAdminScreen") },
};
