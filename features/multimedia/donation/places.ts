import type { TextKey } from "core/language/useTranslation";

interface Place {
  title: TextKey;
  text: "multimedia.support.hubText" | "multimedia.support.text";
  thanks: TextKey;
  /** What the donation says, for the charity's own books. */
  karmaMessage: string;
  /** Only those are asked here who come often. */
  forRegulars: boolean;
  /** What the log says when it can't be found out whether to ask. */
  failed: string;
}

/** The screens that ask for a donation, under the names that the charity knows. */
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
