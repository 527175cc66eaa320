/*
 * Fills gaps in a profile so that a form has a value for each listed field, and turns typed text
 * into a list of interests.
 */
import type { ConnectProfile } from "../connectRecords";

const newProfile: ConnectProfile = {
  city: "",
  district: "",
  radiusKm: 15,
  interests: [],
  preferredEntryLevels: [],
  participationFormats: [],
  participationModes: [],
  availableTimeLabels: [],
  hasTransport: false,
  quietServicePreferred: false,
  needsMentor: false,
  wantsCompany: false,
  onboardingMode: "meet_people",
};

/** Adds defaults for missing fields. */
export const fillProfile = (profile: ConnectProfile | null): ConnectProfile => ({
  ...newProfile,
  ...profile,
});

/**
 * "music, , garden " gives ["music", "garden"]; empty text gives an empty list. Duplicates stay.
 */
export const readInterests = (typed: string): string[] =>
  typed
    .split(",")
    .map((interest) => interest.trim())
    .filter(Boolean);
