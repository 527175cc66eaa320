import type { TextKey } from "core/language/useTranslation";

interface Place {
  title: TextKey;
  text: "multimedia.support.hubText" | "multimedia.support.text";
  thanks: TextKey;
  /** Message of the donation, for the charity's records. */
  karmaMessage: string;
  /** Asks only frequent users. */
  forRegulars: boolean;
  /** Log message if the configuration can't be loaded. */
  failed: string;
}

/** Screens that ask for a donation, by the names that the charity API uses. */
export const supportPlaces = {
  MultimediaHubScreen: {
    title: "multimedia.support.hubTitle",
    text: "multimedia.support.hubText",
    thanks: "multimedia.support.hubThanks",
    karmaMessage: "Support Amrella Media growth",
    forRegulars: false,
    failed: "Failed to load multimedia support config",
  },
  AudioScreen: {
    title: "multimedia.support.title",
    text: "multimedia.support.text",
    thanks: "multimedia.support.thanks",
    karmaMessage: "Audio support",
    forRegulars: true,
    failed: "Failed to load multimedia support",
  },
  VideoScreen: {
    title: "multimedia.support.title",
    text: "multimedia.support.text",
    thanks: "multimedia.support.thanks",
    karmaMessage: "Video support",
    forRegulars: true,
    failed: "Failed to load multimedia support in video",
  },
} as const satisfies Record<string, Place>;

export type SupportPlace = keyof typeof supportPlaces;
